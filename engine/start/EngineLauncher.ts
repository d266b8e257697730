import { Alert, createSharedRun, phone, profiler, screens } from '@vop/platform';
import { type AppConfig, createAppConfig } from '../base/appConfig.ts';
import { DevToolsConnector } from '../base/DevToolsConnector.ts';
import { onTearDown, tearDown } from '../base/tearDown.ts';
import type { AppDefinition } from '../modules/appDefinition.ts';
import type { AppLauncher } from './AppLauncher.ts';
import { isEnginePublished } from './engine.ts';
import { initEngine } from './initEngine.ts';
import { clearPerfInfo, executeInContext, getPerfInfo } from './perfInfo.ts';

/** Builds the engine at the first launch event of the process and launches the app at each. */
export class EngineLauncher {
  private readonly appConfig: AppConfig;
  private launch?: AppLauncher['launch'];

  constructor(private readonly definition: AppDefinition) {
    this.appConfig = createAppConfig(definition.app);
    // Only builds for development have a phone to play with.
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
   * The next launch event, which would repeat the start, may never come. The texts stand here, since the string table may
   * be what could not be loaded.
   */
  private offerRestart(): void {
    Alert.alert('The app could not start', 'Check your connection, then try again.', [
      { text: 'Try again', onPress: this.start },
    ]);
  }

  /** An event that comes while the engine is being built joins that start. */
  private startEngine = (): Promise<void> => (this.launch ? this.launch(true) : this.buildAndLaunch());

  /** `launch` is only kept once it has worked. After a failure, the next launch event builds the engine anew. */
  private buildAndLaunch = createSharedRun(async () => {
    tearDown();
    globalThis._engineGlobal = { app: this.definition.app };
    onTearDown(() => Reflect.deleteProperty(globalThis, '_engineGlobal'));
    const launch = await initEngine({ ...this.definition, appConfig: this.appConfig });
    await launch(false);
    this.launch = launch;
  });
}
