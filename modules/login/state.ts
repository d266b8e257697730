import { createBroadcastRegistry, createPendingLinks } from '@vop/sign-in-kit';

export const APP_STARTED = 'login.appStarted';

export const loginBroadcasts = createBroadcastRegistry();

export const pendingLinks = createPendingLinks();

/** Lives as long as the process. */
export const loginState = {
  /** The first login root waits for the link that may have opened the app. */
  shouldWaitForLink: true,
  /** The next login root says that a mail for another user is on its way. */
  shouldShowMailSent: false,
  /** The kind of business that the user is going to create after the sign-in. */
  creationSegment: undefined as string | undefined,
  /** The welcome view has played its opening. */
  hasPlayedIntro: false,
};
