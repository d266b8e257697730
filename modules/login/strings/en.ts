/**
 * Holds the English texts, whose keys define which texts the other languages can have. Callers
 * look a text up by key through loginI18n and pass values for the names in double braces:
 * PASSWORD_TOO_SHORT with { length: 4 } gives 'Password must have at least 4 characters'. Keys
 * such as OK, ERROR and TRY_AGAIN, which the module also uses, aren't in this table;
 * strings/index.ts passes the tables through withCommonTexts. The two quotation characters are
 * texts as well, because the marks differ between languages.
 */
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

  // Password of an account or a site member
  VERIFY_CLUB_PASSWORD: 'Verify your {{clubName}} password',
  LOG_IN: 'Log In',
  FORGET_PASSWORD: 'Forgot Password?',
  FORGET_SITE_PASSWORD: "Don't know your password?",
  PASSWORD_PLACEHOLDER: 'Password',
  PASSWORD_TOO_SHORT: 'Password must have at least {{length}} characters',
  LOGIN_VERIFY_PASSWORD_MODAL_BUTTON: 'Verify',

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
  COULD_NOT_SIGN_YOU_IN: "We couldn't sign you in, go ahead and try again",
  WRONG_EMAIL: 'Wrong Email',
  CANT_FIND_EMAIL: "We couldn't find the email address you provided",
  CAPTCHA_ALERT_TITLE: 'Oops!',
  CAPTCHA_ALERT_MESSAGE: 'Too many login attempts. Please try again in 5 minutes.',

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
  FORGOT_SITE_PASSWORD_SUCCESS_DONE_CTA: 'Done',

  // Already-site-member warning
  ALREADY_SITE_MEMBER_WARNING_SUBTITLE:
    "Continue to {{placename}} on the Plazo app, or if this isn't you, reset your site password.",
  TEXT_QUOTATION_BEGIN_CHAR: '“',
  TEXT_QUOTATION_END_CHAR: '”',

  // Confirmation of an account
  CONFIRM_ACCOUNT_SUCCESS_SEND_AGAIN_CTA: 'Send Email Again',

  // Login link
  MAGIC_LINK_SEND_SUCCESS_SUBTITLE: 'Tap the link from your email to log in to the Plazo app',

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

  // For screen readers
  ACCESSIBILITY_LOGIN_BACK_NAVIGATION_BUTTON: 'Go Back',
  ACCESSIBILITY_LOGIN_TERMS_OF_USE: 'Terms of Use',
  ACCESSIBILITY_LOGIN_PRIVACY_POLICY: 'Privacy Policy',
};

/** A language's table. `npm test -- texts` lists missing texts. */
export type Texts = Partial<Record<keyof typeof texts, string>>;

/**
 * index.ts finds this module by its two-letter name: the pattern ./??.ts matches en.ts but not
 * index.ts, so a table under a longer name wouldn't load. That glob is typed by this module, so
 * its default export is the shape expected of every language. Renaming a key here therefore has to
 * be repeated in the other tables and in the calls of i18n. Texts checks the keys but has plain
 * strings as values, so it doesn't notice a misspelt placeholder: {{clubname}} in a translation
 * wouldn't match the clubName that LoginView passes.
 */
export default texts;
