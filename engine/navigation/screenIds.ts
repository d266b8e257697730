// The engine's own screens.
export const KILL_SWITCH_SCREEN = 'core.KillSwitchScreen';
export const LOADING_SCREEN = 'core.LoadingScreen';
export const ERROR_SCREEN = 'core.ErrorScreen';
export const IN_APP_NOTIFICATION = 'core.InAppNotification';
export const NO_STORAGE_LEFT_SCREEN = 'core.NoStorageLeftScreen';

// Screens that the engine opens and a module provides.
export const LOGIN_ROOT = 'vop.auth.LoginRoot';
export const OLD_LOGIN_ROOT = 'login.LoginRoot';
export const LINK_ERROR_SCREEN = 'vop.platform.DeeplinkErrorScreen';
