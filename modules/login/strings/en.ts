const texts = {
  // Welcome view
  FW_FB_BTN_TEXT: 'Continue with Facebook',
  FW_G_BTN_TEXT: 'Continue with Google',
  FW_APPLE_BTN_TEXT: 'Continue with Apple',
  FW_EMAIL_BTN_TEXT: 'Continue with Email',
  CAROUSEL_FIRST_BULLET: 'Create your own\nmobile presence',
  CAROUSEL_SECOND_BULLET: 'Manage your Circle App',
  CAROUSEL_THIRD_BULLET: 'Engage with your\ncontacts on the go',
  SEGMENTED_CREATION_LOGIN_WELCOME_TITLE: "Welcome!\nChoose how you'd like to continue.",
  AGREEMENT_SIGN:
    'By signing up you agree to Vop {{tou}}, to get email & updates, and you acknowledge that you have read our {{pp}}',
  TERMS_OF_USE: 'Terms of Use',
  PRIVACY_POLICY: 'Privacy Policy',

  // Invite view
  JOIN: 'Join',

  // Email address view
  CONTINUE_WITH_EMAIL_HEADER: 'Continue with Email',
  EMAIL_PLACEHOLDER: 'Email',
  EMAIL_VALIDATION_ERROR: "That's not a valid email address. Please try again.",
  // English in every language, because other apps rely on it. This app uses the next one.
  EMAIL_TAKEN: 'That email is already in our system.',
  EMAIL_IN_USE: 'That email is already in our system.',
  NEXT_BUTTON: 'Next',
  OK: 'OK',

  // Password of an account or a site member, and the captcha
  VERIFY_VOP_PASSWORD: 'Verify Your Vop Password',
  VERIFY_CLUB_PASSWORD: 'Verify your {{clubName}} password',
  LOG_IN: 'Log In',
  FORGET_PASSWORD: 'Forgot Password?',
  FORGET_SITE_PASSWORD: "Don't know your password?",
  PASSWORD_PLACEHOLDER: 'Password',
  PASSWORD_TOO_SHORT: 'Password must have at least {{length}} characters',
  LOGIN_VERIFY_PASSWORD_MODAL_BUTTON: 'Verify',
  CAPTCHA_TEXT: "Just to make sure you're human, please complete the task below:",
  CANCEL: 'Cancel',

  // Sign-up
  CREATE_YOUR_PASSWORD: 'Create Your Password',
  RE_ENTER_PASSWORD: 'Re-Enter Password',
  PASSWORDS_ALERT_TITLE: "Passwords don't match",
  PASSWORDS_ALERT_TEXT: 'Please correct your password.',
  SIGNUP: 'Sign Up',
  MISSING_PASSWORD: 'Missing Password',
  ADD_YOUR_PASSWORD: 'Go ahead and add your password',

  // Password of the account that a social account belongs to
  ACCOUNT_EXISTS: 'Account Already Exists',
  SAME_EMAIL: 'Looks like {{email}} is the same email address as your Vop account.',
  ENTER_VOP_PASSWORD: 'Enter your Vop password',
  LOGIN: 'Login',

  // Error alerts
  CHECK_INFO: 'The Email or Password is Incorrect',
  RETYPE_EMAIL_PASS: 'Please re-enter your email or password to log in',
  INCORRECT_PASSWORD: 'Incorrect Password',
  ERROR: 'Error',
  COULD_NOT_SIGN_YOU_IN: "We couldn't sign you in, go ahead and try again",
  WRONG_EMAIL: 'Wrong Email',
  CANT_FIND_EMAIL: "We couldn't find the email address you provided",
  ERROR_SOCIAL_NO_EMAIL_TITLE: 'This Account Has No Email Address',
  ERROR_SOCIAL_NO_EMAIL_MESSAGE: 'We need one to sign you in. Please continue with your email instead.',
  CAPTCHA_ALERT_TITLE: 'Oops!',
  CAPTCHA_ALERT_MESSAGE: 'Too many login attempts. Please try again in 5 minutes.',
  CONFIRM_ACCOUNT_ALERT_TITLE: "Your Account Wasn't Confirmed",
  CONFIRM_ACCOUNT_ALERT_MESSAGE: 'Please check your mail and click the link to confirm your account.',
  NETWORK_ERROR: 'Network error. Make sure an active Internet connection is available.',
  TRY_AGAIN: 'Try Again',

  // Forgotten password of an account
  FORGOT_PASSWORD_TITLE: 'Forgot Password',
  FORGOT_PASSWORD_SUBTITLE: "Enter your email address & we'll send you a link to reset your password",
  YOUR_EMAIL: 'Your email',
  SEND: 'Send',
  SENT_CHECK_EMAIL: 'Sent! Check Your Email',
  GET_YOUR_RESET_LINK: 'Head over to your mailbox to get your reset link and create your brand new password.',
  EMAIL_SENT_CTA: 'Got It',

  // Forgotten password of a site member
  FORGOT_SITE_PASSWORD_TITLE: "Don't Know Your Password?",
  FORGOT_SITE_PASSWORD_SUBTITLE: "You'll get an email with a link to create a new password",
  FORGOT_SITE_PASSWORD_SEND_EMAIL_CTA: 'Send Email',
  FORGOT_SITE_PASSWORD_SUCCESS_TITLE: 'Check your inbox',
  FORGOT_SITE_PASSWORD_SUCCESS_SUBTITLE: "We've sent an email to {{email}} with instructions to create a new password.",
  FORGOT_SITE_PASSWORD_SUCCESS_DONE_CTA: 'Done',
  FORGOT_SITE_PASSWORD_SUCCESS_SEND_AGAIN_CTA: 'Send Email Again',
  FORGOT_SITE_PASSWORD_SUCCESS_OPEN_MAIL_CTA: 'Go to Email',

  // Already-site-member warning
  ALREADY_SITE_MEMBER_WARNING_TITLE: "You're Already a Member of This Website",
  ALREADY_SITE_MEMBER_WARNING_SUBTITLE:
    "Continue to {{placename}} on the Plazo app, or if this isn't you, reset your site password.",
  ALREADY_SITE_MEMBER_WARNING_MAIN_CTA: 'Continue',
  ALREADY_SITE_MEMBER_WARNING_SECONDARY_CTA: 'Reset Password',
  TEXT_QUOTATION_BEGIN_CHAR: '“',
  TEXT_QUOTATION_END_CHAR: '”',

  // Confirmation of an account
  CONFIRM_ACCOUNT_TITLE: 'Nearly Done! Now Confirm Your Vop Account',
  CONFIRM_ACCOUNT_SUBTITLE: "We'll send you an email with a link to confirm your account.",
  CONFIRM_ACCOUNT_SEND_EMAIL_CTA: 'Send Email',
  CONFIRM_ACCOUNT_SUCCESS_TITLE: 'Email was Sent!',
  CONFIRM_ACCOUNT_SUCCESS_SUBTITLE: 'Check your email & click on the link to confirm your account.',
  CONFIRM_ACCOUNT_SUCCESS_DONE_CTA: 'Done',
  CONFIRM_ACCOUNT_SUCCESS_CHECK_EMAIL_CTA: 'Go to Email',
  CONFIRM_ACCOUNT_SUCCESS_SEND_AGAIN_CTA: 'Send Email Again',
  CONFIRM_ACCOUNT_ALERT_CLOSE: 'Close',
  CONFIRM_ACCOUNT_ALERT_SEND_AGAIN: 'Send Again',

  // Login link
  MAGIC_LINK_SEND_TITLE: 'Continue with a Login Link',
  MAGIC_LINK_SEND_SUBTITLE: "We'll send a login link to your email.",
  MAGIC_LINK_SEND_CTA: 'Send Link',
  MAGIC_LINK_SEND_SUCCESS_TITLE: 'Link Sent!',
  MAGIC_LINK_SEND_SUCCESS_SUBTITLE: 'Tap the link from your email to log in to the Plazo app',
  MAGIC_LINK_SEND_SUCCESS_CTA: 'Go to Email',
  MAGIC_LINK_SEND_SUCCESS_SECONDARY_CTA: 'Send Again',
  MAGIC_LINK_LOGIN: 'Logging you in',
  MAGIC_LINK_LOGIN_ERROR_TITLE: 'Something Went Wrong',
  MAGIC_LINK_LOGIN_ERROR_CTA: 'Get New Link',
  MAGIC_LINK_LOGIN_ERROR_SECONDARY_CTA: 'Back to Login',
  MAGIC_LINK_OPEN_MAIL_PICKER_TITLE: 'Choose an Email client',

  // Two-factor code
  TWO_FACTOR_VERIFICATION_TITLE: 'Enter Your Verification Code',
  TWO_FACTOR_VERIFICATION_SUBTITLE: 'An SMS with a verification code was sent to {{phoneNumber}}',
  TWO_FACTOR_VERIFICATION_INPUT_PLACEHOLDER: '6-DIGIT CODE',
  TWO_FACTOR_VERIFICATION_VERIFY_CTA: 'Verify',
  TWO_FACTOR_VERIFICATION_ERROR: 'Wrong verification code. Please try again.',
  TWO_FACTOR_VERIFICATION_RESEND_CTA: 'Resend code',
  TWO_FACTOR_RESEND_SUCCESS: 'Verification code was resent to {{phoneNumber}}',
  TWO_FACTOR_RESEND_ERROR: 'Something went wrong. Please try again.',
  TWO_FACTOR_VERIFICATION_HELP: "Don't have your phone?",

  // Offline toasts
  OFFLINE_ERROR_CANNOT_LOGIN: 'Get online to log in',
  OFFLINE_ERROR_CANNOT_SIGNUP: 'Get online to sign up',
  OFFLINE_ERROR_CANNOT_RESET_PASSWORD: 'Get online to reset your password',
  OFFLINE_ERROR_CANNOT_CONFIRM_ACCOUNT: 'Get online to confirm your account',
  OFFLINE_ERROR_CANNOT_SEND_LINK: 'Get online to receive a new link',
  OFFLINE_ERROR_GENERAL: 'Get online to complete this action',

  // For screen readers
  ACCESSIBILITY_LOGIN_BACK_NAVIGATION_BUTTON: 'Go Back',
  ACCESSIBILITY_LOGIN_TERMS_OF_USE: 'Terms of Use',
  ACCESSIBILITY_LOGIN_PRIVACY_POLICY: 'Privacy Policy',
  PASSWORD_ICON_SHOW_ACCESSIBILITY_LABEL: 'Show Password',
  PASSWORD_ICON_HIDE_ACCESSIBILITY_LABEL: 'Hide Password',
};

/** Every language has all of these. */
export type Texts = Record<keyof typeof texts, string>;

export default texts;
