import { createI18n, Formatters, loadStrings } from '@vop/localization';
import { AppState, device, NativeModules } from '@vop/platform';
import { LogBox } from 'react-native';
import { Navigator, registerComponents, registerNoStorageLeftScreen } from '../navigation/index.ts';
import { initHubKitStorage } from '../state/index.ts';
import {
  createLoadmon,
  initPerfLoggerListener,
  type LoadmonLogger,
  loadmonStage,
  type PerfLoggerListenerSettings,
  setDefaultAppConfig,
} from '../telemetry/index.ts';
import type { AppLauncher } from './AppLauncher.ts';
import type { AppConfig } from './appConfig.ts';
import type { AppDefinition } from './appDefinition.ts';
import { type EngineServices, init } from './compositionRoot.ts';
import { registerCoreMethods } from './coreMethods.ts';
import { registerCoreObservables } from './coreObservables.ts';
import { engineMocksInitializer } from './engineMocksInitializer.ts';
import { onTearDown } from './tearDown.ts';

const SUFFICIENT_BYTES = 20 * 1024 * 1024;

const engineI18n = createI18n();

LogBox.ignoreLogs(['Require cycle:']);

interface InitOptions extends AppDefinition {
  appConfig: AppConfig;
  mocks?: {
    loadmon?: { loadmonLogger: LoadmonLogger };
    perfLoggerListenerSettings?: PerfLoggerListenerSettings;
  };
}

/** Builds the engine, and gives the function that launches the app. */
export async function initEngine({ appConfig, mocks, ...definition }: InitOptions): Promise<AppLauncher['launch']> {
  await engineMocksInitializer(appConfig);
  setDefaultAppConfig(appConfig);
  const loadmon = mocks?.loadmon?.loadmonLogger ?? createLoadmon('vop-hub-kit-engine', true, appConfig)!;
  const perfLoggerListenerSettings = mocks?.perfLoggerListenerSettings ?? initPerfLoggerListener(loadmon);
  await checkSufficientStorage({ loadmonLogger: loadmon });

  loadmon.appLoadStarted();
  await loadmonStage(loadmon, 'init-preInit', chooseLocaleAndOpenStorage);
  const services = await loadmonStage(loadmon, 'init-init', async () => {
    const built = await init({ ...definition, appConfig, createLoadmon, loadmon, perfLoggerListenerSettings });
    registerComponents(built.moduleRegistry.asEngineModuleRegistry().registerComponent);
    return built;
  });
  await loadmonStage(loadmon, 'init-postInit', async () => connectServices(services));
  loadmon.appLoaded();
  return services.appLauncher.launch;
}

const hasSufficientStorage = async (): Promise<boolean> => (await device.freeBytes()) >= SUFFICIENT_BYTES;

/** With too little space the start waits on a screen that offers to look again. */
export async function checkSufficientStorage({ loadmonLogger }: { loadmonLogger: LoadmonLogger }): Promise<true> {
  loadmonLogger.interactionStarted('check-sufficient-storage');
  const isSufficient = await hasSufficientStorage();
  loadmonLogger.interactionEnded('check-sufficient-storage');
  if (isSufficient) return true;

  await loadStrings();
  registerNoStorageLeftScreen();
  return new Promise((resolve, reject) => {
    const tryAgain = async () => {
      if (await hasSufficientStorage()) resolve(true);
    };
    Navigator.showNoStorageLeft(() => void tryAgain().catch(console.error)).catch(reject);
  });
}

async function chooseLocaleAndOpenStorage(): Promise<void> {
  const { deviceLocale, timezone } = NativeModules.RNDeviceData;
  const [locale] = await Promise.all([engineI18n.__init(deviceLocale), initHubKitStorage()]);
  Formatters.setLocale(locale);
  Formatters.setTimezone(timezone);
}

/** Lets events in, offers the engine's own methods and observables, and creates the modules that cannot wait. */
function connectServices(services: EngineServices): void {
  const { moduleRegistry, moduleManager, networkConnectionListener } = services;
  services.linkingService.register();
  services.screenVisibilityListener.register();
  services.notificationService.addListeners();
  const subscription = AppState.addEventListener('change', (state) => {
    services.appStateChangedHandler.handleStateChange(state).catch(console.error);
  });
  onTearDown(() => subscription.remove());

  registerCoreMethods({
    ...services,
    registerMethod: moduleRegistry.asEngineModuleRegistry().registerMethod,
    handleDeepLink: services.deepLinkHandler.handleDeepLink,
    handleExternalLink: services.externalLinkHandler.handle,
  });
  registerCoreObservables({
    engineState: services.engineState,
    registerObservable: moduleRegistry._registerObservable,
    networkConnectionListener,
    observableFn: moduleRegistry.observable,
  });
  moduleManager.initEagerModules();
}
