/*
 * Carries out modules' requests to change businesses and user properties. Typically a method
 * checks the id, calls the server and then applies an event to the session, which updates the
 * document; a few change only the document. Changes that send a whole set of properties go through
 * `inTurn`, so that each builds on the result of the one before. The sign-in methods run the auth
 * module's flow and then update the state through `stateManager`.
 */
import { appWindows, googleKit, NativeComponents } from '@vop/platform';
import { cloneDeep, mergeWith, toMerged } from 'es-toolkit';
import type { AppKind } from '../../base/appKind.ts';
import type { ModuleRegistry } from '../../modules/ModuleRegistry.ts';
import { getBusiness, getUserProps } from '../document/documentReaders.ts';
import { type BusinessRecord, type Props, SERVICE_TYPE } from '../document/HubKitState.ts';
import { presentPlace } from '../document/presentation.ts';
import type { StateManager } from '../manager/StateManager.ts';
import { StateUpdateRequest } from '../manager/StateUpdateRequest.ts';
import type { State } from '../model/State.ts';
import type { HubKitStateService } from '../server/HubKitStateService.ts';
import type { BusinessFlags, ServerCalls } from '../server/serverCalls.ts';
import type { Session } from '../session/Session.ts';
import type { Sessions } from '../session/Sessions.ts';
import type { SignedInstanceResolver } from '../signedInstances/SignedInstanceResolver.ts';

const LOGIN_FLOW = 'vop.auth.startLoginFlow';
/** For more businesses than this, refreshes the whole state instead of fetching each one. */
const MAX_SINGLE_FETCHES = 3;

/**
 * Each `Pick` names just what is used here, so an object with only those members is enough.
 */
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
  sessions: Pick<Sessions, 'current'>;
  signedInstanceResolver: Pick<SignedInstanceResolver, 'resolve' | 'resetResolver'>;
  moduleRegistry: Pick<ModuleRegistry, 'hasMethod' | 'invoke'>;
  engineState: Pick<State, 'user'>;
  app: AppKind;
}

/** Returns the merged value, or undefined to merge as usual. */
type PropsCustomizer = (present: unknown, added: unknown, key: string, target: Props, source: Props) => unknown;

