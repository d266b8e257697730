import {
  type AppleCredentials,
  ErrorCodes,
  type FacebookCredentials,
  type GoogleCredentials,
  LoginType,
  type UsersServerResponse,
} from '@vop/sign-in-kit';
import { authI18n } from '../../strings/index.ts';
import { BiLogger } from '../BiLogger.ts';
import { inBackground } from '../inBackground.ts';
import { appleService, facebookService, googleService } from '../socialProviders/index.ts';
import { usersServerApi } from '../usersServer.ts';
import { completeSignIn, type UnfinishedSignIn } from './postLogin.ts';
import { attributeRegistration } from './registration.ts';

/** What a provider gives. A screen adds the business of an invite as `metaSiteId`. */
export type SocialCredentials = GoogleCredentials & FacebookCredentials & AppleCredentials;

interface Provider {
  login(): Promise<SocialCredentials | undefined>;
  isComplete(credentials: SocialCredentials): boolean;
  signIn(credentials: SocialCredentials, overrideLocale: string): Promise<UsersServerResponse>;
}

const providers: Partial<Record<LoginType, Provider>> = {
  google: {
    login: googleService.login,
    isComplete: ({ idToken }) => Boolean(idToken),
    signIn: usersServerApi.performGoogleLogin,
  },
  facebook: {
    login: facebookService.login,
    isComplete: ({ token, userId }) => Boolean(token && userId),
    signIn: usersServerApi.performFacebookLogin,
  },
  apple: {
    login: appleService.login,
    isComplete: ({ identityToken }) => Boolean(identityToken),
    signIn: usersServerApi.performAppleLogin,
  },
};

function providerOf(loginType: LoginType): Provider {
  const provider = providers[loginType];
  if (!provider) throw new Error('Unknown social type');
  return provider;
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

export type AuthorizeResult =
  { success: true; userInfo: SocialCredentials } | { success: false; isCanceled?: boolean; errorMessage?: string };

/** Lets the user choose an account of the provider. Never rejects. */
export async function authorizeSocial(loginType: LoginType): Promise<AuthorizeResult> {
  const fail = (reason: string, result: { isCanceled: true } | { errorMessage: string }): AuthorizeResult => {
    BiLogger.logSocialLoginFailure({ loginType, reason });
    return { success: false, ...result };
  };
  try {
    const { login, isComplete } = providerOf(loginType);
    const userInfo = await login();
    if (!userInfo) return fail('User Cancelled', { isCanceled: true });
    if (isComplete(userInfo)) return { success: true, userInfo };
    throw new Error('Failed to connect to social network');
  } catch (error) {
    const errorMessage = messageOf(error);
    return fail(errorMessage, { errorMessage });
  }
}

export interface SocialSignInResult extends UnfinishedSignIn {
  success?: boolean;
  errorCode?: number;
  /** Without an `errorCode` it tells that a step after the users server's answer has failed. */
  errorDescription?: string;
}

export interface SocialSignInOptions {
  socialType: LoginType;
  /** When absent, the users server's answer tells. */
  isSignUp?: boolean;
  /** The link of an invite. */
  link?: string;
  profilePrivacyStatus?: string;
}

/** The account can only be opened with its password: `relogin` repeats the sign-in with it. */
export type PasswordRequiredHandler = (request: {
  email?: string;
  relogin(password: string): Promise<SocialSignInResult>;
}) => void;

async function attempt(run: () => Promise<SocialSignInResult>): Promise<SocialSignInResult> {
  try {
    return await run();
  } catch (error) {
    return { errorCode: undefined, errorDescription: messageOf(error) };
  }
}

/** The server also answers INVALID_EMAIL when the provider gives no address. Then there is no password to ask for. */
const needsPassword = (errorCode?: number, email?: string) =>
  errorCode === ErrorCodes.PASSWORD_REQUIRED || (errorCode === ErrorCodes.INVALID_EMAIL && Boolean(email));

/** Signs in with what `authorizeSocial` gave. Never rejects. */
export function loginToVopWithSocialCredentials(
  { socialType, isSignUp, link, profilePrivacyStatus }: SocialSignInOptions,
  onPasswordRequired: PasswordRequiredHandler,
  credentials: SocialCredentials,
): Promise<SocialSignInResult> {
  const signIn = async (password?: string) => {
    if (password) credentials.password = password;
    return providerOf(socialType).signIn(credentials, authI18n.getLocale());
  };

  const relogin = (password: string) =>
    attempt(async () => {
      const reply = await signIn(password);
      if (!reply.success) return { errorCode: reply.errorCode };
      BiLogger.logSocialLoginSuccess({ loginType: socialType });
      await completeSignIn({ loginType: LoginType.SIGNUP_EMAIL, link }, reply);
      return { success: true, errorCode: 0 };
    });

  return attempt(async () => {
    const reply = await signIn();
    if (reply.success) {
      const isNew = isSignUp ?? ['register', 'signup'].includes(reply.action ?? '');
      BiLogger.logSocialLoginSuccess({ loginType: socialType, isSignUp: isNew });
      if (isNew) inBackground(() => attributeRegistration(reply.payload?.guid));
      const flow = { loginType: socialType, link, businessId: credentials.metaSiteId, profilePrivacyStatus };
      return { success: true, errorCode: 0, ...(await completeSignIn(flow, reply)) };
    }
    if (!needsPassword(reply.errorCode, credentials.email)) return { errorCode: reply.errorCode };
    onPasswordRequired({ email: credentials.email, relogin });
    return {};
  });
}
