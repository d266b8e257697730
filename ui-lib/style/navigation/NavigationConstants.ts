/**
 * Holds the fixed names that the navigation code shares for commands, buttons, a component and
 * status bar styles. `as const` keeps their literal types, so the compiler can tell them apart.
 */
export const StatusBarStyle = { DARK: 'dark', LIGHT: 'light' } as const;

export const NavigationConstants = {
  commands: {
    SHOW_MODAL: 'showModal',
    DISMISS_MODAL: 'dismissModal',
    DISMISS_ALL_MODALS: 'dismissAllModals',
    PUSH: 'push',
    POP: 'pop',
    SET_STACK_ROOT: 'setStackRoot',
    SET_ROOT: 'setRoot',
  },
  componentsNames: { LOADER_BUTTON: 'UILib.TopBarButtonLoader' },
  buttonsIds: { POP: 'pop', DISMISS: 'dismiss', SEARCH: 'search', LOADER: 'loader' },
  statusBarStyles: StatusBarStyle,
} as const;
