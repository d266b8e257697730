import { CORE_LINKS, getHosts } from '@vop/engine';

/** Error codes of the users server. `ErrorCodes[code]` is the name of a code. */
export enum ErrorCodes {
  INVALID_EMAIL_OR_PASSWORD = 9960,
  USER_NAME_ALREADY_EXISTS = 9964,
  NO_SUCH_EMAIL = 9966,
  PASSWORD_REQUIRED = 9967,
  FIELD_MISMATCH = 9968,
  USER_IS_DELETED_OR_BLOCKED = 9969,
  INVALID_EMAIL = 9971,
  INVALID_PASSWORD = 9972,
  INVALID_USERNAME = 9973,
  INVALID_MAIL_STATUS = 9974,
  AUTHENTICATION_FAILED = 9975,
  USER_NOT_FOUND = 9976,
  USER_PROPERTY_NOT_FOUND = 9977,
  USER_IS_NOT_DELETED = 9978,
  USER_FROM_OFAC_COUNTRY = 9980,
  CAPTCHA_REQUIRED = 9981,
  CAPTCHA_FAILED = 9982,
  INVALID_OLDER_AUTH_SESSION = 9983,
  INVALID_SITE_MEMBER_PASSWORD = 9984,
  SITE_MEMBER_LOGIN_AUTH_FAILED = -19976,
  GENERAL_ERROR = 9990,
  INCORRECT_PASSWORD_SIZE = -15007,
  INTERNAL_SERVER_ERROR = -2012,
  /** Set by the app if there was no response. */
  NO_CONNECTION = 30000,
  DUPLICATE_CONTACT_NEED_VERIFY = 9996,
  REQUIRED_2FA = 8000,
  RESET_PASSWORD_REQUIRED = 9986,
  /** Set by the app. */
  EDUCATION_STUDENT = 9000,
}

/** Whether an email address belongs to one of our accounts, a member of a business's site, both or neither. */
export const EmailStatus = {
  ONLY_VOP_USER: 'VOP_USER',
  ONLY_SITE_MEMBER: 'SITE_MEMBER',
  VOP_AND_SITE_MEMBER: 'VOP_AND_SITE_MEMBER',
  NO_VOP_NO_SITE_MEMBER: 'NO_VOP_NO_SITE_MEMBER',
} as const;
export type EmailStatus = (typeof EmailStatus)[keyof typeof EmailStatus];

export const LoginType = {
  EMAIL: 'email',
  GOOGLE: 'google',
  FACEBOOK: 'facebook',
  APPLE: 'apple',
  SIGNUP_EMAIL: 'signup_email',
} as const;
export type LoginType = (typeof LoginType)[keyof typeof LoginType];

export const URLS = {
  get TERMS_OF_USE() {
    return `${getHosts().site}/about/terms-of-use`;
  },
  get PRIVACY_POLICY() {
    return `${getHosts().site}/about/privacy`;
  },
  get TWO_FACTOR_HELP() {
    return `${getHosts().support}/en/article/unable-to-sign-into-your-vop-account-lost-phone`;
  },
};

/** For new passwords. The users server checks it, too. */
export const MIN_PASSWORD_LENGTH = 6;

/** Tells the engine that the sign-in is complete. */
export const SUCCESS_DEEP_LINK = CORE_LINKS.POST_LOGIN;
