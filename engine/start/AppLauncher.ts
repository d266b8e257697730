/*
 * Turns the way the app was opened into its first screen. A launch reads the initial notification
 * and link, applies the stored state, and then takes one path: the login screen for a signed-out
 * user, or the notification, the link or the stored state for a signed-in one. Background tasks
 * such as connecting the database run last, once that path has finished. A refusal by the server
 * is tolerated on the signed-in paths, while other errors there make the launch reject.
 */
import type { PushNotification } from '@vop/platform';
import { setErrorBoundaryProps } from '@vop/ui-lib';
import type { AppsTable } from '../base/Apps.ts';
import type { AppConfig } from '../base/appConfig.ts';
import type { AppKind } from '../base/appKind.ts';
import { getHosts } from '../base/hosts.ts';
import type { DeepLinkRequest } from '../modules/links.ts';
import type { ModuleManager } from '../modules/ModuleManager.ts';
import type { ActivityCreator } from '../navigation/activities/ActivityCreator.ts';
import { CORE_LINKS } from '../navigation/links/coreLinks.ts';
import type { ExternalLinkHandler } from '../navigation/links/ExternalLinkHandler.ts';
import { LinkingService } from '../navigation/links/LinkingService.ts';
import type { NotificationHandler } from '../navigation/push/NotificationHandler.ts';
import { NotificationService } from '../navigation/push/NotificationService.ts';
import type { SubscriptionService } from '../navigation/push/SubscriptionService.ts';
import { APP_FOREGROUND_STATE } from '../state/document/HubKitState.ts';
import type { StateManager } from '../state/manager/StateManager.ts';
import { StateUpdateRequest } from '../state/manager/StateUpdateRequest.ts';
import type { State } from '../state/model/State.ts';
import type { VopFetch } from '../state/network/VopFetch.ts';
import { isRefusal } from '../state/server/errors.ts';
import type { PersistentDbStorage } from '../state/storage/PersistentDbStorage.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../telemetry/analytics/engineEvents.ts';
import type { ErrorHandler } from '../telemetry/errors/ErrorHandler.ts';
import type { LoadmonLogger } from '../telemetry/loadmon/LoadmonLogger.ts';
import { loadmonStage } from '../telemetry/loadmon/loadmonStage.ts';
import { startBetaTesting } from './betaTesting.ts';
import type { DeviceDataLogger } from './DeviceDataLogger.ts';
import type { ForegroundBIEventLogger } from './ForegroundBIEventLogger.ts';

interface Services {
  bi: Pick<EngineBI, 'log'>;
  engineState: Pick<State, 'experiments' | 'user'>;
  stateManager: Pick<StateManager, 'applyStoredState' | 'showStoredState' | 'updateState'>;
  signOutOfServer: () => Promise<void>;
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

/**
 * An internal build with this binary version doesn't start beta testing.
 */
const LOCAL_BUILD = '999.999.999';

/** If the server has refused the user, the sign-out has already begun, so the start can continue. */
const ignoreRefusal = (error: unknown): void => {
  // Rethrowing keeps real failures visible: they reject the launch before its closing tasks begin.
  if (!isRefusal(error)) throw error;
};

/** Decides what to show at every launch event. */
export class AppLauncher {
  constructor(private readonly services: Services) {}

  /**
   * An arrow property, so it can be passed on as a callback without losing "this". Pass true for
   * later launches, which must not count as cold starts.
   */
  launch = async (isRelaunch = false): Promise<void> => {
    const { foregroundBIEventLogger, loadmon } = this.services;
    // Not awaited, so slow or failing logging can't hold up the first screen.
    if (!isRelaunch) foregroundBIEventLogger.logForegroundEvent('dead_state').catch(console.error);
    const { initialNotification, initialLink } = await loadmonStage(
      loadmon,
      'init-launch-notifAndLink',
      this.getInitialLinkAndNotif,
    );
    const { betaTestingToken } = getHosts();
    // Needs both a configured token and a build or experiment that allows it.
    if (betaTestingToken && this.isBetaTested()) startBetaTesting(betaTestingToken);
    await loadmonStage(loadmon, 'init-launch', () => this.mainLaunch(initialNotification, initialLink));
  };

