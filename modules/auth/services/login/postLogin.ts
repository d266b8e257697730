import { createCompletion, moduleBridge, type SignInFlow, SUCCESS_DEEP_LINK } from '@vop/sign-in-kit';
import { type LoginMethod, LoginTypeToLoginMethod } from '../../constants.ts';
import { saveSSOData } from '../sso.ts';
import { usersServerApi } from '../usersServer.ts';
import { requestIDFA } from './requestIDFA.ts';

/** Tells the engine that the user has signed in, so that it opens the app. Rejects if the engine fails. */
export async function invokePostLogin(loginMethod: LoginMethod): Promise<void> {
  await moduleBridge.handleDeepLink(SUCCESS_DEEP_LINK);
  await saveSSOData(loginMethod);
  requestIDFA();
}

async function finish({ loginType, link, businessId, profilePrivacyStatus }: SignInFlow): Promise<void> {
  await invokePostLogin(LoginTypeToLoginMethod[loginType]);
  if (link) moduleBridge.handleInviteLinkArrived(loginType, link, profilePrivacyStatus);
  else if (profilePrivacyStatus && businessId) {
    await moduleBridge.updateMemberPrivacySettings(businessId, profilePrivacyStatus);
  }
}

export const completeSignIn = createCompletion(usersServerApi, finish);
