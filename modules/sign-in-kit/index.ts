export { createBroadcastRegistry } from './src/broadcastRegistry.ts';
export { captchaPages, isCaptchaAnswer, readCaptchaToken } from './src/captcha.ts';
export {
  type ConnectivityErrorDetails,
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  createConnectivityGuard,
  type RequireConnectivity,
} from './src/connectivityGuard.tsx';
export * from './src/constants.ts';
export { type AlertInfo, createErrorTexts } from './src/errorTexts.ts';
export { PxWebView } from './src/PxWebView.tsx';
export {
  createPendingLinks,
  type InviteLink,
  type LinkInfo,
  LinkType,
  type LoginMagicLink,
} from './src/pendingLinks.ts';
export { showToast } from './src/showToast.ts';
export { createUsersServerApi, type UsersServerApi } from './src/usersServer/api.ts';
export { endpoints } from './src/usersServer/endpoints.ts';
export { createUsersServerHttp, type Fields } from './src/usersServer/http.ts';
export type * from './src/usersServer/types.ts';
