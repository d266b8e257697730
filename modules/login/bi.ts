/*
 * Sends the analytics events of the sign-in, with a named number for each kind. The methods of
 * `loginAnalytics` pick the number and fields, and `log` adds the business ID and session ID
 * before passing the event to the engine. The shared sign-in analytics are built on the same
 * `log`, so their events get these fields too. Methods defined here come after the shared ones and
 * replace any of the same name.
 */
import { device, randomId } from '@vop/platform';
import {
  createSignInAnalytics,
  type EventFields,
  type LoginType,
  socialNetworkOf,
  USERS_SOURCE,
} from '@vop/sign-in-kit';

/**
 * The numbers are what is sent, as `evid`, so they must stay as they are. The names are used only
 * in this code and can change.
 */
enum Events {
  OFFLINE_ERROR = 12,
  FORGOT_PASSWORD_PRESS = 29,
  SOCIAL_BUTTON_PRESS = 90,
  PRIVACY_POLICY_PRESS = 93,
  LOGIN_SUBMIT = 110,
  SOCIAL_LOGIN_START = 140,
  LOGIN_SUCCESS = 142,
  RELOGIN_SUBMIT = 143,
  INVITE_SCREEN = 161,
  JOIN_CLUB_PRESS = 175,
  FORGOT_PASSWORD_SCREEN = 233,
  LOGIN_BUTTON_PRESS = 248,
  WELCOME_SCREEN = 249,
  FORGOT_PASSWORD_SUCCESS_SCREEN = 251,
  LOGIN_START = 300,
  LOGIN_FLOW_BUTTON_PRESS = 498,
  INVALID_FIELD = 499,
  MAGIC_LINK_FLOW_BUTTON_PRESS = 766,
  TWO_FACTOR_REQUIRED = 955,
  TWO_FACTOR_CODE = 956,
}

/** Added to every event, to identify those of the same run of the app. */
const ldSessionID = randomId();

const log = (evid: number, fields: EventFields = {}) => {
  // The first ID that isn't empty wins, in this order. An event with `metaSiteId` 'm1' and
  // `clubId` 'c1' gets `msid` 'm1', and one without IDs gets null.
  const msid = fields.businessId || fields.msid || fields.metaSiteId || fields.clubId || null;
  // `msid` comes after the fields, so the derived value replaces one that was passed in.
  const event = { evid, ...fields, msid, ldSessionID };
  // Only the console label depends on `src`; the event itself is sent either way.
  if (device.buildAgent) console.log(`LOGIN ${fields.src ? 'VOP' : 'HUB KIT'} BI EVENT:`, JSON.stringify(event));
  void engine.bi.log(event);
};

/**
 * Events with an invite have no other ID, so `clubId` also becomes their `msid`.
 */
interface Invite {
  clubId: string;
  inviteId: string;
}

/** The older sign-in's analytics events. */
export const loginAnalytics = {
  ...createSignInAnalytics(log, ['email', 'userName', 'uaToken', 'twoFAToken']),
  logLoginStarted: () => log(Events.LOGIN_START, { ver: 'login', ...USERS_SOURCE }),
  logTapPrivacyPolicy: () => log(Events.PRIVACY_POLICY_PRESS),
  logForgotPasswordClicked: (origin: string) => log(Events.FORGOT_PASSWORD_PRESS, { origin }),
  logForgotPasswordScreenLoaded: () => log(Events.FORGOT_PASSWORD_SCREEN, { origin: 'welcome screen' }),
  logForgotPasswordSuccessScreenLoaded: () => log(Events.FORGOT_PASSWORD_SUCCESS_SCREEN),
  // Sends two events for one press, and only the first has the source fields.
  logLoginButtonPressed({ context }: { context: string }) {
    log(Events.LOGIN_SUBMIT, USERS_SOURCE);
    log(Events.LOGIN_BUTTON_PRESS, { context, origin: 'welcome screen', type: 'regular' });
  },
  logReloginButtonPressed(loginType: LoginType) {
    log(Events.RELOGIN_SUBMIT, { socialNetwork: socialNetworkOf(loginType), ...USERS_SOURCE });
    // `socialNetwork` is the login type itself here, unlike in the event above, where it is
    // converted.
    const fields = { context: 'login', origin: 'welcome screen', type: 'social', socialNetwork: loginType };
    log(Events.LOGIN_BUTTON_PRESS, fields);
  },
  logSocialButtonClicked(loginType: LoginType) {
    const socialNetwork = socialNetworkOf(loginType);
    log(Events.SOCIAL_LOGIN_START, { context: 'login', socialNetwork, ...USERS_SOURCE });
    log(Events.SOCIAL_BUTTON_PRESS, { socialNetwork });
  },
  logSocialLoginSuccess({ loginType, isSignUp }: { loginType: LoginType; isSignUp?: boolean }) {
    // When it isn't known whether the account is new, `context` is left out rather than guessed.
    const context = isSignUp === undefined ? {} : { context: isSignUp ? 'signup' : 'login' };
    const fields = { socialNetwork: socialNetworkOf(loginType), ...context };
    log(Events.LOGIN_SUCCESS, { ...fields, ...USERS_SOURCE });
    log(Events.LOGIN_SUCCESS, { ...fields, type: 'social' });
  },
  logWelcomeScreenLoaded: () => log(Events.WELCOME_SCREEN),
  logInviteScreenLoaded: (invite: Invite) => log(Events.INVITE_SCREEN, { ...invite }),
  logJoinClubClick: (invite: Invite) => log(Events.JOIN_CLUB_PRESS, { ...invite, type: 'regular' }),
  reportLoginFlowButtonPressed: (screenName: string) =>
    log(Events.LOGIN_FLOW_BUTTON_PRESS, { origin: 'login', screenName }),
  reportInvalidField: (field: string) => log(Events.INVALID_FIELD, { origin: 'login', field }),
  logMagicLinkLoginFlowButtonPressed: (screenName: string, buttonName: string) =>
    log(Events.MAGIC_LINK_FLOW_BUTTON_PRESS, { screenName, buttonName }),
  logTwoFactorVerificationRequired: () => log(Events.TWO_FACTOR_REQUIRED),
  logTwoFactorVerificationEntered: () => log(Events.TWO_FACTOR_CODE),
  logOfflineError: (description: string, errorReason: string) =>
    log(Events.OFFLINE_ERROR, { description, error_reason: errorReason }),
};
