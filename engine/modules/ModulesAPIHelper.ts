import type { ModuleAPITables } from './appDefinition.ts';

const own = <T>(table: Record<string, T>, id: string): T | undefined =>
  Object.hasOwn(table, id) ? table[id] : undefined;

/** Answers from the module API tables, without creating a module. */
export class ModulesAPIHelper {
  constructor(private readonly tables: ModuleAPITables) {}

  hasComponent = (id: string) => Object.hasOwn(this.tables.components, id);
  hasMethod = (id: string) => Object.hasOwn(this.tables.methods, id);
  hasObservable = (id: string) => Object.hasOwn(this.tables.observables, id);
  getModuleForComponent = (id: string) => own(this.tables.components, id);
  getModuleForMethod = (id: string) => own(this.tables.methods, id);
  getModuleForObservable = (id: string) => own(this.tables.observables, id);
  getModulesForConsumedService = (id: string) =>
    this.tables.consumedServices.filter(([service]) => service === id).map(([, module]) => module);
  getDeepLinkDefinitions = () => this.tables.deepLinks;
  getModuleForMode = (mode: string) => own(this.tables.modes, mode);
  getModeList = () => Object.keys(this.tables.modes);
  getDefaultMode = () => this.tables.defaultMode;
  getEagerModules = () => this.tables.eagerModules ?? [];
  getBISources = () => this.tables.biSources;
  getTabList = () => Object.keys(this.tables.tabs);
  getTabModules = () => Object.values(this.tables.tabs);
  getDbSchemes = () => this.tables.dbSchemes ?? {};
}
