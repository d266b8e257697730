/*
 * Moves the app into its signed-in state after a login. The push subscription starts in the
 * background, a saved invite link is broadcast, and a state update then sets a new root and opens
 * the right activity.
 */
import { CORE_BROADCASTS } from '../../modules/broadcasts.ts';
import type { DeepLinkRequest } from '../../modules/links.ts';
import type { EngineModuleRegistry } from '../../modules/ModuleRegistry.ts';
import type { StateManager } from '../../state/manager/StateManager.ts';
import { StateUpdateRequest } from '../../state/manager/StateUpdateRequest.ts';
import type { PendingActivity } from '../activities/Activity.ts';
import type { SubscriptionService } from '../push/SubscriptionService.ts';

export interface PostLoginServices {
  subscriptionService: Pick<SubscriptionService, 'subscribe'>;
  stateManager: Pick<StateManager, 'updateState'>;
  sendBroadcast: EngineModuleRegistry['sendBroadcast'];
  pendingActivity: PendingActivity;
}

export class PostLoginLinkHandler {
  constructor(private readonly services: PostLoginServices) {}

  async handle({ activity, savedInviteLink, loginType }: DeepLinkRequest) {
    const { subscriptionService, stateManager, sendBroadcast, pendingActivity } = this.services;
    subscriptionService.subscribe().catch(console.error);
    if (savedInviteLink) {
      const origin = loginType === 'facebook' || loginType === 'google' ? 'social' : 'email';
      sendBroadcast(CORE_BROADCASTS.INVITE_RECEIVED, { link: savedInviteLink, origin });
    }
    // An activity parked in pendingLoggedOutActivity wins over the one in the request;
    // PreLoginLinkHandler writes that field.
    await stateManager.updateState(
      new StateUpdateRequest()
        .afterSignIn()
        .showErrorScreenOnError()
        .forceSetRoot()
        .withActivity(pendingActivity.pendingLoggedOutActivity ?? activity),
    );
    // Reached only if the update succeeds, so a rejected update keeps the parked activity for
    // another attempt.
    pendingActivity.pendingLoggedOutActivity = undefined;
  }
}
