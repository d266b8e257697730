import type { AppsTable } from '../base/Apps.ts';
import type { AppKind } from '../base/appKind.ts';
import type { EngineModule } from './engineModule.ts';

/** Turns the family's engine into one particular app. Part of the build, so it never changes while the app runs. */
export interface AppDefinition {
  app: AppKind;
  engineConfig: EngineConfig;
  /**
   * Maps module names to functions that return the module's class. Keep the class small: only ids and generators. Load
   * screens and other large code with `import()` on first use.
   */
  moduleGenerators: Record<string, () => new () => EngineModule>;
  moduleAPIJSON: ModuleAPITables;
  appsJsonInjectedConfig: AppsTable;
  env?: { visitorModeEnabled?: boolean };
}

export interface EngineConfig {
  /** This module is created first. The platform hooks are only called on it. */
  platformModule?: string;
  /** Ids of the bottom tabs, in display order. Defaults to the tabs of all modules. */
  tabs?: string[];
  modulesConfig?: Record<string, unknown>;
  /** Only for the app kind "commons", which has default tabs. */
  noDefaultTabs?: boolean;
}

/** Settings that modules don't declare themselves. */
export interface ModuleAPITables {
  eagerModules?: string[];
  /** The mode for links to a business that don't specify one. */
  defaultMode?: string;
  /** Maps analytics sources, optionally with a name ("5:dashboard"), to endpoints of the analytics server. */
  biSources: Record<string, string>;
  dbSchemes?: DbSchemes;
}

export type DbSchemes = Record<string, { name: string; properties: object }[]>;
