import type { Fields } from '@vop/platform';
import { LoginType } from '../constants.ts';
import type { UsersServerApi } from '../usersServer/api.ts';
import type { UsersServerResponse } from '../usersServer/types.ts';
import type { SignInFlow, SignInResult, UnfinishedSignIn } from './completeSignIn.ts';

export interface EmailSignIn extends Omit<SignInFlow, 'loginType'> {
  email: string;
  password: string;
  /** The captcha's token. */
  recaptchaResponse?: string;
}

interface EmailLoginOptions {
  api: Pick<UsersServerApi, 'performEmailLogin'>;
  getLocale(): string;
  analytics: {
    logLoginButtonPressed(fields: { context: string }): void;
    logEmailLoginSuccess(): void;
    logSignupSuccess(): void;
  };
  completeSignIn(flow: SignInFlow, reply: UsersServerResponse): Promise<UnfinishedSignIn>;
  onRegistered(accountId?: string): unknown;
  /** Additional fields to send with a captcha's token. */
  captchaFields?(): Fields;
  /** Can turn a successful response into a failed one. */
  checkLogin?(reply: UsersServerResponse): Promise<UsersServerResponse>;
}

/** Sign-in and sign-up with a password. They return the server's errors, and only reject if a later step fails. */
export function createEmailLogin(options: EmailLoginOptions) {
  const { api, getLocale, analytics, completeSignIn, onRegistered, captchaFields, checkLogin } = options;

  const formFields = ({ email, password, businessId, recaptchaResponse }: EmailSignIn): Fields => ({
    email: email.trim(),
    password,
    metaSiteId: businessId,
    ...(recaptchaResponse && {
      'recaptchaParams.recaptcha_response_field': recaptchaResponse,
      ...captchaFields?.(),
    }),
  });

  return {
    async signup(request: EmailSignIn): Promise<SignInResult> {
      // The server treats requests with `overrideLocale` as sign-ups.
      const fields = { ...formFields(request), overrideLocale: getLocale() };
      const reply = await api.performEmailLogin(fields, request.signal);
      if (!reply.success) return reply;
      analytics.logSignupSuccess();
      await onRegistered(reply.payload?.guid);
      return { ...reply, ...(await completeSignIn({ ...request, loginType: LoginType.SIGNUP_EMAIL }, reply)) };
    },

    async loginEmail(request: EmailSignIn): Promise<SignInResult> {
      analytics.logLoginButtonPressed({ context: 'login' });
      const answer = await api.performEmailLogin(formFields(request), request.signal);
      const reply = checkLogin ? await checkLogin(answer) : answer;
      if (!reply.success) return reply;
      analytics.logEmailLoginSuccess();
      return { ...reply, ...(await completeSignIn({ ...request, loginType: LoginType.EMAIL }, reply)) };
    },
  };
}
