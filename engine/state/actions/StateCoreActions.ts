import { createSerialQueue, googleKit, NativeComponents } from '@vop/platform';
import { merge, mergeWith } from 'es-toolkit';
import type { AppKind } from '../../base/appKind.ts';
import type { ModuleRegistry } from '../../modules/ModuleRegistry.ts';
import { getBusiness, getUserProps } from '../document/documentReaders.ts';
import { type BusinessRecord, type HubKitState, type Props, SERVICE_TYPE } from '../document/HubKitState.ts';
import { presentPlace } from '../document/presentation.ts';
import type { StateManager } from '../manager/StateManager.ts';
import { StateUpdateRequest } from '../manager/StateUpdateRequest.ts';
import type { State } from '../model/State.ts';
import type { HubKitStateService } from '../server/HubKitStateService.ts';
import type { BusinessFlags, ServerCalls } from '../server/serverCalls.ts';
import type { SignedInstanceResolver } from '../signedInstances/SignedInstanceResolver.ts';
import type { Store } from '../storage/Store.ts';
import { addBusiness, orderByAccess, pinBusinesses, removeBusiness } from './documentChanges.ts';

const LOGIN_FLOW = 'vop.auth.startLoginFlow';
/** More businesses than this are not fetched one by one. */
const MAX_SINGLE_FETCHES = 3;

interface Services {
  hubKitStateServices: Pick<HubKitStateService, 'fetchBusiness'>;
  server: Pick<
    ServerCalls,
    | 'updateBusiness'
    | 'updateUserPreferences'
    | 'deleteBusiness'
    | 'selectBusiness'
    | 'updateBusinessStatus'
    | 'getRecentBusinessAccess'
  >;
  stateManager: Pick<StateManager, 'updateState'>;
  store: Pick<Store, 'getCurrentState' | 'setCurrentHubKitState' | 'signOutCount'>;
  signedInstanceResolver: Pick<SignedInstanceResolver, 'resolve' | 'resetResolver'>;
  moduleRegistry: Pick<ModuleRegistry, 'hasMethod' | 'invoke'>;
  engineState: Pick<State, 'user'>;
  app: AppKind;
}

/** Gives the value to keep, or undefined to merge as usual. */
type PropsCustomizer = (present: unknown, added: unknown, key: string, target: Props, source: Props) => unknown;

/** What modules may change of the user's businesses and properties: on the server first, then in the app. */
export class StateCoreActions {
  /** One change after another: each sends all properties of its kind, so it has to see what the last one changed. */
  private readonly queue = createSerialQueue();

  constructor(private readonly services: Services) {}

  hideServices = async (businessId: string, names: string[]): Promise<void> => {
    checkPresent(businessId, 'Trying to hide business services');
    await this.setServicesHidden(businessId, names, true);
  };

  unhideServices = async (businessId: string, names: string[]): Promise<void> => {
    checkPresent(businessId, 'Trying to unhide business services');
    await this.setServicesHidden(businessId, names, false);
  };

  updateBusiness = async (businessId: string, patch: Partial<BusinessRecord>): Promise<void> => {
    checkPresent(businessId, 'Trying to update business');
    await this.sendPatch(businessId, ({ clubProps = {} }) => merge({ clubProps }, patch));
  };

  updateBusinessUserProps = async (businessId: string, patch: Props): Promise<void> => {
    checkPresent(businessId, 'Trying to update user props for business');
    await this.sendPatch(businessId, ({ userProps = {} }) => ({ userProps: merge(userProps, patch) }));
  };

  /** Changes only the app's own copy, not the server's. */
  updateBusinessService = async (
    businessId: string,
    services: NonNullable<BusinessRecord['services']>,
  ): Promise<void> => {
    checkPresent(businessId, 'Trying to update business service');
    await this._patchLocalBusiness(businessId, { services });
  };

  _patchLocalBusiness = (businessId: string, patch: Partial<BusinessRecord>): Promise<void> =>
    this.commit((state) => {
      const business = getBusiness(state, businessId);
      if (!business) throw new Error(`Business ${businessId} is not in the state`);
      presentPlace(merge(business, patch));
    });

  updateUserProps = (props: Props, customizer: PropsCustomizer = () => undefined): Promise<void> =>
    this.inTurn(async () => {
      const userProps = mergeWith(getUserProps(this.services.store.getCurrentState()) ?? {}, props, customizer);
      await this.sameUser(this.services.server.updateUserPreferences({ userProps }));
      await this.commit((state) => {
        state.userInfo = { ...state.userInfo, preferences: { ...state.userInfo?.preferences, userProps } };
      });
    });

  fetchBusiness = async (businessId: string): Promise<BusinessRecord> => {
    checkPresent(businessId, 'Trying to fetch business');
    const business = await this.fetchPresented(businessId);
    await this.commit((state) => addBusiness(state, business));
    return business;
  };

  deleteBusiness = async (businessId: string): Promise<void> => {
    checkPresent(businessId, 'Trying to delete business');
    const signedInstance = await this.getSignedInstance(businessId);
    await this.sameUser(this.services.server.deleteBusiness(signedInstance));
    await this.deleteLocalBusiness(businessId);
  };

  removeBusinessFromLocalState = async ({ businessId }: { businessId: string }): Promise<void> => {
    checkPresent(businessId, 'Trying to remove business from local state');
    await this.deleteLocalBusiness(businessId);
  };

  /** Tells the server that the user works with this business. */
  selectBusiness = async (businessId: string): Promise<void> => {
    checkPresent(businessId, 'Trying to select business');
    await this.services.server.selectBusiness(await this.getSignedInstance(businessId));
  };

