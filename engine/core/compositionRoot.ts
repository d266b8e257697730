import { NativeEventEmitter } from 'react-native';
import {
  ActivityCreator,
  ActivityLauncher,
  ActivityMatcher,
  DeepLinkHandler,
  type DeepLinkRequest,
  ExternalLinkHandler,
  LinkingService,
  ModeCreator,
  Navigator,
  NotificationHandler,
  NotificationRegistrationService,
  NotificationService,
  NotificationsCategoriesService,
  PendingActivity,
  ScreenVisibilityListener,
  SubscriptionService,
  TabSelectionListener,
} from '../navigation/index.ts';
import {
  engineStorage,
  HubKitStateService,
  NetworkConnectionListener,
  PersistenceService,
  SessionIDService,
  SignedInstanceResolver,
  State,
  StateCoreActions,
  StateManager,
  Store,
  VisitorModeUtils,
  VopFetch,
} from '../state/index.ts';
import {
  type createLoadmon as CreateLoadmon,
  EngineBI,
  type LoadmonLogger,
  type PerfLoggerListenerSettings,
} from '../telemetry/index.ts';
import { AppLauncher } from './AppLauncher.ts';
import { AppStateChangedHandler } from './AppStateChangedHandler.ts';
import { Apps } from './Apps.ts';
import type { AppConfig } from './appConfig.ts';
import type { AppDefinition } from './appDefinition.ts';
import { DeviceDataLogger } from './DeviceDataLogger.ts';
import { EnvUtils } from './EnvUtils.ts';
import { ErrorHandler } from './ErrorHandler.ts';
import { injectGlobalEngine } from './engine.ts';
import { ForegroundBIEventLogger } from './ForegroundBIEventLogger.ts';
import { ModuleInitializer } from './ModuleInitializer.ts';
import { ModuleManager } from './ModuleManager.ts';
import { ModuleRegistry } from './ModuleRegistry.ts';
import { ModulesAPIHelper } from './ModulesAPIHelper.ts';
import { PersistentDbStorage } from './PersistentDbStorage.ts';
import { useEngineObservable } from './useEngineObservable.ts';

interface Options extends AppDefinition {
  appConfig: AppConfig;
  createLoadmon: typeof CreateLoadmon;
  loadmon: LoadmonLogger;
  perfLoggerListenerSettings: PerfLoggerListenerSettings;
}

export type EngineServices = Awaited<ReturnType<typeof init>>;

/**
 * Builds every engine service, once for each start of the engine. The order matters: some services act while they are
 * built, and those after `engine` may use it.
 */
