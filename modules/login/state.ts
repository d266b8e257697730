import { createBroadcastRegistry, createPendingLinks } from '@vop/sign-in-kit';

export const APP_STARTED = 'login.appStarted';

export const loginBroadcasts = createBroadcastRegistry();

export const pendingLinks = createPendingLinks();

/** Kept until the process ends. */
export const loginState = {
  /** Whether the login root should wait for the link that may have opened the app. Only the first one does. */
  shouldWaitForLink: true,
  /** Whether the next login root should say that an email for another user was sent. */
  shouldShowMailSent: false,
  /** The kind of business that the user wants to create after signing in. */
  creationSegment: undefined as string | undefined,
  /** Whether the welcome view has played its intro. */
  hasPlayedIntro: false,
};
