import { betaTesting, screens } from '@vop/platform';
import { ThemeManager } from '@vop/ui-lib';
import {
  CORE_LINKS,
  DevToolsConnector,
  type ErrorHandler,
  type ModuleManager,
  type ModuleRegistry,
} from '../../core/index.ts';
import {
  type DeepLinkRequest,
  type IncomingActivity,
  type Navigator,
  PushNotificationActivity,
  type TabSelectionListener,
} from '../../navigation/index.ts';
import { engineEvents, MobileRecorder } from '../../telemetry/index.ts';
import { getBusinesses, isAppInForegroundState, isLoggedIn } from '../document/documentReaders.ts';
import { APP_FOREGROUND_STATE, type HubKitState } from '../document/HubKitState.ts';
import type { ObservableFn } from '../model/Businesses.ts';
import type { State } from '../model/State.ts';
import { sendAssayExperimentsToMockServer } from '../network/assayOverrides.ts';
import { InvalidBusinessIdError, ResponseParsingError, UnauthorizedError } from '../server/errors.ts';
import type { HubKitStateService } from '../server/HubKitStateService.ts';
import type { VisitorModeUtils } from '../server/VisitorModeUtils.ts';
import { moduleStorage, resetHubKitStorage } from '../storage/moduleStorage.ts';
import type { Store } from '../storage/Store.ts';
import { StateUpdateRequest } from './StateUpdateRequest.ts';
import { createTabStacks } from './tabStacks.ts';

const MAX_REFRESHES_FOR_INVALID_BUSINESS = 2;
/** Milliseconds that the server may take before an empty page shows that the app is at work. */
const PATIENCE = 1000;

interface Services {
  store: Pick<Store, 'getCurrentState' | 'setCurrentHubKitState' | 'signOutCount'>;
  hubKitStateServices: Pick<HubKitStateService, 'getAppInfo' | 'getLocalAppInfo' | 'getUserPlaces'>;
  navigator: Pick<
    Navigator,
    'rootIsSetOnce' | 'setRootIsSetOnce' | 'showErrorScreen' | 'showLoadingScreen' | 'startLoginRoot' | 'startTabbedApp'
  >;
  moduleManager: Pick<ModuleManager, 'getTabs' | 'onLogin' | 'onLogout'>;
  handleInternalLink: (request: DeepLinkRequest) => Promise<unknown>;
  errorHandler: Pick<ErrorHandler, 'setAppUserInfo'>;
  engineState: State;
  tabSelectionListener: Pick<TabSelectionListener, 'register'>;
  moduleRegistry: Pick<ModuleRegistry, '__notifyListeners'>;
  visitorModeUtils: Pick<VisitorModeUtils, 'isVisitorModeEnabled'>;
  observableFn: ObservableFn;
}

interface Update {
  state: HubKitState;
  /** The document with which the new one is compared, in place of the stored one. */
  oldState?: HubKitState;
  activity?: IncomingActivity;
  /** "first" sets one only when there was none yet, "keep" leaves the error screen where it is. */
  root: 'set' | 'first' | 'keep';
}

/** Every change of what the engine knows of the user goes through here, and may set the navigation root. */
export class StateManager {
  private hasAppliedOnce = false;
  /** Replies in a row that name an invalid business. */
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

  /** The user's document is gone and the next one has not come: until then, the session may still be open. */
  private get isSigningOut(): boolean {
    return this.services.engineState.user.isLoggedIn && !this.services.store.getCurrentState();
  }

  /** Nothing when there is nothing to apply. */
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
    // The application information says nothing about a sign-in, whatever its status.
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

  /** The refused business may have left the user's list since. */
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

  /** Gives the error that led to it. */
  private signOut(error: Error): Error {
    engine.bi.logger(engineEvents).serverUnauthenticatedRequest({});
    this.services.handleInternalLink({ link: CORE_LINKS.LOGOUT }).catch(console.error);
    return error;
  }

  /** For the error screen, which does not wait for it. */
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
    rememberThemes(state);
    await this.showRoot(state, activity);
  }

  /** The code of the screens may fail to arrive, and the screens of a former user must not stay in their place. */
  private async showRoot(state: HubKitState, activity?: IncomingActivity): Promise<void> {
    try {
      await this.setNavigationRoot(state, activity);
    } catch (error) {
      console.warn('ERROR SETTING THE ROOT:', error);
      const tryAgain = () => void this.showRoot(state, activity).catch(console.error);
      await this.services.navigator.showErrorScreen(`Error setting the root: ${error}`, tryAgain);
    }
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
    // Whoever follows it reads the engine state at once.
    if (wasLoggedIn !== isNowLoggedIn) observableFn('isLoggedIn')?.invalidate();
  }

  /** Again with every change, as long as the production rules ask for it. */
  private clearCaches() {
    const { shouldClearAllCache, modulesCacheToClear } = this.services.engineState.productionRules;
    const clearings = shouldClearAllCache
      ? [resetHubKitStorage()]
      : modulesCacheToClear.map((name) => moduleStorage(name).clearModule());
    Promise.all(clearings).catch((error) => console.error('Caches were not cleared:', error));
  }

  private async setNavigationRoot(state: HubKitState, activity?: IncomingActivity) {
    const { navigator, visitorModeUtils } = this.services;
    navigator.setRootIsSetOnce();
    if (isLoggedIn(state) || visitorModeUtils.isVisitorModeEnabled()) return this.showTabs(activity);
    const notification = activity instanceof PushNotificationActivity ? activity.notification : undefined;
    await navigator.startLoginRoot(activity?.screens, activity?.link, notification);
  }

  private async showTabs(activity?: IncomingActivity) {
    const { moduleManager, moduleRegistry, navigator, tabSelectionListener } = this.services;
    const tabs = moduleManager.getTabs();
    const { stacks, currentIndex } = createTabStacks(tabs, activity);
    await navigator.startTabbedApp(stacks, currentIndex);
    tabSelectionListener.register(tabs);
    moduleRegistry.__notifyListeners('core.appModeChangedWithMainTabsShown');
  }
}

/** The server could not be reached, or nobody can read what it said. */
const hasNoAnswer = (error: unknown) =>
  error instanceof ResponseParsingError || (error as Error).message === 'Network request failed';

/** The UI library colours a business's screens by this table. */
function rememberThemes(state: HubKitState) {
  const themes = getBusinesses(state).map(({ businessId, primaryColor }) => [businessId, { primaryColor }]);
  ThemeManager.setItem('themes', { ...(ThemeManager.getItem('themes') as object), ...Object.fromEntries(themes) });
}
