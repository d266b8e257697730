import type { AppsTable } from '../base/Apps.ts';
import type { AppKind } from '../base/appKind.ts';
import type { EngineModule } from './engineModule.ts';

/** Turns the family's engine into one particular app. Compiled into the app, never changed while it runs. */
export interface AppDefinition {
  app: AppKind;
  engineConfig: EngineConfig;
  /**
   * Module name to what gives its class. The class is light, ids and generators only: it fetches its screens and
   * whatever else is heavy with `import()` when they are first used.
   */
  moduleGenerators: Record<string, () => new () => EngineModule>;
  moduleAPIJSON: ModuleAPITables;
  appsJsonInjectedConfig: AppsTable;
  env?: { visitorModeEnabled?: boolean };
}

export interface EngineConfig {
  /** Created first; answers the platform hooks. */
  platformModule?: string;
  /** Ids of the bottom tabs, in the order of display. When missing, all tabs of the modules. */
  tabs?: string[];
  modulesConfig?: Record<string, unknown>;
  /** Only for the app kind "commons", which has default tabs. */
  noDefaultTabs?: boolean;
}

/** What the modules do not declare themselves. */
export interface ModuleAPITables {
  eagerModules?: string[];
  /** The mode for links to a business that name no mode themselves. */
  defaultMode?: string;
  /** Analytics source, or source and name ("5:dashboard"), to the endpoint of the collection service. */
  biSources: Record<string, string>;
  dbSchemes?: DbSchemes;
}

export type DbSchemes = Record<string, { name: string; properties: object }[]>;
