import { CORE_BROADCASTS, type EngineModuleRegistry } from '../../core/index.ts';
import { type StateManager, StateUpdateRequest } from '../../state/index.ts';
import type { PendingActivity } from '../activities/Activity.ts';
import type { SubscriptionService } from '../push/SubscriptionService.ts';
import type { DeepLinkRequest } from '../types.ts';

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
    await stateManager.updateState(
      new StateUpdateRequest()
        .forceServerRefresh()
        .showErrorScreenOnError()
        .forceSetRoot()
        .withActivity(pendingActivity.pendingLoggedOutActivity ?? activity),
    );
    pendingActivity.pendingLoggedOutActivity = undefined;
  }
}
