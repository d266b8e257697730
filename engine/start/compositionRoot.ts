import { appWindows, sealedStorage } from '@vop/platform';
import { NativeEventEmitter } from 'react-native';
import { Apps } from '../base/Apps.ts';
import type { AppConfig } from '../base/appConfig.ts';
import type { AppDefinition } from '../modules/appDefinition.ts';
import type { DeepLinkRequest } from '../modules/links.ts';
import { ModuleInitializer } from '../modules/ModuleInitializer.ts';
import { ModuleManager } from '../modules/ModuleManager.ts';
import { ModuleRegistry } from '../modules/ModuleRegistry.ts';
import { ModulesAPIHelper } from '../modules/ModulesAPIHelper.ts';
import { createUseEngineObservable } from '../modules/useEngineObservable.ts';
import { PendingActivity } from '../navigation/activities/Activity.ts';
import { ActivityCreator } from '../navigation/activities/ActivityCreator.ts';
import { ActivityLauncher } from '../navigation/activities/ActivityLauncher.ts';
import { ActivityMatcher } from '../navigation/activities/ActivityMatcher.ts';
import { ModeCreator } from '../navigation/activities/Mode.ts';
import { CORE_LINKS } from '../navigation/links/coreLinks.ts';
import { DeepLinkHandler } from '../navigation/links/DeepLinkHandler.ts';
import { ExternalLinkHandler } from '../navigation/links/ExternalLinkHandler.ts';
import { LinkingService } from '../navigation/links/LinkingService.ts';
import { Navigator } from '../navigation/Navigator.ts';
import { NotificationHandler } from '../navigation/push/NotificationHandler.ts';
import { NotificationRegistrationService } from '../navigation/push/NotificationRegistrationService.ts';
import { NotificationService } from '../navigation/push/NotificationService.ts';
import { NotificationsCategoriesService } from '../navigation/push/NotificationsCategoriesService.ts';
import { SubscriptionService } from '../navigation/push/SubscriptionService.ts';
import { RootChooser } from '../navigation/RootChooser.ts';
import { ScreenBIEventLogger } from '../navigation/ScreenBIEventLogger.ts';
import { ScreenVisibilityListener } from '../navigation/ScreenVisibilityListener.ts';
import { TabSelectionListener } from '../navigation/TabSelectionListener.ts';
import { createStateServices } from '../state/createStateServices.ts';
import { State } from '../state/model/State.ts';
import { NetworkConnectionListener } from '../state/network/NetworkConnectionListener.ts';
import { VopFetch } from '../state/network/VopFetch.ts';
import { VisitorModeUtils } from '../state/server/VisitorModeUtils.ts';
import { Sessions } from '../state/session/Sessions.ts';
import { JsonStore } from '../state/storage/JsonKeyValueStore.ts';
import { PersistenceService } from '../state/storage/PersistenceService.ts';
import { PersistentDbStorage } from '../state/storage/PersistentDbStorage.ts';
import { SessionIDService } from '../state/storage/SessionIDService.ts';
import { Store } from '../state/storage/Store.ts';
import { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import { ErrorHandler } from '../telemetry/errors/ErrorHandler.ts';
import type { CreateLoadmon } from '../telemetry/loadmon/createLoadmon.ts';
import type { LoadmonLogger } from '../telemetry/loadmon/LoadmonLogger.ts';
import type { PerfLoggerListenerSettings } from '../telemetry/loadmon/perfLoggerListener.ts';
import { AppLauncher } from './AppLauncher.ts';
import { AppStateChangedHandler } from './AppStateChangedHandler.ts';
import { DeviceDataLogger } from './DeviceDataLogger.ts';
import { EnvUtils } from './EnvUtils.ts';
import { injectGlobalEngine } from './engine.ts';
import { ForegroundBIEventLogger } from './ForegroundBIEventLogger.ts';

interface Options extends AppDefinition {
  appConfig: AppConfig;
  createLoadmon: CreateLoadmon;
  loadmon: LoadmonLogger;
  perfLoggerListenerSettings: PerfLoggerListenerSettings;
}

export type EngineServices = Awaited<ReturnType<typeof init>>;

/** Creates all engine services, once per start. Some constructors have side effects, so the order matters. */
export async function init(options: Options) {
  const { app, appConfig, engineConfig, createLoadmon, loadmon, perfLoggerListenerSettings } = options;
  const { moduleGenerators, moduleAPIJSON, appsJsonInjectedConfig, env } = options;

  const envUtils = new EnvUtils({ env });
  const modulesAPIHelper = new ModulesAPIHelper(moduleAPIJSON, () => moduleInitializer.getModules());
  const persistentDbStorage = new PersistentDbStorage(modulesAPIHelper);
  const moduleInitializer = new ModuleInitializer({
    modulesAPIHelper,
    engineConfig,
    loadmon,
    appConfig,
    moduleGenerators,
  });
  const moduleRegistry = new ModuleRegistry({
    modulesAPIHelper,
    moduleInitializer,
    isScreenBlocked: (id) => engineState.productionRules.isScreenBlocked(id),
  });
  const { sendBroadcast, registerMethod, invoke, hasMethod } = moduleRegistry.asEngineModuleRegistry();
  const observableFn = moduleRegistry.observable;

  const networkConnectionListener = NetworkConnectionListener.newListenerWithUiLibIntegration({
    addListener: moduleRegistry.__addListener,
    sendBroadcast,
  });
  const persistenceService = new PersistenceService();
  const [{ store, installationId }, sessions, sessionIDService] = await Promise.all([
    Store.newStore({ persistenceService }),
    Sessions.restore({ storage: new JsonStore(sealedStorage), appWindows }),
    SessionIDService.newSessionIDService({ persistenceService }),
  ]);
  const engineState = new State({ installationId, appConfig, app, observableFn });
  const visitorModeUtils = new VisitorModeUtils({ engineState });
  const bi = new EngineBI({ engineState, appConfig, modulesAPIHelper, sessionIDService, app, visitorModeUtils });
  const vopFetch = await VopFetch.newVopFetchAndSwizzle({
    networkConnectionListener,
    engineState,
    invoke,
    hasMethod,
    sessionIDService,
    app,
    bi,
  });
  const { fetch } = vopFetch;
  const navigator = new Navigator({
    engineState,
    moduleRegistry,
    loadmon,
    perfLoggerListenerSettings,
  });
  const moduleManager = new ModuleManager({
    moduleRegistry,
    modulesAPIHelper,
    engineConfig,
    moduleInitializer,
    app,
    loadmon,
    refreshTabIcon: navigator.refreshTabIcon,
  });
  const apps = new Apps({ appsJsonInjectedConfig });
  injectGlobalEngine({
    bi,
    fetch,
    state: engineState,
    moduleRegistry,
    createLoadmon,
    apps,
    hooks: { useEngineObservable: createUseEngineObservable(observableFn) },
  });

  const handleInternalLink = async (request: DeepLinkRequest) => invoke('core.handleDeepLink', request);
  const errorHandler = new ErrorHandler({ appConfig });
  const tabSelectionListener = new TabSelectionListener({ bi });
  const screenVisibilityListener = new ScreenVisibilityListener();
  const screenBIEventLogger = new ScreenBIEventLogger({ engineState, moduleManager, bi });
  const activityCreator = new ActivityCreator({
    activityMatcher: new ActivityMatcher({ moduleManager }),
    modeCreator: new ModeCreator({ moduleManager, modulesAPIHelper, tabSelectionListener }),
    screenVisibilityListener,
    moduleRegistry,
    engineState,
    bi,
  });
  const notificationsCategoriesService = new NotificationsCategoriesService({ persistenceService, engineState, fetch });
  const rootChooser = new RootChooser({
    navigator,
    moduleManager,
    moduleRegistry,
    tabSelectionListener,
    visitorModeUtils,
    resolveBusiness: (activity) => externalLinkHandler.adjustActivityWithMetaSiteId(activity, false),
  });
  const { server, hubKitStateServices, stateManager, signedInstanceResolver, stateCoreActions, signOutOfServer } =
    createStateServices({
      app,
      appConfig,
      installationId,
      sessions,
      engineState,
      fetch,
      bi,
      loadmon,
      errorHandler,
      moduleManager,
      moduleRegistry,
      visitorModeUtils,
      networkConnectionListener,
      persistentDbStorage,
      navigator,
      showRoot: rootChooser.showRoot,
      logOut: () => handleInternalLink({ link: CORE_LINKS.LOGOUT }),
    });
  const pendingActivity = new PendingActivity();
  const activityLauncher = new ActivityLauncher({
    stateManager,
    navigator,
    screenVisibilityListener,
    moduleManager,
    engineState,
    pendingActivity,
    bi,
  });
  const externalLinkHandler = new ExternalLinkHandler({
    activityLauncher,
    activityCreator,
    emitter: new NativeEventEmitter(),
    engineState,
    moduleManager,
    navigator,
    bi,
  });
  const notificationRegistrationService = new NotificationRegistrationService({
    persistenceService,
    sendBroadcast,
    notificationsCategoriesService,
    externalLinkHandler,
    engineState,
    bi,
  });
  const subscriptionService = new SubscriptionService({
    notificationRegistrationService,
    appConfig,
    registerMethod,
    engineState,
    fetch,
  });
  const linkingService = new LinkingService({
    handleExternalLink: (link: string) => invoke('core.handleExternalLink', { link }),
  });
  const deviceDataLogger = new DeviceDataLogger({ notificationRegistrationService, networkConnectionListener, bi });
  const foregroundBIEventLogger = new ForegroundBIEventLogger({ notificationRegistrationService, bi });
  const notificationHandler = new NotificationHandler({ sendBroadcast, activityCreator, activityLauncher, bi });
  const notificationService = new NotificationService({ notificationHandler, bi });
  const deepLinkHandler = new DeepLinkHandler({
    activityCreator,
    sessions,
    signOutOfServer,
    navigator,
    hubKitStateServices,
    server,
    notificationRegistrationService,
    subscriptionService,
    stateManager,
    sendBroadcast,
    handleInternalLink,
    stateCoreActions,
    engineState,
    signedInstanceResolver,
    pendingActivity,
    bi,
  });
  const appStateChangedHandler = new AppStateChangedHandler({
    engineState,
    stateManager,
    foregroundBIEventLogger,
    tabSelectionListener,
    moduleManager,
    bi,
  });
  const appLauncher = new AppLauncher({
    engineState,
    stateManager,
    signOutOfServer,
    subscriptionService,
    notificationService,
    handleInternalLink,
    deviceDataLogger,
    foregroundBIEventLogger,
    notificationHandler,
    externalLinkHandler,
    activityCreator,
    vopFetch,
    loadmon,
    moduleManager,
    persistentDbStorage,
    appsJsonInjectedConfig,
    app,
    appConfig,
    errorHandler,
    bi,
  });

  return {
    appLauncher,
    appStateChangedHandler,
    apps,
    bi,
    deepLinkHandler,
    engineState,
    envUtils,
    errorHandler,
    externalLinkHandler,
    linkingService,
    moduleManager,
    moduleRegistry,
    networkConnectionListener,
    notificationRegistrationService,
    notificationService,
    screenBIEventLogger,
    screenVisibilityListener,
    signedInstanceResolver,
    stateCoreActions,
    store,
    visitorModeUtils,
    vopFetch,
  };
}
