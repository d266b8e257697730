import { Linking } from '@vop/platform';
import { EmailStatus, type MailRequestResult, URLS } from '@vop/sign-in-kit';
import { isDeprecateOldLoginEnabled, isNewAuthModuleEnabled } from '../experiments.ts';
import { showModal } from '../navigation.ts';
import { ScreenNames } from '../screenNames.ts';
import { BiLogger } from './BiLogger.ts';
import { loginEmail, loginWith2FA, signup } from './login/emailLogin.ts';
import { invokePostLogin } from './login/postLogin.ts';
import { reportRegistrationEventDelayed } from './login/registration.ts';
import { requestIDFA } from './login/requestIDFA.ts';
import { authorizeSocial, loginToVopWithSocialCredentials } from './login/socialLogin.ts';
import { moduleBridge } from './moduleBridge.ts';
import { facebookService, googleService } from './socialProviders/index.ts';
import { usersServerApi } from './usersServer.ts';

export type { EmailSignIn, SignInResult } from './login/emailLogin.ts';
export type { UnfinishedSignIn } from './login/postLogin.ts';
export type {
  AuthorizeResult,
  PasswordRequiredHandler,
  SocialCredentials,
  SocialSignInResult,
} from './login/socialLogin.ts';

export interface SiteMemberCheck {
  businessId: string;
  businessTitle?: string;
  email: string;
  /** When absent, the users server is asked for it. */
  emailStatus?: EmailStatus;
  siteMemberInstanceId?: string;
  onDone(): void;
}

const MEMBER_STATUSES: readonly (EmailStatus | undefined)[] = [
  EmailStatus.ONLY_SITE_MEMBER,
  EmailStatus.VOP_AND_SITE_MEMBER,
];

let lastGoogleClientId = '';

/** Every way of signing in and what belongs to it. Server and transport failures come as records, never as errors. */
export const loginService = {
  signup,
  loginEmail,
  loginWith2FA,
  authorizeSocial,
  loginToVopWithSocialCredentials,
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

  /** `collectionId` is the business's site-member instance id. */
  resetSitePassword(email: string, metaSiteId: string, collectionId: string) {
    BiLogger.logForgotSitePasswordRequestSent();
    return usersServerApi.forgotSitePassword(email, metaSiteId, collectionId);
  },

  /** Undefined when the older sign-in module should send the mail, but the app does not have it. */
  async sendConfirmationEmail(email: string): Promise<MailRequestResult | undefined> {
    // With `isDeprecateOldLoginEnabled` the older module leaves the mail to this one, which must not hand it back.
    const isOwnMail = isNewAuthModuleEnabled() || isDeprecateOldLoginEnabled();
    return isOwnMail ? usersServerApi.sendConfirmationEmail(email) : moduleBridge.oldLoginSendConfirmationEmail(email);
  },

  sendLoginMagicLinkEmail: (userId: string) => usersServerApi.sendLoginMagicLinkEmail({ userId }),
  resendLoginMagicLinkEmailFromToken: (encryptedToken: string) =>
    usersServerApi.sendLoginMagicLinkEmail({ encryptedToken }),

  showForgotSitePasswordModal: (email: string, businessId: string, siteMemberInstanceId: string) =>
    showModal(ScreenNames.FORGOT_PASSWORD, { email, businessId, siteMemberInstanceId }),

  async showAlreadySiteMemberWarningScreenIfNeeded({ emailStatus, ...props }: SiteMemberCheck): Promise<void> {
    const { email, businessId, onDone } = props;
    const status = emailStatus ?? (await usersServerApi.getEmailStatus(email, businessId)).status;
    if (MEMBER_STATUSES.includes(status)) await showModal(ScreenNames.ALREADY_SITE_MEMBER_WARNING_SCREEN, props);
    else onDone();
  },

  setGoogleClientId(clientId?: string) {
    if (!clientId || clientId === lastGoogleClientId) return;
    lastGoogleClientId = clientId;
    googleService.setGoogleClientId(clientId).catch((error) => console.warn('Google sign-in is not set up:', error));
  },

  async logout(): Promise<void> {
    await usersServerApi.logout();
    try {
      await googleService.logout();
      await facebookService.logout();
    } catch (error) {
      console.warn('Signing out of a social network failed:', error);
    }
  },
};
