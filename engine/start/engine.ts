import type { Apps } from '../base/Apps.ts';
import type { AppKind } from '../base/appKind.ts';
import { onTearDown } from '../base/tearDown.ts';
import type { ExternalModuleRegistry, ModuleRegistry } from '../modules/ModuleRegistry.ts';
import type { UseEngineObservable } from '../modules/useEngineObservable.ts';
import type { State } from '../state/model/State.ts';
import type { VopFetch } from '../state/network/VopFetch.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import type { CreateLoadmon } from '../telemetry/loadmon/createLoadmon.ts';
import type { clearPerfInfo, getPerfInfo } from './perfInfo.ts';

/** The global object through which modules use the engine. The engine's own files get their dependencies passed in. */
export interface Engine extends ExternalModuleRegistry {
  bi: Pick<EngineBI, 'log' | 'logger' | 'captureBreadcrumb' | 'captureBreacdcrumb'>;
  createLoadmon: CreateLoadmon;
  moduleRegistry: ModuleRegistry;
  fetch: VopFetch['fetch'];
  state: State;
  apps: Apps;
  hooks: { useEngineObservable: UseEngineObservable };
}

declare global {
  /** Exists before the first module is created. */
  var engine: Engine;
  /** Exists from the first launch event on, for code that runs before there is an engine. */
  var _engineGlobal: { app: AppKind };
  var _getPerfInfo: typeof getPerfInfo;
  var _clearPerfInfo: typeof clearPerfInfo;
}

export const isEnginePublished = (): boolean => Object.hasOwn(globalThis, 'engine');

export function injectGlobalEngine(services: Omit<Engine, keyof ExternalModuleRegistry>): void {
  globalThis.engine = { ...services, ...services.moduleRegistry.externalAPI() };
  onTearDown(() => Reflect.deleteProperty(globalThis, 'engine'));
}
