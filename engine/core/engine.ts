import type { State, VopFetch } from '../state/index.ts';
import type { createLoadmon, EngineBI } from '../telemetry/index.ts';
import type { Apps } from './Apps.ts';
import type { ExternalModuleRegistry, ModuleRegistry } from './ModuleRegistry.ts';
import type { clearPerfInfo, getPerfInfo } from './perfInfo.ts';
import { onTearDown } from './tearDown.ts';
import type { AppKind } from './tools/appKind.ts';
import type { useEngineObservable } from './useEngineObservable.ts';

/** The object through which every module reaches the engine. */
export interface Engine extends ExternalModuleRegistry {
  bi: EngineBI;
  createLoadmon: typeof createLoadmon;
  moduleRegistry: ModuleRegistry;
  fetch: VopFetch['fetch'];
  state: State;
  apps: Apps;
  hooks: { useEngineObservable: typeof useEngineObservable };
}

declare global {
  /** There as soon as the first module is created. */
  var engine: Engine;
  /** There from the first launch event on. */
  var _engineGlobal: { app: AppKind };
  var _getPerfInfo: typeof getPerfInfo;
  var _clearPerfInfo: typeof clearPerfInfo;
}

/** For engine services that may run before the object is published. */
export const getEngine = (): Engine | undefined => globalThis.engine;

interface Services {
  engineBI: EngineBI;
  vopFetch: VopFetch;
  engineState: State;
  moduleRegistry: ModuleRegistry;
  createLoadmon: Engine['createLoadmon'];
  apps: Apps;
  hooks: Engine['hooks'];
}

export function injectGlobalEngine(services: Services): void {
  const { engineBI, vopFetch, engineState, moduleRegistry, createLoadmon, apps, hooks } = services;
  globalThis.engine = {
    bi: engineBI,
    createLoadmon,
    moduleRegistry,
    fetch: vopFetch.fetch,
    state: engineState,
    apps,
    hooks,
    ...moduleRegistry.externalAPI(),
  };
  onTearDown(() => Reflect.deleteProperty(globalThis, 'engine'));
}
