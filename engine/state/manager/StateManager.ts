import { betaTesting, screens } from '@vop/platform';
import { DevToolsConnector } from '../../base/DevToolsConnector.ts';
import type { IncomingActivity } from '../../modules/links.ts';
import type { ModuleManager } from '../../modules/ModuleManager.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { MobileRecorder } from '../../telemetry/analytics/MobileRecorder.ts';
import type { ErrorHandler } from '../../telemetry/errors/ErrorHandler.ts';
import { engineEvents } from '../../telemetry/event-catalogue/eventCatalogue.ts';
import { isAppInForegroundState, isLoggedIn } from '../document/documentReaders.ts';
import { APP_FOREGROUND_STATE, type HubKitState } from '../document/HubKitState.ts';
import type { ObservableFn } from '../model/Businesses.ts';
import type { State } from '../model/State.ts';
import { sendAssayExperimentsToMockServer } from '../network/assayOverrides.ts';
import { InvalidBusinessIdError, ResponseParsingError, UnauthorizedError } from '../server/errors.ts';
import type { HubKitStateService } from '../server/HubKitStateService.ts';
import { moduleStorage, resetHubKitStorage } from '../storage/moduleStorage.ts';
import type { Store } from '../storage/Store.ts';
import { StateUpdateRequest } from './StateUpdateRequest.ts';

const MAX_REFRESHES_FOR_INVALID_BUSINESS = 2;
/** Milliseconds after which an app that has no screen yet shows the loading screen. */
const PATIENCE = 1000;

interface Services {
  store: Pick<Store, 'getCurrentState' | 'setCurrentHubKitState' | 'signOutCount'>;
  hubKitStateServices: Pick<HubKitStateService, 'getAppInfo' | 'getLocalAppInfo' | 'getUserPlaces'>;
  navigator: {
    readonly rootIsSetOnce: boolean;
    showErrorScreen(reason: string, onRefresh: () => void): Promise<void>;
    showLoadingScreen(): Promise<void>;
  };
  /** Chooses and shows the tabs or the login root, with the screens of the activity on top. */
  showRoot: (state: HubKitState, activity?: IncomingActivity) => Promise<void>;
  logOut: () => Promise<unknown>;
  moduleManager: Pick<ModuleManager, 'onLogin' | 'onLogout'>;
  errorHandler: Pick<ErrorHandler, 'setAppUserInfo'>;
  engineState: State;
  observableFn: ObservableFn;
  bi: Pick<EngineBI, 'logger'>;
}

interface Update {
  state: HubKitState;
  /** The document with which the new one is compared, in place of the stored one. */
  oldState?: HubKitState;
  activity?: IncomingActivity;
  /** "first" sets one only when there was none yet, "keep" leaves the error screen where it is. */
  root: 'set' | 'first' | 'keep';
}

/** Fetches app-state documents and applies them. Every change of the engine state goes through here. */
export class StateManager {
  private hasAppliedOnce = false;
  /** How many replies in a row have refused a business. */
  private invalidBusinessCount = 0;

  constructor(private readonly services: Services) {}

  getCurrentState = (): HubKitState =>
    this.services.store.getCurrentState() ?? this.services.hubKitStateServices.getLocalAppInfo();

  /** Shows what is stored; false when nothing is. */
  loadCurrentStateFromDisk = async (): Promise<boolean> => {
    const state = this.services.store.getCurrentState();
    if (!state) return false;
    await this.apply({ state: { ...state, appForegroundState: APP_FOREGROUND_STATE.ACTIVE }, root: 'set' });
    return true;
  };

  updateState = async (request: StateUpdateRequest): Promise<void> => {
    if (!request) throw new Error('stateConfiguration is missing');
    const state = await this.fetchState(request);
    if (!state) return;
    sendAssayExperimentsToMockServer(state.featureConfig).catch(console.error);
    const { activity, isSetRoot, oldState } = request;
    await this.apply({ state, oldState, activity, root: isSetRoot ? 'set' : 'first' });
  };

  /** The stored document is cleared first, the engine state last. In between, the session on the server may be open. */
  private get isSigningOut(): boolean {
    return this.services.engineState.user.isLoggedIn && !this.services.store.getCurrentState();
  }

  /** Gives nothing if there is nothing to apply. */
  private async fetchState(request: StateUpdateRequest): Promise<HubKitState | undefined> {
    if (request.refreshServer && this.isSigningOut) return undefined;
    const { store, hubKitStateServices } = this.services;
    const { signOutCount } = store;
    const current = store.getCurrentState();
    const isMovingToBackground =
      request.providedForegroundState === APP_FOREGROUND_STATE.BACKGROUND && isAppInForegroundState(current);
    let state = current;
    const patience = setTimeout(this.showLoading, PATIENCE);
    try {
      if (request.refreshServer) state = await hubKitStateServices.getUserPlaces();
      else if (!state || (!isLoggedIn(state) && !isMovingToBackground)) state = await hubKitStateServices.getAppInfo();
    } catch (error) {
      return store.signOutCount === signOutCount ? this.handleFetchError(error, request) : undefined;
    } finally {
      clearTimeout(patience);
    }
    // An answer from before a sign-out would bring the former user back, one from before a sign-in lose the new one.
    const hasSignedOut = store.signOutCount !== signOutCount;
    const hasSignedIn = !isLoggedIn(current) && isLoggedIn(store.getCurrentState());
    if (request.refreshServer ? hasSignedOut : hasSignedIn) return undefined;
    this.invalidBusinessCount = 0;
    return { ...state, appForegroundState: request.providedForegroundState };
  }

