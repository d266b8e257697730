import { createSocialLogin } from '@vop/sign-in-kit';
import { authI18n } from '../../strings/index.ts';
import { BiLogger } from '../BiLogger.ts';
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
