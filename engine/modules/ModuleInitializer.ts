import type { ScreenComponent } from '@vop/platform';
import type { AppConfig } from '../base/appConfig.ts';
import { DevToolsConnector } from '../base/DevToolsConnector.ts';
import type { LoadmonLogger } from '../telemetry/loadmon/LoadmonLogger.ts';
import type { AppDefinition } from './appDefinition.ts';
import type { BroadcastListener, EngineMethod, EngineModule, StoreProvider } from './engineModule.ts';
import type { ModulesAPIHelper } from './ModulesAPIHelper.ts';
import type { ObservableDefinition } from './Observable.ts';

interface Options {
  modulesAPIHelper: ModulesAPIHelper;
  engineConfig: AppDefinition['engineConfig'];
  loadmon: Pick<LoadmonLogger, 'appLoadingPhaseStart' | 'appLoadingPhaseFinish'>;
  appConfig: Pick<AppConfig, 'isUnderE2ETest'>;
  moduleGenerators: AppDefinition['moduleGenerators'];
}

/** Service id to what modules offer for it. */
export type ConsumedServices = Record<
  string,
  { module: EngineModule; generator?: (...args: unknown[]) => unknown; value?: unknown }[]
>;

/** Takes what a module declares. */
export interface ModuleRegistrar {
  __registerComponentAsScreen(
    id: string,
    generator: () => ScreenComponent,
    store?: unknown,
    provider?: StoreProvider,
  ): void;
  __registerMethod(id: string, generator: () => EngineMethod): void;
  __registerListener(broadcastId: string, key: string, callback: BroadcastListener): void;
  __removeListener(broadcastId: string, key: string): void;
  __notifyListeners(broadcastId: string, ...args: unknown[]): void;
  _addConsumedServices(services: ConsumedServices): void;
  _registerObservable(id: string, definition: ObservableDefinition): void;
}

/** Owns the module objects: creates each when something of it is first needed, and registers what it declares. */
export class ModuleInitializer {
  private readonly initializedModules = new Map<string, EngineModule>();
  private readonly modulesAPIHelper: ModulesAPIHelper;
  private readonly modulesConfig: Record<string, unknown>;
  private readonly loadmon: Options['loadmon'];
  private readonly appConfig: Options['appConfig'];
  private readonly moduleGenerators: Options['moduleGenerators'];

  constructor({ modulesAPIHelper, engineConfig, loadmon, appConfig, moduleGenerators }: Options) {
    this.modulesAPIHelper = modulesAPIHelper;
    this.modulesConfig = engineConfig.modulesConfig ?? {};
    this.loadmon = loadmon;
    this.appConfig = appConfig;
    this.moduleGenerators = moduleGenerators;
    DevToolsConnector.sendModules(this.getAllModuleNames().map((name) => ({ name })));
  }

  getAllModuleNames = (): string[] => Object.keys(this.moduleGenerators);

  /** In the order of creation. */
  getInitializedModules = (): ReadonlyMap<string, EngineModule> => this.initializedModules;

  getInitializedModule = (
    name: string | undefined,
    registry: ModuleRegistrar,
    reason: string,
  ): EngineModule | undefined => {
    this.ensureModuleCreated(name, registry, reason);
    return name ? this.initializedModules.get(name) : undefined;
  };

  ensureModuleCreated = (name: string | undefined, registry: ModuleRegistrar, reason: string): void => {
    if (name && !this.initializedModules.has(name)) this.initModule(name, registry, reason);
  };

  ensureModuleCreatedForComponentId = (id: string, registry: ModuleRegistrar): void =>
    this.ensureModuleCreated(this.modulesAPIHelper.getModuleForComponent(id), registry, `component: ${id}`);

  ensureModuleCreatedForMethodId = (id: string, registry: ModuleRegistrar): void =>
    this.ensureModuleCreated(this.modulesAPIHelper.getModuleForMethod(id), registry, `method: ${id}`);

  ensureModuleCreatedForObservableId = (id: string, registry: ModuleRegistrar): void =>
    this.ensureModuleCreated(this.modulesAPIHelper.getModuleForObservable(id), registry, `observable: ${id}`);

  ensureModulesCreatedForConsumedService = (id: string, registry: ModuleRegistrar): void => {
    for (const name of this.modulesAPIHelper.getModulesForConsumedService(id)) {
      this.ensureModuleCreated(name, registry, `consumedService: ${id}`);
    }
  };

  initModule = (name: string, registry: ModuleRegistrar, reason: string): void => {
    if (this.initializedModules.has(name)) {
      throw new Error(`Trying to init module ${name} for a second time. Reason: ${reason}`);
    }
    DevToolsConnector.sendModuleInitialized({ name, reason, timestamp: Date.now() });
    const module = this.createModule(name);
    // Stored first, so that a lookup made while it registers itself finds it.
    this.initializedModules.set(name, module);

    this.loadmon.appLoadingPhaseStart(`initModule: ${name}`);
    try {
      this.register(name, module, registry);
    } catch (error) {
      console.error('ERROR INITIALIZING MODULE', name, error instanceof Error ? error.message : error);
    }
    this.loadmon.appLoadingPhaseFinish(`initModule: ${name}`);
  };

  createModule = (name: string): EngineModule => {
    this.loadmon.appLoadingPhaseStart(`createModule: ${name}`);
    try {
      const generator = Object.hasOwn(this.moduleGenerators, name) ? this.moduleGenerators[name] : undefined;
      if (!generator) throw new Error('There is no generator under this name');
      const Module = generator();
      const module = new Module();
      this.loadmon.appLoadingPhaseFinish(`createModule: ${name}`);
      return module;
    } catch (cause) {
      const { message, stack } = cause instanceof Error ? cause : new Error(String(cause));
      throw new Error(`Error constructing module ${name}. Message: "${message}" Stack: ${stack}`, { cause });
    }
  };

  private register(name: string, module: EngineModule, registry: ModuleRegistrar): void {
    if (this.appConfig.isUnderE2ETest) module.__unsafe__initializeDemoModule?.(this.modulesConfig[name]);
    for (const { id, generator, store, provider, description } of module.components?.() ?? []) {
      DevToolsConnector.sendModuleRegistryItem({ id, module: name, description, type: 'component' });
      registry.__registerComponentAsScreen(id, generator, store, provider);
    }
    for (const { id, generator, description } of module.methods?.() ?? []) {
      DevToolsConnector.sendModuleRegistryItem({ id, module: name, description, type: 'method' });
      registry.__registerMethod(id, generator);
    }
    if (module.listeners) {
      const prefix = module.prefix?.();
      if (!prefix) throw new Error('A module with listeners needs a prefix');
      for (const { id, callback } of module.listeners((broadcastId) =>
        registry.__removeListener(broadcastId, prefix),
      )) {
        registry.__registerListener(id, prefix, callback);
      }
    }
    module.registerBroadcasts?.(
      (id) =>
        (...args) =>
          registry.__notifyListeners(id, ...args),
    );
    registry._addConsumedServices(consumedServices(module, 'value', module.consumedServices?.()));
    registry._addConsumedServices(consumedServices(module, 'generator', module.consumedServicesFunctions?.()));
    for (const [id, definition] of Object.entries(module.observables?.() ?? {})) {
      registry._registerObservable(id, definition);
    }
  }
}

const consumedServices = (
  module: EngineModule,
  valueType: 'value' | 'generator',
  services: Record<string, unknown> = {},
): ConsumedServices =>
  Object.fromEntries(Object.entries(services).map(([id, offer]) => [id, [{ module, [valueType]: offer }]]));
