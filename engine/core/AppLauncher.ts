import type { PushNotification } from '@vop/platform';
import { setErrorBoundaryProps } from '@vop/ui-lib';
import {
  type ActivityCreator,
  type DeepLinkRequest,
  type ExternalLinkHandler,
  LinkingService,
  logNotificationStep,
  type NotificationHandler,
  NotificationService,
  type SubscriptionService,
} from '../navigation/index.ts';
import {
  APP_FOREGROUND_STATE,
  isRefusal,
  type State,
  type StateManager,
  StateUpdateRequest,
  type Store,
  type VopFetch,
} from '../state/index.ts';
import { type LoadmonLogger, loadmonStage } from '../telemetry/index.ts';
import type { AppConfig } from './appConfig.ts';
import type { AppsTable } from './appDefinition.ts';
import { startBetaTesting } from './betaTesting.ts';
import { CORE_LINKS } from './constants.ts';
import type { DeviceDataLogger } from './DeviceDataLogger.ts';
import type { ErrorHandler } from './ErrorHandler.ts';
import type { ForegroundBIEventLogger } from './ForegroundBIEventLogger.ts';
import { getHosts } from './hosts.ts';
import type { ModuleManager } from './ModuleManager.ts';
import type { PersistentDbStorage } from './PersistentDbStorage.ts';
import type { AppKind } from './tools/appKind.ts';

interface Options {
  engineState: Pick<State, 'experiments' | 'user' | '__onAppStateChange'>;
  store: Pick<Store, 'getCurrentState'>;
  stateManager: Pick<StateManager, 'loadCurrentStateFromDisk' | 'updateState'>;
  subscriptionService: Pick<SubscriptionService, 'subscribe'>;
  notificationService: Pick<NotificationService, 'handleInitialNotification'>;
  handleInternalLink: (request: DeepLinkRequest) => Promise<unknown>;
  deviceDataLogger: Pick<DeviceDataLogger, 'logDeviceData'>;
  foregroundBIEventLogger: Pick<ForegroundBIEventLogger, 'logForegroundEvent'>;
  notificationHandler: Pick<NotificationHandler, 'handleInitialNotification'>;
  externalLinkHandler: Pick<ExternalLinkHandler, 'handleInitialLink'>;
  activityCreator: Pick<ActivityCreator, 'createFromNotification' | 'createFromLink'>;
  vopFetch: Pick<VopFetch, 'onAppLaunched'>;
  loadmon: LoadmonLogger;
  moduleManager: Pick<ModuleManager, 'platformInit'>;
  persistentDbStorage: Pick<PersistentDbStorage, 'connect'>;
  appsJsonInjectedConfig: AppsTable;
  app: AppKind;
  appConfig: AppConfig;
  errorHandler: Pick<ErrorHandler, 'reportError'>;
}

const LOCAL_BUILD = '999.999.999';

/** A user whom the server refuses is on the way to the login root, and the start goes on. */
const ignoreRefusal = (error: unknown): void => {
  if (!isRefusal(error)) throw error;
};

/** Decides, at every launch event, what the started engine shows. */
export class AppLauncher {
  constructor(private readonly options: Options) {}

  launch = async (isRelaunch = false): Promise<void> => {
    const { foregroundBIEventLogger, loadmon } = this.options;
    if (!isRelaunch) foregroundBIEventLogger.logForegroundEvent('dead_state').catch(console.error);
    const { initialNotification, initialLink } = await loadmonStage(
      loadmon,
      'init-launch-notifAndLink',
      this.getInitialLinkAndNotif,
    );
    const { betaTestingToken } = getHosts();
    if (betaTestingToken && this.isBetaTested()) startBetaTesting(betaTestingToken);
    await loadmonStage(loadmon, 'init-launch', () => this.mainLaunch(initialNotification, initialLink));
  };

  getInitialLinkAndNotif = async () => {
    const hosts = this.options.appsJsonInjectedConfig.branchHosts[this.options.app];
    const initialNotification = await NotificationService.getInitialNotification();
    const initialLink = await LinkingService.getInitialLink(
      hosts && `https://${hosts.live}`,
      hosts && `https://${hosts.test}`,
    );
    return { initialNotification, initialLink };
  };

  mainLaunch = async (initialNotification?: PushNotification, initialLink?: string): Promise<void> => {
    const { engineState, activityCreator, appConfig, errorHandler } = this.options;
    if (initialNotification) logNotificationStep(initialNotification, 'launch: got initialNotification');
    engineState.__onAppStateChange(this.options.store.getCurrentState());
    setErrorBoundaryProps({
      enableUI: appConfig.isInternal || engineState.experiments.isEnabled('specs.vhk.ErrorBoundaryQA'),
      onError: errorHandler.reportError,
    });
    this.options.moduleManager.platformInit();

    const notificationActivity = initialNotification && activityCreator.createFromNotification(initialNotification);
    const linkActivity = initialLink ? activityCreator.createFromLink(initialLink) : undefined;
    let notificationHandling: Promise<unknown> | undefined;
    if (!engineState.user.isLoggedIn) {
      const activity = linkActivity ?? notificationActivity;
      this.options.handleInternalLink({ link: CORE_LINKS.PRE_LOGIN, activity }).catch(console.error);
    } else {
      this.options.subscriptionService.subscribe().catch(console.error);
      if (notificationActivity) {
        logNotificationStep(initialNotification, 'launch: call handleInitialActivity');
        await this.options.notificationHandler.handleInitialNotification(notificationActivity).catch(ignoreRefusal);
      } else if (linkActivity) {
        await this.options.externalLinkHandler.handleInitialLink(linkActivity).catch(ignoreRefusal);
      } else {
        await this.initializeState().catch(ignoreRefusal);
        logNotificationStep(initialNotification, 'launch: call handleInitialNotification');
        notificationHandling = this.options.notificationService.handleInitialNotification(initialNotification);
      }
    }

    await Promise.all([
      this.options.deviceDataLogger.logDeviceData(),
      this.options.vopFetch.onAppLaunched(),
      notificationHandling,
      this.options.persistentDbStorage.connect(),
    ]);
  };

  /** Shows what is stored at once, then what the server says. */
  initializeState = async (): Promise<void> => {
    const { stateManager } = this.options;
    const hasRoot = await stateManager.loadCurrentStateFromDisk();
    const request = new StateUpdateRequest().withForegroundMode(APP_FOREGROUND_STATE.ACTIVE).forceServerRefresh();
    await stateManager.updateState(hasRoot ? request : request.forceSetRoot());
  };

  private isBetaTested(): boolean {
    const { app, appConfig, engineState } = this.options;
    if (!appConfig.isInternal) return engineState.experiments.isEnabled('specs.vhk.runTestFairyInProduction');
    return !appConfig.isSimulator && app !== 'tailored' && appConfig.deviceInfo.binaryVersion !== LOCAL_BUILD;
  }
}
