import { ErrorCodes, LoginType, type UsersServerResponse } from '@vop/sign-in-kit';
import { isRecaptchaEnterpriseEnabled } from '../../experiments.ts';
import { authI18n } from '../../strings/index.ts';
import { BiLogger } from '../BiLogger.ts';
import { usersServerApi } from '../usersServer.ts';
import { completeSignIn, invokePostLogin, type UnfinishedSignIn } from './postLogin.ts';
import { attributeRegistration } from './registration.ts';

export interface EmailSignIn {
  email: string;
  password: string;
  /** The captcha's token. */
  recaptchaResponse?: string;
  /** The link of an invite. */
  link?: string;
  /** The business of an invite. */
  businessId?: string;
  /** What the members of the invite's business may see of the user. */
  profilePrivacyStatus?: string;
}

export type SignInResult = UsersServerResponse & UnfinishedSignIn;

const formFields = ({ email, password, businessId, recaptchaResponse }: EmailSignIn) => ({
  email: email.trim(),
  password,
  metaSiteId: businessId,
  ...(recaptchaResponse && {
    'recaptchaParams.recaptcha_response_field': recaptchaResponse,
    ...(isRecaptchaEnterpriseEnabled() && { 'recaptchaParams.RecaptchaServerType': 'GOOGLE_ENTERPRISE' }),
  }),
});

/** Rejects only when a step after the users server's answer fails. */
export async function signup(request: EmailSignIn): Promise<SignInResult> {
  // The server takes a request with `overrideLocale` for a sign-up.
  const fields = { ...formFields(request), overrideLocale: authI18n.getLocale() };
  const reply = await usersServerApi.performEmailLogin(fields);
  if (!reply.success) return reply;
  BiLogger.logSignupSuccess();
  await attributeRegistration(reply.payload?.guid);
  return { ...reply, ...(await completeSignIn({ ...request, loginType: LoginType.SIGNUP_EMAIL }, reply)) };
}

/** Rejects only when a step after the users server's answer fails. */
export async function loginEmail(request: EmailSignIn): Promise<SignInResult> {
  BiLogger.logLoginButtonPressed({ context: 'login' });
  const reply = await usersServerApi.performEmailLogin(formFields(request));
  if (reply.payload?.regColor?.includes('EDUCATION_STUDENT')) {
    // The server has signed the student in, but the app is not for students.
    if (reply.success) await usersServerApi.logout();
    return { success: false, errorCode: ErrorCodes.EDUCATION_STUDENT };
  }
  if (!reply.success) return reply;
  BiLogger.logEmailLoginSuccess();
  return { ...reply, ...(await completeSignIn({ ...request, loginType: LoginType.EMAIL }, reply)) };
}

/** Rejects only when a step after the users server's answer fails. */
export async function loginWith2FA(code: string, twoFAToken: string): Promise<UsersServerResponse> {
  BiLogger.logTwoFactorAuthEntered();
  const reply = await usersServerApi.verify2FACode(code, twoFAToken);
  if (reply.success) {
    BiLogger.logEmailLoginSuccess();
    await invokePostLogin('email_two_factor');
  }
  return reply;
}
