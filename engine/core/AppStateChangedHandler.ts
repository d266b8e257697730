import { device, NativeModules } from '@vop/platform';
import type { AppStateStatus } from 'react-native';
import type { TabSelectionListener } from '../navigation/index.ts';
import { APP_FOREGROUND_STATE, type StateManager, StateUpdateRequest } from '../state/index.ts';
import { BI_EVENTS } from '../telemetry/index.ts';
import type { ForegroundBIEventLogger } from './ForegroundBIEventLogger.ts';
import type { ModuleManager } from './ModuleManager.ts';

/** After a longer time in the background the state is fetched anew. */
const REFRESH_AFTER = 300_000;

const activitiesExist = async (): Promise<boolean> =>
  device.os !== 'android' || NativeModules.AppInfo.activitiesExist();

interface Options {
  stateManager: Pick<StateManager, 'updateState'>;
  foregroundBIEventLogger: Pick<ForegroundBIEventLogger, 'logForegroundEvent'>;
  tabSelectionListener: Pick<TabSelectionListener, 'register'>;
  moduleManager: Pick<ModuleManager, 'getTabs' | 'onAppSwitchToForeground' | 'onAppSwitchToBackground'>;
  appInfo?: { activitiesExist(): Promise<boolean> };
}

/** Turns the phone's app-state events into state updates, analytics and the modules' hooks. */
export class AppStateChangedHandler {
  // No refresh before the app has been in the background once.
  private lastWentToBackground = Number.MAX_SAFE_INTEGER;
  private didStateChangedOnce = false;
  private lastState?: AppStateStatus;

  constructor(private readonly options: Options) {}

  handleStateChange = async (newState: AppStateStatus): Promise<void> => {
    const isFirst = !this.didStateChangedOnce;
    this.didStateChangedOnce = true;
    // The app starts active.
    if (isFirst && newState === APP_FOREGROUND_STATE.ACTIVE) return;

    const state = newState === APP_FOREGROUND_STATE.ACTIVE ? newState : APP_FOREGROUND_STATE.BACKGROUND;
    if (state === this.lastState) return;
    this.lastState = state;
    engine.bi.captureBreadcrumb(`App moved to ${state}`);
    await this.options.stateManager.updateState(new StateUpdateRequest().withForegroundMode(state));

    if (state === APP_FOREGROUND_STATE.ACTIVE) await this.handleForeground();
    else this.handleBackground();
  };

  private async handleForeground(): Promise<void> {
    const { stateManager, foregroundBIEventLogger, tabSelectionListener, moduleManager, appInfo } = this.options;
    // Without a sign-in, the refused refresh would reset the login root under a user who fetched a code elsewhere.
    if (engine.state.user.isLoggedIn && Date.now() - this.lastWentToBackground > REFRESH_AFTER) {
      await stateManager.updateState(
        new StateUpdateRequest().forceServerRefresh().withForegroundMode(APP_FOREGROUND_STATE.ACTIVE),
      );
    }
    const isAlive = await (appInfo?.activitiesExist ?? activitiesExist)();
    foregroundBIEventLogger.logForegroundEvent(isAlive ? 'background' : 'semi_dead_state').catch(console.error);
    const tabs = moduleManager.getTabs();
    if (tabs.length > 0) tabSelectionListener.register(tabs);
    moduleManager.onAppSwitchToForeground();
  }

  private handleBackground(): void {
    this.lastWentToBackground = Date.now();
    engine.bi.log(BI_EVENTS.BACKGROUND);
    this.options.moduleManager.onAppSwitchToBackground();
  }
}
