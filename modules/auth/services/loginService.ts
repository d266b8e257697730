import { Linking, showModal } from '@vop/platform';
import {
  googleService,
  isDeprecateOldLoginEnabled,
  isNewAuthModuleEnabled,
  type MailRequestResult,
  moduleBridge,
  type SiteMemberCheck,
  signOut,
  URLS,
  warnSiteMember,
} from '@vop/sign-in-kit';
import { BiLogger } from '../bi.ts';
import { ScreenNames } from '../screenNames.ts';
import { loginEmail, loginWith2FA, signup } from './login/emailLogin.ts';
import { invokePostLogin } from './login/postLogin.ts';
import { reportRegistrationEventDelayed } from './login/registration.ts';
import { requestIDFA } from './login/requestIDFA.ts';
import { signInWithProvider } from './login/socialLogin.ts';
import { usersServerApi } from './usersServer.ts';

/** All sign-in methods and related requests. Server and network failures are returned as results, never thrown. */
export const loginService = {
  signup,
  loginEmail,
  loginWith2FA,
  signInWithProvider,
  invokePostLogin,
  reportRegistrationEventDelayed,
  requestIDFA,

  resend2FAToken: usersServerApi.resend2FAToken,
  open2FAHelpLink: () => Linking.openURL(URLS.TWO_FACTOR_HELP),

  connectSiteMember: (metaSiteId: string, password?: string) =>
    usersServerApi.connectSiteMember({ metaSiteId, password }),

  resetPassword(email: string) {
    BiLogger.logForgotPasswordRequestSent();
    return usersServerApi.forgotPassword(email);
  },

  /** `collectionId` is the business's `siteMemberInstanceId`. */
  resetSitePassword(email: string, metaSiteId: string, collectionId: string) {
    BiLogger.logForgotSitePasswordRequestSent();
    return usersServerApi.forgotSitePassword(email, metaSiteId, collectionId);
  },

  /** Resolves with undefined if the older sign-in module should send the email but the app doesn't have it. */
  async sendConfirmationEmail(email: string): Promise<MailRequestResult | undefined> {
    // With `isNewAuthModuleEnabled`, the older module may have forwarded the request to this one. Don't send it back.
    const sendsOwnEmail = isNewAuthModuleEnabled() || isDeprecateOldLoginEnabled();
    return sendsOwnEmail
      ? usersServerApi.sendConfirmationEmail(email)
      : moduleBridge.oldLoginSendConfirmationEmail(email);
  },

  showForgotSitePasswordModal: (email: string, businessId: string, siteMemberInstanceId: string) =>
    showModal(ScreenNames.FORGOT_PASSWORD, { email, businessId, siteMemberInstanceId }),

  showAlreadySiteMemberWarningScreenIfNeeded: (check: SiteMemberCheck) =>
    warnSiteMember(usersServerApi, check, (member) =>
      showModal(ScreenNames.ALREADY_SITE_MEMBER_WARNING_SCREEN, member),
    ),

  setGoogleClientId: googleService.setGoogleClientId,
  logout: () => signOut(usersServerApi),
};
