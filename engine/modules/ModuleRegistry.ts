import { loadStrings } from '@vop/localization';
import { lazyScreen, loadWithScreens, type ScreenComponent, screens } from '@vop/platform';
import { DevToolsConnector } from '../base/DevToolsConnector.ts';
import type { Invoke, MethodOf } from './engineMethods.ts';
import type { BroadcastListener, EngineMethod, StoreProvider } from './engineModule.ts';
import type { ConsumedServices, ModuleInitializer, ModuleRegistrar } from './ModuleInitializer.ts';
import type { ModulesAPIHelper } from './ModulesAPIHelper.ts';
import { Observable, type ObservableDefinition } from './Observable.ts';
import { withStore } from './withStore.tsx';

/** The registry as engine services see it. */
export type EngineModuleRegistry = ReturnType<ModuleRegistry['asEngineModuleRegistry']>;

/** The part of the registry that is also a part of `engine`. */
export type ExternalModuleRegistry = ReturnType<ModuleRegistry['externalAPI']>;

/** If a module registers a screen with this id, it replaces blocked screens. */
const SCREEN_BLOCKED_ERROR_SCREEN_ID = 'vop.platform.BlockedScreenError';
const blockedScreen = () => lazyScreen(async () => (await import('./BlockedScreen.tsx')).BlockedScreen);

interface Services {
  modulesAPIHelper: Pick<ModulesAPIHelper, 'hasComponent' | 'hasMethod'>;
  moduleInitializer: ModuleInitializer;
  isScreenBlocked: (id: string) => boolean;
}

/**
 * Every screen, method, broadcast listener, service and observable of the running app, by id. Looking up an id
 * initializes its module if necessary.
 */
export class ModuleRegistry implements ModuleRegistrar {
  private readonly registeredComponents = new Map<string, () => ScreenComponent>();
  private readonly registeredMethods = new Map<string, () => EngineMethod>();
  /** By broadcast id, then by listener key. */
  private readonly eventListeners = new Map<string, Map<string, BroadcastListener>>();
  private readonly registeredObservables = new Map<string, Observable>();
  private consumedServices: ConsumedServices = {};
  private listenerCount = 0;

  constructor(private readonly services: Services) {}

  register() {
    screens.setResolver(this.componentLazyRegistrator);
    // A screen's code may include its own string table.
    loadWithScreens(loadStrings);
  }

  __registerMethod = (id: string, generator: () => EngineMethod): void => {
    if (this.registeredMethods.has(id)) console.error(`Method Id: ${id} already registered`);
    else this.registeredMethods.set(id, generator);
  };

  __registerComponentAsScreen = (
    id: string,
    generator: () => ScreenComponent,
    store?: unknown,
    provider?: StoreProvider,
  ): void => {
    if (this.registeredComponents.has(id)) console.error(`Component Id: ${id} already registered`);
    else this.registeredComponents.set(id, store && provider ? withStore(generator, store, provider) : generator);
  };

  /** The screens framework asks for each id once, when it is about to show it. */
  componentLazyRegistrator = (id: string): void => {
    let generator = this.getComponentGenerator(id);
    if (!generator) return;
    if (this.services.isScreenBlocked(id)) {
      generator = this.registeredComponents.get(SCREEN_BLOCKED_ERROR_SCREEN_ID) ?? blockedScreen;
    }
    screens.register(id, generator);
  };

  /** Logs an error and returns undefined if there is no such component, or if its module fails to create it. */
  component = (id: string): ScreenComponent | undefined => {
    const generator = this.getComponentGenerator(id);
    if (!generator) console.error(`ModuleRegistry.component ${id} used but not yet registered`);
    try {
      return generator?.();
    } catch (error) {
      console.error(error);
      return undefined;
    }
  };

  hasComponent = (id: string): boolean =>
    this.registeredComponents.has(id) || this.services.modulesAPIHelper.hasComponent(id);

