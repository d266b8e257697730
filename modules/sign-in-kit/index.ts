export type { AnchoredImage, AuthConfig, CarouselPage, Gradient } from './AuthConfig.ts';
export { createBroadcastRegistry } from './broadcastRegistry.ts';
export { captchaPages, isCaptchaAnswer, readCaptchaToken } from './captcha.ts';
export {
  type ConnectivityErrorDetails,
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  createConnectivityGuard,
  type RequireConnectivity,
} from './connectivityGuard.tsx';
export * from './constants.ts';
export { type AlertInfo, createErrorTexts } from './errorTexts.ts';
export { PxWebView } from './PxWebView.tsx';
export {
  createPendingLinks,
  type InviteLink,
  type LinkInfo,
  LinkType,
  type LoginMagicLink,
} from './pendingLinks.ts';
export { createUsersServerApi, type UsersServerApi } from './usersServer/api.ts';
export { endpoints } from './usersServer/endpoints.ts';
export { createUsersServerHttp } from './usersServer/http.ts';
export type * from './usersServer/types.ts';
