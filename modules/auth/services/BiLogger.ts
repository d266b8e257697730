/*
 * Turns sign-in steps into analytics events with numeric IDs. Methods end in `log`, which settles
 * the business ID, or in `logToUsersSource`, which adds `src` and `view` and then calls `log`.
 * Some steps go to both, with different IDs or fields for each. Nothing is awaited, so logging
 * doesn't hold up a sign-in.
 */
import { createRequestReports, type EventFields, type LoginType, socialNetworkOf } from '@vop/sign-in-kit';

/** The engine adds facts about the business whose id is in `msid`. */
const log = (evid: number, fields: EventFields = {}) => {
  // The first non-empty ID wins, in this order; an empty string is passed over like a missing one.
  // It is spread last below, so with `businessId` 'a' and `msid` 'b' the event carries `msid` 'a'.
  const msid = fields.businessId || fields.msid || fields.metaSiteId || null;
  void engine.bi.log({ evid, ...fields, msid });
};

/** Logs to the source that counts the sign-ins of web site and apps together. */
const logToUsersSource = (evid: number, fields?: EventFields) => log(evid, { ...fields, src: 6, view: 'native' });

const loginFlow = { origin: 'login' };

/** What the sign-in module tells analytics. */
export const BiLogger = {
  // The caller's fields come last, so a given `context` replaces 'signup'.
  getStartedPressed: (fields?: EventFields) => log(89, { context: 'signup', ...fields }),
  alreadyAVopUserPressed: (fields?: EventFields) => log(983, fields),
  gotInviteCodePressed: () => log(998),
  // Event 142 is shared by several kinds of successful sign-in, told apart by `type` and
  // `context`: 'regular' with 'signup' here, 'magic-link' with 'login' for a mailed link.
  logSignupSuccess: () => log(142, { type: 'regular', context: 'signup' }),
  // Without `isSignUp` the event counts as a login. Only the second event has a `type`.
  logSocialLoginSuccess({ loginType, isSignUp }: { loginType: LoginType; isSignUp?: boolean }) {
    const fields = { socialNetwork: socialNetworkOf(loginType), context: isSignUp ? 'signup' : 'login' };
    logToUsersSource(142, fields);
    log(142, { type: 'social', ...fields });
  },
  logSocialLoginFailure: ({ loginType, reason }: { loginType: LoginType; reason: string }) =>
    logToUsersSource(141, { context: 'login', socialNetwork: socialNetworkOf(loginType), reason }),
  logLoginButtonPressed({ context }: { context: string }) {
    logToUsersSource(110);
    log(248, { context, type: 'regular' });
  },
  // Without a context the first event says 'login', while the second leaves the field out.
  logSocialButtonPressed({ socialType, context }: { socialType: LoginType; context?: string }) {
    const socialNetwork = socialNetworkOf(socialType);
    logToUsersSource(140, { context: context ?? 'login', socialNetwork });
    log(90, { socialNetwork, ...(context && { context }) });
  },
  logEmailLoginSuccess: () => log(142, { type: 'regular', context: 'login' }),
  logTapTermsOfUse: () => log(92),
  logTapPrivacyPolicy: () => log(92),
  tapOnContinueWithEmail: () => log(21, loginFlow),
  ...createRequestReports(log, ['email', 'userBName', 'uaToken', 'twoFAToken']),
  reportLoginFlowButtonPressed: (fields: { screenName: string }) => log(498, { ...loginFlow, ...fields }),
  reportInvalidField: (fields: { field: string }) => log(499, { ...loginFlow, ...fields }),
  logMagicLinkLoginAttemptNoPassword: () => log(676),
  logForgotPasswordPressed: (fields?: EventFields) => log(29, fields),
  logForgotPasswordRequestSent: () => log(39),
  logForgotSitePasswordRequestSent: () => log(39),
  logTwoFactorAuthEntered: () => log(956),
  logOfflineError: (fields: { description: string; errorReason: string }) => log(12, fields),
  logMagicLinkLoginFlowButtonPressed: (fields: { screenName: string; buttonName: string }) => log(766, fields),
  logMagicLinkLoginSuccess: () => log(142, { type: 'magic-link', context: 'login' }),
  // Here 248 goes to the users source with type 'social', whereas `logLoginButtonPressed` sends
  // the same ID to the default source as 'regular'.
  logReloginVerifyAccountSubmit({ loginType }: { loginType: LoginType }) {
    const socialNetwork = socialNetworkOf(loginType);
    logToUsersSource(248, { context: 'login', type: 'social', socialNetwork });
    log(143, { socialNetwork });
  },
  logWelcomeCarouselPageChange: ({ page }: { page: number }) => log(1092, { content: `page ${page}` }),
  ssoScreenCtaPressed: (buttonName: string, loginMethod: string) => log(1159, { buttonName, loginMethod }),
  // Passes the ID as `msid`, so the event has no separate `businessId` field.
  logAlreadySiteMemberWarningShown: (businessId: string) => log(914, { msid: businessId }),
  logAlreadySiteMemberWarningButtonClicked: (businessId: string, buttonName: string) =>
    log(915, { msid: businessId, buttonName }),
};
