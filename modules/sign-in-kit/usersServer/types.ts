import type { EmailStatus } from '../constants.ts';

/** The data of a reply, as far as the app reads it. */
export interface UsersServerPayload {
  /** The id of the account. */
  guid?: string;
  mailStatus?: string;
  regColor?: string;
  twoFAToken?: string;
  /** The last digits of the number to which a code was sent. */
  phoneHint?: string;
  memberId?: string;
  metaSiteId?: string;
}

/**
 * The form of all replies. An answer that is no JSON may leave an empty record; a request without an answer leaves
 * the error code `NO_CONNECTION`.
 */
export interface UsersServerResponse<Payload = UsersServerPayload> {
  success?: boolean;
  /** An `ErrorCodes` number; 0 for none. */
  errorCode?: number;
  errorDescription?: string;
  payload?: Payload;
  /** What a social sign-in was: "register", "signup" or "login". */
  action?: string;
}

export interface EmailStatusResult extends UsersServerResponse {
  /** These are there when `success` is. */
  status?: EmailStatus;
  userId?: string;
  memberId?: string;
  hasPassword?: boolean;
}

export interface ConnectionResult extends UsersServerResponse {
  /** Whether the account must still be connected to its membership of the business's site. */
  shouldConnectUser?: boolean;
}

/** The result of a request that sends a mail. */
export interface MailRequestResult {
  ok: boolean;
  response: UsersServerResponse;
  error?: unknown;
}

/** What is added to the provider's credentials when a sign-in is repeated or is for a business. */
interface SignInExtras {
  /** The password of the user's account with us, when the server asks for it. */
  password?: string;
  /** The business to sign in for. */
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
