import type { ScreenComponent } from '@vop/platform';
import type { AppConfig } from '../base/appConfig.ts';
import { DevToolsConnector } from '../base/DevToolsConnector.ts';
import type { LoadmonLogger } from '../telemetry/loadmon/LoadmonLogger.ts';
import type { AppDefinition } from './appDefinition.ts';
import { callModule, guardFunctions } from './callModule.ts';
import type { BroadcastListener, EngineMethod, EngineModule, StoreProvider } from './engineModule.ts';
import type { ModulesAPIHelper } from './ModulesAPIHelper.ts';
import type { ObservableDefinition } from './Observable.ts';

interface Services {
  modulesAPIHelper: ModulesAPIHelper;
  engineConfig: AppDefinition['engineConfig'];
  loadmon: Pick<LoadmonLogger, 'appLoadingPhaseStart' | 'appLoadingPhaseFinish'>;
  appConfig: Pick<AppConfig, 'isUnderE2ETest'>;
  moduleGenerators: AppDefinition['moduleGenerators'];
}

/** Maps service ids to what modules offer for them. */
export type ConsumedServices = Record<
  string,
  { module: EngineModule; generator?: (...args: unknown[]) => unknown; value?: unknown }[]
>;

/** Stores what modules declare. */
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

/**
 * Owns the only instance of each module. The first use of anything in a module initializes it, which registers
 * everything it declares. Until then it receives no broadcasts, and its hooks are not called.
 */
export class ModuleInitializer {
  /** While a module's constructor is running, its entry is undefined. */
  private readonly modules = new Map<string, EngineModule | undefined>();
  private readonly initializedModules = new Map<string, EngineModule>();
  /** Registrations that initialized modules still lack, because a declaration threw. */
  private readonly pendingRegistrations = new Map<string, (() => void)[]>();

  constructor(private readonly services: Services) {
    DevToolsConnector.sendModules(this.getAllModuleNames().map((name) => ({ name })));
  }

  getAllModuleNames = (): string[] => Object.keys(this.services.moduleGenerators);

  /** In the order of the app definition. Leaves out modules that cannot be constructed. */
  *getModules(): Generator<[name: string, module: EngineModule]> {
    for (const name of this.getAllModuleNames()) {
      const module = this.getModule(name);
      if (module) yield [name, module];
    }
  }

