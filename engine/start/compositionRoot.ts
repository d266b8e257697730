/*
 * Builds the engine's objects for one start and returns them as one flat set of services. The
 * order follows the dependencies: the module registry, the restored storage, the state, analytics
 * and the network layer come first, then the global `engine` is published, and the navigator, the
 * state and navigation services and the launcher follow. Where two objects need each other, a
 * closure looks up the later one when it is called. A rejected await ends `init` before the
 * objects after it are built.
 */
import { appWindows, sealedStorage } from '@vop/platform';
import { Apps } from '../base/Apps.ts';
import type { AppConfig } from '../base/appConfig.ts';
import type { AppDefinition } from '../modules/appDefinition.ts';
import { createModuleServices } from '../modules/createModuleServices.ts';
import type { DeepLinkRequest } from '../modules/links.ts';
import { createUseEngineObservable } from '../modules/useEngineObservable.ts';
import { createNavigationServices } from '../navigation/createNavigationServices.ts';
import { CORE_LINKS } from '../navigation/links/coreLinks.ts';
import { Navigator } from '../navigation/Navigator.ts';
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

/**
 * The load monitor and its settings come from `initEngine`, which already uses the monitor to time
 * work that happens before `init`.
 */
interface Options extends AppDefinition {
  appConfig: AppConfig;
  createLoadmon: CreateLoadmon;
  loadmon: LoadmonLogger;
  perfLoggerListenerSettings: PerfLoggerListenerSettings;
}

/**
 * Derived from the result of `init`, so a service added to its return value is typed for
 * `connectServices` without a separate list.
 */
export type EngineServices = Awaited<ReturnType<typeof init>>;

/** Creates all engine services, once per start. Most of them do nothing until `connectServices` registers them. */
export async function init(options: Options) {
  const { app, appConfig } = options;

  const moduleServices = createModuleServices({
    ...options,
    // `engineState` and `navigator` are constants declared further down. These two closures may
    // only be called after those declarations have run, since an earlier call would throw a
    // ReferenceError.
    isScreenBlocked: (id) => engineState.productionRules.isScreenBlocked(id),
    refreshTabIcon: (tab) => navigator.refreshTabIcon(tab),
  });
  const { moduleRegistry, modulesAPIHelper } = moduleServices;
  const { sendBroadcast, invoke, hasMethod } = moduleRegistry.asEngineModuleRegistry();

  // Reads the connection's status while the stored data loads.
  const networkConnectionListener = NetworkConnectionListener.newListenerWithUiLibIntegration({
    addListener: moduleRegistry.__addListener,
    sendBroadcast,
  });
  const persistenceService = new PersistenceService();
  // The three reads don't need each other's results, so they run in parallel. The state has to
  // wait for them because it takes `installationId` from the store. If one read fails, `init`
  // rejects before the global engine is published.
  const [{ store, installationId }, sessions, sessionIDService] = await Promise.all([
    Store.newStore({ persistenceService }),
    Sessions.restore({ storage: new JsonStore(sealedStorage), appWindows }),
    SessionIDService.newSessionIDService({ persistenceService }),
  ]);
  const engineState = new State({ installationId, appConfig, app, observableFn: moduleRegistry.observable });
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
  const apps = new Apps(options);
  // Everything in this object exists by now, but the navigator and the services below do not. The
  // global stays in place until tear-down, even if a later step of the start fails.
  injectGlobalEngine({
    bi,
    fetch,
    state: engineState,
    moduleRegistry,
    createLoadmon: options.createLoadmon,
    apps,
    hooks: { useEngineObservable: createUseEngineObservable(moduleRegistry.observable) },
  });

  const navigator = new Navigator({ ...options, engineState, moduleRegistry });
  // Addresses the link handler by its method id, so no reference to the handler is needed here.
  // The id is registered by `registerCoreMethods`, which runs after `init` has resolved.
  const handleInternalLink = async (request: DeepLinkRequest) => invoke('core.handleDeepLink', request);
  // Later keys win over earlier ones, so a service listed here replaces an option or module
  // service of the same name.
  const shared = {
    ...options,
    ...moduleServices,
    apps,
    bi,
    engineState,
    envUtils: new EnvUtils(options),
    errorHandler: new ErrorHandler({ appConfig }),
    fetch,
    handleInternalLink,
    navigator,
    networkConnectionListener,
    persistenceService,
    persistentDbStorage: new PersistentDbStorage(modulesAPIHelper),
    sessions,
    store,
    visitorModeUtils,
    vopFetch,
  };
  const stateServices = createStateServices({
    ...shared,
    installationId,
    // `navigationServices` is built from the result of this very call, so it can't be passed in
    // directly. The closure works once the next statement has finished.
    showRoot: (state, activity) => navigationServices.rootChooser.showRoot(state, activity),
    logOut: () => handleInternalLink({ link: CORE_LINKS.LOGOUT }),
  });
  const navigationServices = createNavigationServices({ ...shared, ...stateServices });
  const services = { ...shared, ...stateServices, ...navigationServices };
  const deviceDataLogger = new DeviceDataLogger(services);
  // The same instance goes to the state change handler and to the launcher.
  const foregroundBIEventLogger = new ForegroundBIEventLogger(services);
  const appStateChangedHandler = new AppStateChangedHandler({ ...services, foregroundBIEventLogger });
  const appLauncher = new AppLauncher({ ...services, deviceDataLogger, foregroundBIEventLogger });
  return { ...services, appLauncher, appStateChangedHandler };
}
