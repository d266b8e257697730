import type { EmailStatus } from '../constants.ts';

/** The parts of a response's data that the app reads. */
export interface UsersServerPayload {
  /** The account's id. */
  guid?: string;
  mailStatus?: string;
  regColor?: string;
  twoFAToken?: string;
  /** The last digits of the phone number that the code was sent to. */
  phoneHint?: string;
  memberId?: string;
  metaSiteId?: string;
}

/**
 * The format of all responses. If there was no response, the error code is usually `NO_CONNECTION`. If the response
 * wasn't JSON, the record can be empty.
 */
export interface UsersServerResponse<Payload = UsersServerPayload> {
  success?: boolean;
  /** One of `ErrorCodes`. 0 means no error. */
  errorCode?: number;
  errorDescription?: string;
  payload?: Payload;
  /** The result of a social sign-in: "register", "signup" or "login". */
  action?: string;
}

export interface EmailStatusResult extends UsersServerResponse {
  /** Defined if `success` is true. */
  status?: EmailStatus;
  userId?: string;
  memberId?: string;
  hasPassword?: boolean;
}

export interface ConnectionResult extends UsersServerResponse {
  /** Whether the account must still be connected to the user's membership of the business's site. */
  shouldConnectUser?: boolean;
}

/** The result of a request that sends an email. */
export interface MailRequestResult {
  ok: boolean;
  response: UsersServerResponse;
  error?: unknown;
}

/** Additional fields for repeated sign-ins and sign-ins for a business. */
interface SignInExtras {
  /** The password of the user's account with us, if the server requires it. */
  password?: string;
  /** The business that the user signs in for. */
  metaSiteId?: string;
}

export interface GoogleCredentials extends SignInExtras {
  id?: string;
  email?: string;
  name?: string;
  idToken?: string;
  serverAuthCode?: string;
}

export interface FacebookCredentials extends SignInExtras {
  token?: string;
  userId?: string;
  email?: string;
}

export interface AppleCredentials extends SignInExtras {
  email?: string;
  user?: string;
  firstName?: string;
  lastName?: string;
  identityToken?: string;
  authorizationCode?: string;
}
