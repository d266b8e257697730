import type { DeepLinkRequest } from '../../modules/links.ts';
import type { EngineModuleRegistry } from '../../modules/ModuleRegistry.ts';
import type { StateManager } from '../../state/manager/StateManager.ts';
import { StateUpdateRequest } from '../../state/manager/StateUpdateRequest.ts';
import type { State } from '../../state/model/State.ts';
import type { SignedInstanceResolver } from '../../state/signedInstances/SignedInstanceResolver.ts';
import { resetHubKitStorage } from '../../state/storage/moduleStorage.ts';
import type { PersistentDbStorage } from '../../state/storage/PersistentDbStorage.ts';
import type { Store } from '../../state/storage/Store.ts';
import type { NotificationRegistrationService } from '../push/NotificationRegistrationService.ts';
import type { SubscriptionService } from '../push/SubscriptionService.ts';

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
  engineState: Pick<State, 'system'>;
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
    await this.services.invoke(this.services.engineState.system.app.exhaustiveSelect(logoutMethods));
    this.services.notificationRegistrationService.reset();
    await stateManager.updateState(request);
    // Again, since the tabs were open until now and may have stored something in the meantime.
    await this.eraseStorage();
  }

  private async eraseStorage() {
    this.services.signedInstanceResolver.resetResolver();
    await resetHubKitStorage();
  }
}
