/*
 * Answers what the app can show or open (tabs, links, modes, configuration) and passes app events
 * on to the modules. Offers are read through ModulesAPIHelper, while modules are created through
 * ModuleInitializer at the point where a tab, link, mode or hook needs them. Login, logout and
 * background changes reach just the modules that are initialized by then, and the platform hooks
 * go to the one configured platform module. Hooks run inside `callModule`, so a failing module is
 * logged and doesn't stop the caller.
 */
import { uniq } from 'es-toolkit';
import type { AppKind } from '../base/appKind.ts';
import type { LoadmonLogger } from '../telemetry/loadmon/LoadmonLogger.ts';
import type { EngineConfig } from './appDefinition.ts';
import { callModule, guardFunctions } from './callModule.ts';
import type { EngineModule } from './engineModule.ts';
import type { DeepLinkDefinition, ModeDefinition } from './links.ts';
import type { ModuleInitializer } from './ModuleInitializer.ts';
import type { ModuleRegistry } from './ModuleRegistry.ts';
import type { ModulesAPIHelper, Offer } from './ModulesAPIHelper.ts';
import type { TabDescriptor } from './tabs.ts';

interface Services {
  moduleRegistry: ModuleRegistry;
  modulesAPIHelper: ModulesAPIHelper;
  engineConfig: EngineConfig;
  moduleInitializer: ModuleInitializer;
  app: AppKind;
  loadmon: Pick<LoadmonLogger, 'interactionStarted' | 'interactionEnded'>;
  refreshTabIcon: (tab: TabDescriptor) => Promise<void>;
}

type Config = EngineConfig & Required<Pick<EngineConfig, 'tabs' | 'modulesConfig'>> & { modules: string[] };

type LifecycleHook = 'onLogin' | 'onLogout' | 'onAppSwitchToBackground' | 'onAppSwitchToForeground';

const COMMONS_TABS = ['home', 'chat', 'discovery', 'account'];

/** Sorts tabs by the number of "+" in their ids, most first, and removes the marks. */
const sortByPluses = (tabs: string[]): string[] => {
  // Splitting gives one more than the number of marks ("chat" 1, "chat+" 2), which doesn't affect
  // the order. Tabs with equal counts keep their given order because `toSorted` is stable.
  const pluses = (tab: string) => tab.split('+').length;
  return tabs.toSorted((a, b) => pluses(b) - pluses(a)).map((tab) => tab.replace(/\++/, ''));
};

/** Collects the tabs, links and modes of all modules, and calls their hooks. */
export class ModuleManager {
  constructor(private readonly services: Services) {}

  initEagerModules = (): void => {
    const { engineConfig, loadmon, modulesAPIHelper } = this.services;
    loadmon.interactionStarted('init-modules-initialization');
    this.create(engineConfig.platformModule, 'platform module');
    for (const name of modulesAPIHelper.getEagerModules()) this.create(name, 'eager module');
    loadmon.interactionEnded('init-modules-initialization');
  };

  /** The tabs to show, in the configured order. */
  getTabs = (): TabDescriptor[] => {
    for (const name of this.services.modulesAPIHelper.getTabModules()) this.create(name, 'tabs');
    const offers = this.getOfferedTabs();
    // Without `uniq`, two offers for the same id would appear four times: the id would be listed
    // twice, and each time `filter` would return both offers.
    return uniq(this.getTabIds(offers)).flatMap((id) => {
      const tabs = offers.filter((tab) => tab.id === id);
      // An id without an offer adds nothing to the result. The default tabs are exempt from the
      // error because they are listed whether or not a module offers them.
      if (tabs.length === 0 && !COMMONS_TABS.includes(id)) console.error(`No module offers the tab "${id}"`);
      return tabs;
    });
  };

  getAppConfig = <Key extends keyof Config>(key: Key): Config[Key] => {
    // The spread order matters: `engineConfig` replaces the empty `modulesConfig`, and the
    // computed `tabs` replace the configured ones. Nothing is cached, so each call asks the
    // modules for their tabs again.
    const config: Config = {
      modules: this.getPackageNamesOfRegisteredModules(),
      modulesConfig: {},
      ...this.services.engineConfig,
      tabs: this.getTabIds(this.getOfferedTabs()),
    };
    return config[key];
  };

  getModuleConfig = (name: string): unknown => this.services.engineConfig.modulesConfig?.[name];

  getPackageNamesOfRegisteredModules = (): string[] => this.services.moduleInitializer.getAllModuleNames();

  getPackageNamesOfInitializedModules = (): string[] => [
    ...this.services.moduleInitializer.getInitializedModules().keys(),
  ];

  getPartialLinkDefinitions = (): Offer<DeepLinkDefinition>[] =>
    this.services.modulesAPIHelper.getDeepLinkDefinitions();

  /** Creates the link's module, so only call this for a link that is about to open. */
  getFullDeepLinkDefinition = (link: Offer<DeepLinkDefinition>): DeepLinkDefinition | undefined => {
    // Checked before the creation below, so that a link for another app kind doesn't create its
    // module.
    if (!this.isForThisApp(link)) return undefined;
    this.create(link.moduleName, `deepLink: ${link.linkPattern}`);
    return link;
  };

  onLogin = (): void => {
    const { loadmon } = this.services;
    loadmon.interactionStarted('modules-onLogin');
    this.callInitializedModules('onLogin', (name, call) => {
      loadmon.interactionStarted(`modules-onLogin-${name}`);
      const result = call();
      loadmon.interactionEnded(`modules-onLogin-${name}`);
      // Passing the result on lets `callModule` catch a rejected promise. The interaction above
      // has already ended by then: it measures the hook up to its return, not until its promise
      // settles.
      return result;
    });
    loadmon.interactionEnded('modules-onLogin');
  };

