/*
 * Binds the shared alert and connectivity helpers to this module's texts and analytics. Error
 * codes are turned into a title and a message by textsOf, which showErrorAlert reaches through
 * alertInfoForErrorCode.
 */
import { Alert } from '@vop/platform';
import { createConnectivityGuard, createErrorAlert, createErrorTexts, MIN_PASSWORD_LENGTH } from '@vop/sign-in-kit';
import { loginAnalytics } from './bi.ts';
import { loginI18n } from './strings/index.ts';

const { i18n } = loginI18n;

export const MIN_EXISTING_PASSWORD_LENGTH = 4;

/**
 * Each pair is a title key followed by a message key.
 */
const textsOf = createErrorTexts(i18n, {
  credentials: ['CHECK_INFO', 'RETYPE_EMAIL_PASS'],
  passwordSize: ['INCORRECT_PASSWORD', 'PASSWORD_TOO_SHORT'],
  failure: ['ERROR', 'COULD_NOT_SIGN_YOU_IN'],
  wrongEmail: ['WRONG_EMAIL', 'CANT_FIND_EMAIL'],
  captcha: ['CAPTCHA_ALERT_TITLE', 'CAPTCHA_ALERT_MESSAGE'],
  unconfirmed: ['CONFIRM_ACCOUNT_ALERT_TITLE', 'CONFIRM_ACCOUNT_ALERT_MESSAGE'],
  offline: ['ERROR', 'NETWORK_ERROR'],
});

/**
 * Sign-up sets minPasswordSix to pass MIN_PASSWORD_LENGTH; without it, the minimum passed on for
 * the text is 4.
 */
export const alertInfoForErrorCode = (errorCode?: number, options: { minPasswordSix?: boolean } = {}) =>
  textsOf(errorCode, options.minPasswordSix ? MIN_PASSWORD_LENGTH : MIN_EXISTING_PASSWORD_LENGTH);

/**
 * onClosed runs when OK, the only button, is pressed.
 */
export const showAlert = (title: string, message: string, onClosed?: () => void) =>
  Alert.alert(title, message, [{ text: i18n('OK'), onPress: onClosed }]);

export const showErrorAlert = createErrorAlert(i18n, alertInfoForErrorCode);

export const withRequireConnectivity = createConnectivityGuard({
  i18n,
  showErrorAlert,
  logOfflineError: ({ errorDescription, errorReason }) => loginAnalytics.logOfflineError(errorDescription, errorReason),
});