  __addListener = (broadcastId: string, callback: BroadcastListener): { remove(): void } => {
    const key = `eventListener${this.listenerCount++}`;
    this.__registerListener(broadcastId, key, callback);
    return { remove: () => this.__removeListener(broadcastId, key) };
  };

  hasMethod = (id: string): boolean => this.registeredMethods.has(id) || this.services.modulesAPIHelper.hasMethod(id);

  /** Returns what the method returns. Logs an error and returns undefined if there is no such method. */
  invoke = <Id extends string>(id: Id, ...args: Parameters<MethodOf<Id>>): ReturnType<MethodOf<Id>> | undefined => {
    if (!this.registeredMethods.has(id)) this.services.moduleInitializer.ensureModuleCreatedForMethodId(id, this);
    const generator = this.registeredMethods.get(id);
    if (!generator) {
      console.error(`ModuleRegistry.invoke ${id} used but not yet registered`);
      return undefined;
    }
    DevToolsConnector.sendMethodInvocation({ id, timestamp: Date.now(), parameters: args });
    return generator()(...args) as ReturnType<MethodOf<Id>>;
  };

  /** What each module offers for the service: its value, or the result of its function. */
  getServiceConsumers = (id: string, ...args: unknown[]): unknown[] => {
    this.services.moduleInitializer.ensureModulesCreatedForConsumedService(id, this);
    return (this.consumedServices[id] ?? []).map(({ generator, value }) => (generator ? generator(...args) : value));
  };

  observable = (id: string): Observable | undefined => {
    if (!this.registeredObservables.has(id)) {
      this.services.moduleInitializer.ensureModuleCreatedForObservableId(id, this);
    }
    return this.registeredObservables.get(id);
  };

  /** Notifies engine services and initialized modules. A listener that throws doesn't affect the others. */
  __notifyListeners = (broadcastId: string, ...args: unknown[]): void => {
    for (const listener of [...(this.eventListeners.get(broadcastId)?.values() ?? [])]) {
      try {
        listener(...args);
      } catch (error) {
        console.error(error);
      }
    }
  };

  _registerObservable = (id: string, definition: ObservableDefinition): void => {
    this.registeredObservables.set(id, new Observable(id, definition));
  };

  __registerListener = (broadcastId: string, key: string, callback: BroadcastListener): void => {
    const listeners = this.eventListeners.get(broadcastId) ?? new Map<string, BroadcastListener>();
    this.eventListeners.set(broadcastId, listeners.set(key, callback));
  };

  __removeListener = (broadcastId: string, key: string): void => {
    this.eventListeners.get(broadcastId)?.delete(key);
  };

  /** Replaces everything that modules have offered so far. */
  __registerConsumedServices = (services: ConsumedServices): void => {
    this.consumedServices = { ...services };
  };

  _addConsumedServices = (services: ConsumedServices): void => {
    for (const [id, entries] of Object.entries(services)) {
      this.consumedServices[id] = [...(this.consumedServices[id] ?? []), ...entries];
    }
  };

  asEngineModuleRegistry = () => ({
    sendBroadcast: this.__notifyListeners,
    registerMethod: this.__registerMethod,
    registerComponent: this.__registerComponentAsScreen,
    registerListener: this.__registerListener,
    removeListener: this.__removeListener,
    registerConsumedServices: this.__registerConsumedServices,
    invoke: this.invoke,
    hasMethod: this.hasMethod,
  });

  externalAPI = () => ({
    hasMethod: this.hasMethod,
    invoke: this.invoke as Invoke,
    hasComponent: this.hasComponent,
    component: this.component,
    observable: this.observable,
    getServiceConsumers: this.getServiceConsumers,
  });

  private getComponentGenerator(id: string): (() => ScreenComponent) | undefined {
    if (!this.registeredComponents.has(id)) this.services.moduleInitializer.ensureModuleCreatedForComponentId(id, this);
    return this.registeredComponents.get(id);
  }
}
