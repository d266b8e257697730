import { difference, isEqual, uniq } from 'es-toolkit';
import type { AppKind } from '../base/appKind.ts';
import type { LoadmonLogger } from '../telemetry/loadmon/LoadmonLogger.ts';
import type { EngineConfig } from './appDefinition.ts';
import type { EngineModule } from './engineModule.ts';
import type { DeepLinkDefinition, ModeDefinition, PartialLinkDefinition } from './links.ts';
import type { ModuleInitializer } from './ModuleInitializer.ts';
import type { ModuleRegistry } from './ModuleRegistry.ts';
import type { ModulesAPIHelper } from './ModulesAPIHelper.ts';
import { getModuleTabs } from './moduleTables.ts';
import type { TabDescriptor } from './tabs.ts';

interface Options {
  moduleRegistry: ModuleRegistry;
  modulesAPIHelper: ModulesAPIHelper;
  engineConfig: EngineConfig;
  moduleInitializer: ModuleInitializer;
  app: AppKind;
  loadmon: Pick<LoadmonLogger, 'interactionStarted' | 'interactionEnded'>;
  /** Draws the tab's icon anew. */
  refreshTabIcon: (tab: TabDescriptor) => Promise<void>;
}

type LifecycleHook = 'onLogin' | 'onLogout' | 'onAppSwitchToBackground' | 'onAppSwitchToForeground';

const COMMONS_TABS = ['home', 'chat', 'discovery', 'account'];

/** Tabs marked with "+" come first, the more the earlier; the marks are then dropped. */
const byPluses = (tabs: string[]): string[] => {
  const pluses = (tab: string) => tab.split('+').length;
  return tabs.toSorted((a, b) => pluses(b) - pluses(a)).map((tab) => tab.replace(/\++/, ''));
};

/** What the engine asks of all modules together: their tabs, links and modes, and the hooks that they are called by. */
export class ModuleManager {
  private readonly config: EngineConfig &
    Required<Pick<EngineConfig, 'tabs' | 'modulesConfig'>> & { modules: string[] };
  private readonly moduleRegistry: ModuleRegistry;
  private readonly modulesAPIHelper: ModulesAPIHelper;
  private readonly moduleInitializer: ModuleInitializer;
  private readonly app: AppKind;
  private readonly loadmon: Options['loadmon'];
  private readonly drawTabIcon: Options['refreshTabIcon'];

  constructor(options: Options) {
    this.moduleRegistry = options.moduleRegistry;
    this.modulesAPIHelper = options.modulesAPIHelper;
    this.moduleInitializer = options.moduleInitializer;
    this.loadmon = options.loadmon;
    this.drawTabIcon = options.refreshTabIcon;
    this.app = options.app;
    this.config = {
      modules: this.moduleInitializer.getAllModuleNames(),
      modulesConfig: {},
      ...options.engineConfig,
      tabs: this.createTabConfig(options.engineConfig),
    };
  }

  initEagerModules = (): void => {
    this.loadmon.interactionStarted('init-modules-initialization');
    this.create(this.config.platformModule, 'platform module');
    for (const name of this.modulesAPIHelper.getEagerModules()) this.create(name, 'eager module');
    this.loadmon.interactionEnded('init-modules-initialization');
  };

  /** The tabs to show, in the configured order. */
  getTabs = (): TabDescriptor[] => {
    for (const name of this.modulesAPIHelper.getTabModules()) this.create(name, 'tabs');
    const tabs = [...this.moduleInitializer.getInitializedModules().values()]
      .flatMap(getModuleTabs)
      .filter(this.isForThisApp);
    return uniq(this.config.tabs).flatMap((id) => tabs.filter((tab) => tab.id === id));
  };

  getAppConfig = <Key extends keyof ModuleManager['config']>(key: Key) => this.config[key];

  getModuleConfig = (name: string): unknown => this.config.modulesConfig[name];

  getPackageNamesOfRegisteredModules = (): string[] => this.moduleInitializer.getAllModuleNames();

  getPackageNamesOfInitializedModules = (): string[] => [...this.moduleInitializer.getInitializedModules().keys()];

  getPartialLinkDefinitions = (): PartialLinkDefinition[] => this.modulesAPIHelper.getDeepLinkDefinitions();