export async function init(options: Options) {
  const { app, appConfig, engineConfig, createLoadmon, loadmon, perfLoggerListenerSettings } = options;
  const { moduleGenerators, moduleAPIJSON, appsJsonInjectedConfig, env } = options;

  const envUtils = new EnvUtils({ env });
  const modulesAPIHelper = new ModulesAPIHelper(moduleAPIJSON);
  const persistentDbStorage = new PersistentDbStorage(modulesAPIHelper);
  const moduleInitializer = new ModuleInitializer({
    modulesAPIHelper,
    engineConfig,
    loadmon,
    appConfig,
    moduleGenerators,
  });
  const moduleRegistry = new ModuleRegistry({ modulesAPIHelper, moduleInitializer });
  const { sendBroadcast, registerMethod, invoke, hasMethod } = moduleRegistry.asEngineModuleRegistry();
  const observableFn = moduleRegistry.observable;

  const networkConnectionListener = NetworkConnectionListener.newListenerWithUiLibIntegration({
    addListener: moduleRegistry.__addListener,
    sendBroadcast,
  });
  const persistenceService = new PersistenceService();
  const { store, installationId } = await Store.newStore({ persistenceService });
  const engineState = new State({ installationId, appConfig, app, observableFn });
  const visitorModeUtils = new VisitorModeUtils({ engineState });
  const sessionIDService = await SessionIDService.newSessionIDService({ persistenceService });
  const engineBI = new EngineBI({
    engineState,
    appConfig,
    modulesAPIHelper,
    sessionIDService,
    app,
    visitorModeUtils,
  });
  const vopFetch = await VopFetch.newVopFetchAndSwizzle({
    networkConnectionListener,
    engineState,
    invoke,
    hasMethod,
    sessionIDService,
    app,
  });
  const navigator = new Navigator({ engineState, moduleRegistry, loadmon, perfLoggerListenerSettings });
  const moduleManager = new ModuleManager({
    moduleRegistry,
    modulesAPIHelper,
    engineConfig,
    moduleInitializer,
    engineState,
    loadmon,
    navigator,
  });
  const apps = new Apps({ appsJsonInjectedConfig });
  injectGlobalEngine({
    engineBI,
    vopFetch,
    engineState,
    moduleRegistry,
    createLoadmon,
    apps,
    hooks: { useEngineObservable },
  });

  const handleInternalLink = async (request: DeepLinkRequest): Promise<unknown> =>
    invoke('core.handleDeepLink', request);
  const errorHandler = new ErrorHandler({ appConfig });
  const tabSelectionListener = new TabSelectionListener();
  const screenVisibilityListener = new ScreenVisibilityListener({ engineState, moduleManager });
  const activityCreator = new ActivityCreator({
    activityMatcher: new ActivityMatcher({ moduleManager }),
    modeCreator: new ModeCreator({ moduleManager, modulesAPIHelper, tabSelectionListener }),
    screenVisibilityListener,
    moduleRegistry,
  });
  const hubKitStateServices = await HubKitStateService.newHubKitStateService({
    appConfig,
    installationId,
    loadmon,
    visitorModeUtils,
  });
  const notificationsCategoriesService = new NotificationsCategoriesService({ persistenceService });
  const stateManager = new StateManager({
    store,
    hubKitStateServices,
    navigator,
    moduleManager,
    handleInternalLink,
    errorHandler,
    engineState,
    tabSelectionListener,
    moduleRegistry,
    visitorModeUtils,
    observableFn,
  });
  const pendingActivity = new PendingActivity();
  const activityLauncher = new ActivityLauncher({
    stateManager,
    navigator,
    screenVisibilityListener,
    moduleManager,
    engineState,
    pendingActivity,
  });
  const externalLinkHandler = new ExternalLinkHandler({
    activityLauncher,
    activityCreator,
    emitter: new NativeEventEmitter(),
    engineState,
    moduleManager,
    navigator,
  });
  const notificationRegistrationService = new NotificationRegistrationService({
    persistenceService,
    sendBroadcast,
    notificationsCategoriesService,
    externalLinkHandler,
  });
  const subscriptionService = new SubscriptionService({ notificationRegistrationService, appConfig, registerMethod });
  const linkingService = new LinkingService({
    handleExternalLink: (link: string) => invoke('core.handleExternalLink', { link }),
  });
  const deviceDataLogger = new DeviceDataLogger({ notificationRegistrationService, networkConnectionListener });
  const foregroundBIEventLogger = new ForegroundBIEventLogger({ notificationRegistrationService });
  const notificationHandler = new NotificationHandler({ sendBroadcast, activityCreator, activityLauncher, engineBI });
  const notificationService = new NotificationService({ notificationHandler });
  const signedInstanceResolver = new SignedInstanceResolver(hubKitStateServices, engineStorage);
  const stateCoreActions = new StateCoreActions({
    hubKitStateServices,
    stateManager,
    store,
    signedInstanceResolver,
    moduleRegistry,
    engineState,
    app,
  });
  const deepLinkHandler = new DeepLinkHandler({
    activityCreator,
    store,
    navigator,
    hubKitStateServices,
    notificationRegistrationService,
    subscriptionService,
    stateManager,
    sendBroadcast,
    invoke,
    handleInternalLink,
    stateCoreActions,
    engineState,
    signedInstanceResolver,
    persistentDbStorage,
    pendingActivity,
  });
  const appStateChangedHandler = new AppStateChangedHandler({
    stateManager,
    foregroundBIEventLogger,
    tabSelectionListener,
    moduleManager,
  });
  const appLauncher = new AppLauncher({
    engineState,
    store,
    stateManager,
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
  });

  return {
    appLauncher,
    appStateChangedHandler,
    errorHandler,
    deepLinkHandler,
    externalLinkHandler,
    navigator,
    store,
    notificationRegistrationService,
    hubKitStateServices,
    moduleManager,
    tabSelectionListener,
    stateCoreActions,
    engineBI,
    vopFetch,
    moduleRegistry,
    engineState,
    notificationService,
    networkConnectionListener,
    linkingService,
    screenVisibilityListener,
    deviceDataLogger,
    notificationsCategoriesService,
    stateManager,
    moduleInitializer,
    activityCreator,
    storage: engineStorage,
    signedInstanceResolver,
    pendingActivity,
    visitorModeUtils,
    envUtils,
    activityLauncher,
  };
}
