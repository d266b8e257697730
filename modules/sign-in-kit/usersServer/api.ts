import { type Hosts, pathSegment } from '@vop/engine';
import type { Fields } from '@vop/platform';
import { pick } from 'es-toolkit';
import { EmailStatus, ErrorCodes } from '../constants.ts';
import { endpoints } from './endpoints.ts';
import type { UsersServerHttp } from './http.ts';
import type {
  AppleCredentials,
  ConnectionResult,
  EmailStatusResult,
  FacebookCredentials,
  GoogleCredentials,
  MailRequestResult,
  UsersServerResponse,
} from './types.ts';

const signInDefaults = {
  accept: 'json',
  orgDocID: 'vop-app',
  rememberMe: 'true',
  sendEmail: 'false',
  sendMail: false,
};

interface EmailStatusPayload {
  userAuthStatus: { userId?: string; hasPassword?: boolean };
  memberAuthStatus?: { memberId?: string };
}

function readEmailStatus({ userAuthStatus, memberAuthStatus }: EmailStatusPayload): EmailStatusResult {
  const { userId, hasPassword } = userAuthStatus;
  const memberId = memberAuthStatus?.memberId;
  const { VOP_AND_SITE_MEMBER, ONLY_VOP_USER, ONLY_SITE_MEMBER, NO_VOP_NO_SITE_MEMBER } = EmailStatus;
  const status = userId
    ? memberId
      ? VOP_AND_SITE_MEMBER
      : ONLY_VOP_USER
    : memberId
      ? ONLY_SITE_MEMBER
      : NO_VOP_NO_SITE_MEMBER;
  return { success: true, status, userId, memberId, hasPassword };
}

const { NO_CONNECTION } = ErrorCodes;

const noConnection = (error: unknown) => ({ errorCode: NO_CONNECTION, errorDescription: String(error) });
const notSignedIn = (error: unknown) => ({ success: false, ...noConnection(error) });
const notSent = (): MailRequestResult => ({ ok: false, response: { errorCode: NO_CONNECTION } });
const notSentBecause = (error: unknown): MailRequestResult => ({ ...notSent(), error });
const notVerified = (error: unknown): UsersServerResponse => ({
  success: false,
  ...pick(Object(error), ['errorCode', 'errorDescription']),
});

/** Runs a request. If it fails, returns the result of `onFailure`, and logs the error if there is a `label`. */
async function attempt<Result, Failure>(
  request: () => Promise<Result>,
  onFailure: (error: unknown) => Failure,
  label?: string,
): Promise<Result | Failure> {
  try {
    return await request();
  } catch (error) {
    if (label) console.log(label, error);
    return onFailure(error);
  }
}

const asMailResult = (response: UsersServerResponse): MailRequestResult => ({
  ok: response.errorCode === 0,
  response,
});

export interface UsersServerOptions {
  http: UsersServerHttp;
  /** Called for each request. */
  getHosts(): Pick<Hosts, 'users' | 'apps' | 'account'>;
  /** Additional fields and the query for requesting an email with a login link. */
  loginLinkMail(): { fields?: Fields; query?: string };
}

export type UsersServerApi = ReturnType<typeof createUsersServerApi>;

/**
 * All requests to the users server. None rejects. Abort a sign-in when the user leaves its screen. Otherwise, the
 * cookie of a late response could replace the session of a user who has signed in since.
 */
