import { NativeEventEmitter } from 'react-native';
import type { AppConfig } from '../base/appConfig.ts';
import type { ModuleServices } from '../modules/createModuleServices.ts';
import type { DeepLinkRequest } from '../modules/links.ts';
import type { StateServices } from '../state/createStateServices.ts';
import type { State } from '../state/model/State.ts';
import type { VopFetch } from '../state/network/VopFetch.ts';
import type { VisitorModeUtils } from '../state/server/VisitorModeUtils.ts';
import type { Sessions } from '../state/session/Sessions.ts';
import type { PersistenceService } from '../state/storage/PersistenceService.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import { PendingActivity } from './activities/Activity.ts';
import { ActivityCreator } from './activities/ActivityCreator.ts';
import { ActivityLauncher } from './activities/ActivityLauncher.ts';
import { ActivityMatcher } from './activities/ActivityMatcher.ts';
import { ModeCreator } from './activities/Mode.ts';
import { DeepLinkHandler } from './links/DeepLinkHandler.ts';
import { ExternalLinkHandler } from './links/ExternalLinkHandler.ts';
import { LinkingService } from './links/LinkingService.ts';
import type { Navigator } from './Navigator.ts';
import { NotificationHandler } from './push/NotificationHandler.ts';
import { NotificationRegistrationService } from './push/NotificationRegistrationService.ts';
import { NotificationService } from './push/NotificationService.ts';
import { NotificationsCategoriesService } from './push/NotificationsCategoriesService.ts';
import { SubscriptionService } from './push/SubscriptionService.ts';
import { RootChooser } from './RootChooser.ts';
import { ScreenBIEventLogger } from './ScreenBIEventLogger.ts';
import { ScreenVisibilityListener } from './ScreenVisibilityListener.ts';
import { TabSelectionListener } from './TabSelectionListener.ts';

interface Options extends ModuleServices, StateServices {
  appConfig: AppConfig;
  bi: EngineBI;
  engineState: State;
  fetch: VopFetch['fetch'];
  handleInternalLink: (request: DeepLinkRequest) => Promise<unknown>;
  navigator: Navigator;
  persistenceService: PersistenceService;
  sessions: Sessions;
  visitorModeUtils: VisitorModeUtils;
}

/** Creates the services that open screens, for example for links and notifications. */
export function createNavigationServices(options: Options) {
  const { invoke, registerMethod, sendBroadcast } = options.moduleRegistry.asEngineModuleRegistry();
  const tabSelectionListener = new TabSelectionListener(options);
  const screenVisibilityListener = new ScreenVisibilityListener();
  const screenBIEventLogger = new ScreenBIEventLogger(options);

  const pendingActivity = new PendingActivity();
  const activityCreator = new ActivityCreator({
    ...options,
    activityMatcher: new ActivityMatcher(options),
    modeCreator: new ModeCreator({ ...options, tabSelectionListener }),
    screenVisibilityListener,
  });
  const activityLauncher = new ActivityLauncher({ ...options, pendingActivity, screenVisibilityListener });
  const externalLinkHandler = new ExternalLinkHandler({
    ...options,
    activityCreator,
    activityLauncher,
    emitter: new NativeEventEmitter(),
  });
  const linkingService = new LinkingService({
    handleExternalLink: (link) => invoke('core.handleExternalLink', { link }),
  });
  const rootChooser = new RootChooser({
    ...options,
    tabSelectionListener,
    resolveBusiness: (activity) => externalLinkHandler.adjustActivityWithMetaSiteId(activity, false),
  });

  const notificationRegistrationService = new NotificationRegistrationService({
    ...options,
    externalLinkHandler,
    notificationsCategoriesService: new NotificationsCategoriesService(options),
    sendBroadcast,
  });
  const subscriptionService = new SubscriptionService({ ...options, notificationRegistrationService, registerMethod });
  const notificationHandler = new NotificationHandler({ ...options, activityCreator, activityLauncher, sendBroadcast });
  const notificationService = new NotificationService({ ...options, notificationHandler });

  const deepLinkHandler = new DeepLinkHandler({
    ...options,
    activityCreator,
    notificationRegistrationService,
    pendingActivity,
    sendBroadcast,
    subscriptionService,
  });
  return {
    activityCreator,
    deepLinkHandler,
    externalLinkHandler,
    linkingService,
    notificationHandler,
    notificationRegistrationService,
    notificationService,
    rootChooser,
    screenBIEventLogger,
    screenVisibilityListener,
    subscriptionService,
    tabSelectionListener,
  };
}
