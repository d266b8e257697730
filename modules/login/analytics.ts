/*
 * Describes analytics events as data and turns the descriptions into functions that send them.
 * Each function in `events` returns a list, because one user action can count as several events.
 * `mapValues` wraps these functions so that calling one sends its list in order through `send`,
 * which adds the business ID and the session ID. The request reports at the end go through the
 * same `send`, so they get the same common fields.
 */
import { device, randomId } from '@vop/platform';
import { createRequestReports, type EventFields, type LoginType, socialNetworkOf } from '@vop/sign-in-kit';
import { mapValues } from 'es-toolkit';

/** On every event, so that those of one run of the app can be told. */
const ldSessionID = randomId();

/**
 * Only `evid` is required. The ID fields matter beyond their own values, since `send` derives
 * `msid` from them.
 */
interface LoginEvent extends EventFields {
  evid: number;
  clubId?: string;
  /** Counts for web site and apps together, not for the family's apps alone. */
  forMaker?: boolean;
}

/**
 * `forMaker` is taken out here because it is only a switch: the sent event carries `src` and
 * `view` in its place, and these override fields of the same name.
 */
function send({ forMaker, ...event }: LoginEvent) {
  // Uses `||` so that an empty string is skipped like a missing ID. With `businessId` '' and
  // `clubId` 'c1', `msid` becomes 'c1'; with no ID at all it is null.
  const msid = event.businessId || event.msid || event.metaSiteId || event.clubId || null;
  const sent = { ...event, msid, ldSessionID, ...(forMaker && { src: 6, view: 'native' }) };
  if (device.buildAgent) console.log(`LOGIN ${forMaker ? 'VOP' : 'HUB KIT'} BI EVENT:`, JSON.stringify(sent));
  // The result is not awaited, so logging doesn't delay the caller.
  void engine.bi.log(sent);
}

const success = (fields: object) => ({ evid: 142, ...fields });

/** What each function of `loginAnalytics` sends. */
const events = {
  logLoginStarted: () => [{ evid: 300, ver: 'login', forMaker: true }],
  logTapTermsOfUse: () => [{ evid: 92 }],
  logTapPrivacyPolicy: () => [{ evid: 93 }],
  logForgotPasswordClicked: (origin: string) => [{ evid: 29, origin }],
  logForgotPasswordScreenLoaded: () => [{ evid: 233, origin: 'welcome screen' }],
  logForgotPasswordSuccessScreenLoaded: () => [{ evid: 251 }],
  logForgotPasswordRequestSent: () => [{ evid: 39 }],
  logEmailLoginSuccess: () => [success({ type: 'regular', context: 'login' })],
  logSignupSuccess: () => [success({ type: 'regular', context: 'signup' })],
  logMagicLinkLoginSuccess: () => [success({ type: 'magic-link', context: 'login' })],
  // One press gives two events: the first is marked with `forMaker`, the second carries the
  // context.
  logLoginButtonPressed: ({ context }: { context: string }) => [
    { evid: 110, forMaker: true },
    { evid: 248, context, origin: 'welcome screen', type: 'regular' },
  ],
  logReloginButtonPressed: (loginType: LoginType) => [
    { evid: 143, socialNetwork: socialNetworkOf(loginType), forMaker: true },
    { evid: 248, context: 'login', origin: 'welcome screen', type: 'social', socialNetwork: loginType },
  ],
  logSocialButtonClicked: (loginType: LoginType) => [
    { evid: 140, context: 'login', socialNetwork: socialNetworkOf(loginType), forMaker: true },
    { evid: 90, socialNetwork: socialNetworkOf(loginType) },
  ],
  logSocialLoginSuccess({ loginType, isSignUp }: { loginType: LoginType; isSignUp?: boolean }) {
    // An unknown `isSignUp` leaves `context` out altogether. Only an explicit false is reported as
    // 'login'.
    const context = isSignUp === undefined ? {} : { context: isSignUp ? 'signup' : 'login' };
    // Both events share this base and the number 142. They differ in the `forMaker` fields and in
    // `type`.
    const event = success({ socialNetwork: socialNetworkOf(loginType), ...context });
    return [
      { ...event, forMaker: true },
      { ...event, type: 'social' },
    ];
  },
  logSocialLoginFailure: ({ loginType, reason }: { loginType: LoginType; reason: string }) => [
    { evid: 141, context: 'login', socialNetwork: socialNetworkOf(loginType), reason, forMaker: true },
  ],
  logWelcomeScreenLoaded: () => [{ evid: 249 }],
  logInviteScreenLoaded: (invite: { clubId: string; inviteId: string }) => [{ evid: 161, ...invite }],
  logJoinClubClick: (invite: { clubId: string; inviteId: string }) => [{ evid: 175, ...invite, type: 'regular' }],
  tapOnContinueWithEmail: () => [{ evid: 21, origin: 'login' }],
  reportLoginFlowButtonPressed: (screenName: string) => [{ evid: 498, origin: 'login', screenName }],
  reportInvalidField: (field: string) => [{ evid: 499, origin: 'login', field }],
  logMagicLinkLoginAttemptNoPassword: () => [{ evid: 676 }],
  logMagicLinkLoginFlowButtonPressed: (screenName: string, buttonName: string) => [
    { evid: 766, screenName, buttonName },
  ],
  logAlreadySiteMemberWarningShown: (msid: string) => [{ evid: 914, msid }],
  logAlreadySiteMemberWarningButtonClicked: (msid: string, buttonName: string) => [{ evid: 915, msid, buttonName }],
  logTwoFactorVerificationRequired: () => [{ evid: 955 }],
  logTwoFactorVerificationEntered: () => [{ evid: 956 }],
  logOfflineError: (description: string, errorReason: string) => [{ evid: 12, description, error_reason: errorReason }],
} satisfies Record<string, (...args: never[]) => LoginEvent[]>;

type Events = typeof events;

/**
 * Parameters of type `never[]` let functions with different parameters share one table. The cast
 * then gives each sender the parameters of its own entry, so callers are still checked.
 */
const senders = mapValues(events, (describe: (...args: never[]) => LoginEvent[]) => (...args: never[]) => {
  for (const event of describe(...args)) send(event);
}) as { [Name in keyof Events]: (...args: Parameters<Events[Name]>) => void };

/** What the older sign-in tells analytics. */
export const loginAnalytics = {
  ...senders,
  ...createRequestReports((evid, fields) => send({ evid, ...fields }), ['email', 'userName', 'uaToken', 'twoFAToken']),
};
