/*
 * Logs the user out when a logout link is handled. Ending the local session, unsubscribing from
 * push and signing out of the server are all started without waiting for each other, and a failure
 * in one of them is logged instead of stopping the logout. Once the server call and the local end
 * have settled, the login root is prepared and a state update runs in the background.
 */
import type { DeepLinkRequest } from '../../modules/links.ts';
import type { StateManager } from '../../state/manager/StateManager.ts';
import { StateUpdateRequest } from '../../state/manager/StateUpdateRequest.ts';
import type { Sessions } from '../../state/session/Sessions.ts';
import type { Navigator } from '../Navigator.ts';
import type { NotificationRegistrationService } from '../push/NotificationRegistrationService.ts';
import type { SubscriptionService } from '../push/SubscriptionService.ts';

export interface LogoutServices {
  navigator: Pick<Navigator, 'showLoadingScreen'>;
  sessions: Pick<Sessions, 'end' | 'eraseUserData'>;
  signOutOfServer: () => Promise<void>;
  subscriptionService: Pick<SubscriptionService, 'unsubscribe'>;
  stateManager: Pick<StateManager, 'showStoredState' | 'updateState'>;
  notificationRegistrationService: Pick<NotificationRegistrationService, 'reset'>;
}

export class LogoutLinkHandler {
  constructor(private readonly services: LogoutServices) {}

  async handle({ disableUI }: DeepLinkRequest) {
    const { navigator, notificationRegistrationService, sessions, signOutOfServer, stateManager, subscriptionService } =
      this.services;
    // The catch is attached right away because the promise is awaited only after the server call,
    // and an earlier rejection would otherwise be unhandled.
    const ended = sessions.end().catch(console.error);
    subscriptionService.unsubscribe().catch(console.error);
    await signOutOfServer().catch((error) => console.warn('The server may still treat the session as open:', error));
    // Wait until the sign-out is stored before showing the login root.
    await ended;
    notificationRegistrationService.reset();
    const request = new StateUpdateRequest();
    // With disableUI, showStoredState isn't called and the request keeps its root unforced.
    if (!disableUI && !(await stateManager.showStoredState())) {
      await navigator.showLoadingScreen();
      request.forceSetRoot();
    }
    // Delete the user's data again, because the user's screens were still open and may have stored something.
    sessions.eraseUserData();
    stateManager.updateState(request).catch(console.error);
  }
}
