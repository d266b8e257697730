import type { EngineModuleRegistry, PersistentDbStorage } from '../../core/index.ts';
import {
  resetHubKitStorage,
  type SignedInstanceResolver,
  type StateManager,
  StateUpdateRequest,
  type Store,
} from '../../state/index.ts';
import type { NotificationRegistrationService } from '../push/NotificationRegistrationService.ts';
import type { SubscriptionService } from '../push/SubscriptionService.ts';
import type { DeepLinkRequest } from '../types.ts';

const newLogout = () => 'vop.auth.logout';

const logoutMethods = {
  commons: () => 'login.logout',
  steward: newLogout,
  eateries: newLogout,
  workout: newLogout,
  tailored: newLogout,
  sigilforge: newLogout,
};

export interface LogoutServices {
  store: Pick<Store, 'getCurrentState' | 'clear'>;
  invoke: EngineModuleRegistry['invoke'];
  subscriptionService: Pick<SubscriptionService, 'unsubscribe'>;
  stateManager: Pick<StateManager, 'updateState'>;
  notificationRegistrationService: Pick<NotificationRegistrationService, 'reset'>;
  signedInstanceResolver: Pick<SignedInstanceResolver, 'resetResolver'>;
  persistentDbStorage: Pick<PersistentDbStorage, 'clearDbTables'>;
}

export class LogoutLinkHandler {
  constructor(private readonly services: LogoutServices) {}

  async handle({ disableUI }: DeepLinkRequest) {
    const { store, stateManager } = this.services;
    const request = new StateUpdateRequest().withOldAppState(store.getCurrentState());
    if (!disableUI) request.forceSetRoot();

    await this.eraseStorage();
    this.services.persistentDbStorage.clearDbTables().catch(console.error);
    await store.clear();
    this.services.subscriptionService.unsubscribe().catch(console.error);
    await this.services.invoke(engine.state.system.app.exhaustiveSelect(logoutMethods));
    this.services.notificationRegistrationService.reset();
    await stateManager.updateState(request);
    // The session was open and the tabs were there until now: they may have kept more.
    await this.eraseStorage();
  }

  private async eraseStorage() {
    this.services.signedInstanceResolver.resetResolver();
    await resetHubKitStorage();
  }
}
