/*
 * Shows the logged-out part of the app. An activity that is allowed there opens at once with a
 * forced root; another one is parked for PostLoginLinkHandler while the login root is shown.
 */
import type { DeepLinkRequest } from '../../modules/links.ts';
import type { StateManager } from '../../state/manager/StateManager.ts';
import { StateUpdateRequest } from '../../state/manager/StateUpdateRequest.ts';
import type { PendingActivity } from '../activities/Activity.ts';

export interface PreLoginServices {
  stateManager: Pick<StateManager, 'showStoredState' | 'updateState'>;
  pendingActivity: PendingActivity;
}

export class PreLoginLinkHandler {
  constructor(private readonly services: PreLoginServices) {}

  async handle({ activity }: DeepLinkRequest) {
    const { pendingActivity, stateManager } = this.services;
    const request = new StateUpdateRequest().withForegroundMode('active');
    if (activity?.allowLoggedOut) {
      request.withActivity(activity).forceSetRoot();
    } else {
      // Replaces whatever was parked before, even with undefined if the link has no activity.
      pendingActivity.pendingLoggedOutActivity = activity;
      // The stored state is enough for the login root, so don't wait for the server.
      if (!(await stateManager.showStoredState())) request.forceSetRoot();
    }
    await stateManager.updateState(request);
  }
}
