/*
 * Turns sign-in actions into numbered analytics events. The methods of BiLogger build the fields,
 * and nearly everything passes through log, which settles the business id and hands the event to
 * the engine without waiting for it. Some actions send two events, one of them with the fields of
 * USERS_SOURCE, so both calls have to stay in step when a field changes. The request reporting
 * comes from createSignInAnalytics, which gets the same log function and the names of the payload
 * fields to leave out.
 */
import {
  createSignInAnalytics,
  type EventFields,
  type LoginType,
  socialNetworkOf,
  USERS_SOURCE,
} from '@vop/sign-in-kit';

enum Events {
  OFFLINE_ERROR = 12,
  FORGOT_PASSWORD_PRESS = 29,
  FORGOT_PASSWORD_REQUEST = 39,
  GET_STARTED_PRESS = 89,
  SOCIAL_BUTTON_PRESS = 90,
  TERMS_PRESS = 92,
  LOGIN_SUBMIT = 110,
  SOCIAL_LOGIN_START = 140,
  LOGIN_SUCCESS = 142,
  RELOGIN_SUBMIT = 143,
  LOGIN_BUTTON_PRESS = 248,
  LOGIN_FLOW_BUTTON_PRESS = 498,
  INVALID_FIELD = 499,
  MAGIC_LINK_FLOW_BUTTON_PRESS = 766,
  TWO_FACTOR_CODE = 956,
  EXISTING_USER_PRESS = 983,
  INVITE_CODE_PRESS = 998,
  WELCOME_PAGE_CHANGE = 1092,
  SSO_PRESS = 1159,
}

/** The engine adds fields about the business with the id `msid`. */
const log = (evid: number, fields: EventFields = {}) => {
  // The first non-empty id wins: { msid: 'a', metaSiteId: 'b' } gives 'a', and no id at all gives
  // null. Because msid is written after the spread, the result replaces the caller's own msid,
  // while businessId and metaSiteId stay in the event as well.
  const msid = fields.businessId || fields.msid || fields.metaSiteId || null;
  void engine.bi.log({ evid, ...fields, msid });
};

/** The sign-in module's analytics events. */
export const BiLogger = {
  ...createSignInAnalytics(log, ['email', 'userBName', 'uaToken', 'twoFAToken']),
  // The context is only a default, since the caller's fields are spread after it.
  getStartedPressed: (fields?: EventFields) => log(Events.GET_STARTED_PRESS, { context: 'signup', ...fields }),
  alreadyAVopUserPressed: (fields?: EventFields) => log(Events.EXISTING_USER_PRESS, fields),
  gotInviteCodePressed: () => log(Events.INVITE_CODE_PRESS),
  logSocialLoginSuccess({ loginType, isSignUp }: { loginType: LoginType; isSignUp?: boolean }) {
    const fields = { socialNetwork: socialNetworkOf(loginType), context: isSignUp ? 'signup' : 'login' };
    log(Events.LOGIN_SUCCESS, { ...fields, ...USERS_SOURCE });
    log(Events.LOGIN_SUCCESS, { ...fields, type: 'social' });
  },
  logLoginButtonPressed({ context }: { context: string }) {
    log(Events.LOGIN_SUBMIT, USERS_SOURCE);
    log(Events.LOGIN_BUTTON_PRESS, { context, type: 'regular' });
  },
  logSocialButtonPressed({ socialType, context }: { socialType: LoginType; context?: string }) {
    const socialNetwork = socialNetworkOf(socialType);
    // Without a context, this event says 'login' while the next one has no context field at all.
    // With 'signup', both carry 'signup'.
    log(Events.SOCIAL_LOGIN_START, { context: context ?? 'login', socialNetwork, ...USERS_SOURCE });
    log(Events.SOCIAL_BUTTON_PRESS, { socialNetwork, ...(context && { context }) });
  },
  // Uses the same event as the terms of use.
  logTapPrivacyPolicy: () => log(Events.TERMS_PRESS),
  reportLoginFlowButtonPressed: (fields: { screenName: string }) =>
    log(Events.LOGIN_FLOW_BUTTON_PRESS, { origin: 'login', ...fields }),
  reportInvalidField: (fields: { field: string }) => log(Events.INVALID_FIELD, { origin: 'login', ...fields }),
  logForgotPasswordPressed: (fields?: EventFields) => log(Events.FORGOT_PASSWORD_PRESS, fields),
  logForgotSitePasswordRequestSent: () => log(Events.FORGOT_PASSWORD_REQUEST),
  logTwoFactorAuthEntered: () => log(Events.TWO_FACTOR_CODE),
  logOfflineError: (fields: { description: string; errorReason: string }) => log(Events.OFFLINE_ERROR, fields),
  logMagicLinkLoginFlowButtonPressed: (fields: { screenName: string; buttonName: string }) =>
    log(Events.MAGIC_LINK_FLOW_BUTTON_PRESS, fields),
  logReloginVerifyAccountSubmit({ loginType }: { loginType: LoginType }) {
    const socialNetwork = socialNetworkOf(loginType);
    // The context is fixed here because signing in again concerns an existing account.
    log(Events.LOGIN_BUTTON_PRESS, { context: 'login', type: 'social', socialNetwork, ...USERS_SOURCE });
    log(Events.RELOGIN_SUBMIT, { socialNetwork });
  },
  logWelcomeCarouselPageChange: ({ page }: { page: number }) =>
    log(Events.WELCOME_PAGE_CHANGE, { content: `page ${page}` }),
  ssoScreenCtaPressed: (buttonName: string, loginMethod: string) => log(Events.SSO_PRESS, { buttonName, loginMethod }),
};
