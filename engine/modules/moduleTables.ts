/*
 * Builds the tables that tell which module offers each component, method, observable, tab, mode,
 * link and service. Every module is constructed and asked for its declarations, of which only ids
 * and module names are kept, except for links, which are copied with the module's name added.
 */
import type { AppDefinition, ModuleAPITables } from './appDefinition.ts';
import type { EngineModule } from './engineModule.ts';
import type { TabDescriptor } from './tabs.ts';

/**
 * An empty array from `getTabs` is an answer too, so `tabs` is not asked then.
 */
export const getModuleTabs = (module: EngineModule): TabDescriptor[] => module.getTabs?.() ?? module.tabs?.() ?? [];

const idsOf = (descriptors: { id: string }[] = []) => descriptors.map(({ id }) => id);

/** Asks every module what it offers. Each is created once for this alone; those that the engine hosts come later. */
export function createModuleTables({
  moduleGenerators,
  moduleAPIJSON,
}: Pick<AppDefinition, 'moduleGenerators' | 'moduleAPIJSON'>): ModuleAPITables {
  const modules = Object.entries(moduleGenerators).map(([name, getModule]) => {
    const Module = getModule();
    return { name, module: new Module() };
  });
  const withModule = (getIds: (module: EngineModule) => string[]) =>
    modules.flatMap(({ name, module }) => getIds(module).map((id): [string, string] => [id, name]));
  // If two modules offer the same id, the later one wins, because `Object.fromEntries` keeps the
  // last pair. Services stay pairs, so one name can have several consumers.
  const moduleById = (getIds: (module: EngineModule) => string[]) => Object.fromEntries(withModule(getIds));

  return {
    ...moduleAPIJSON,
    components: moduleById((module) => idsOf(module.components?.())),
    methods: moduleById((module) => idsOf(module.methods?.())),
    observables: moduleById((module) => Object.keys(module.observables?.() ?? {})),
    tabs: moduleById((module) => idsOf(getModuleTabs(module))),
    modes: moduleById((module) => Object.keys(module.modes?.() ?? {})),
    deepLinks: modules.flatMap(
      ({ name, module }) => module.deepLinks?.().map((link) => ({ ...link, moduleName: name })) ?? [],
    ),
    consumedServices: withModule((module) =>
      Object.keys({ ...module.consumedServices?.(), ...module.consumedServicesFunctions?.() }),
    ),
  };
}
