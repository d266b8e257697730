/*
 * Runs the start in a fixed order: test detection, load monitor, storage check, locale and module
 * storage, building the services, connecting them. Each step waits for the one before it, and a
 * failure rejects `initEngine`, so the caller gets no launch function. The load monitor is older
 * than the services it reports on, so it reaches them through `known`, which is filled in once
 * `init` has resolved. The app itself is launched later, when the caller runs the returned
 * function.
 */
import { createI18n, Formatters } from '@vop/localization';
import { AppState, device, NativeModules } from '@vop/platform';
import { LogBox } from 'react-native';
import type { AppConfig } from '../base/appConfig.ts';
import { onTearDown } from '../base/tearDown.ts';
import type { AppDefinition } from '../modules/appDefinition.ts';
import { registerComponents, registerNoStorageLeftScreen } from '../navigation/coreScreens/coreScreens.ts';
import { followScreenCode } from '../navigation/followScreenCode.ts';
import { Navigator } from '../navigation/Navigator.ts';
import { eraseUserDataAtEnd } from '../state/session/eraseUserDataAtEnd.ts';
import { initHubKitStorage } from '../state/storage/moduleStorage.ts';
import { createLoadmonFactory } from '../telemetry/loadmon/createLoadmon.ts';
import type { LoadmonLogger } from '../telemetry/loadmon/LoadmonLogger.ts';
import { loadmonStage } from '../telemetry/loadmon/loadmonStage.ts';
import { initPerfLoggerListener, type PerfLoggerListenerSettings } from '../telemetry/loadmon/perfLoggerListener.ts';
import type { AppLauncher } from './AppLauncher.ts';
import { type EngineServices, init } from './compositionRoot.ts';
import { registerCoreMethods } from './coreMethods.ts';
import { registerCoreObservables } from './coreObservables.ts';
import { engineMocksInitializer } from './engineMocksInitializer.ts';

/**
 * This is 20 MiB, or 20,971,520 bytes. Exactly this amount still counts as sufficient.
 */
const SUFFICIENT_BYTES = 20 * 1024 * 1024;

/**
 * Shared by all starts in this process and by both places that call `chooseLocale`.
 */
const engineI18n = createI18n();

LogBox.ignoreLogs(['Require cycle:']);

interface InitOptions extends AppDefinition {
  appConfig: AppConfig;
  mocks?: {
    loadmon?: { loadmonLogger: LoadmonLogger };
    perfLoggerListenerSettings?: PerfLoggerListenerSettings;
  };
}

/** Creates the engine. Resolves with the function that launches the app. */
export async function initEngine({ appConfig, mocks, ...definition }: InitOptions): Promise<AppLauncher['launch']> {
  // Sets `isUnderE2ETest` on the `appConfig` object itself, so it has to happen before that object
  // is handed to the load monitor and the services.
  engineMocksInitializer(appConfig);
  /** Undefined at first, because the load monitor measures the start and is created before the other services. */
  let known: EngineServices | undefined;
  const createLoadmon = createLoadmonFactory({
    app: definition.app,
    appConfig,
    getState: () => known?.engineState,
  });
  const loadmon = mocks?.loadmon?.loadmonLogger ?? createLoadmon('vop-hub-kit-engine')!;
  const perfLoggerListenerSettings =
    mocks?.perfLoggerListenerSettings ?? initPerfLoggerListener({ loadmon, getServices: () => known });
  // Runs before `appLoadStarted`, so the time a user spends freeing space is not counted as
  // loading time. It also precedes the first access to the module storage.
  await checkSufficientStorage({ loadmonLogger: loadmon });

  loadmon.appLoadStarted();
  await loadmonStage(loadmon, 'init-preInit', prepareLocaleAndStorage);
  const services = await loadmonStage(loadmon, 'init-init', async () => {
    const built = await init({ ...definition, appConfig, createLoadmon, loadmon, perfLoggerListenerSettings });
    // From here on `getState` and `getServices` find the services. During `init` itself they still
    // get undefined.
    known = built;
    registerComponents({
      registerComponent: built.moduleRegistry.asEngineModuleRegistry().registerComponent,
      getStoreLink: () => built.apps.getAppStoreLink(definition.app),
    });
    return built;
  });
  await loadmonStage(loadmon, 'init-postInit', async () => connectServices(services));
  loadmon.appLoaded();
  return services.appLauncher.launch;
}

const hasSufficientStorage = async (): Promise<boolean> => (await device.freeBytes()) >= SUFFICIENT_BYTES;

/** If there is too little space, shows a screen with a retry button and waits. */
export async function checkSufficientStorage({ loadmonLogger }: { loadmonLogger: LoadmonLogger }): Promise<true> {
  loadmonLogger.interactionStarted('check-sufficient-storage');
  const isSufficient = await hasSufficientStorage();
  loadmonLogger.interactionEnded('check-sufficient-storage');
  if (isSufficient) return true;

  // The regular locale setup comes only after this check, so the screen's texts need the locale
  // now. `prepareLocaleAndStorage` sets it again later.
  await chooseLocale();
  registerNoStorageLeftScreen();
  // Stays pending until a retry finds enough space, which holds up the whole start. A retry with
  // too little space changes nothing, and one that fails is only logged, so the button can be
  // pressed again. Only a failure to show the screen rejects.
  return new Promise((resolve, reject) => {
    const tryAgain = async () => {
      if (await hasSufficientStorage()) resolve(true);
    };
    Navigator.showNoStorageLeft(() => void tryAgain().catch(console.error)).catch(reject);
  });
}

const chooseLocale = () => engineI18n.__init(NativeModules.RNDeviceData.deviceLocale);

async function prepareLocaleAndStorage(): Promise<void> {
  // The two tasks are independent and run in parallel. The formatters have to wait, because they
  // need the locale that was chosen.
  const [locale] = await Promise.all([chooseLocale(), initHubKitStorage()]);
  Formatters.setLocale(locale);
  Formatters.setTimezone(NativeModules.RNDeviceData.timezone);
}

/** Adds listeners, registers the engine's own methods and observables, and creates eager modules. */
function connectServices(services: EngineServices): void {
  const { moduleRegistry, moduleManager, networkConnectionListener } = services;
  moduleRegistry.register();
  services.navigator.register();
  services.errorHandler.register();
  services.stateManager.register();
  // Each broadcast that reports a connection starts a sign-out attempt. Nothing awaits it here, so
  // its error is logged instead of becoming an unhandled rejection.
  networkConnectionListener.addBroadcastListener((isConnected) => {
    if (isConnected) services.signOutOfServer().catch(console.error);
  });
  eraseUserDataAtEnd(services);
  services.externalLinkHandler.register();
  services.subscriptionService.register();
  services.linkingService.register();
  followScreenCode();
  services.screenVisibilityListener.register();
  services.screenBIEventLogger.register();
  services.notificationService.addListeners();
  const subscription = AppState.addEventListener('change', (state) => {
    services.appStateChangedHandler.handleStateChange(state).catch(console.error);
  });
  // Without this, the handler of a torn-down engine would keep reacting to state changes next to
  // the new one.
  onTearDown(() => subscription.remove());

  registerCoreMethods(services, moduleRegistry.asEngineModuleRegistry().registerMethod);
  registerCoreObservables({
    engineState: services.engineState,
    registerObservable: moduleRegistry._registerObservable,
    networkConnectionListener,
    observableFn: moduleRegistry.observable,
  });
  // Comes last, so that the modules created here find the listeners, methods and observables from
  // the steps above in place.
  moduleManager.initEagerModules();
}
