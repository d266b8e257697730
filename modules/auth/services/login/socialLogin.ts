/*
 * Builds the provider sign-in with the same server API, completion and attribution as the email
 * sign-in, so both finish through `completeSignIn`.
 */
import { createSocialLogin } from '@vop/sign-in-kit';
import { BiLogger } from '../../bi.ts';
import { authI18n } from '../../strings/index.ts';
import { usersServerApi } from '../usersServer.ts';
import { completeSignIn } from './postLogin.ts';
import { attributeRegistration } from './registration.ts';

export const signInWithProvider = createSocialLogin({
  api: usersServerApi,
  getLocale: authI18n.getLocale,
  analytics: BiLogger,
  completeSignIn,
  onRegistered: attributeRegistration,
});
