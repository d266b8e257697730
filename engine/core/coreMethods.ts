import type { DeepLinkHandler, ExternalLinkHandler, NotificationRegistrationService } from '../navigation/index.ts';
import {
  getDefaultColor,
  type NetworkConnectionListener,
  type SignedInstanceResolver,
  type StateCoreActions,
  type Store,
  type VisitorModeUtils,
  type VopFetch,
} from '../state/index.ts';
import { DevToolsConnector } from './DevToolsConnector.ts';
import type { ErrorHandler } from './ErrorHandler.ts';
import type { EngineMethod } from './engineModule.ts';
import type { ModuleManager } from './ModuleManager.ts';
import type { EngineModuleRegistry } from './ModuleRegistry.ts';

interface Options {
  registerMethod: EngineModuleRegistry['registerMethod'];
  handleDeepLink: DeepLinkHandler['handleDeepLink'];
  handleExternalLink: ExternalLinkHandler['handle'];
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

/** Offers the engine's own services to modules, by id. */
export function registerCoreMethods(options: Options): void {
  const { moduleManager, stateCoreActions: actions, notificationRegistrationService: push } = options;
  const methods: Record<string, EngineMethod> = {
    'core.handleDeepLink': options.handleDeepLink,
    'core.handleExternalLink': options.handleExternalLink,
    'core.getPackageNamesOfRegisteredModules': moduleManager.getPackageNamesOfRegisteredModules,
    'core.getPackageNamesOfInitializedModules': moduleManager.getPackageNamesOfInitializedModules,
    'core.getAppConfig': moduleManager.getAppConfig,
    'core.getModuleConfig': moduleManager.getModuleConfig,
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
    'core.getErrorMetadata': options.errorHandler.getErrorMetadata,
    'core.getSignedInstance': options.signedInstanceResolver.resolve,
    'core.refreshTabIcon': moduleManager.refreshTabIcon,
    'core.registerPushNotifications': push.addListenersAndPermission,
    'core.getPushNotificationsPermissionState': push.getPushPermissionState,
    'core.getDefaultColorForBusiness': getDefaultColor,
    'core.isNetworkConnected': () => options.networkConnectionListener.isConnected,
    'core.cancelOfflineRequest': (offlineRequestId: string) =>
      options.vopFetch.cancelOfflineRequest({ offlineRequestId }),
    'core.getInstallationTimestamp': options.store.getInstallationTimestamp,
    'core.isVisitorModeEnabled': options.visitorModeUtils.isVisitorModeEnabled,
  };
  for (const [id, method] of Object.entries(methods)) {
    DevToolsConnector.sendModuleRegistryItem({ id, module: 'engine', type: 'method' });
    options.registerMethod(id, () => method);
  }
}