  onLogout = (): void => {
    const { loadmon, modulesAPIHelper } = this.services;
    // The sign-in module has to delete what it knows about the user, but may not have been created since the last
    // restart.
    this.create(modulesAPIHelper.getModuleForMethod('vop.auth.logout'), 'logout');
    // The creation above has to come first, as the loop over initialized modules would otherwise
    // miss the sign-in module. Its time is not part of this interaction.
    loadmon.interactionStarted('modules-onLogout');
    this.callInitializedModules('onLogout');
    loadmon.interactionEnded('modules-onLogout');
  };

  getMode = (mode: string): ModeDefinition | undefined => {
    const name = this.services.modulesAPIHelper.getModuleForMode(mode);
    const module = this.create(name, `mode: ${mode}`);
    // The helper only finds the name of the module. The definition is read from the created
    // module, and is undefined if no module has the mode or if `modes` throws.
    const definition = name && callModule(name, 'modes', () => module?.modes?.()[mode]);
    return definition ? guardFunctions(name, definition) : undefined;
  };

  getModeList = (): string[] => this.services.modulesAPIHelper.getModeList();

  onAppSwitchToBackground = (): void => this.callInitializedModules('onAppSwitchToBackground');

  onAppSwitchToForeground = (): void => this.callInitializedModules('onAppSwitchToForeground');

  refreshTabIcon = (name: string): void => {
    const { modulesAPIHelper, refreshTabIcon } = this.services;
    this.create(name, 'refreshTabIcon');
    for (const tab of modulesAPIHelper.getTabs()) {
      // A module can have several tabs, and each is refreshed without waiting for the others. A
      // rejected refresh is logged here.
      if (tab.moduleName === name) refreshTabIcon(tab).catch(console.error);
    }
  };

  platformInit = (): void => {
    const module = this.getPlatformModule('platform init');
    callModule(this.platformModuleName, 'platformInit', () => module?.platformInit?.());
  };

  /** Resolves with true if the platform module has no such hook, or if the hook returns false. */
  platformOpenApp = async (...args: unknown[]): Promise<boolean> => {
    const module = this.getPlatformModule('platform openApp');
    if (!module?.platformOpenApp) return true;
    const result = await callModule(this.platformModuleName, 'platformOpenApp', () =>
      module.platformOpenApp?.(...args),
    );
    // An undefined result means that the hook failed, which `callModule` has logged, or that it
    // returned nothing. Both give false, so a broken hook isn't mistaken for one that returned
    // false.
    return result !== undefined && !result;
  };

  platformSiteSelectScreenId = (): string | undefined => {
    const module = this.getPlatformModule('platform siteSelectScreenId');
    return callModule(this.platformModuleName, 'platformSiteSelectScreenId', () =>
      module?.platformSiteSelectScreenId?.(),
    );
  };

  private create(name: string | undefined, reason: string): EngineModule | undefined {
    const { moduleInitializer, moduleRegistry } = this.services;
    return moduleInitializer.getInitializedModule(name, moduleRegistry, reason);
  }

  private get platformModuleName(): string {
    return this.services.engineConfig.platformModule ?? '';
  }

  private getPlatformModule(reason: string): EngineModule | undefined {
    // With no platform module configured, or one that isn't registered, the platform hooks do
    // nothing and `create` isn't called.
    const isKnown = this.getPackageNamesOfRegisteredModules().includes(this.platformModuleName);
    return isKnown ? this.create(this.platformModuleName, reason) : undefined;
  }

  /**
   * Without `apps`, an offer is for every app kind. An empty list matches none.
   */
  private isForThisApp = ({ apps }: { apps?: AppKind[] }): boolean => !apps || apps.includes(this.services.app);

  private getOfferedTabs(): TabDescriptor[] {
    const { modulesAPIHelper, moduleRegistry } = this.services;
    return modulesAPIHelper.getTabs().filter((tab) => {
      // Comes before the screen check, so that a tab meant for another app kind is dropped without
      // an error.
      if (!this.isForThisApp(tab)) return false;
      const hasScreen = moduleRegistry.hasComponent(tab.screen);
      if (!hasScreen) console.error(`The tab "${tab.id}" has no screen: no module offers "${tab.screen}"`);
      return hasScreen;
    });
  }

  private getTabIds(offers: TabDescriptor[]): string[] {
    const { app, engineConfig } = this.services;
    // The offered ids are used only if `tabs` is undefined. An empty configured list stays empty.
    const { tabs = offers.map(({ id }) => id), noDefaultTabs } = engineConfig;
    if (app !== 'commons') return tabs;
    // Marks can move a default tab forward. With `tabs` set to ["chat+"], the result is chat,
    // home, chat, discovery, account, and `getTabs` then drops the second chat.
    return sortByPluses(noDefaultTabs ? tabs : [...COMMONS_TABS, ...tabs]);
  }

  /** The other modules are called even if one fails. Promises that the hooks return are not awaited. */
  private callInitializedModules(
    hook: LifecycleHook,
    run: (name: string, call: () => unknown) => unknown = (_name, call) => call(),
  ): void {
    for (const [name, module] of this.services.moduleInitializer.getInitializedModules()) {
      // `run` is inside `callModule` too, so an error in it or in the hook ends the work for this
      // module only.
      callModule(name, hook, () => run(name, () => module[hook]?.()));
    }
  }
}
