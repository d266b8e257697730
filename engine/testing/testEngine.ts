/*
 * Publishes a global engine for tests, made of the recording services from `createTestServices`
 * and a module registry without modules. Methods that the tested code calls on other modules can
 * be given by id. `publishState` swaps the state of that engine, and starts one first if needed.
 */
import { Apps } from '../base/Apps.ts';
import type { AppKind } from '../base/appKind.ts';
import type { EngineMethod } from '../modules/engineModule.ts';
import { ModuleInitializer } from '../modules/ModuleInitializer.ts';
import { ModuleRegistry } from '../modules/ModuleRegistry.ts';
import { ModulesAPIHelper } from '../modules/ModulesAPIHelper.ts';
import { createUseEngineObservable } from '../modules/useEngineObservable.ts';
import { injectGlobalEngine, isEnginePublished } from '../start/engine.ts';
import type { State } from '../state/model/State.ts';
import { createTestServices } from './testServices.ts';

function createModuleRegistry(): ModuleRegistry {
  // The module list is a function that returns an empty array, and the loadmon methods do nothing,
  // so no module is loaded.
  const modulesAPIHelper = new ModulesAPIHelper({ biSources: {} }, () => []);
  const moduleInitializer = new ModuleInitializer({
    modulesAPIHelper,
    engineConfig: {},
    loadmon: { appLoadingPhaseStart() {}, appLoadingPhaseFinish: async () => {} },
    appConfig: { isUnderE2ETest: false },
    moduleGenerators: {},
  });
  return new ModuleRegistry({ modulesAPIHelper, moduleInitializer, isScreenBlocked: () => false });
}

interface Options {
  app?: AppKind;
  /** Methods of other modules, by id. */
  methods?: Record<string, EngineMethod>;
}

/** For tests of modules: publishes an engine without modules that records analytics events. */
export function startTestEngine({ app, methods = {} }: Options = {}) {
  const services = createTestServices(app);
  const { engineState, bi } = services;
  const moduleRegistry = createModuleRegistry();
  // The registry takes a function that returns the method, not the method itself.
  for (const [id, method] of Object.entries(methods)) moduleRegistry.__registerMethod(id, () => method);
  // `bi` offers the breadcrumb function under both spellings, so callers of either one are
  // recorded.
  injectGlobalEngine({
    bi: { ...bi, captureBreacdcrumb: bi.captureBreadcrumb },
    fetch: globalThis.fetch,
    state: engineState,
    moduleRegistry,
    createLoadmon: () => undefined,
    apps: new Apps({ appsJsonInjectedConfig: { appsInfo: {}, branchHosts: {} } }),
    hooks: { useEngineObservable: createUseEngineObservable(moduleRegistry.observable) },
  });
  return services;
}

/** Replaces the published engine's state. If there is no engine, publishes one for tests first. */
export function publishState(state: State): void {
  if (!isEnginePublished()) startTestEngine();
  // Services returned by an earlier `startTestEngine` keep their former state, so their `signIn`
  // no longer affects `engine.state`.
  engine.state = state;
}
