import { pushScreen } from '@vop/platform';
import {
  type ConfirmationProps,
  connectMember,
  type InviteObject,
  moduleBridge,
  type SignInResult,
} from '@vop/sign-in-kit';
import { Intent } from '../../constants.ts';
import { ScreenNames } from '../../screenNames.ts';
import { loginService } from '../../services/loginService.ts';

/** Passed from one sign-in screen to the next. */
export interface FlowProps {
  componentId: string;
  intent: Intent;
  /** The invite that is being accepted. */
  inviteObject?: InviteObject;
  /** The link of the invite. */
  link?: string;
  /** How much of the user's profile the other members of the invite's business can see. */
  profilePrivacyStatus?: string;
}

export interface ConfirmAccountParams extends ConfirmationProps {
  /** The business to connect the account to once it is confirmed. */
  businessId?: string;
}

type Flow = Pick<FlowProps, 'componentId' | 'intent' | 'inviteObject' | 'link'> & {
  email?: string;
  signal: AbortSignal;
};

/**
 * Connects the account to the invite's business and opens the business, if the users server has accepted the sign-in.
 * Returns the response that the screen has to handle: that of the sign-in, or of the request to connect the account.
 */
export async function finishSignIn(flow: Flow, answer: SignInResult): Promise<SignInResult> {
  const { componentId, email, intent, inviteObject, link, signal } = flow;
  const businessId = inviteObject?.businessId;
  // A social sign-in that fails after the server's response has no error code.
  if (!answer.success && !answer.errorCode && answer.errorDescription) throw new Error(answer.errorDescription);
  if (!answer.success || answer.hasLeft || !businessId) return answer;

  const isInvite = intent === Intent.INVITE;
  if (!answer.shouldConnectUser) {
    // If there is a link, the invites module opens the business.
    if (isInvite && !link) moduleBridge.openPlaceOnHomePage(businessId);
    return answer;
  }

  async function enter() {
    await answer.onVerifySuccess?.();
    if (!isInvite) return;
    await moduleBridge.joinPlace(inviteObject!);
    moduleBridge.openPlaceOnHomePage(businessId!);
  }

  const params: ConfirmAccountParams = { email, businessId, onVerifySuccess: enter };
  return connectMember(answer, {
    signal,
    connect: () => loginService.connectSiteMember(businessId),
    finish: enter,
    askConfirmation: () => pushScreen(componentId, ScreenNames.CONFIRM_ACCOUNT_SCREEN, params),
  });
}