/** Changes the user's businesses and properties for modules, first on the server, then in the app. */
export class StateCoreActions {
  /**
   * The public methods are arrow functions in fields, so each keeps its `this` when a module
   * receives it on its own.
   */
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
    // The stored `clubProps` are always part of what is sent, even if the patch has only a title.
    // With `{ hiddenServices: { blog: true } }` stored, a patch that hides `chat` sends both
    // names. `toMerged` leaves the stored object unchanged, and an undefined value in the patch
    // doesn't clear a stored one.
    await this.sendPatch(businessId, ({ clubProps = {} }) => toMerged({ clubProps }, patch));
  };

  updateBusinessUserProps = async (businessId: string, patch: Props): Promise<void> => {
    checkPresent(businessId, 'Trying to update user props for business');
    await this.sendPatch(businessId, ({ userProps = {} }) => ({ userProps: toMerged(userProps, patch) }));
  };

  /** Changes only the app's own copy, not the server's. */
  updateBusinessService = async (
    businessId: string,
    services: NonNullable<BusinessRecord['services']>,
  ): Promise<void> => {
    checkPresent(businessId, 'Trying to update business service');
    await this._patchLocalBusiness(businessId, { services });
  };

  _patchLocalBusiness = async (businessId: string, patch: Partial<BusinessRecord>): Promise<void> => {
    // Without this check, a patch for an unknown id would have no record to change.
    if (!this.getStored(businessId)) throw new Error(`Business ${businessId} is not in the state`);
    this.session.apply({ type: 'businessPatched', businessId, patch });
  };

  /** Fetches the user's state. Shows the sign-in if the session has ended. */
  refreshState = (): Promise<void> =>
    this.services.stateManager.updateState(new StateUpdateRequest().forceServerRefresh());

  updateUserProps = (props: Props, customizer: PropsCustomizer = () => undefined): Promise<void> =>
    this.inTurn(async (session) => {
      // `mergeWith` changes its first argument, so it gets a copy; otherwise the stored document
      // would change before the server has agreed. Stored `{ a: { x: 1 } }` and new `{ a: { y: 2 }
      // }` give `{ a: { x: 1, y: 2 } }`, and that whole result is sent.
      const userProps = mergeWith(cloneDeep(getUserProps(session.document) ?? {}), props, customizer);
      await session.during(this.services.server.updateUserPreferences({ userProps }));
      // Reached only if the server call succeeds. A failed call rejects and leaves the document as
      // it was.
      session.apply({ type: 'userPropsSet', userProps });
    });

  fetchBusiness = async (businessId: string): Promise<BusinessRecord> => {
    checkPresent(businessId, 'Trying to fetch business');
    return this.fetchInto(this.session, businessId);
  };

  deleteBusiness = async (businessId: string): Promise<void> => {
    checkPresent(businessId, 'Trying to delete business');
    // Read once, before the two waits, so that the removal goes to the session in which the user
    // asked for it.
    const { session } = this;
    const signedInstance = await this.getSignedInstance(businessId);
    await session.during(this.services.server.deleteBusiness(signedInstance));
    session.apply({ type: 'businessRemoved', businessId });
  };

  /**
   * The server isn't told, so a later refresh can bring the business back.
   */
  removeBusinessFromLocalState = async ({ businessId }: { businessId: string }): Promise<void> => {
    checkPresent(businessId, 'Trying to remove business from local state');
    this.session.apply({ type: 'businessRemoved', businessId });
  };

  /** Tells the server that the user is working with this business. */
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
    const { session } = this;
    await session.during(this.services.server.updateBusinessStatus({ pinned, hidden }));
    // With `{ a: true, b: false }`, `a` leaves the list and `b` is fetched, because the list holds
    // no record of a hidden business that could simply be shown again.
    const idsWith = (isHidden: boolean) => Object.keys(hidden).filter((id) => hidden[id] === isHidden);
    for (const businessId of idsWith(true)) session.apply({ type: 'businessRemoved', businessId });
    const shownIds = idsWith(false);
    // Three shown businesses cause three fetches at once; four cause a single refresh.
    if (shownIds.length > MAX_SINGLE_FETCHES) {
      await session.settled();
      await this.refreshState();
    } else {
      // If one fetch fails, the whole method rejects and the pins below aren't applied, although
      // the server already has them.
      await Promise.all(shownIds.map((businessId) => this.fetchInto(session, businessId)));
    }
    // Comes last because `pinBusinesses` only marks records that are already in the list, and the
    // shown ones have just been added.
    session.apply({ type: 'businessesPinned', pinned });
  };

  orderBusinesses = async (): Promise<void> => {
    const { session } = this;
    const accesses = await session.during(this.services.server.getRecentBusinessAccess());
    // With an empty list, `orderByAccess` finds 0 for every business, and its stable sort keeps
    // the present order.
    session.apply({ type: 'businessesOrdered', accesses: accesses ?? [] });
  };

  /** Resolves with true after a sign-in, or with false if the user closes the flow. */
  startLoginModal = async (): Promise<boolean> => {
    const { moduleRegistry, signedInstanceResolver, stateManager } = this.services;
    if (!moduleRegistry.hasMethod(LOGIN_FLOW)) {
      throw new Error(`Method ${LOGIN_FLOW} is not registered. Are you missing the auth module?`);
    }
    // The first callback decides; a promise ignores later ones, so a dismissal after a success
    // changes nothing. If the flow calls neither, the caller keeps waiting.
    const hasSignedIn = await new Promise<boolean>((resolve) => {
      moduleRegistry.invoke(LOGIN_FLOW, {
        googleClientId: googleKit.clientId,
        onDismiss: () => resolve(false),
        onSuccess: () => resolve(true),
      });
    });
    if (!hasSignedIn) return false;
    // Joins before the state is updated, so that the new state can already contain the place. The
    // result is ignored: a failed join doesn't undo the sign-in.
    await this.joinPlaceIfTailored();
    signedInstanceResolver.resetResolver();
    await stateManager.updateState(new StateUpdateRequest().afterSignIn());
    return true;
  };

  joinPlaceIfTailored = async (): Promise<unknown> => {
    if (this.services.app !== 'tailored') return true;
    try {
      const businessId = NativeComponents.TailoredApps.getMsid();
      // The `await` is needed: without it, a rejected promise would pass by the `catch` and reach
      // the caller instead of becoming false.
      return await this.services.moduleRegistry.invoke('invites.joinPlace', { businessId });
    } catch {
      return false;
    }
  };

  ensureLogin = async (): Promise<void> => {
    if (this.services.engineState.user.isLoggedIn) return;
    // Turns the false of a closed flow into a rejection, so code after `ensureLogin` runs only for
    // a signed-in user.
    if (!(await this.startLoginModal())) throw new Error('dismissed_by_user');
  };

  /**
   * Can return a different session after a wait. Read it beforehand and keep it if later steps
   * belong to the same user.
   */
  private get session(): Session {
    return this.services.sessions.current;
  }

  /**
   * Makes changes one at a time across all windows. Each one sends all properties of its kind, so it must include the
   * previous change.
   */
  private inTurn(change: (session: Session) => Promise<void>): Promise<void> {
    // Taken when the change is requested, not when its turn comes. That is how `checkOpen` can
    // notice that the user has signed out in between.
    const { session } = this;
    return appWindows.inTurn('changes', async () => {
      // A change that is still waiting when the user signs out must not reach the next user's account.
      session.checkOpen();
      await change(session);
    });
  }

  private getStored(businessId: string) {
    return getBusiness(this.session.document, businessId);
  }

  private setServicesHidden(businessId: string, names: string[], isHidden: boolean) {
    return this.sendPatch(businessId, ({ clubProps = {} }) => {
      const { hiddenServices = {} } = clubProps;
      // A name without an entry counts as shown. If `blog` is already hidden, hiding it again
      // sends nothing, and neither does an empty list of names; hiding `blog` and `chat` sends
      // both.
      if (names.every((name) => Boolean(hiddenServices[name]) === isHidden)) return undefined;
      const changed = Object.fromEntries(names.map((name) => [name, isHidden]));
      return { clubProps: { ...clubProps, hiddenServices: { ...hiddenServices, ...changed } } };
    });
  }

  /** Sends only the fields in the patch. Sends nothing if `createPatch` returns undefined. */
  private sendPatch(
    businessId: string,
    createPatch: (stored: Partial<BusinessRecord>) => Partial<BusinessRecord> | undefined,
  ): Promise<void> {
    return this.inTurn(async (session) => {
      // Must run inside the turn. If `blog` and `chat` are hidden by two quick calls, the second
      // one then sees `blog` as hidden and sends both; a patch made earlier would drop `blog`.
      const patch = createPatch(this.getStored(businessId) ?? {});
      if (!patch) return;
      const reply = await session.during(this.services.server.updateBusiness(businessId, patch));
      // Stores the server's reply rather than the patch, so the document follows what the server
      // made of it.
      await this._patchLocalBusiness(businessId, reply);
    });
  }

  private async fetchInto(session: Session, businessId: string): Promise<BusinessRecord> {
    // The caller passes the session, so several parallel fetches all add to the same one. The
    // record is converted before it is stored, and the caller gets that same converted record.
    const business = presentPlace(await session.during(this.services.hubKitStateServices.fetchBusiness(businessId)));
    session.apply({ type: 'businessAdded', business });
    return business;
  }

  private getSignedInstance(businessId: string) {
    return this.services.signedInstanceResolver.resolve({ businessId, serviceType: SERVICE_TYPE.BUSINESS });
  }
}

/** Only checks that there is an id. The server checks whether it is valid. */
function checkPresent(businessId: string | undefined, action: string) {
  // Only undefined is caught; an empty string passes. In the async methods the error becomes a
  // rejected promise, not a direct throw.
  if (businessId === undefined) throw new Error(`BusinessId is undefined! ${action}`);
}
