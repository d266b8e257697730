/**
 * Holds the English texts by key and derives the type of a language's table from them. A new key
 * has to be added here first, because the type accepts no others, while `Partial` lets a table
 * leave texts out. The braces around `email` in "relogin-email" mark a placeholder, so they have
 * to stay as they are.
 */
const texts = {
  'back-button': 'Back',
  'logo-for-site-button': 'Design for one of my businesses',
  'site-switcher-title': 'Choose a business',
  'site-switcher-no-business': 'Without a business',
  'site-switcher-no-results': 'No Results',
  'site-item-premium-label': 'Premium',
  'site-item-unpublished-badge': 'Not published yet',
  'download-image-top-bar-title': 'Your logo',
  'download-button': 'Download',
  'share-button': 'Share',
  'download-logo-success-toast': 'Your logo is saved to your photos',
  'download-logo-failed-toast': "We couldn't save your logo. Please try again.",
  'download-logo-offline-toast': "You're offline. Get online to download your logo.",
  'log-out-alert-title': 'Log out?',
  'log-out-alert-message': 'You can log back in at any time.',
  'log-out-alert-log-out': 'Log Out',
  'log-out-alert-cancel': 'Cancel',
  'log-out-overlay-message': 'Logging you out…',
  'log-out-failed-toast': "We couldn't log you out. Please try again.",
  'sign-up': 'Sign Up',
  'log-in': 'Log In',
  'sigil-forge-auth-title': 'A logo that looks like you',
  'sigil-forge-auth-body': 'Answer a few questions, pick the design you love and make it your own.',
  'sso-title': 'Welcome to Sigil Forge',
  'select-auth-method-existing-user-subtitle': 'Log in to pick up where you left off',
  'verify-password': 'Enter your password',
  'relogin-email': 'You already have an account with {{email}}. Enter its password to continue.',
  'password-placeholder': 'Your password',
  'email-placeholder': 'name@example.com',
};

/** A language's table. `npm test -- texts` lists missing texts. */
export type Texts = Partial<Record<keyof typeof texts, string>>;

/**
 * The only export at run time, as `Texts` is just a type, so it is all that the dynamic import in
 * `index.ts` gets.
 */
export default texts;
