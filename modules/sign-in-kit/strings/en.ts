const texts = {
  // Buttons of alerts
  OK: 'OK',
  CANCEL: 'Cancel',
  TRY_AGAIN: 'Try Again',

  // Terms disclaimer
  TERMS_OF_USE: 'Terms of Use',
  PRIVACY_POLICY: 'Privacy Policy',

  // Passwords
  VERIFY_VOP_PASSWORD: 'Verify Your Vop Password',
  PASSWORD_ICON_SHOW_ACCESSIBILITY_LABEL: 'Show Password',
  PASSWORD_ICON_HIDE_ACCESSIBILITY_LABEL: 'Hide Password',

  // Captcha
  CAPTCHA_TEXT: "Just to make sure you're human, please complete the task below:",

  // Confirmation of an account
  CONFIRM_ACCOUNT_TITLE: 'Nearly Done! Now Confirm Your Vop Account',
  CONFIRM_ACCOUNT_SUBTITLE: "We'll send you an email with a link to confirm your account.",
  CONFIRM_ACCOUNT_SEND_EMAIL_CTA: 'Send Email',
  CONFIRM_ACCOUNT_SUCCESS_TITLE: 'Email was Sent!',
  CONFIRM_ACCOUNT_SUCCESS_SUBTITLE: 'Check your email & click on the link to confirm your account.',
  CONFIRM_ACCOUNT_SUCCESS_DONE_CTA: 'Done',
  CONFIRM_ACCOUNT_SUCCESS_CHECK_EMAIL_CTA: 'Go to Email',
  CONFIRM_ACCOUNT_ALERT_TITLE: "Your Account Wasn't Confirmed",
  CONFIRM_ACCOUNT_ALERT_MESSAGE: 'Please check your mail and click the link to confirm your account.',
  CONFIRM_ACCOUNT_ALERT_CLOSE: 'Close',
  CONFIRM_ACCOUNT_ALERT_SEND_AGAIN: 'Send Again',

  // Already-site-member warning
  ALREADY_SITE_MEMBER_WARNING_TITLE: "You're Already a Member of This Website",
  ALREADY_SITE_MEMBER_WARNING_MAIN_CTA: 'Continue',
  ALREADY_SITE_MEMBER_WARNING_SECONDARY_CTA: 'Reset Password',

  // Forgotten password of a site member
  FORGOT_SITE_PASSWORD_SEND_EMAIL_CTA: 'Send Email',
  FORGOT_SITE_PASSWORD_SUCCESS_TITLE: 'Check your inbox',
  FORGOT_SITE_PASSWORD_SUCCESS_SUBTITLE: "We've sent an email to {{email}} with instructions to create a new password.",
  FORGOT_SITE_PASSWORD_SUCCESS_OPEN_MAIL_CTA: 'Go to Email',
  FORGOT_SITE_PASSWORD_SUCCESS_SEND_AGAIN_CTA: 'Send Email Again',

  // Login link
  MAGIC_LINK_SEND_TITLE: 'Continue with a Login Link',
  MAGIC_LINK_SEND_SUBTITLE: "We'll send a login link to your email.",
  MAGIC_LINK_SEND_CTA: 'Send Link',
  MAGIC_LINK_SEND_SUCCESS_TITLE: 'Link Sent!',
  MAGIC_LINK_SEND_SUCCESS_CTA: 'Go to Email',
  MAGIC_LINK_SEND_SUCCESS_SECONDARY_CTA: 'Send Again',
  MAGIC_LINK_OPEN_MAIL_PICKER_TITLE: 'Choose an Email client',
  MAGIC_LINK_LOGIN: 'Logging you in',
  MAGIC_LINK_LOGIN_ERROR_TITLE: 'Something Went Wrong',
  MAGIC_LINK_LOGIN_ERROR_CTA: 'Get New Link',
  MAGIC_LINK_LOGIN_ERROR_SECONDARY_CTA: 'Back to Login',

  // Error alerts
  ERROR: 'Error',
  NETWORK_ERROR: 'Network error. Make sure an active Internet connection is available.',
  ERROR_SOCIAL_NO_EMAIL_TITLE: 'This Account Has No Email Address',
  ERROR_SOCIAL_NO_EMAIL_MESSAGE: 'We need one to sign you in. Please continue with your email instead.',

  // Offline toasts
  OFFLINE_ERROR_CANNOT_LOGIN: 'Get online to log in',
  OFFLINE_ERROR_CANNOT_SIGNUP: 'Get online to sign up',
  OFFLINE_ERROR_CANNOT_RESET_PASSWORD: 'Get online to reset your password',
  OFFLINE_ERROR_CANNOT_CONFIRM_ACCOUNT: 'Get online to confirm your account',
  OFFLINE_ERROR_CANNOT_SEND_LINK: 'Get online to receive a new link',
  OFFLINE_ERROR_GENERAL: 'Get online to complete this action',
};

/** A language's table. `npm test -- texts` lists missing texts. */
export type Texts = Partial<Record<keyof typeof texts, string>>;

export default texts;