  /** Asks the module that owns the link for its whole definition. */
  getFullDeepLinkDefinition = (partial: PartialLinkDefinition): DeepLinkDefinition | undefined => {
    const module = this.create(partial.moduleName, `deepLink: ${partial.linkPattern}`);
    return module
      ?.deepLinks?.()
      .filter(this.isForThisApp)
      .find(
        (full) =>
          isEqual(full.externalPatterns, partial.externalPatterns) &&
          isEqual(full.linkPattern, partial.linkPattern) &&
          isEqual(full.pushNotificationCategories, partial.pushNotificationCategories),
      );
  };

  onLogin = (): void => {
    this.loadmon.interactionStarted('modules-onLogin');
    this.callInitializedModules('onLogin', (name, call) => {
      this.loadmon.interactionStarted(`modules-onLogin-${name}`);
      call();
      this.loadmon.interactionEnded(`modules-onLogin-${name}`);
    });
    this.loadmon.interactionEnded('modules-onLogin');
  };

  onLogout = (): void => {
    // The sign-in module has to delete what it knows about the user, but may not have been created since the last
    // restart.
    this.create(this.modulesAPIHelper.getModuleForMethod('vop.auth.logout'), 'logout');
    this.loadmon.interactionStarted('modules-onLogout');
    this.callInitializedModules('onLogout');
    this.loadmon.interactionEnded('modules-onLogout');
  };

  getMode = (mode: string): ModeDefinition | undefined =>
    this.create(this.modulesAPIHelper.getModuleForMode(mode), `mode: ${mode}`)?.modes?.()[mode];

  getModeList = (): string[] => this.modulesAPIHelper.getModeList();

  onAppSwitchToBackground = (): void => this.callInitializedModules('onAppSwitchToBackground');

  onAppSwitchToForeground = (): void => this.callInitializedModules('onAppSwitchToForeground');

  refreshTabIcon = (name: string): void => {
    const module = this.create(name, 'refreshTabIcon');
    for (const tab of module ? getModuleTabs(module) : []) {
      this.drawTabIcon(tab).catch(console.error);
    }
  };

  platformInit = (): void => {
    this.getPlatformModule('platform init')?.platformInit?.();
  };

  /** True if the platform module has no such hook, or if the hook answers false. */
  platformOpenApp = async (...args: unknown[]): Promise<boolean> => {
    const module = this.getPlatformModule('platform openApp');
    if (!module?.platformOpenApp) return true;
    try {
      const answer = await module.platformOpenApp(...args);
      return answer !== undefined && !answer;
    } catch {
      return false;
    }
  };

  platformSiteSelectScreenId = (): string | undefined =>
    this.getPlatformModule('platform siteSelectScreenId')?.platformSiteSelectScreenId?.();

  private create(name: string | undefined, reason: string): EngineModule | undefined {
    return this.moduleInitializer.getInitializedModule(name, this.moduleRegistry, reason);
  }

  private getPlatformModule(reason: string): EngineModule | undefined {
    const { platformModule } = this.config;
    const isKnown = platformModule && this.moduleInitializer.getAllModuleNames().includes(platformModule);
    return isKnown ? this.create(platformModule, reason) : undefined;
  }

  private isForThisApp = ({ apps }: { apps?: AppKind[] }): boolean => !apps || apps.includes(this.app);

  private createTabConfig({ tabs = this.modulesAPIHelper.getTabList(), noDefaultTabs }: EngineConfig): string[] {
    const ids = this.app === 'commons' ? byPluses(noDefaultTabs ? tabs : [...COMMONS_TABS, ...tabs]) : tabs;
    for (const id of difference(ids, [...this.modulesAPIHelper.getTabList(), ...COMMONS_TABS])) {
      console.error(`No module offers the tab "${id}"`);
    }
    return ids;
  }

  /** The other modules are called even if one fails. Promises that the hooks return are not awaited. */
  private callInitializedModules(
    hook: LifecycleHook,
    run: (name: string, call: () => void) => void = (_name, call) => call(),
  ): void {
    for (const [name, module] of this.moduleInitializer.getInitializedModules()) {
      const report = (error: unknown) => console.error(`Module ${name} threw error in ${hook}`, error);
      try {
        run(name, () => void Promise.resolve(module[hook]?.()).catch(report));
      } catch (error) {
        report(error);
      }
    }
  }
}
