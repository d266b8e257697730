/*
 * Joins the requests of the sign-in screens to the steps that follow a successful one. Email and
 * social sign-ins are built from shared factories and end in `finish`, while two-factor codes and
 * login links call `invokePostLogin` themselves. Both ways hand the success deep link to the
 * engine before anything else that depends on being signed in. Some actions are wrapped in
 * `forwarded`, so the newer module may answer them instead. Where an action takes a signal,
 * aborting it keeps a late reply from opening the app.
 */
import { Linking, showModal } from '@vop/platform';
import {
  consumeMagicLink,
  createCompletion,
  createEmailLogin,
  createSocialLogin,
  inBackground,
  isNewAuthModuleEnabled,
  type MailRequestResult,
  moduleBridge,
  type SignInFlow,
  type SiteMemberCheck,
  SUCCESS_DEEP_LINK,
  URLS,
  type UsersServerResponse,
  warnSiteMember,
} from '@vop/sign-in-kit';
import { loginAnalytics } from './bi.ts';
import { forwarded } from './forwarding.ts';
import { LoginViews } from './loginViews.ts';
import { ScreenNames } from './screenNames.ts';
import { loginState } from './state.ts';
import { loginI18n } from './strings/index.ts';
import { usersServerApi } from './usersServer.ts';

/** Tells the engine that the user has signed in, so that it opens the app. Rejects if the engine fails. */
async function invokePostLogin(): Promise<void> {
  // Awaited first: if the engine rejects, the creation segment is kept and the IDFA request isn't
  // made.
  await moduleBridge.handleDeepLink(SUCCESS_DEEP_LINK);
  loginState.creationSegment = undefined;
  moduleBridge.requestIDFA();
}

async function finish({ loginType, link, profilePrivacyStatus }: SignInFlow): Promise<void> {
  await invokePostLogin();
  // The invite is reported only once the engine has accepted the sign-in. A flow without a link
  // ends here.
  if (link) moduleBridge.handleInviteLinkArrived(loginType, link, profilePrivacyStatus);
}

const completeSignIn = createCompletion(usersServerApi, finish);

const signIn = {
  api: usersServerApi,
  getLocale: loginI18n.getLocale,
  analytics: loginAnalytics,
  // Runs in the background, so the sign-in doesn't wait for this event.
  onRegistered: (accountId?: string) =>
    inBackground(() => moduleBridge.logBranchEvent('COMPLETE_REGISTRATION', { overrideIdentity: accountId })),
};

const { loginEmail } = createEmailLogin({ ...signIn, completeSignIn });

/** New accounts and social accounts aren't connected to the invite's business. */
const completeUnconnected = (flow: SignInFlow, reply: UsersServerResponse) =>
  completeSignIn({ ...flow, businessId: undefined }, reply);

/** The screens' requests. They return the server's errors, and only reject if a later step fails. */
export const loginActions = {
  loginEmail,
  signup: createEmailLogin({ ...signIn, completeSignIn: completeUnconnected }).signup,
  signInWithProvider: createSocialLogin({ ...signIn, completeSignIn: completeUnconnected }),

  async loginWith2FA(code: string, token: string, signal: AbortSignal): Promise<UsersServerResponse> {
    loginAnalytics.logTwoFactorVerificationEntered();
    const reply = await usersServerApi.verify2FACode(code, token, signal);
    // An aborted request still returns its reply, but the app isn't opened for a screen that has
    // stopped waiting.
    if (reply.success && !signal.aborted) await invokePostLogin();
    return reply;
  },
  open2FAHelpLink: () => Linking.openURL(URLS.TWO_FACTOR_HELP),

  consumeMagicLink: forwarded('vop.auth.useMagicLink', (passportId: string, signal?: AbortSignal) =>
    consumeMagicLink(usersServerApi, passportId, signal),
  ),
  async loginWithMagicLink(passportId: string, signal: AbortSignal) {
    // Called through `loginActions` to get the forwarded version, so the newer module can consume
    // the link here as well.
    const result = await loginActions.consumeMagicLink(passportId, signal);
    if (!result.success) return result;
    // Logged before the signal is checked, because the link has been used successfully even if the
    // screen is gone.
    loginAnalytics.logMagicLinkLoginSuccess();
    if (!signal.aborted) await invokePostLogin();
    return result;
  },

  /** Called when the user has joined a business through an emailed link. */
  async onMagicLinkFlowSuccess(joined: { businessId: string; profilePrivacyStatus?: string }) {
    // The place is opened after the sign-in is complete. If that step rejects, the place isn't
    // opened.
    await invokePostLogin();
    await moduleBridge.openMagicLinkPlace(joined.businessId, joined.profilePrivacyStatus);
  },

  resetPassword(email: string) {
    loginAnalytics.logForgotPasswordRequestSent();
    return usersServerApi.forgotPassword(email);
  },
  resetSitePassword(email: string, businessId: string, siteMemberInstanceId: string) {
    loginAnalytics.logForgotPasswordRequestSent();
    return usersServerApi.forgotSitePassword(email, businessId, siteMemberInstanceId);
  },

  sendConfirmationEmail(email: string): Promise<MailRequestResult> {
    // With the first experiment on, `forwarded` still checks its own experiment and whether the
    // method exists, and otherwise falls back to `send`. With it off, `send` is called directly,
    // which prevents a loop between the two modules.
    const { sendConfirmationEmail: send } = usersServerApi;
    // While this experiment is off, the newer module forwards the request to this one. Don't send it back.
    return isNewAuthModuleEnabled() ? forwarded('vop.auth.sendConfirmationEmail', send)(email) : send(email);
  },

  showForgotSitePasswordModal: forwarded(
    'vop.auth.showForgotSitePasswordModal',
    (email: string, businessId: string, siteMemberInstanceId: string) =>
      showModal(ScreenNames.LOGIN_ROOT_SCREEN, {
        presentedView: LoginViews.LOGIN_FORGOT_SITE_PASSWORD,
        asModal: true,
        passProps: { email, businessId, siteMemberInstanceId },
      }),
  ),

  showAlreadySiteMemberWarningScreenIfNeeded: forwarded(
    'vop.auth.showAlreadySiteMemberWarningScreenIfNeeded',
    (check: SiteMemberCheck) =>
      warnSiteMember(usersServerApi, check, (member) => showModal(ScreenNames.ALREADY_SITE_MEMBER_WARNING, member)),
  ),

  showMagicLinkMailSentScreen: forwarded('vop.auth.showMagicLinkMailSentScreen', async () => {
    // Shows nothing by itself. The next root screen that isn't a modal reads the flag in its first
    // render and clears it after mounting.
    loginState.shouldShowMailSent = true;
  }),
};