  private showLoading = () => {
    if (!screens.hasRoot()) this.services.navigator.showLoadingScreen().catch(console.error);
  };

  private async handleFetchError(error: unknown, request: StateUpdateRequest): Promise<HubKitState | undefined> {
    const { store, hubKitStateServices, navigator } = this.services;
    console.warn('ERROR REFRESHING HUB KIT STATE:', error);
    // Only the user's state tells whether the sign-in is valid, not the application information.
    if (request.refreshServer && error instanceof UnauthorizedError) throw this.signOut(error);
    if (request.refreshServer && error instanceof InvalidBusinessIdError) return this.retry(error, request);

    // A sign-out works without a connection, too.
    if (this.isSigningOut) return hubKitStateServices.getLocalAppInfo();

    const current = store.getCurrentState();
    const hasNothingToShow = !current && (hasNoAnswer(error) || !navigator.rootIsSetOnce);
    if (!request.shouldShowErrorScreenOnError && !hasNothingToShow) return current;
    await navigator.showErrorScreen(`Error refreshing hub kit state: ${error}`, this.refreshFromError);
    // The user may have signed out while the screen was on its way.
    const latest = store.getCurrentState();
    if (latest) await this.apply({ state: latest, root: 'keep' });
    return undefined;
  }

  /** Fetches again, since the refused business may be gone from the user's list by now. */
  private async retry(error: InvalidBusinessIdError, request: StateUpdateRequest): Promise<HubKitState | undefined> {
    const current = this.services.store.getCurrentState();
    if (current) {
      current.appForegroundState = request.providedForegroundState;
      await this.services.store.setCurrentHubKitState(current);
    }
    this.invalidBusinessCount++;
    if (this.invalidBusinessCount > MAX_REFRESHES_FOR_INVALID_BUSINESS) throw this.signOut(error);
    return this.fetchState(request);
  }

  /** Gives the error back, for the caller to throw. */
  private signOut(error: Error): Error {
    this.services.bi.logger(engineEvents).serverUnauthenticatedRequest({});
    this.services.logOut().catch(console.error);
    return error;
  }

  /** Called by the error screen. Never rejects. */
  private refreshFromError = async (): Promise<void> => {
    // Without the error screen, a second failure would show the login root to a user who has just signed in.
    const request = new StateUpdateRequest().forceServerRefresh().forceSetRoot().showErrorScreenOnError();
    const foregroundState = this.services.store.getCurrentState()?.appForegroundState;
    if (foregroundState) request.withForegroundMode(foregroundState);
    await this.updateState(request).catch((error) => console.warn('Refreshing from the error screen failed:', error));
  };

  private async apply({ state, root, activity, ...update }: Update) {
    const oldState = update.oldState ?? this.services.store.getCurrentState();
    if (!this.hasAppliedOnce || JSON.stringify(oldState) !== JSON.stringify(state)) {
      await this.applyChange(state, oldState);
    }
    if (root === 'keep' || (root === 'first' && this.services.navigator.rootIsSetOnce)) return;
    await this.services.showRoot(state, activity);
  }

  private async applyChange(state: HubKitState, oldState?: HubKitState) {
    const { engineState, errorHandler, moduleManager, observableFn, store } = this.services;
    this.hasAppliedOnce = true;
    const [wasLoggedIn, isNowLoggedIn] = [isLoggedIn(oldState), isLoggedIn(state)];
    if (wasLoggedIn && !isNowLoggedIn) moduleManager.onLogout();
    errorHandler.setAppUserInfo(state);
    await store.setCurrentHubKitState(state);
    engineState.__onAppStateChange(state);
    DevToolsConnector.sendState(state);
    this.clearCaches();
    MobileRecorder.updateRecordingState(engineState);
    const { isInternal, isSimulator } = engineState.system;
    if (isInternal && !isSimulator) betaTesting.setUserId(engineState.user.email ?? '');
    if (!wasLoggedIn && isNowLoggedIn) moduleManager.onLogin();
    // Only now, since its followers read the engine state at once.
    if (wasLoggedIn !== isNowLoggedIn) observableFn('isLoggedIn')?.invalidate();
  }

  /** Runs at every change for as long as the production rules ask for it. */
  private clearCaches() {
    const { shouldClearAllCache, modulesCacheToClear } = this.services.engineState.productionRules;
    const clearings = shouldClearAllCache
      ? [resetHubKitStorage()]
      : modulesCacheToClear.map((name) => moduleStorage(name).clearModule());
    Promise.all(clearings).catch((error) => console.error('Caches were not cleared:', error));
  }
}

/** The server could not be reached, or its answer is unreadable. */
const hasNoAnswer = (error: unknown) =>
  error instanceof ResponseParsingError || (error as Error).message === 'Network request failed';
