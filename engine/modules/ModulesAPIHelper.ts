/*
 * Asks the modules what they declare and finds the module behind an id. Lookups by id go through
 * `getIds` and `findModule`, while tabs and links go through `getOffers`, which returns whole
 * declarations. Both rely on `collect`, which calls each module through `callModule` and skips
 * calls that are already running. A few settings come straight from the app's tables instead.
 */
import { uniq } from 'es-toolkit';
import type { ModuleAPITables } from './appDefinition.ts';
import { callModule, guardFunctions } from './callModule.ts';
import type { EngineModule } from './engineModule.ts';

/** What a module offers, with the module's name. */
export type Offer<T> = T & { moduleName: string };

const idsOf = (descriptors: { id: string }[] = []) => descriptors.map(({ id }) => id);

const offeredIds = {
  components: (module: EngineModule) => idsOf(module.components?.()),
  methods: (module: EngineModule) => idsOf(module.methods?.()),
  observables: (module: EngineModule) => Object.keys(module.observables?.() ?? {}),
  modes: (module: EngineModule) => Object.keys(module.modes?.() ?? {}),
  // Merging both maps lists an id once even if the module offers a value and a function for it.
  consumedServices: (module: EngineModule) =>
    Object.keys({ ...module.consumedServices?.(), ...module.consumedServicesFunctions?.() }),
};

type Kind = keyof typeof offeredIds;

/** Knows which module offers what. Asks the modules every time, because they may offer more after a sign-in. */
export class ModulesAPIHelper {
  private readonly runningCalls = new Set<string>();

  constructor(
    private readonly tables: ModuleAPITables,
    private readonly getModules: () => Iterable<[name: string, module: EngineModule]>,
  ) {}

  hasComponent = (id: string) => this.getModuleForComponent(id) !== undefined;
  hasMethod = (id: string) => this.getModuleForMethod(id) !== undefined;
  hasObservable = (id: string) => this.getModuleForObservable(id) !== undefined;
  getModuleForComponent = (id: string) => this.findModule('components', id);
  getModuleForMethod = (id: string) => this.findModule('methods', id);
  getModuleForObservable = (id: string) => this.findModule('observables', id);
  /**
   * Unlike the lookups that stop at the first match, this returns every module that offers the
   * service.
   */
  getModulesForConsumedService = (id: string) =>
    [...this.getIds('consumedServices')].filter(([, ids]) => ids.includes(id)).map(([name]) => name);
  getDeepLinkDefinitions = () => this.getOffers('deepLinks', (module) => module.deepLinks?.());
  getModuleForMode = (mode: string) => this.findModule('modes', mode);
  getModeList = () => [...this.getIds('modes')].flatMap(([, ids]) => ids);
  getDefaultMode = () => this.tables.defaultMode;
  getEagerModules = () => this.tables.eagerModules ?? [];
  getBISources = () => this.tables.biSources;
  getTabs = () => this.getOffers('tabs', (module) => module.getTabs?.() ?? module.tabs?.());
  getTabModules = () => uniq(this.getTabs().map(({ moduleName }) => moduleName));
  getDbSchemes = () => this.tables.dbSchemes ?? {};

  private getIds = (kind: Kind) => this.collect(kind, offeredIds[kind]);

  private findModule(kind: Kind, id: string): string | undefined {
    // If several modules offer the id, the first one wins. `collect` is a generator, so the
    // modules after it aren't asked.
    for (const [name, ids] of this.getIds(kind)) if (ids.includes(id)) return name;
  }

  private getOffers<T extends object>(kind: string, read: (module: EngineModule) => T[] | undefined): Offer<T>[] {
    // The name is written last and replaces any `moduleName` in the offer itself.
    const results = this.collect(kind, (module, moduleName) =>
      read(module)?.map((offer) => ({ ...guardFunctions(moduleName, offer), moduleName })),
    );
    return [...results].flatMap(([, offers]) => offers);
  }

  private *collect<T>(
    kind: string,
    read: (module: EngineModule, name: string) => T | undefined,
  ): Generator<[name: string, result: T]> {
    for (const [name, module] of this.getModules()) {
      // The module may call the engine, which would then call the module again.
      const call = `${kind} of ${name}`;
      // If `methods` of a module calls `engine.hasMethod`, the nested search skips that module and
      // still asks the others.
      if (this.runningCalls.has(call)) continue;
      this.runningCalls.add(call);
      const result = callModule(name, kind, () => read(module, name));
      // Runs even after an error, because `callModule` catches it. It has to precede the `yield`,
      // since a caller that stops early never resumes the code after it.
      this.runningCalls.delete(call);
      // Skips modules that failed or have no such list. An empty list still passes.
      if (result) yield [name, result];
    }
  }
}
