/** Ids of the module's components, and of the newer sign-in's welcome screen. */
export const ScreenNames = {
  LOGIN_ROOT: 'login.LoginRoot',
  LOGIN_ROOT_SCREEN: 'login.LoginRootScreen',
  VERIFY_SITE_MEMBER_PASSWORD: 'login.VerifySiteMemberPasswordModal',
  CONFIRM_ACCOUNT_SUCCESS: 'login.ConfirmAccountSuccessView',
  CONFIRM_ACCOUNT: 'login.ConfirmAccountScreen',
  PRIVACY_POLICY_DISCLAIMER: 'login.PrivacyPolicyDisclaimer',
  ALREADY_SITE_MEMBER_WARNING: 'login.AlreadySiteMemberWarning',
  TWO_FACTOR: 'login.TwoFactorVerification',
  IMPERSONATION_QR: 'login.ImpersonationQRScreen',
  NEW_WELCOME_SCREEN: 'vop.auth.WelcomeScreen',
} as const;
