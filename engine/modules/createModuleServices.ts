/*
 * Builds the four module services from one set of options and connects them, including the helper
 * and the initializer, which need each other.
 */
import type { AppConfig } from '../base/appConfig.ts';
import type { LoadmonLogger } from '../telemetry/loadmon/LoadmonLogger.ts';
import type { AppDefinition } from './appDefinition.ts';
import { ModuleInitializer } from './ModuleInitializer.ts';
import { ModuleManager } from './ModuleManager.ts';
import { ModuleRegistry } from './ModuleRegistry.ts';
import { ModulesAPIHelper } from './ModulesAPIHelper.ts';
import type { TabDescriptor } from './tabs.ts';

interface Options extends Pick<AppDefinition, 'app' | 'engineConfig' | 'moduleAPIJSON' | 'moduleGenerators'> {
  appConfig: Pick<AppConfig, 'isUnderE2ETest'>;
  loadmon: Pick<
    LoadmonLogger,
    'appLoadingPhaseStart' | 'appLoadingPhaseFinish' | 'interactionStarted' | 'interactionEnded'
  >;
  isScreenBlocked(id: string): boolean;
  /**
   * ModuleManager takes this function out of its object before calling it, so an implementation
   * can't rely on `this`.
   */
  refreshTabIcon(tab: TabDescriptor): Promise<void>;
}

export type ModuleServices = ReturnType<typeof createModuleServices>;

/** Creates the services that host the modules. */
export function createModuleServices(options: Options) {
  // The arrow function delays access to `moduleInitializer`, which is declared on the next line.
  // Reading it right here would throw a ReferenceError, so the helper's constructor must not call
  // the function.
  const modulesAPIHelper = new ModulesAPIHelper(options.moduleAPIJSON, () => moduleInitializer.getModules());
  const moduleInitializer = new ModuleInitializer({ ...options, modulesAPIHelper });
  const moduleRegistry = new ModuleRegistry({ ...options, modulesAPIHelper, moduleInitializer });
  const moduleManager = new ModuleManager({ ...options, modulesAPIHelper, moduleInitializer, moduleRegistry });
  return { modulesAPIHelper, moduleInitializer, moduleRegistry, moduleManager };
}
