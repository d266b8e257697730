import { type LoginType, SUCCESS_DEEP_LINK, type UsersServerResponse } from '@vop/sign-in-kit';
import { type LoginMethod, LoginTypeToLoginMethod } from '../../constants.ts';
import { moduleBridge } from '../moduleBridge.ts';
import { saveSSOData } from '../sso.ts';
import { usersServerApi } from '../usersServer.ts';
import { requestIDFA } from './requestIDFA.ts';

/** What is left for the screen to do after the users server has let somebody in. */
export interface UnfinishedSignIn {
  /** The account must first be connected to the invite's business. The engine does not know of the sign-in yet. */
  shouldConnectUser?: boolean;
  /** To be called once the account is connected: finishes the sign-in. */
  onVerifySuccess?(): Promise<void>;
  isUserVerified?: boolean;
}

/** Tells the engine, which then shows the signed-in app. Rejects when the engine fails. */
export async function invokePostLogin(loginMethod: LoginMethod): Promise<void> {
  await moduleBridge.handleDeepLink(SUCCESS_DEEP_LINK);
  await saveSSOData(loginMethod);
  requestIDFA();
}

interface Flow {
  loginType: LoginType;
  link?: string;
  businessId?: string;
  profilePrivacyStatus?: string;
}

async function finish({ loginType, link, businessId, profilePrivacyStatus }: Flow): Promise<void> {
  await invokePostLogin(LoginTypeToLoginMethod[loginType]);
  if (link) moduleBridge.handleInviteLinkArrived(loginType, link, profilePrivacyStatus);
  else if (profilePrivacyStatus && businessId) {
    await moduleBridge.updateMemberPrivacySettings(businessId, profilePrivacyStatus);
  }
}

const VERIFIED_STATUSES = ['VERIFIED_OPT_IN', 'VERIFIED_OPT_OUT'];

/** After the users server has let somebody in: finishes the sign-in, or says what is missing for that. */
export async function completeSignIn(flow: Flow, { payload }: UsersServerResponse): Promise<UnfinishedSignIn> {
  const isUserVerified = VERIFIED_STATUSES.includes(payload?.mailStatus ?? '');
  if (flow.businessId) {
    const { errorCode, shouldConnectUser } = await usersServerApi.shouldConnectUser(flow.businessId);
    if (!errorCode && shouldConnectUser) {
      return { shouldConnectUser, onVerifySuccess: () => finish(flow), isUserVerified };
    }
  }
  await finish(flow);
  return { isUserVerified };
}