  getInitialLinkAndNotif = async () => {
    const hosts = this.services.appsJsonInjectedConfig.branchHosts[this.services.app];
    const initialNotification = await NotificationService.getInitialNotification();
    const initialLink = await LinkingService.getInitialLink(
      hosts && `https://${hosts.live}`,
      hosts && `https://${hosts.test}`,
    );
    return { initialNotification, initialLink };
  };

  mainLaunch = async (initialNotification?: PushNotification, initialLink?: string): Promise<void> => {
    const { bi, engineState, activityCreator, appConfig, errorHandler } = this.services;
    if (initialNotification) engineEvents.notificationStep(bi, initialNotification, 'launch: got initialNotification');
    // Comes before the experiment and sign-in checks below, which read the engine's state.
    this.services.stateManager.applyStoredState();
    setErrorBoundaryProps({
      enableUI: appConfig.isInternal || engineState.experiments.isEnabled('specs.vhk.ErrorBoundaryQA'),
      onError: errorHandler.reportError,
    });
    this.services.moduleManager.platformInit();

    const notificationActivity = initialNotification && activityCreator.createFromNotification(initialNotification);
    // Both activities are created up front, although at most one of them is opened.
    const linkActivity = initialLink ? activityCreator.createFromLink(initialLink) : undefined;
    // Set only on the path that opens no activity. Promise.all accepts the undefined that the
    // other paths leave.
    let notificationHandling: Promise<unknown> | undefined;
    if (!engineState.user.isLoggedIn) {
      // A link takes precedence here, the reverse of the signed-in order below. The chosen
      // activity travels with the login link, and is undefined after a plain start.
      const activity = linkActivity ?? notificationActivity;
      // Not awaited: the closing tasks start while the login screen is still being opened, and an
      // error is only logged.
      this.services.handleInternalLink({ link: CORE_LINKS.PRE_LOGIN, activity }).catch(console.error);
    } else {
      // Push subscription runs alongside the launch, and its failure doesn't affect what is shown.
      this.services.subscriptionService.subscribe().catch(console.error);
      if (notificationActivity) {
        engineEvents.notificationStep(bi, initialNotification, 'launch: call handleInitialActivity');
        // Awaited, so the closing tasks wait until the notification has been handled.
        await this.services.notificationHandler.handleInitialNotification(notificationActivity).catch(ignoreRefusal);
      } else if (linkActivity) {
        await this.services.externalLinkHandler.handleInitialLink(linkActivity).catch(ignoreRefusal);
      } else {
        // Nothing specific was asked for, so the ordinary start applies: stored state first, then
        // the server's.
        await this.initializeState().catch(ignoreRefusal);
        engineEvents.notificationStep(bi, initialNotification, 'launch: call handleInitialNotification');
        // Started after the state is initialized but awaited only below, together with the closing
        // tasks. The argument is undefined after a plain start.
        notificationHandling = this.services.notificationService.handleInitialNotification(initialNotification);
      }
    }

    // These run in parallel. A failed server sign-out is only a warning, but a rejection of any
    // other task rejects the launch; the tasks already started still carry on.
    await Promise.all([
      this.services.deviceDataLogger.logDeviceData(),
      this.services.vopFetch.onAppLaunched(),
      this.services.signOutOfServer().catch(console.warn),
      notificationHandling,
      this.services.persistentDbStorage.connect(),
    ]);
  };

  /** Shows the stored state immediately, then the server's. */
  initializeState = async (): Promise<void> => {
    const { stateManager } = this.services;
    // True means that something is already on screen. If so, the update keeps that root; if not,
    // the update has to set one, or the user would have nothing to look at.
    const hasRoot = await stateManager.showStoredState();
    const request = new StateUpdateRequest().withForegroundMode(APP_FOREGROUND_STATE.ACTIVE).forceServerRefresh();
    await stateManager.updateState(hasRoot ? request : request.forceSetRoot());
  };

  /**
   * Production builds depend on the experiment alone. Internal builds ignore it and qualify on a
   * real device, unless the app is "tailored" or the binary version is LOCAL_BUILD.
   */
  private isBetaTested(): boolean {
    const { app, appConfig, engineState } = this.services;
    if (!appConfig.isInternal) return engineState.experiments.isEnabled('specs.vhk.runTestFairyInProduction');
    return !appConfig.isSimulator && app !== 'tailored' && appConfig.deviceInfo.binaryVersion !== LOCAL_BUILD;
  }
}
