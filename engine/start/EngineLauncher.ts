import { Alert, createSharedRun, phone, profiler, screens } from '@vop/platform';
import { type AppConfig, createAppConfig } from '../base/appConfig.ts';
import { DevToolsConnector } from '../base/DevToolsConnector.ts';
import { onTearDown, tearDown } from '../base/tearDown.ts';
import type { AppDefinition } from '../modules/appDefinition.ts';
import type { AppLauncher } from './AppLauncher.ts';
import { isEnginePublished } from './engine.ts';
import { initEngine } from './initEngine.ts';
import { clearPerfInfo, executeInContext, getPerfInfo } from './perfInfo.ts';

/** Creates the engine on the first launch event, and launches the app on every one. */
export class EngineLauncher {
  private readonly appConfig: AppConfig;
  private launch?: AppLauncher['launch'];

  constructor(private readonly definition: AppDefinition) {
    this.appConfig = createAppConfig(definition.app);
    // `phone` only exists in development builds.
    if (phone) profiler.attach();
  }

  listenToNativeAppLaunch = (): void => {
    screens.onLaunched(() => {
      this.start();
      globalThis._getPerfInfo = getPerfInfo;
      globalThis._clearPerfInfo = clearPerfInfo;
      DevToolsConnector.start();
    });
  };

  private start = (): void => {
    executeInContext('engine', 'engine start', this.startEngine).catch((error) => {
      console.error(error);
      if (!isEnginePublished() || !screens.hasRoot()) this.offerRestart();
    });
  };

  /**
   * There may never be another launch event that would retry the start. The texts are hard-coded, because the string
   * table may be what failed to load.
   */
  private offerRestart(): void {
    Alert.alert('The app could not start', 'Check your connection, then try again.', [
      { text: 'Try again', onPress: this.start },
    ]);
  }

  /** Launch events during the start wait for it instead of starting another engine. */
  private startEngine = (): Promise<void> => (this.launch ? this.launch(true) : this.buildAndLaunch());

  /** Sets `launch` only after a successful start. After a failure, the next launch event creates a new engine. */
  private buildAndLaunch = createSharedRun(async () => {
    tearDown();
    globalThis._engineGlobal = { app: this.definition.app };
    onTearDown(() => Reflect.deleteProperty(globalThis, '_engineGlobal'));
    const launch = await initEngine({ ...this.definition, appConfig: this.appConfig });
    await launch(false);
    this.launch = launch;
  });
}
