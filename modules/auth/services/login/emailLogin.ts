/*
 * Builds the app's email sign-in and sign-up from the kit, and adds the second step for accounts
 * with two-factor authentication. Login replies pass through `refuseStudents`, which is handed
 * over as `checkLogin`. The two-factor step calls the server directly and runs the post-login
 * steps itself instead of going through `completeSignIn`.
 */
import { createEmailLogin, ErrorCodes, type UsersServerResponse } from '@vop/sign-in-kit';
import { BiLogger } from '../../bi.ts';
import { isRecaptchaEnterpriseEnabled } from '../../experiments.ts';
import { authI18n } from '../../strings/index.ts';
import { usersServerApi } from '../usersServer.ts';
import { completeSignIn, invokePostLogin } from './postLogin.ts';
import { attributeRegistration } from './registration.ts';

/** The server also accepts students, but they may not use the app. */
async function refuseStudents(reply: UsersServerResponse): Promise<UsersServerResponse> {
  if (!reply.payload?.regColor?.includes('EDUCATION_STUDENT')) return reply;
  // After a successful reply the server holds a session, so it's closed before the refusal is
  // returned.
  if (reply.success) await usersServerApi.logout();
  return { success: false, errorCode: ErrorCodes.EDUCATION_STUDENT };
}

export const { signup, loginEmail } = createEmailLogin({
  api: usersServerApi,
  getLocale: authI18n.getLocale,
  analytics: BiLogger,
  completeSignIn,
  onRegistered: attributeRegistration,
  captchaFields: () =>
    isRecaptchaEnterpriseEnabled() ? { 'recaptchaParams.RecaptchaServerType': 'GOOGLE_ENTERPRISE' } : {},
  checkLogin: refuseStudents,
});

/** Returns the server's errors. Only rejects if the app can't open after the sign-in. */
export async function loginWith2FA(
  code: string,
  twoFAToken: string,
  signal?: AbortSignal,
): Promise<UsersServerResponse> {
  BiLogger.logTwoFactorAuthEntered();
  const reply = await usersServerApi.verify2FACode(code, twoFAToken, signal);
  if (reply.success) {
    BiLogger.logEmailLoginSuccess();
    // An aborted caller still gets the reply, but the app isn't opened.
    if (!signal?.aborted) await invokePostLogin('email_two_factor');
  }
  return reply;
}
