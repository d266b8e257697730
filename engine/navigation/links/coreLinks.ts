/** The engine's internal links. Mind the values: LOGOUT is "core/pre-login". */
export const CORE_LINKS = {
  LOGOUT: 'core/pre-login',
  PRE_LOGIN: 'core/login',
  POST_LOGIN: 'core/post-login',
  IMPERSONATE: 'core/impersonate',
  SERVICE_PROVISION: 'core/service-provision',
} as const;
