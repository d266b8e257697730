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

/** What the sign-in screens hand on to each other. */
export interface FlowProps {
  componentId: string;
  intent: Intent;
  /** The invite that is being accepted. */
  inviteObject?: InviteObject;
  /** The link of the invite. */
  link?: string;
  /** What the members of the invite's business may see of the user. */
  profilePrivacyStatus?: string;
}

export interface ConfirmAccountParams extends ConfirmationProps {
  /** The business where the confirmed account is to become a member. */
  businessId?: string;
}

type Flow = Pick<FlowProps, 'componentId' | 'intent' | 'inviteObject' | 'link'> & {
  email?: string;
  signal: AbortSignal;
};

/**
 * What follows for the business of an invite once the users server has let the user in. Gives the answer that the
 * screen has to look at: the sign-in's own, or the refusal to connect the member.
 */
export async function finishSignIn(flow: Flow, answer: SignInResult): Promise<SignInResult> {
  const { componentId, email, intent, inviteObject, link, signal } = flow;
  const businessId = inviteObject?.businessId;
  // A social sign-in that failed after the server's answer says so without a code.
  if (!answer.success && !answer.errorCode && answer.errorDescription) throw new Error(answer.errorDescription);
  if (!answer.success || answer.isLeft || !businessId) return answer;

  const isInvite = intent === Intent.INVITE;
  if (!answer.shouldConnectUser) {
    // With a link the invites module opens the business.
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
