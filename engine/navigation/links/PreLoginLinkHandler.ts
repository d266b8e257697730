import { type StateManager, StateUpdateRequest } from '../../state/index.ts';
import type { PendingActivity } from '../activities/Activity.ts';
import type { DeepLinkRequest } from '../types.ts';

export interface PreLoginServices {
  stateManager: Pick<StateManager, 'updateState'>;
  pendingActivity: PendingActivity;
}

export class PreLoginLinkHandler {
  constructor(private readonly services: PreLoginServices) {}

  async handle({ activity }: DeepLinkRequest) {
    const request = new StateUpdateRequest().withForegroundMode('active').forceSetRoot();
    if (activity?.allowLoggedOut) request.withActivity(activity);
    else this.services.pendingActivity.pendingLoggedOutActivity = activity;
    await this.services.stateManager.updateState(request);
  }
}
