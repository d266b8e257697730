import type { AppsTable } from '../base/Apps.ts';
import type { AppKind } from '../base/appKind.ts';
import type { EngineModule } from './engineModule.ts';
import type { PartialLinkDefinition } from './links.ts';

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
  modules?: string[];
  /** Ids of the bottom tabs, in the order of display. */
  tabs?: string[];
  modulesConfig?: Record<string, unknown>;
  /** Only for the app kind "commons", which has default tabs. */
  noDefaultTabs?: boolean;
}

/** What each module offers, so that an id leads to its module before that module exists. */
export interface ModuleAPITables {
  /** Screen id to module name. */
  components: Record<string, string>;
  /** Method id to module name. */
  methods: Record<string, string>;
  /** Observable id to module name. */
  observables: Record<string, string>;
  deepLinks: PartialLinkDefinition[];
  eagerModules?: string[];
  /** Service id to the names of the modules that consume it. */
  consumedServices: Record<string, string[]>;
  modes: { modes: Record<string, string>; defaultMode?: string };
  /** Analytics source, or source and name ("5:dashboard"), to the endpoint of the collection service. */
  biSources: Record<string, string>;
  tabModules: string[];
  dbSchemes?: DbSchemes;
}

export type DbSchemes = Record<string, { name: string; properties: object }[]>;
