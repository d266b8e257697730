import { betaTesting, screens } from '@vop/platform';
import { delay } from 'es-toolkit';
import { DevToolsConnector } from '../../base/DevToolsConnector.ts';
import type { IncomingActivity } from '../../modules/links.ts';
import type { ModuleManager } from '../../modules/ModuleManager.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../../telemetry/analytics/engineEvents.ts';
import { MobileRecorder } from '../../telemetry/analytics/MobileRecorder.ts';
import type { ErrorHandler } from '../../telemetry/errors/ErrorHandler.ts';
import {
  areFeaturesConfigAvailable,
  hasBusinesses,
  isAppInForegroundState,
  isLoggedIn,
} from '../document/documentReaders.ts';
import { APP_FOREGROUND_STATE, type HubKitState } from '../document/HubKitState.ts';
import type { ObservableFn } from '../model/Businesses.ts';
import type { State } from '../model/State.ts';
import { sendAssayExperimentsToMockServer } from '../network/assayOverrides.ts';
import { InvalidBusinessIdError, isRefusal } from '../server/errors.ts';
import type { HubKitStateService } from '../server/HubKitStateService.ts';
import type { VisitorModeUtils } from '../server/VisitorModeUtils.ts';
import type { Session } from '../session/Session.ts';
import type { Sessions } from '../session/Sessions.ts';
import { moduleStorage, resetHubKitStorage } from '../storage/moduleStorage.ts';
import { StateUpdateRequest } from './StateUpdateRequest.ts';

/** The user may have lost a business in the meantime, so fetch the list again before signing the user out. */
const ATTEMPTS_FOR_INVALID_BUSINESS = 3;
/** How long to wait before showing the loading screen if there is no other screen yet, in milliseconds. */
const LOADING_SCREEN_DELAY = 1000;

/** What the state manager needs to show the engine state. */
export interface Screens {
  navigator: {
    readonly rootIsSetOnce: boolean;
    showErrorScreen(reason: string, onRefresh: () => Promise<void>): Promise<void>;
    showLoadingScreen(): Promise<void>;
  };
  /** Shows the tabs or the login root, with the activity's screens on top. */
  showRoot(state: HubKitState, activity?: IncomingActivity): Promise<void>;
  logOut(): Promise<unknown>;
}

interface Services extends Screens {
  sessions: Pick<
    Sessions,
    'current' | 'hasLeftovers' | 'applyServerDocument' | 'confirmSignOut' | 'onChange' | 'onTakeover'
  >;
  hubKitStateServices: Pick<HubKitStateService, 'getAppInfo' | 'getUserPlaces'>;
  moduleManager: Pick<ModuleManager, 'onLogin' | 'onLogout'>;
  errorHandler: Pick<ErrorHandler, 'setAppUserInfo'>;
  engineState: State;
  visitorModeUtils: Pick<VisitorModeUtils, 'shouldUseVisitorEndpoint'>;
  observableFn: ObservableFn;
  bi: Pick<EngineBI, 'log'>;
}

/** Updates the session from the server, and the engine state and the root screen from the session. */
export class StateManager {
  constructor(private readonly services: Services) {}

  register() {
    const { sessions } = this.services;
    sessions.onChange(this.apply);
    sessions.onTakeover(() => this.followOtherWindow().catch(console.error));
  }

  getCurrentState = (): HubKitState => this.services.sessions.current.document;

  /** Applies the stored document of the last run. */
  applyStoredState = (): void => {
    const { moduleManager, sessions } = this.services;
    this.apply(this.getCurrentState(), this.getCurrentState());
    // The last run may have ended before its modules could delete the user's data.
    if (sessions.hasLeftovers && !sessions.current.userId) moduleManager.onLogout();
  };

  /** Shows the stored state. Resolves with false if that isn't enough to decide what to show. */
  showStoredState = async (): Promise<boolean> => {
    const state = this.getCurrentState();
    if (!areFeaturesConfigAvailable(state)) return false;
    // Only the server knows the business whose tabs a visitor sees.
    const isVisitor = !isLoggedIn(state) && this.services.visitorModeUtils.shouldUseVisitorEndpoint();
    if (isVisitor && !hasBusinesses(state)) return false;
    await this.showRoot();
    return true;
  };

  updateState = async (request: StateUpdateRequest): Promise<void> => {
    if (!request) throw new Error('stateConfiguration is missing');
    const { navigator, sessions } = this.services;
    const session = sessions.current;
    const loadingScreen = setTimeout(this.showLoading, LOADING_SCREEN_DELAY);
    try {
      await this.bringUpToDate(session, request);
    } catch (error) {
      if (session.isOver) return;
      if (!(await this.canContinueAfter(error, session, request))) return;
    } finally {
      clearTimeout(loadingScreen);
    }
    const isOtherUser = session.userId !== undefined && session.isOver;
    if (request.isSetRoot || !navigator.rootIsSetOnce || isOtherUser) await this.showRoot(request.activity);
  };

  private showRoot = (activity?: IncomingActivity) => this.services.showRoot(this.getCurrentState(), activity);

