/*
 * Maps method ids to functions of the engine's services and registers each of them with the module
 * registry, through which modules call the engine. The table drives both the registration and the
 * types: its return type is merged into `EngineMethods`, so a new entry becomes callable and typed
 * in one step. Calls run directly on the services passed in, so the table belongs to one engine
 * and is built again for the next.
 */
import { DevToolsConnector } from '../base/DevToolsConnector.ts';
import type { EngineMethod } from '../modules/engineModule.ts';
import type { ModuleManager } from '../modules/ModuleManager.ts';
import type { EngineModuleRegistry } from '../modules/ModuleRegistry.ts';
import type { DeepLinkHandler } from '../navigation/links/DeepLinkHandler.ts';
import type { ExternalLinkHandler } from '../navigation/links/ExternalLinkHandler.ts';
import type { NotificationRegistrationService } from '../navigation/push/NotificationRegistrationService.ts';
import type { StateCoreActions } from '../state/actions/StateCoreActions.ts';
import { getDefaultColor } from '../state/document/presentation.ts';
import type { NetworkConnectionListener } from '../state/network/NetworkConnectionListener.ts';
import type { VopFetch } from '../state/network/VopFetch.ts';
import type { VisitorModeUtils } from '../state/server/VisitorModeUtils.ts';
import type { SignedInstanceResolver } from '../state/signedInstances/SignedInstanceResolver.ts';
import type { Store } from '../state/storage/Store.ts';
import type { ErrorHandler } from '../telemetry/errors/ErrorHandler.ts';

interface Services {
  deepLinkHandler: DeepLinkHandler;
  externalLinkHandler: ExternalLinkHandler;
  moduleManager: ModuleManager;
  stateCoreActions: StateCoreActions;
  store: Store;
  notificationRegistrationService: NotificationRegistrationService;
  networkConnectionListener: NetworkConnectionListener;
  vopFetch: VopFetch;
  signedInstanceResolver: SignedInstanceResolver;
  errorHandler: ErrorHandler;
  visitorModeUtils: VisitorModeUtils;
}

/** The engine's own methods, which modules can invoke by id. */
const createCoreMethods = (services: Services) => {
  // Most entries pass a method on without its object, so such a method must not rely on the caller
  // for `this`; an arrow function property meets that condition. Two entries are wrapped for other
  // reasons: `isConnected` is a property that has to be read at each call, and
  // `cancelOfflineRequest` takes an object where modules pass a plain id.
  const { moduleManager, stateCoreActions: actions, notificationRegistrationService: push } = services;
  return {
    'core.handleDeepLink': services.deepLinkHandler.handleDeepLink,
    'core.handleExternalLink': services.externalLinkHandler.handle,
    'core.getPackageNamesOfRegisteredModules': moduleManager.getPackageNamesOfRegisteredModules,
    'core.getPackageNamesOfInitializedModules': moduleManager.getPackageNamesOfInitializedModules,
    'core.getAppConfig': moduleManager.getAppConfig,
    'core.getModuleConfig': moduleManager.getModuleConfig,
    'core.refreshState': actions.refreshState,
    'core.updateBusiness': actions.updateBusiness,
    'core.updateUserProps': actions.updateUserProps,
    'core.updateBusinessUserProps': actions.updateBusinessUserProps,
    'core.updateBusinessService': actions.updateBusinessService,
    'core.deleteBusiness': actions.deleteBusiness,
    'core.selectBusiness': actions.selectBusiness,
    'core.hideServices': actions.hideServices,
    'core.unhideServices': actions.unhideServices,
    'core.fetchBusiness': actions.fetchBusiness,
    'core.removeBusinessFromLocalState': actions.removeBusinessFromLocalState,
    'core.updateBusinessState': actions.updateBusinessesStatus,
    'core.orderBusinesses': actions.orderBusinesses,
    'core.ensureLogin': actions.ensureLogin,
    'core.showLoginModal': actions.startLoginModal,
    'core.getErrorMetadata': services.errorHandler.getErrorMetadata,
    'core.getSignedInstance': services.signedInstanceResolver.resolve,
    'core.refreshTabIcon': moduleManager.refreshTabIcon,
    'core.registerPushNotifications': push.addListenersAndPermission,
    'core.getPushNotificationsPermissionState': push.getPushPermissionState,
    'core.getDefaultColorForBusiness': getDefaultColor,
    'core.isNetworkConnected': () => services.networkConnectionListener.isConnected,
    'core.cancelOfflineRequest': (offlineRequestId: string) =>
      services.vopFetch.cancelOfflineRequest({ offlineRequestId }),
    'core.getInstallationTimestamp': services.store.getInstallationTimestamp,
    'core.isVisitorModeEnabled': services.visitorModeUtils.isVisitorModeEnabled,
  };
};

/**
 * The keys are what modules depend on, and they can differ from the method behind them:
 * 'core.showLoginModal' runs `startLoginModal`. Renaming a key therefore breaks callers, while
 * renaming the method does not.
 */
export type CoreMethods = ReturnType<typeof createCoreMethods>;

/**
 * This merge exists only for the type checker. An id is typed everywhere, but it can be invoked
 * only after `registerCoreMethods` has run.
 */
declare module '../modules/engineMethods.ts' {
  interface EngineMethods extends CoreMethods {}
}

/**
 * `connectServices` calls this before it creates the eager modules, so the ids are already
 * registered when those modules start.
 */
export function registerCoreMethods(services: Services, registerMethod: EngineModuleRegistry['registerMethod']): void {
  // The type argument reduces the different signatures to the common `EngineMethod`. The exact
  // ones remain available through `CoreMethods`.
  for (const [id, method] of Object.entries<EngineMethod>(createCoreMethods(services))) {
    DevToolsConnector.sendModuleRegistryItem({ id, module: 'engine', type: 'method' });
    // Registers a function that returns the method, so registration itself runs none of the
    // methods.
    registerMethod(id, () => method);
  }
}