  updateBusinessesStatus = async ({
    pinned = {},
    hidden = {},
  }: {
    pinned?: BusinessFlags;
    hidden?: BusinessFlags;
  }): Promise<void> => {
    await this.sameUser(this.services.server.updateBusinessStatus({ pinned, hidden }));
    const idsWith = (isHidden: boolean) => Object.keys(hidden).filter((id) => hidden[id] === isHidden);
    const shownIds = idsWith(false);
    if (shownIds.length > MAX_SINGLE_FETCHES) {
      await this.services.stateManager.updateState(new StateUpdateRequest().forceServerRefresh());
      return;
    }
    const shown = await Promise.all(shownIds.map(this.fetchPresented));
    await this.commit((state) => {
      for (const id of idsWith(true)) removeBusiness(state, id);
      for (const business of shown) addBusiness(state, business);
      pinBusinesses(state, pinned);
    });
  };

  orderBusinesses = async (): Promise<void> => {
    const accesses = await this.sameUser(this.services.server.getRecentBusinessAccess());
    await this.commit((state) => orderByAccess(state, accesses ?? []));
  };

  /** True after a sign-in, false when the user closes the flow. */
  startLoginModal = async (): Promise<boolean> => {
    const { moduleRegistry, signedInstanceResolver, stateManager } = this.services;
    if (!moduleRegistry.hasMethod(LOGIN_FLOW)) {
      throw new Error(`Method ${LOGIN_FLOW} is not registered. Are you missing the auth module?`);
    }
    const hasSignedIn = await new Promise<boolean>((resolve) => {
      moduleRegistry.invoke(LOGIN_FLOW, {
        googleClientId: googleKit.clientId,
        onDismiss: () => resolve(false),
        onSuccess: () => resolve(true),
      });
    });
    if (!hasSignedIn) return false;
    await this.joinPlaceIfTailored();
    signedInstanceResolver.resetResolver();
    await stateManager.updateState(new StateUpdateRequest().forceServerRefresh());
    return true;
  };

  joinPlaceIfTailored = async (): Promise<unknown> => {
    if (this.services.app !== 'tailored') return true;
    try {
      const businessId = NativeComponents.TailoredApps.getMsid();
      return await this.services.moduleRegistry.invoke('invites.joinPlace', { businessId });
    } catch {
      return false;
    }
  };

  ensureLogin = async (): Promise<void> => {
    if (this.services.engineState.user.isLoggedIn) return;
    if (!(await this.startLoginModal())) throw new Error('dismissed_by_user');
  };

  private inTurn(change: () => Promise<void>): Promise<void> {
    const checkUser = this.createUserCheck();
    return this.queue(() => {
      checkUser();
      return change();
    });
  }

  private getStored(businessId: string) {
    return getBusiness(this.services.store.getCurrentState(), businessId);
  }

  private setServicesHidden(businessId: string, names: string[], isHidden: boolean) {
    return this.sendPatch(businessId, ({ clubProps = {} }) => {
      const { hiddenServices = {} } = clubProps;
      if (names.every((name) => Boolean(hiddenServices[name]) === isHidden)) return undefined;
      for (const name of names) hiddenServices[name] = isHidden;
      return { clubProps: { ...clubProps, hiddenServices } };
    });
  }

  /** Sends only the fields in the patch, and nothing if `createPatch` gives none. */
  private sendPatch(
    businessId: string,
    createPatch: (stored: Partial<BusinessRecord>) => Partial<BusinessRecord> | undefined,
  ): Promise<void> {
    return this.inTurn(async () => {
      const patch = createPatch(this.getStored(businessId) ?? {});
      if (!patch) return;
      const reply = await this.sameUser(this.services.server.updateBusiness(businessId, patch));
      await this._patchLocalBusiness(businessId, reply);
    });
  }

  private fetchPresented = async (businessId: string) =>
    presentPlace(await this.sameUser(this.services.hubKitStateServices.fetchBusiness(businessId)));

  private async deleteLocalBusiness(businessId: string) {
    if (this.getStored(businessId)) await this.commit((state) => removeBusiness(state, businessId));
  }

  private getSignedInstance(businessId: string) {
    return this.services.signedInstanceResolver.resolve({ businessId, serviceType: SERVICE_TYPE.BUSINESS });
  }

  /** Gives a function that throws if the user has signed out since, so that no change reaches the next user. */
  private createUserCheck() {
    const { store } = this.services;
    const { signOutCount } = store;
    return () => {
      if (store.signOutCount !== signOutCount) throw new Error('The user has signed out');
    };
  }

  private async sameUser<T>(request: Promise<T>): Promise<T> {
    const checkUser = this.createUserCheck();
    const reply = await request;
    checkUser();
    return reply;
  }

  /** Changes the newest stored document, so that nothing that came during a request is lost, and applies it. */
  private async commit(change: (state: HubKitState) => void) {
    const { stateManager, store } = this.services;
    const oldState = store.getCurrentState();
    const state = store.getCurrentState();
    // Between a sign-out and the next document there is nobody whose state could change.
    if (!state) return;
    change(state);
    store.setCurrentHubKitState(state).catch((error) => console.error('A change stays in memory:', error));
    await stateManager.updateState(new StateUpdateRequest().withOldAppState(oldState));
  }
}

/** Only a missing id is a caller's mistake; the server judges all others. */
function checkPresent(businessId: string | undefined, action: string) {
  if (businessId === undefined) throw new Error(`BusinessId is undefined! ${action}`);
}