  /**
   * Called when the user has changed in another window. Shows the new state, and then fetches it again: after two
   * sign-ins at the same time, only the server knows who is signed in.
   */
  private async followOtherWindow() {
    await this.showRoot();
    // Browsers cancel an aborted request in a later task. Until then, this window's own sign-in may still replace the
    // session.
    await delay(0);
    const { userId, document } = this.services.sessions.current;
    if (!userId) return;
    const { appForegroundState = APP_FOREGROUND_STATE.ACTIVE } = document;
    await this.updateState(new StateUpdateRequest().withForegroundMode(appForegroundState).forceServerRefresh());
  }

  private showLoading = () => {
    if (screens.isUserWaiting()) this.services.navigator.showLoadingScreen().catch(console.error);
  };

  private async bringUpToDate(session: Session, request: StateUpdateRequest) {
    const { sessions } = this.services;
    const { providedForegroundState, refreshServer, isSignIn } = request;
    const isLeaving =
      providedForegroundState === APP_FOREGROUND_STATE.BACKGROUND && isAppInForegroundState(session.document);
    session.apply({ type: 'appStateChanged', to: providedForegroundState });
    if (isSignIn) {
      sessions.confirmSignOut();
      sessions.applyServerDocument(await this.fetchNewUser(session));
      return;
    }
    const isStale = session.userId ? refreshServer : !isLeaving;
    if (isStale || !areFeaturesConfigAvailable(session.document)) await session.refresh(() => this.refresh(session));
  }

  /**
   * Fetches the state again if there is a sign-in in another window in the meantime: the session may now belong to that
   * user.
   */
  private async fetchNewUser(session: Session): Promise<HubKitState> {
    try {
      return await session.during(this.fetchUserState());
    } catch (error) {
      const { current } = this.services.sessions;
      if (!session.isOver || !current.userId) throw error;
      return this.fetchNewUser(current);
    }
  }

  private async refresh(session: Session) {
    const { hubKitStateServices, sessions } = this.services;
    session.apply({ type: 'refreshStarted' });
    const answer = session.userId ? this.fetchUserState() : hubKitStateServices.getAppInfo();
    const document = await session.during(answer);
    sendAssayExperimentsToMockServer(document.featureConfig).catch(console.error);
    sessions.applyServerDocument(document);
  }

  private async fetchUserState(attemptsLeft = ATTEMPTS_FOR_INVALID_BUSINESS): Promise<HubKitState> {
    try {
      return await this.services.hubKitStateServices.getUserPlaces();
    } catch (error) {
      if (!(error instanceof InvalidBusinessIdError) || attemptsLeft === 1) throw error;
      return this.fetchUserState(attemptsLeft - 1);
    }
  }

  /**
   * Signs the user out if the server rejects them. After any other failure, the app continues with the state it has, if
   * any.
   */
  private async canContinueAfter(error: unknown, session: Session, request: StateUpdateRequest): Promise<boolean> {
    const { bi, logOut, navigator } = this.services;
    console.warn('ERROR REFRESHING HUB KIT STATE:', error);
    // Only the user's state tells whether the sign-in is valid, not the application information.
    if (isRefusal(error) && (session.userId || request.isSignIn)) {
      engineEvents.stateRefused(bi);
      logOut().catch(console.error);
      throw error;
    }
    if (!request.shouldShowErrorScreenOnError && areFeaturesConfigAvailable(session.document)) return true;
    await navigator.showErrorScreen(`Error refreshing hub kit state: ${error}`, () => this.repeat(request));
    return false;
  }

  /** Called by the error screen. Repeats the same request, so that its link isn't lost. */
  private async repeat(request: StateUpdateRequest) {
    const { appForegroundState = APP_FOREGROUND_STATE.ACTIVE } = this.getCurrentState();
    request.withForegroundMode(appForegroundState).forceSetRoot().showErrorScreenOnError();
    await this.updateState(request).catch((error) => console.warn('Refreshing from the error screen failed:', error));
  }

  private apply = (document: HubKitState, before: HubKitState) => {
    const { engineState, errorHandler, moduleManager, observableFn } = this.services;
    const [wasLoggedIn, isNowLoggedIn] = [isLoggedIn(before), isLoggedIn(document)];
    if (wasLoggedIn && !isNowLoggedIn) moduleManager.onLogout();
    errorHandler.setAppUserInfo(document);
    engineState.__onAppStateChange(document);
    DevToolsConnector.sendState(document);
    this.clearCaches();
    MobileRecorder.updateRecordingState(engineState);
    const { isInternal, isSimulator } = engineState.system;
    if (isInternal && !isSimulator) betaTesting.setUserId(engineState.user.email ?? '');
    if (!wasLoggedIn && isNowLoggedIn) moduleManager.onLogin();
    // Last, because its listeners read the engine state immediately.
    if (wasLoggedIn !== isNowLoggedIn) observableFn('isLoggedIn')?.invalidate();
  };

  /** Runs after every change, as long as the production rules demand it. */
  private clearCaches() {
    const { shouldClearAllCache, modulesCacheToClear } = this.services.engineState.productionRules;
    const clearings = shouldClearAllCache
      ? [resetHubKitStorage()]
      : modulesCacheToClear.map((name) => moduleStorage(name).clearModule());
    Promise.all(clearings).catch((error) => console.error('Caches were not cleared:', error));
  }
}
