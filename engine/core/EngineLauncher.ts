import { Alert, phone, profiler, screens } from '@vop/platform';
import type { AppLauncher } from './AppLauncher.ts';
import { type AppConfig, createAppConfig } from './appConfig.ts';
import type { AppDefinition } from './appDefinition.ts';
import { DevToolsConnector } from './DevToolsConnector.ts';
import { getEngine } from './engine.ts';
import { initEngine } from './initEngine.ts';
import { clearPerfInfo, executeInContext, getPerfInfo } from './perfInfo.ts';
import { onTearDown, tearDown } from './tearDown.ts';

/** Builds the engine at the first launch event of the process and launches the app at each. */
export class EngineLauncher {
  private readonly appConfig: AppConfig;
  private launch?: AppLauncher['launch'];
  private starting?: Promise<void>;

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
      if (!getEngine() || !screens.hasRoot()) this.offerRestart();
    });
  };

  /** The next launch event may never come. The texts are not in a table, since that may be what is missing. */
  private offerRestart(): void {
    Alert.alert('The app could not start', 'Check your connection, then try again.', [
      { text: 'Try again', onPress: this.start },
    ]);
  }

  /** An event that comes while the engine is being built joins that start. */
  private startEngine = (): Promise<void> => {
    if (this.launch) return this.launch(true);
    this.starting ??= this.buildAndLaunch().finally(() => {
      this.starting = undefined;
    });
    return this.starting;
  };

  /** The engine counts as built only once a launch has completed; else the next event begins anew. */
  private async buildAndLaunch(): Promise<void> {
    tearDown();
    globalThis._engineGlobal = { app: this.definition.app };
    onTearDown(() => Reflect.deleteProperty(globalThis, '_engineGlobal'));
    const launch = await initEngine({ ...this.definition, appConfig: this.appConfig });
    await launch(false);
    this.launch = launch;
  }
}
