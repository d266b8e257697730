/**
 * Broadcast ids by area, kept as literal types by `as const`.
 */
export const CORE_BROADCASTS = {
  DEEP_LINK: 'core.DeepLink',
  INVITE_RECEIVED: 'core.InviteReceived',
} as const;

export const LOGIN_BROADCASTS = {
  REFERRAL_LINKS: 'login.onDynamicLinkResolved',
  EXPERIMENTS: 'login.onExperimentsLoaded',
} as const;
