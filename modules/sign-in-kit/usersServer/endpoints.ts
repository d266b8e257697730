/** Paths of the users server and related servers. If a path ends in "?", append the query directly. */
export const endpoints = {
  login: '/hubkit/auth/sign-in',
  socialLogin: '/hubkit/social/sign-in/',
  appleLogin: '/hubkit/api/social/sign-in/apple',
  checkEmailStatus: '/auth/status/?',
  isSiteMemberConnected: '/vop-sm/api/hubkit/connectionStatus/?',
  connectSiteMember: '/vop-sm/api/hubkit/connect',
  connectSiteMemberWithSession: '/vop-sm/api/hubkit/connectWithSession',
  forgotPassword: '/_api/vop-html-login-webapp/auth/m/forgotPassword',
  forgotSitePassword: '/vop-sm/api/member/sendForgotPasswordMail',
  verify2FACode: '/auth/m/verifycodeandlogin',
  resend2FAToken: '/auth/m/resend2facode',
  sendVerifyEmail: '/user/sendVerifyEmailHubKitWeb?',
  sendLoginMagicLinkEmail: '/clubs/api/v1/users/login/send',
  magicLink: '/auth/hubkit/magiclink/',
  userInfo: '/_api/account-settings-server/users',
  logout: '/m/signout',
} as const;
