import { device, NativeModules } from '@vop/platform';
import type { AppStateStatus } from 'react-native';
import type { ModuleManager } from '../modules/ModuleManager.ts';
import type { TabSelectionListener } from '../navigation/TabSelectionListener.ts';
import { APP_FOREGROUND_STATE } from '../state/document/HubKitState.ts';
import type { StateManager } from '../state/manager/StateManager.ts';
import { StateUpdateRequest } from '../state/manager/StateUpdateRequest.ts';
import type { State } from '../state/model/State.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../telemetry/analytics/engineEvents.ts';
import type { ForegroundBIEventLogger } from './ForegroundBIEventLogger.ts';

/** The state is refreshed if the app was in the background for longer than this, in milliseconds. */
const REFRESH_AFTER = 300_000;

const activitiesExist = async (): Promise<boolean> =>
  device.os !== 'android' || NativeModules.AppInfo.activitiesExist();

interface Services {
  engineState: Pick<State, 'user'>;
  bi: Pick<EngineBI, 'log' | 'captureBreadcrumb'>;
  stateManager: Pick<StateManager, 'updateState'>;
  foregroundBIEventLogger: Pick<ForegroundBIEventLogger, 'logForegroundEvent'>;
  tabSelectionListener: Pick<TabSelectionListener, 'isRegistered' | 'register'>;
  moduleManager: Pick<ModuleManager, 'getTabs' | 'onAppSwitchToForeground' | 'onAppSwitchToBackground'>;
  appInfo?: { activitiesExist(): Promise<boolean> };
}

/** When the app moves to the foreground or background, updates the state, logs it and calls the modules' hooks. */
export class AppStateChangedHandler {
  // Prevents a refresh until the app has been in the background.
  private lastWentToBackground = Number.MAX_SAFE_INTEGER;
  private didStateChangedOnce = false;
  private lastState?: AppStateStatus;

  constructor(private readonly services: Services) {}

  handleStateChange = async (newState: AppStateStatus): Promise<void> => {
    const isFirst = !this.didStateChangedOnce;
    this.didStateChangedOnce = true;
    // The phone also reports the initial state.
    if (isFirst && newState === APP_FOREGROUND_STATE.ACTIVE) return;

    const state = newState === APP_FOREGROUND_STATE.ACTIVE ? newState : APP_FOREGROUND_STATE.BACKGROUND;
    if (state === this.lastState) return;
    this.lastState = state;
    this.services.bi.captureBreadcrumb(`App moved to ${state}`);
    await this.services.stateManager.updateState(new StateUpdateRequest().withForegroundMode(state));

    if (state === APP_FOREGROUND_STATE.ACTIVE) await this.handleForeground();
    else this.handleBackground();
  };

  private async handleForeground(): Promise<void> {
    const { engineState, stateManager, foregroundBIEventLogger, tabSelectionListener, moduleManager, appInfo } =
      this.services;
    // While the user is signed out, there is nothing to refresh, because that state is only fetched once.
    if (engineState.user.isLoggedIn && Date.now() - this.lastWentToBackground > REFRESH_AFTER) {
      await stateManager.updateState(
        new StateUpdateRequest().forceServerRefresh().withForegroundMode(APP_FOREGROUND_STATE.ACTIVE),
      );
    }
    const isAlive = await (appInfo?.activitiesExist ?? activitiesExist)();
    foregroundBIEventLogger.logForegroundEvent(isAlive ? 'background' : 'semi_dead_state').catch(console.error);
    // Tabs that have been shown are already registered. Don't replace them: modules may offer different ones by now.
    const tabs = tabSelectionListener.isRegistered ? [] : moduleManager.getTabs();
    if (tabs.length > 0) tabSelectionListener.register(tabs);
    moduleManager.onAppSwitchToForeground();
  }

  private handleBackground(): void {
    this.lastWentToBackground = Date.now();
    engineEvents.wentToBackground(this.services.bi);
    this.services.moduleManager.onAppSwitchToBackground();
  }
}
