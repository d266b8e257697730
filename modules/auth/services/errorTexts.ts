/*
 * Binds the kit's error handling to this module's strings: one function finds the title and
 * message for a code, the other shows them.
 */
import { createErrorAlert, createErrorTexts } from '@vop/sign-in-kit';
import { authI18n } from '../strings/index.ts';

/**
 * Each pair holds the key of the title, then the key of the message; swapping them would swap the
 * texts in the alert.
 */
export const alertInfoForErrorCode = createErrorTexts(authI18n.i18n, {
  credentials: ['ERROR_LOGIN_EMAIL_PASS_TITLE', 'ERROR_LOGIN_EMAIL_PASS_MESSAGE'],
  passwordSize: ['ERROR_LOGIN_INCORRECT_PASSWORD', 'PASSWORD_TOO_SHORT_ERROR'],
  failure: ['ERROR', 'ERROR_LOGIN_COULD_NOT_SIGN_YOU_IN'],
  wrongEmail: ['ERROR_LOGIN_WRONG_EMAIL_TITLE', 'ERROR_LOGIN_WRONG_EMAIL_MESSAGE'],
  captcha: ['ERROR_LOGIN_CAPTCHA_ALERT_TITLE', 'ERROR_LOGIN_CAPTCHA_ALERT_MESSAGE'],
  unconfirmed: ['ERROR_LOGIN_CONFIRM_ACCOUNT_ALERT_TITLE', 'ERROR_LOGIN_CONFIRM_ACCOUNT_ALERT_MESSAGE'],
  offline: ['ERROR', 'NETWORK_ERROR'],
  student: ['ERROR', 'ERROR_LOGIN_EDUCATIONAL_STUDENT'],
  resetRequired: ['ERROR', 'ERROR_LOGIN_RESET_PASSWORD_REQUIRED_MESSAGE'],
});

export const showErrorAlert = createErrorAlert(authI18n.i18n, alertInfoForErrorCode);
