/*
 * Holds the English texts of the sign-in screens and derives from them the type that other
 * languages' tables follow. The keys are the contract: screens and app configurations look texts
 * up by them, and `Texts` takes its key names from this table. Since `Texts` is partial, a
 * language may leave a text out without a type error, and it may also carry keys of the common
 * texts. A new text therefore starts here, and the other tables can follow later.
 */
import type { CommonTexts } from '@vop/sign-in-kit';

/**
 * Has no type annotation, because `keyof typeof texts` needs the exact keys: declared as a record
 * of strings, the table would let misspelt keys through in other languages. Names in double braces
 * are filled in by the caller and must keep their spelling in a translation: with a `length` of 8,
 * PASSWORD_TOO_SHORT_ERROR reads "Password must have at least 8 characters". Some wordings stand
 * under two keys, such as 'Sign up with Email' for a button and for the title of the next screen,
 * so changing one leaves the other as it was. A `\n` is a line break within the text.
 */
const texts = {
  // Welcome screen and invite code
  PLAZO_WELCOME_SCREEN_TITLE: 'Welcome to Plazo by Vop',
  PLAZO_WELCOME_SCREEN_BODY:
    'A whole new way to engage with the businesses & communities you love, right from your mobile.',
  PLAZO_SIGN_UP_TEXT: 'Sign Up',
  START_CREATING: 'Start Creating',
  ALREADY_VOP_USER: 'I Already Have a Vop Account',
  INVITE_CODE: 'Got an invite code?',
  INVITE_CODE_JOIN: 'Join',

  // Not used by any screen, but an app's configuration can refer to them by key
  CAROUSEL_FIRST_TITLE: 'Create Your Online Presence',
  CAROUSEL_FIRST_BODY: 'Get a customizable site & mobile app experience for your business or community.',
  KEEPERS_CAROUSEL_FIRST_BODY: 'Get a customizable website & mobile app experience for your business or community.',
  CAROUSEL_SECOND_TITLE: 'Increase Productivity',
  CAROUSEL_SECOND_BODY: 'Manage everything in one place from your own dashboard.',
  KEEPERS_CAROUSEL_SECOND_BODY: 'Manage everything in one place right from the app - anytime, anywhere.',
  CAROUSEL_THIRD_TITLE: 'Own Your Content',
  CAROUSEL_THIRD_BODY: "Customize your design & content in a place that's private and secure.",
  CAROUSEL_FOURTH_TITLE: 'Engage with People',
  CAROUSEL_FOURTH_BODY: 'Let your members book services, buy products, join groups and more.',
  KEEPERS_CAROUSEL_FOURTH_BODY:
    'Let your members book services, buy products, and stay updated with your news & offers.',
  KEEPERS_START_CREATING: 'Get Started',

  // Select-auth-method screen
  SELECT_AUTH_METHOD_SCREEN_TITLE_START_CREATING: "Let's Get Started",
  SELECT_AUTH_METHOD_SCREEN_TITLE_EXISTING_USER: 'Welcome Back!',
  SELECT_AUTH_METHOD_SCREEN_SUBTITLE_START_CREATING: 'Create a Vop account to continue',
  SELECT_AUTH_METHOD_SCREEN_SUBTITLE_EXISTING_USER: 'Log in to your Vop account to continue',
  SELECT_AUTH_METHOD_SCREEN_FACEBOOK_CTA: 'Continue with Facebook',
  SELECT_AUTH_METHOD_SCREEN_GOOGLE_CTA: 'Continue with Google',
  SELECT_AUTH_METHOD_SCREEN_APPLE_CTA: 'Continue with Apple',
  SELECT_AUTH_METHOD_SCREEN_EMAIL_CTA_SIGN_UP: 'Sign up with Email',
  SELECT_AUTH_METHOD_SCREEN_EMAIL_CTA_LOG_IN: 'Log in with Email',
  SELECT_AUTH_METHOD_SCREEN_EMAIL_DIVIDER: 'Or',

  // Terms disclaimer
  AGREEMENT_SIGN:
    'By signing up you agree to {{entity}} {{tou}}, to get email & updates, and you acknowledge that you have read our {{pp}}',
  DISCLAIMER_ENTITY: 'Vop',

  // Enter-email screen
  ENTER_EMAIL_TITLE_START_CREATING: 'Sign up with Email',
  ENTER_EMAIL_TITLE_EXISTING_USER: 'Log in with Email',
  AUTH_METHOD_SCREEN_EMAIL_TITLE: 'Enter your email',
  AUTH_METHOD_SCREEN_EMAIL_PLACEHOLDER: 'example@mail.com',
  EMAIL_VALIDATION_ERROR: 'Enter a valid email address',
  SELECT_AUTH_METHOD_MAIN_CTA: 'Continue',
  EMAIL_ALREADY_IN_USE_ALERT_TITLE: 'This Email Is Already in Use',
  EMAIL_ALREADY_IN_USE_ALERT_MESSAGE:
    "You can continue to log in with this email, or tap 'Cancel' to create a new account.",
  TO_LOGIN: 'To Login',

  // Create-password screen
  CREATE_PASSWORD_TITLE: 'Create Your Password',
  PASSWORD: 'Password',
  ENTER_PASSWORD_PLACEHOLDER: 'Enter your password',
  PASSWORD_CONFIRMATION: 'Confirm password',
  PASSWORD_CONFIRMATION_PLACEHOLDER: 'Re-enter your password',
  PASSWORD_TOO_SHORT_ERROR: 'Password must have at least {{length}} characters',
  PASSWORDS_DONT_MATCH_ERROR: "Passwords don't match, try again",
  CREATE_PASSWORD_BUTTON: 'Create Password',

  // Verify-password and relogin screens
  FOR: 'For',
  VERIFY_PASSWORD_MAIN_CTA: 'Log In',
  VERIFY_PASSWORD_FORGOT_PASSWORD: 'Forgot your password?',
  RELOGIN_ACCOUNT_EXISTS_TITLE: 'Account Already Exists',
  RELOGIN_ACCOUNT_EXISTS_SUBTITLE: 'Looks like {{email}} is the same email address as your Vop account.',
  RELOGIN_PASSWORD_PLACEHOLDER: 'Enter your Vop password',

  // Forgot-password screen
  FORGOT_PASSWORD_TITLE: 'Reset Password',
  FORGOT_PASSWORD_TITLE_SITE_MEMBER: 'Forgot Your Password?',
  FORGOT_PASSWORD_SUBTITLE: "We'll send you an email with a link to confirm your account.",
  FORGOT_PASSWORD_SUBTITLE_SITE_MEMBER: "We'll send you an email with a link to confirm your account.",
  FORGOT_PASSWORD_MAIN_CTA: 'Send Email',
  FORGOT_PASSWORD_SECONDARY_CTA: 'Go Back',
  FORGOT_PASSWORD_SUCCESS_TITLE: 'Check Your Inbox',
  FORGOT_PASSWORD_SUCCESS_SUBTITLE: "We've sent an email to {{email}} with instructions to create a new password.",
  FORGOT_PASSWORD_SUCCESS_MAIN_CTA: 'Go to Email',
  FORGOT_PASSWORD_SUCCESS_SECONDARY_CTA: 'Send Email Again',

  // Two-factor screen
  TWO_FACTOR_AUTH_TITLE: 'Enter Your Verification Code',
  TWO_FACTOR_AUTH_SUBTITLE: 'An SMS with a verification code was sent to {{phoneNumber}}',
  TWO_FACTOR_AUTH_INPUT_PLACEHOLDER: '6-DIGIT CODE',
  TWO_FACTOR_AUTH_VERIFY_CTA: 'Verify',
  TWO_FACTOR_AUTH_HELPER_CTA: "Didn't get a code?",
  TWO_FACTOR_AUTH_RESEND_CODE: 'Resend Code',
  TWO_FACTOR_AUTH_HELPER_LINK: "Don't have access to your phone?",
  TWO_FACTOR_AUTH_ERROR: 'Wrong verification code. Please try again.',
  TWO_FACTOR_AUTH_RESEND_SUCCESS: 'Verification code resent to {{phoneNumber}}',
  TWO_FACTOR_AUTH_RESEND_ERROR: 'Something went wrong. Please try again.',
  TWO_FACTOR_AUTH_HELP: "Don't have your phone?",

  // Magic-link screens
  MAGIC_LINK_SEND_SUCCESS_SUBTITLE: 'Tap the link from your email to log in to the Plazo by Vop app',

  // Single sign-on screen
  SSO_SCREEN_TITLE_COMMONS: 'Welcome to Plazo\nby Vop',
  SSO_SCREEN_TITLE_STEWARD: 'Welcome to the\nVop Keeper App',
  SSO_SCREEN_CONTINUE_CTA: 'Continue',
  SSO_SCREEN_LOG_IN_WITH_DIFFERENT_USER_CTA: 'Log in with a different account',
  SSO_CONTINUE_AS_TITLE: 'Continue as {{userName}}',

  // Reset-password-required screen
  RESET_PASSWORD_REQUIRED_TITLE: 'Create a New Password',
  RESET_PASSWORD_REQUIRED_BODY:
    'Your account password has been reset as a security precaution.\n\nTo create a new one, click on the button below and we’ll send a reset link to: {{email}}',
  RESET_PASSWORD_REQUIRED_CTA: 'Send Reset Password Link',
  RESET_PASSWORD_REQUIRED_SENT_TITLE: 'Email Sent',
  RESET_PASSWORD_REQUIRED_SENT_BODY: 'Check your email for the reset link to create your new password.',
  RESET_PASSWORD_REQUIRED_SENT_CTA: 'Done',

  // Already-site-member warning
  ALREADY_SITE_MEMBER_WARNING_SUBTITLE:
    "Continue to {{placename}} on the {{appName}} app, or if this isn't you, reset your site password.",

  // Error alerts
  ERROR_LOGIN_EMAIL_PASS_TITLE: 'The Email or password is incorrect',
  ERROR_LOGIN_EMAIL_PASS_MESSAGE: 'Please re-enter your email or password to log in',
  // Shown if a password is too short. Wrong passwords show ERROR_LOGIN_EMAIL_PASS_TITLE.
  ERROR_LOGIN_INCORRECT_PASSWORD: 'Incorrect password',
  ERROR_LOGIN_COULD_NOT_SIGN_YOU_IN: "We couldn't sign you in, go ahead and try again",
  ERROR_LOGIN_WRONG_EMAIL_TITLE: 'Wrong Email',
  ERROR_LOGIN_WRONG_EMAIL_MESSAGE: "We couldn't find the email address you provided",
  ERROR_LOGIN_CAPTCHA_ALERT_TITLE: 'Oops!',
  ERROR_LOGIN_CAPTCHA_ALERT_MESSAGE: 'Too many login attempts. Please try again in 5 minutes.',
  ERROR_LOGIN_CONFIRM_ACCOUNT_ALERT_TITLE: "Your Account Wasn't Confirmed",
  ERROR_LOGIN_CONFIRM_ACCOUNT_ALERT_MESSAGE: 'Please check your mail and click the link to confirm your account.',
  ERROR_LOGIN_EDUCATIONAL_STUDENT: "You don't have permission to log in",
  ERROR_LOGIN_RESET_PASSWORD_REQUIRED_MESSAGE: 'As a security precaution, we had to reset your password.',
};

/** A language's table, which can also replace common texts. `npm test -- texts` lists missing texts. */
export type Texts = Partial<Record<keyof typeof texts, string> & CommonTexts>;

/**
 * The table has to be the default export: `index.ts` gives each language file it finds the type of
 * this module, so a table under another name would not match what the loader is told to expect.
 */
export default texts;
