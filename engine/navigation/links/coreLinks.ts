/** The engine's internal links. Note that LOGOUT, not PRE_LOGIN, is "core/pre-login". */
export const CORE_LINKS = {
  LOGOUT: 'core/pre-login',
  PRE_LOGIN: 'core/login',
  POST_LOGIN: 'core/post-login',
  IMPERSONATE: 'core/impersonate',
  SERVICE_PROVISION: 'core/service-provision',
} as const;
