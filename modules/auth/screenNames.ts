/** Ids of all screens that the module opens, including those of other modules. */
export const ScreenNames = {
  WELCOME_SCREEN: 'vop.auth.WelcomeScreen',
  AUTH_METHODS: 'vop.auth.SelectAuthMethodScreen',
  CREATE_PASSWORD: 'vop.auth.CreatePasswordScreen',
  VERIFY_PASSWORD: 'vop.auth.VerifyPasswordScreen',
  FORGOT_PASSWORD: 'vop.auth.ForgotPasswordScreen',
  TWO_FACTOR_SCREEN: 'vop.auth.TwoFactorAuthScreen',
  CONFIRM_ACCOUNT_SCREEN: 'vop.auth.ConfirmAccountScreen',
  CAPTCHA_SCREEN: 'vop.auth.CaptchaScreen',
  MAGIC_LINK_SEND_SCREEN: 'vop.auth.MagicLinkSendScreen',
  MAGIC_LINK_INVITE_SCREEN: 'vop.auth.MagicLinkInviteScreen',
  MAGIC_LINK_LOGIN_SCREEN: 'vop.auth.MagicLinkLoginScreen',
  MAGIC_LINK_ERROR_SCREEN: 'vop.auth.MagicLinkErrorScreen',
  RELOGIN_PASSWORD_SCREEN: 'vop.auth.ReloginWithPasswordScreen',
  ENTER_EMAIL_SCREEN: 'vop.auth.EnterEmailScreen',
  SSO_SCREEN: 'vop.auth.ssoScreen',
  RESET_PASSWORD_REQUIRED: 'vop.auth.ResetPasswordRequired',
  ALREADY_SITE_MEMBER_WARNING_SCREEN: 'vop.auth.AlreadySiteMemberWarning',
  MAGIC_LINK_SWITCH_USER_SUCCESS_SCREEN: 'vop.auth.MagicLinkSwitchUserSuccessScreen',
  ENTER_INVITE_CODE: 'invites.EnterCode',
  JOIN_SCREEN: 'invites.JoinScreen',
  MAGIC_LINK_SWITCH_USER: 'invites.switchUserMailSentSuccess',
  CREATION_OPTIONS_PICKER_SCREEN: 'vop.creation.creationOptionsPickerScreen',
  OLD_LOGIN_CONFIRM_ACCOUNT_SUCCESS: 'login.ConfirmAccountSuccessView',
  OLD_LOGIN_ROOT_SCREEN: 'login.LoginRootScreen',
  SEGMENTED_CREATION_PRE_LOGIN_SCREEN: 'vop.creation.segmentedPreCreationScreen',
  MOCK_SCREEN_NAME: 'MOCK_SCREEN_NAME',
} as const;

/** Components of other modules that are part of this module's screens. */
export const ComponentNames = { JOIN_PLACE_DETAILS: 'invites.JoinPlaceDetailsComponent' } as const;