export function createUsersServerApi({ http, getHosts, loginLinkMail }: UsersServerOptions) {
  const { get, post, postJSON } = http;
  const users = (path: string) => getHosts().users + path;

  const signIn = (
    path: string,
    fields: Fields,
    signal?: AbortSignal,
    headers?: Record<string, string>,
  ): Promise<UsersServerResponse> =>
    attempt(
      () => post<UsersServerResponse>(users(path), { ...signInDefaults, ...fields }, headers, signal),
      notSignedIn,
      'error: ',
    );
  const socialSignIn = (path: string, fields: Fields, signal?: AbortSignal) =>
    signIn(path, fields, signal, { referer: users('/signin') });

  return {
    performEmailLogin: (fields: Fields, signal?: AbortSignal) => signIn(endpoints.login, fields, signal),

    performGoogleLogin: (
      { idToken, password, metaSiteId }: GoogleCredentials,
      overrideLocale: string,
      signal?: AbortSignal,
    ) =>
      socialSignIn(
        `${endpoints.socialLogin}google?`,
        { id_token: idToken, redirectUri: '', password, metaSiteId, overrideLocale },
        signal,
      ),

    performFacebookLogin: (
      { token, userId, email, password, metaSiteId }: FacebookCredentials,
      overrideLocale: string,
      signal?: AbortSignal,
    ) =>
      socialSignIn(
        `${endpoints.socialLogin}extendedFacebook?`,
        { access_token: token, user_id: userId, fb_email: email, password, metaSiteId, overrideLocale },
        signal,
      ),

    performAppleLogin: (credentials: AppleCredentials, overrideLocale: string, signal?: AbortSignal) =>
      socialSignIn(endpoints.appleLogin, { ...credentials, overrideLocale }, signal),

    getEmailStatus: (email: string, metaSiteId?: string): Promise<EmailStatusResult> =>
      attempt(
        async () => {
          const reply = await get<UsersServerResponse<EmailStatusPayload>>(users(endpoints.checkEmailStatus), {
            email,
            metaSiteId,
          });
          return reply.success ? readEmailStatus(reply.payload!) : (reply as UsersServerResponse);
        },
        notSignedIn,
        'check email status error: ',
      ),

    shouldConnectUser: (metaSiteId: string): Promise<ConnectionResult> =>
      attempt(async () => {
        const reply = await get<UsersServerResponse<{ status?: string }>>(users(endpoints.isSiteMemberConnected), {
          metaSiteId,
        });
        if (!reply.success) return reply as ConnectionResult;
        return { errorCode: 0, shouldConnectUser: reply.payload?.status === 'NOT_CONNECTED' };
      }, noConnection),

    connectSiteMember: ({
      metaSiteId,
      password,
    }: {
      metaSiteId?: string;
      password?: string;
    } = {}): Promise<UsersServerResponse> =>
      attempt(
        () =>
          post<UsersServerResponse>(
            users(password ? endpoints.connectSiteMember : endpoints.connectSiteMemberWithSession),
            { metaSiteId, password },
          ),
        noConnection,
      ),

    /** Resolves with an error record if there is no response, so compare with `=== true`. */
    isUserEmailVerified: () =>
      attempt(
        async () => {
          const { mailStatus } = await get<{ mailStatus: unknown }>(getHosts().account + endpoints.userInfo);
          return typeof mailStatus === 'string' && mailStatus.startsWith('VERIFIED');
        },
        noConnection,
        'is email verified error: ',
      ),

    forgotPassword: (email: string) =>
      attempt(
        async () => asMailResult(await post(users(endpoints.forgotPassword), { email, accept: 'json' })),
        notSentBecause,
        'forgot password error: ',
      ),

    forgotSitePassword: (email: string, metaSiteId: string, collectionId: string) =>
      attempt(
        async () => asMailResult(await post(users(endpoints.forgotSitePassword), { email, metaSiteId, collectionId })),
        notSentBecause,
        'forgot site password error: ',
      ),

    sendConfirmationEmail: (email: string) =>
      attempt(
        async () => asMailResult(await get(users(endpoints.sendVerifyEmail), { email })),
        notSent,
        'send verify email error: ',
      ),

    sendLoginMagicLinkEmail: (recipient: { userId?: string; encryptedToken?: string }): Promise<MailRequestResult> =>
      attempt(
        async () => {
          const { fields, query = '' } = loginLinkMail();
          const url = getHosts().apps + endpoints.sendLoginMagicLinkEmail + query;
          const { ok, response } = await postJSON<UsersServerResponse>(url, { ...recipient, ...fields });
          return { ok: ok && !('error' in response), response };
        },
        notSent,
        'send login magic link email error: ',
      ),

    useMagicLink: (passportId: string, signal?: AbortSignal): Promise<UsersServerResponse> =>
      attempt(
        // The id comes from an external link, so it must be escaped.
        async () => get<UsersServerResponse>(users(endpoints.magicLink) + pathSegment(passportId), {}, signal),
        notSignedIn,
        'magic link error: ',
      ),

    verify2FACode: (code: string, twoFAToken: string, signal?: AbortSignal): Promise<UsersServerResponse> =>
      attempt(
        () => {
          const fields = { code, twoFAToken, rememberMe: true };
          return post<UsersServerResponse>(users(endpoints.verify2FACode), fields, {}, signal);
        },
        notVerified,
        'verify 2fa code error: ',
      ),

    resend2FAToken: (twoFAToken: string): Promise<UsersServerResponse> =>
      attempt(
        () => post<UsersServerResponse>(users(endpoints.resend2FAToken), { twoFAToken }),
        notVerified,
        'resend 2fa token error: ',
      ),

    logout: () =>
      attempt(
        () => get<UsersServerResponse>(users(endpoints.logout)),
        (error) => {
          console.log(error);
          return { error };
        },
      ),
  };
}
