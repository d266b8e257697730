/*
 * Turns sign-in steps into numbered events and hands them to the `log` function that the calling
 * module supplies. A server request gives two events: one before it is sent, and one with the
 * answer. Both carry the same `requestId`, so that they can be matched. The remaining functions
 * log single events and keep no state.
 */
import { omit } from 'es-toolkit';
import { LoginType } from './constants.ts';

export interface EventFields {
  businessId?: string;
  msid?: string;
  metaSiteId?: string;
  clubId?: string;
  [name: string]: unknown;
}

/**
 * The numbers are passed to `log` as `evid`, so renaming a member is harmless but changing its
 * number is not.
 */
enum Events {
  CONTINUE_WITH_EMAIL_PRESS = 21,
  FORGOT_PASSWORD_REQUEST = 39,
  TERMS_PRESS = 92,
  SOCIAL_LOGIN_FAILURE = 141,
  LOGIN_SUCCESS = 142,
  REQUEST = 502,
  ANSWER = 507,
  MAGIC_LINK_WITHOUT_PASSWORD = 676,
  SITE_MEMBER_WARNING = 914,
  SITE_MEMBER_WARNING_PRESS = 915,
}

/** Sends an event to the source that the apps share with the website. */
export const USERS_SOURCE = { src: 6, view: 'native' };

const SOCIAL_NETWORKS: readonly LoginType[] = [LoginType.GOOGLE, LoginType.FACEBOOK, LoginType.APPLE];

/**
 * For example, 'google' stays 'google', while 'email' and 'signup_email' give an empty string.
 */
export const socialNetworkOf = (loginType: LoginType) => (SOCIAL_NETWORKS.includes(loginType) ? loginType : '');

/** The analytics events of both sign-in modules. Server responses are logged without their `personalFields`. */
export function createSignInAnalytics(
  log: (evid: number, fields?: EventFields) => void,
  personalFields: readonly string[],
) {
  // Defaults for both request events. `fields` is spread after them, so a caller can replace
  // either one.
  const request = { inviteId: null, origin: 'login' };
  function reportStart(fields: EventFields): string {
    // In base 36 the number looks like "0.k3x9…". The slice drops "0." and keeps up to 16
    // characters.
    const requestId = Math.random().toString(36).slice(2, 18);
    log(Events.REQUEST, { ...request, requestId, ...fields });
    return requestId;
  }
  return {
    /** For requests that weren't sent because the device is offline. They are counted, too. */
    reportUnsentRequest: (fields: EventFields) => void reportStart(fields),
    async reportRequest<Response extends object>(fields: EventFields, ask: () => Promise<Response>): Promise<Response> {
      const requestId = reportStart(fields);
      // If `ask` rejects, the error goes to the caller and no answer event is logged.
      const response = await ask();
      const { payload } = response as { payload?: object };
      // `omit` copies the payload without these top-level keys, so the caller still receives the
      // complete response below.
      const value = payload ? { ...response, payload: omit(payload, personalFields as never[]) } : response;
      log(Events.ANSWER, { ...request, ...fields, value, requestId });
      return response;
    },
    tapOnContinueWithEmail: () => log(Events.CONTINUE_WITH_EMAIL_PRESS, { origin: 'login' }),
    logTapTermsOfUse: () => log(Events.TERMS_PRESS),
    logSignupSuccess: () => log(Events.LOGIN_SUCCESS, { type: 'regular', context: 'signup' }),
    logEmailLoginSuccess: () => log(Events.LOGIN_SUCCESS, { type: 'regular', context: 'login' }),
    logMagicLinkLoginSuccess: () => log(Events.LOGIN_SUCCESS, { type: 'magic-link', context: 'login' }),
    logMagicLinkLoginAttemptNoPassword: () => log(Events.MAGIC_LINK_WITHOUT_PASSWORD),
    logSocialLoginFailure({ loginType, reason }: { loginType: LoginType; reason: string }) {
      const socialNetwork = socialNetworkOf(loginType);
      log(Events.SOCIAL_LOGIN_FAILURE, { context: 'login', socialNetwork, reason, ...USERS_SOURCE });
    },
    logForgotPasswordRequestSent: () => log(Events.FORGOT_PASSWORD_REQUEST),
    logAlreadySiteMemberWarningShown: (msid: string) => log(Events.SITE_MEMBER_WARNING, { msid }),
    logAlreadySiteMemberWarningButtonClicked: (msid: string, buttonName: string) =>
      log(Events.SITE_MEMBER_WARNING_PRESS, { msid, buttonName }),
  };
}
