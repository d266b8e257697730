import type { I18n } from '@vop/localization';
import { ErrorCodes, MIN_PASSWORD_LENGTH } from './constants.ts';

export interface AlertInfo {
  title: string;
  message: string;
}

/** Errors that can have their own texts. */
type ErrorKind =
  | 'credentials'
  | 'passwordSize'
  | 'failure'
  | 'wrongEmail'
  | 'captcha'
  | 'unconfirmed'
  | 'offline'
  | 'student'
  | 'resetRequired';

/** All other codes count as wrong credentials. */
const errorKinds: Partial<Record<number, ErrorKind>> = {
  [ErrorCodes.INCORRECT_PASSWORD_SIZE]: 'passwordSize',
  [ErrorCodes.INTERNAL_SERVER_ERROR]: 'failure',
  [ErrorCodes.USER_NAME_ALREADY_EXISTS]: 'failure',
  [ErrorCodes.USER_IS_DELETED_OR_BLOCKED]: 'failure',
  [ErrorCodes.NO_SUCH_EMAIL]: 'wrongEmail',
  [ErrorCodes.CAPTCHA_REQUIRED]: 'captcha',
  [ErrorCodes.SITE_MEMBER_LOGIN_AUTH_FAILED]: 'unconfirmed',
  [ErrorCodes.NO_CONNECTION]: 'offline',
  [ErrorCodes.EDUCATION_STUDENT]: 'student',
  [ErrorCodes.RESET_PASSWORD_REQUIRED]: 'resetRequired',
};

type TextKeys<Key> = readonly [title: Key, message: Key];

/**
 * Creates a module's texts for errors of the users server. Errors without their own texts use those for `credentials`.
 * A response without an error code means that the server itself has failed.
 */
export const createErrorTexts =
  <Key extends string>(
    i18n: I18n<Key>['i18n'],
    keys: { credentials: TextKeys<Key> } & Partial<Record<ErrorKind, TextKeys<Key>>>,
  ) =>
  (errorCode: number = ErrorCodes.INTERNAL_SERVER_ERROR, minPasswordLength = MIN_PASSWORD_LENGTH): AlertInfo => {
    const kind = errorKinds[errorCode] ?? 'credentials';
    const [title, message] = keys[kind] ?? keys.credentials;
    return { title: i18n(title), message: i18n(message, { length: minPasswordLength }) };
  };
