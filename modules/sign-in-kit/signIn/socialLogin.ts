import { ErrorCodes, LoginType } from '../constants.ts';
import { inBackground } from '../inBackground.ts';
import { appleService, facebookService, googleService } from '../socialProviders/index.ts';
import type { UsersServerApi } from '../usersServer/api.ts';
import type {
  AppleCredentials,
  FacebookCredentials,
  GoogleCredentials,
  UsersServerResponse,
} from '../usersServer/types.ts';
import type { SignInFlow, UnfinishedSignIn } from './completeSignIn.ts';

type SocialCredentials = GoogleCredentials & FacebookCredentials & AppleCredentials;

interface Provider {
  login(): Promise<SocialCredentials | undefined>;
  isComplete(credentials: SocialCredentials): boolean;
  signIn(credentials: SocialCredentials, overrideLocale: string, signal?: AbortSignal): Promise<UsersServerResponse>;
}

export interface SocialSignInResult extends UnfinishedSignIn {
  success?: boolean;
  errorCode?: number;
  /** If there is no `errorCode`, a step after the users server's response has failed. */
  errorDescription?: string;
}

export type SocialSignInOptions = Omit<SignInFlow, 'loginType'>;

/** Repeats a sign-in with the account's password. */
export type Relogin = (password: string, signal?: AbortSignal) => Promise<SocialSignInResult>;

/** Called if the server requires the account's password. */
export type PasswordRequiredHandler = (request: { email?: string; relogin: Relogin }) => void;

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

async function attempt(run: () => Promise<SocialSignInResult>): Promise<SocialSignInResult> {
  try {
    return await run();
  } catch (error) {
    return { errorCode: undefined, errorDescription: messageOf(error) };
  }
}

/** INVALID_EMAIL can also mean that the provider didn't share an address. Then there is no account to log in to. */
const needsPassword = (errorCode?: number, email?: string) =>
  errorCode === ErrorCodes.PASSWORD_REQUIRED || (errorCode === ErrorCodes.INVALID_EMAIL && Boolean(email));

/** Whether the user has signed up, by the `action` of the server's response. */
const SIGN_UPS: Partial<Record<string, boolean>> = { register: true, signup: true, login: false };

interface SocialLoginOptions {
  api: UsersServerApi;
  getLocale(): string;
  analytics: {
    logSocialLoginSuccess(fields: { loginType: LoginType; isSignUp?: boolean }): void;
    logSocialLoginFailure(fields: { loginType: LoginType; reason: string }): void;
  };
  completeSignIn(flow: SignInFlow, reply: UsersServerResponse): Promise<UnfinishedSignIn>;
  /** Runs in the background. */
  onRegistered(accountId?: string): unknown;
}

/** Returns a function that signs in with a Google, Facebook or Apple account. It never rejects. */
export function createSocialLogin({ api, getLocale, analytics, completeSignIn, onRegistered }: SocialLoginOptions) {
  const providers: Partial<Record<LoginType, Provider>> = {
    google: {
      login: googleService.login,
      isComplete: ({ idToken }) => Boolean(idToken),
      signIn: api.performGoogleLogin,
    },
    facebook: {
      login: facebookService.login,
      isComplete: ({ token, userId }) => Boolean(token && userId),
      signIn: api.performFacebookLogin,
    },
    apple: {
      login: appleService.login,
      isComplete: ({ identityToken }) => Boolean(identityToken),
      signIn: api.performAppleLogin,
    },
  };

  /** Lets the user choose an account of the provider. */
  async function authorize(loginType: LoginType): Promise<SocialCredentials | undefined> {
    try {
      const provider = providers[loginType];
      if (!provider) throw new Error('Unknown social type');
      const credentials = await provider.login();
      if (!credentials) throw new Error('User Cancelled');
      if (provider.isComplete(credentials)) return credentials;
      throw new Error('Failed to connect to social network');
    } catch (error) {
      analytics.logSocialLoginFailure({ loginType, reason: messageOf(error) });
    }
  }

  /** Resolves with undefined if the provider returns no account, or if the user must enter the account's password. */
  return async function signInWithProvider(
    loginType: LoginType,
    options: SocialSignInOptions,
    askPassword: PasswordRequiredHandler,
  ): Promise<(SocialSignInResult & { email?: string }) | undefined> {
    const credentials = await authorize(loginType);
    if (!credentials) return;
    const { email } = credentials;
    const { businessId, link } = options;
    const signIn = (signal?: AbortSignal, password?: string) =>
      providers[loginType]!.signIn({ ...credentials, metaSiteId: businessId, password }, getLocale(), signal);

    const relogin: Relogin = (password, signal) =>
      attempt(async () => {
        const reply = await signIn(signal, password);
        if (!reply.success) return { errorCode: reply.errorCode };
        analytics.logSocialLoginSuccess({ loginType });
        const flow = { loginType: LoginType.SIGNUP_EMAIL, link, signal };
        return { success: true, errorCode: 0, ...(await completeSignIn(flow, reply)) };
      });

    let isPasswordAsked = false;
    const answer = await attempt(async () => {
      const reply = await signIn(options.signal);
      if (reply.success) {
        const isSignUp = SIGN_UPS[reply.action ?? ''];
        analytics.logSocialLoginSuccess({ loginType, isSignUp });
        if (isSignUp) inBackground(() => onRegistered(reply.payload?.guid));
        return { success: true, errorCode: 0, ...(await completeSignIn({ ...options, loginType }, reply)) };
      }
      isPasswordAsked = needsPassword(reply.errorCode, email);
      if (isPasswordAsked && !options.signal?.aborted) askPassword({ email, relogin });
      return { errorCode: reply.errorCode };
    });
    return isPasswordAsked ? undefined : { ...answer, email };
  };
}
