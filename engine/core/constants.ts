/** The engine's internal links. The values do not follow the names: signing out leads to "core/pre-login". */
export const CORE_LINKS = {
  LOGOUT: 'core/pre-login',
  PRE_LOGIN: 'core/login',
  POST_LOGIN: 'core/post-login',
  IMPERSONATE: 'core/impersonate',
  SERVICE_PROVISION: 'core/service-provision',
} as const;

export const CORE_BROADCASTS = {
  DEEP_LINK: 'core.DeepLink',
  INVITE_RECEIVED: 'core.InviteReceived',
} as const;

export const LOGIN_BROADCASTS = {
  REFERRAL_LINKS: 'login.onDynamicLinkResolved',
  EXPERIMENTS: 'login.onExperimentsLoaded',
} as const;

/** Keys of the storage that the family's apps share. */
export const CoreStorageKeys = {
  APP_VERSION: 'core.appVersion',
  LINK_PATTERNS: 'core.linkPatterns',
  APP_NOTIFICATION_SUBSCRIPTION_TOKENS: 'core.appNotificationSubscriptionTokens',
  MESSAGE_QUEUE_PREFIX: 'core.queue',
} as const;