  /** In the order of their initialization. */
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
    if (!name) return;
    if (this.initializedModules.has(name)) this.register(name);
    else this.initModule(name, registry, reason);
  };

  ensureModuleCreatedForComponentId = (id: string, registry: ModuleRegistrar): void =>
    this.ensureModuleCreated(this.services.modulesAPIHelper.getModuleForComponent(id), registry, `component: ${id}`);

  ensureModuleCreatedForMethodId = (id: string, registry: ModuleRegistrar): void =>
    this.ensureModuleCreated(this.services.modulesAPIHelper.getModuleForMethod(id), registry, `method: ${id}`);

  ensureModuleCreatedForObservableId = (id: string, registry: ModuleRegistrar): void =>
    this.ensureModuleCreated(this.services.modulesAPIHelper.getModuleForObservable(id), registry, `observable: ${id}`);

  ensureModulesCreatedForConsumedService = (id: string, registry: ModuleRegistrar): void => {
    for (const name of this.services.modulesAPIHelper.getModulesForConsumedService(id)) {
      this.ensureModuleCreated(name, registry, `consumedService: ${id}`);
    }
  };

  initModule = (name: string, registry: ModuleRegistrar, reason: string): void => {
    if (this.initializedModules.has(name)) {
      throw new Error(`Trying to init module ${name} for a second time. Reason: ${reason}`);
    }
    DevToolsConnector.sendModuleInitialized({ name, reason, timestamp: Date.now() });
    const module = this.getModule(name);
    if (!module) return;
    // Store it first, so that lookups during its registration find it.
    this.initializedModules.set(name, module);
    this.pendingRegistrations.set(name, this.getRegistrations(name, module, registry));
    const { loadmon } = this.services;
    loadmon.appLoadingPhaseStart(`initModule: ${name}`);
    this.register(name);
    loadmon.appLoadingPhaseFinish(`initModule: ${name}`);
  };

  createModule = (name: string): EngineModule => {
    const { loadmon, moduleGenerators } = this.services;
    loadmon.appLoadingPhaseStart(`createModule: ${name}`);
    try {
      const generator = Object.hasOwn(moduleGenerators, name) ? moduleGenerators[name] : undefined;
      if (!generator) throw new Error('There is no generator under this name');
      const Module = generator();
      const module = new Module();
      loadmon.appLoadingPhaseFinish(`createModule: ${name}`);
      return module;
    } catch (cause) {
      const { message, stack } = cause instanceof Error ? cause : new Error(String(cause));
      throw new Error(`Error constructing module ${name}. Message: "${message}" Stack: ${stack}`, { cause });
    }
  };

  private getModule(name: string): EngineModule | undefined {
    if (!this.modules.has(name)) {
      // The constructor may use the engine, which may then ask for this module again.
      this.modules.set(name, undefined);
      try {
        this.modules.set(name, this.createModule(name));
      } catch (error) {
        this.modules.delete(name);
        console.error(error);
      }
    }
    return this.modules.get(name);
  }

  /** Stops at the first declaration that throws. The next request for the module resumes there. */
  private register(name: string): void {
    const registrations = this.pendingRegistrations.get(name);
    if (!registrations) return;
    // A declaration may use the engine, which may then ask for this module again.
    this.pendingRegistrations.delete(name);
    try {
      while (registrations[0]) {
        registrations[0]();
        registrations.shift();
      }
    } catch (error) {
      this.pendingRegistrations.set(name, registrations);
      console.error('ERROR INITIALIZING MODULE', name, error instanceof Error ? error.message : error);
    }
  }

  private getRegistrations(name: string, module: EngineModule, registry: ModuleRegistrar): (() => void)[] {
    const { appConfig, engineConfig } = this.services;
    /** Retries the module's failed registrations first. The registry doesn't do that once it has the generator. */
    const resumeBefore =
      <T>(id: string, generator: () => T) =>
      () => {
        this.register(name);
        try {
          return generator();
        } catch (cause) {
          throw new Error(`Module ${name} threw error in the generator of ${id}`, { cause });
        }
      };
    return [
      () => {
        if (appConfig.isUnderE2ETest) module.__unsafe__initializeDemoModule?.(engineConfig.modulesConfig?.[name]);
      },
      () => {
        for (const { id, generator, store, provider, description } of module.components?.() ?? []) {
          DevToolsConnector.sendModuleRegistryItem({ id, module: name, description, type: 'component' });
          registry.__registerComponentAsScreen(id, resumeBefore(id, generator), store, provider);
        }
      },
      () => {
        for (const { id, generator, description } of module.methods?.() ?? []) {
          DevToolsConnector.sendModuleRegistryItem({ id, module: name, description, type: 'method' });
          registry.__registerMethod(id, resumeBefore(id, generator));
        }
      },
      () => {
        if (!module.listeners) return;
        const prefix = module.prefix?.();
        if (!prefix) throw new Error('A module with listeners needs a prefix');
        const remove = (broadcastId: string) => registry.__removeListener(broadcastId, prefix);
        for (const { id, callback } of module.listeners(remove)) {
          registry.__registerListener(id, prefix, (...args) =>
            callModule(name, `broadcast ${id}`, () => callback(...args)),
          );
        }
      },
      () =>
        module.registerBroadcasts?.(
          (id) =>
            (...args) =>
              registry.__notifyListeners(id, ...args),
        ),
      () => registry._addConsumedServices(consumedServices(module, 'value', module.consumedServices?.())),
      () => {
        const services = guardFunctions(name, module.consumedServicesFunctions?.() ?? {});
        registry._addConsumedServices(consumedServices(module, 'generator', services));
      },
      () => {
        for (const [id, definition] of Object.entries(module.observables?.() ?? {})) {
          registry._registerObservable(id, guardFunctions(name, definition));
        }
      },
    ];
  }
}

const consumedServices = (
  module: EngineModule,
  valueType: 'value' | 'generator',
  services: Record<string, unknown> = {},
): ConsumedServices =>
  Object.fromEntries(Object.entries(services).map(([id, offer]) => [id, [{ module, [valueType]: offer }]]));
