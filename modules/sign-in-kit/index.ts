export type { AnchoredImage, AuthConfig, CarouselPage, Gradient } from './AuthConfig.ts';
export { createSignInAnalytics, type EventFields, socialNetworkOf, USERS_SOURCE } from './bi.ts';
export { createBroadcastRegistry } from './broadcastRegistry.ts';
export { captchaPages } from './captcha.ts';
export {
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  createConnectivityGuard,
  type OpenedWith,
} from './connectivityGuard.tsx';
export * from './constants.ts';
export { type AlertInfo, createErrorTexts } from './errorTexts.ts';
export * from './experiments.ts';
export { AuthStateScreen } from './forms/AuthStateScreen.tsx';
export { EmailInput } from './forms/EmailInput.tsx';
export { ExtendedButton, type ExtendedButtonProps } from './forms/ExtendedButton.tsx';
export { FormButton } from './forms/FormButton.tsx';
export { FormPage, type FormPageProps } from './forms/FormPage.tsx';
export { PasswordForm } from './forms/PasswordForm.tsx';
export { PasswordInput } from './forms/PasswordInput.tsx';
export { TermsText } from './forms/TermsText.tsx';
export { useCaptcha } from './forms/useCaptcha.ts';
export { useMail } from './forms/useMail.ts';
export { useSubmit } from './forms/useSubmit.ts';
export { HostedComponent } from './HostedComponent.tsx';
export { inBackground } from './inBackground.ts';
export { type InviteObject, moduleBridge } from './moduleBridge.ts';
export { PxWebView } from './PxWebView.tsx';
export { CaptchaPage } from './pages/CaptchaPage.tsx';
export { ConfirmAccount, type ConfirmAccountProps, type ConfirmationProps } from './pages/ConfirmAccount.tsx';
export { MagicLinkErrorPage, MagicLinkSendPage } from './pages/magicLinkPages.tsx';
export { ProviderButton, type ProviderButtonProps, providerPictures } from './pages/ProviderButton.tsx';
export { SiteMemberWarning } from './pages/SiteMemberWarning.tsx';
export { phoneText, TwoFactorForm, type TwoFactorProps } from './pages/TwoFactorForm.tsx';
export {
  createPendingLinks,
  type InviteLink,
  type LinkInfo,
  LinkType,
  type LoginMagicLink,
  linkListeners,
} from './pendingLinks.ts';
export { type SiteMember, type SiteMemberCheck, signOut, warnSiteMember } from './signIn/account.ts';
export {
  connectMember,
  createCompletion,
  isConnected,
  type SignInFlow,
  type SignInResult,
  type UnfinishedSignIn,
} from './signIn/completeSignIn.ts';
export { createEmailLogin, type EmailSignIn } from './signIn/emailLogin.ts';
export { consumeMagicLink, type MagicLinkResult } from './signIn/magicLink.ts';
export {
  createSocialLogin,
  type PasswordRequiredHandler,
  type Relogin,
  type SocialSignInOptions,
  type SocialSignInResult,
} from './signIn/socialLogin.ts';
export { createErrorAlert } from './signInTools.ts';
export { appleService, facebookService, googleService } from './socialProviders/index.ts';
export type { Texts as CommonTexts } from './strings/en.ts';
export { withCommonTexts } from './strings/withCommonTexts.ts';
export { useBackKey } from './useBackKey.ts';
export { createUsersServerApi } from './usersServer/api.ts';
export { endpoints } from './usersServer/endpoints.ts';
export { createUsersServerHttp } from './usersServer/http.ts';
export type * from './usersServer/types.ts';
