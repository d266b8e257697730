import { type ScreenComponent, screens } from '@vop/platform';
import { createElement, type ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import type { AppKind } from '../base/appKind.ts';
import type { AppDefinition, EngineConfig } from './appDefinition.ts';
import type { EngineModule } from './engineModule.ts';
import { ModuleInitializer } from './ModuleInitializer.ts';
import { ModuleManager } from './ModuleManager.ts';
import { ModuleRegistry } from './ModuleRegistry.ts';
import { ModulesAPIHelper } from './ModulesAPIHelper.ts';
import { createModuleTables } from './moduleTables.ts';

/** An engine of these modules alone; `created` lists those that exist. */
function host(
  modules: Record<string, EngineModule>,
  options: {
    tables?: Partial<AppDefinition['moduleAPIJSON']>;
    config?: EngineConfig;
    app?: AppKind;
    isScreenBlocked?: () => boolean;
  } = {},
) {
  const created: string[] = [];
  const moduleGenerators = Object.fromEntries(
    Object.entries(modules).map(([name, module]) => [
      name,
      () =>
        function construct() {
          created.push(name);
          return module;
        } as unknown as new () => EngineModule,
    ]),
  );
  const loadmon = {
    appLoadingPhaseStart: vi.fn(),
    appLoadingPhaseFinish: vi.fn(),
    interactionStarted: vi.fn(),
    interactionEnded: vi.fn(),
  };
  const modulesAPIHelper = new ModulesAPIHelper(
    createModuleTables({ moduleGenerators, moduleAPIJSON: { biSources: {}, ...options.tables } }),
  );
  created.length = 0;
  const engineConfig = options.config ?? {};
  const moduleInitializer = new ModuleInitializer({
    modulesAPIHelper,
    engineConfig,
    loadmon,
    appConfig: { isUnderE2ETest: false },
    moduleGenerators,
  });
  const registry = new ModuleRegistry({
    modulesAPIHelper,
    moduleInitializer,
    isScreenBlocked: options.isScreenBlocked ?? (() => false),
  });
  const manager = new ModuleManager({
    moduleRegistry: registry,
    modulesAPIHelper,
    engineConfig,
    moduleInitializer,
    app: options.app ?? 'sigilforge',
    loadmon,
    refreshTabIcon: vi.fn(),
  });
  return { created, loadmon, moduleInitializer, registry, manager };
}

const Screen: ScreenComponent = ({ name }: { name?: string }) => createElement('p', null, name);

const Provider = ({ store, children }: { store: string; children?: ReactNode }) =>
  createElement('section', { id: store }, children);

let errors: MockInstance<typeof console.error>;
beforeEach(() => {
  errors = vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
});

test('a module is created when something of it is first asked for', () => {
  const { created, registry } = host({
    shop: {
      components: () => [{ id: 'shop.Cart', generator: () => Screen }],
      methods: () => [{ id: 'shop.add', generator: () => (one: number, other: number) => one + other }],
      observables: () => ({ total: { getter: () => 7, getById: (ids) => ids.join('/') } }),
    },
  });
  expect([registry.hasMethod('shop.add'), registry.hasComponent('shop.Cart')]).toEqual([true, true]);
  expect(created).toEqual([]);
  expect(registry.invoke('shop.add', 1, 2)).toBe(3);
  expect(registry.component('shop.Cart')).toBe(Screen);
  expect(registry.observable('total')?.value).toBe(7);
  expect(registry.observable('total')?.stubbedId('a').stubbedId('b').value).toBe('a/b');
  expect(created).toEqual(['shop']);
});

test('a missing id is logged and gives nothing', () => {
  const { registry } = host({});
  expect([registry.invoke('constructor'), registry.component('b.C'), registry.observable('d')]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  expect(errors.mock.calls).toEqual([
    ['ModuleRegistry.invoke constructor used but not yet registered'],
    ['ModuleRegistry.component b.C used but not yet registered'],
  ]);
});

test('the first registration of an id stays', () => {
  const { registry } = host({});
  registry.__registerMethod('core.answer', () => () => 'first');
  registry.__registerMethod('core.answer', () => () => 'second');
  expect(registry.invoke('core.answer')).toBe('first');
  expect(errors).toHaveBeenCalledWith('Method Id: core.answer already registered');
});

test('a broadcast reaches modules that exist, in order, past a failing one', () => {
  const heard: string[] = [];
  const listener = (prefix: string) => ({
    prefix: () => prefix,
    listeners: () => [{ id: 'news', callback: (text: string) => void heard.push(`${prefix}: ${text}`) }],
  });
  const { moduleInitializer, registry } = host({ one: listener('one'), two: listener('two'), late: listener('late') });
  registry.__addListener('news', () => {
    throw new Error('broken');
  });
  const handle = registry.__addListener('news', () => heard.push('engine'));
  moduleInitializer.ensureModuleCreated('one', registry, 'test');
  moduleInitializer.ensureModuleCreated('two', registry, 'test');
  registry.__registerListener('news', 'one', (text) => heard.push(`replaced: ${text}`));
  registry.__notifyListeners('news', 'hello');
  handle.remove();
  registry.__removeListener('news', 'two');
  registry.__notifyListeners('news', 'again');
  expect(heard).toEqual(['engine', 'replaced: hello', 'two: hello', 'replaced: again']);
});

test('engine services replace and remove listeners by their keys, and the offers of all modules', () => {
  const { registry } = host({});
  const { registerListener, removeListener, registerConsumedServices, sendBroadcast } =
    registry.asEngineModuleRegistry();
  const [first, second] = [vi.fn(), vi.fn()];
  registerListener('news', 'own', first);
  registerListener('news', 'own', second);
  sendBroadcast('news', 1);
  removeListener('news', 'own');
  sendBroadcast('news', 2);
  expect(first).not.toHaveBeenCalled();
  expect(second.mock.calls).toEqual([[1]]);

  registry._addConsumedServices({ greeting: [{ module: {}, value: 'hello' }] });
  registerConsumedServices({ greeting: [{ module: {}, value: 'good day' }] });
  expect(registry.getServiceConsumers('greeting')).toEqual(['good day']);
});

test('a module that fails while it registers keeps what it has registered', () => {
  const { loadmon, registry } = host({
    half: {
      components: () => [{ id: 'half.Screen', generator: () => Screen }],
      listeners: () => [],
      observables: () => ({ never: { getter: () => 1 } }),
    },
  });
  expect(registry.component('half.Screen')).toBe(Screen);
  expect(registry.observable('never')).toBeUndefined();
  expect(errors).toHaveBeenCalledWith('ERROR INITIALIZING MODULE', 'half', 'A module with listeners needs a prefix');
  expect(loadmon.appLoadingPhaseFinish).toHaveBeenLastCalledWith('initModule: half');
});

test('a module that cannot be constructed fails its caller, and is tried again', () => {
  const { moduleInitializer, registry } = host({});
  const create = () => moduleInitializer.ensureModuleCreated('gone', registry, 'test');
  for (let attempt = 0; attempt < 2; attempt++) {
    expect(create).toThrow(/^Error constructing module gone\. Message: "/);
  }
  expect(moduleInitializer.getInitializedModules().size).toBe(0);
});

test('gives a screen the store of its module', () => {
  const { registry } = host({});
  registry.__registerComponentAsScreen('a.Screen', () => Screen, 'cart', Provider);
  const Wrapped = registry.component('a.Screen')!;
  expect(renderToStaticMarkup(createElement(Wrapped, { name: 'outer', passProps: { name: 'inner' } }))).toBe(
    '<section id="cart"><p>inner</p></section>',
  );
});

test('a screen reaches the framework when it is first needed; a notice takes the place of a blocked one', async () => {
  const register = vi.spyOn(screens, 'register').mockImplementation(() => {});
  let isBlocked = false;
  const { registry } = host(
    { shop: { components: () => [{ id: 'shop.Cart', generator: () => Screen }] } },
    { isScreenBlocked: () => isBlocked },
  );
  registry.componentLazyRegistrator('nobody.Knows');
  registry.componentLazyRegistrator('shop.Cart');
  isBlocked = true;
  registry.componentLazyRegistrator('shop.Cart');
  const [open, blocked] = register.mock.calls.map(([, generator]) => generator());
  expect(register).toHaveBeenCalledTimes(2);
  expect(open).toBe(Screen);
  expect(blocked).not.toBe(Screen);
  expect(blocked?.preload).toBeTypeOf('function');
});

const tabs = (...ids: string[]) => ({ tabs: () => ids.map((id) => ({ id, screen: `${id}.Screen` })) });

test.each<{ app: AppKind; config: EngineConfig; shown: string[]; missing?: string }>([
  { app: 'sigilforge', config: {}, shown: ['a', 'b', 'home', 'unused', 'c'] },
  { app: 'sigilforge', config: { tabs: ['b', 'a'] }, shown: ['b', 'a'] },
  { app: 'sigilforge', config: { tabs: ['a', '+b'] }, shown: ['a'], missing: '+b' },
  { app: 'commons', config: { tabs: ['a', '+b', '++c'] }, shown: ['c', 'b', 'home', 'a'] },
  { app: 'commons', config: { tabs: ['a', '+b'], noDefaultTabs: true }, shown: ['b', 'a'] },
  { app: 'commons', config: { tabs: ['+home'] }, shown: ['home'] },
])('$app shows the tabs $shown for $config', ({ app, config, shown, missing }) => {
  const { manager } = host({ one: tabs('a', 'b', 'home', 'unused'), two: tabs('c') }, { app, config });
  expect(manager.getTabs().map(({ id }) => id)).toEqual(shown);
  expect(errors.mock.calls.flat()).toEqual(missing ? [`No module offers the tab "${missing}"`] : []);
});

test('drops the tabs of other apps', () => {
  const tab = { id: 'a', screen: 'a.Screen', apps: ['steward' as const] };
  const { manager } = host({ one: { getTabs: () => [tab], ...tabs('a') } }, { config: { tabs: ['a'] } });
  expect(manager.getTabs()).toEqual([]);
});

test('passes login on to every module that exists, past a failing one', async () => {
  const onLogin = vi.fn();
  const fail = async () => {
    throw new Error('later');
  };
  const { manager, loadmon } = host(
    {
      broken: {
        onLogin() {
          throw new Error('broken');
        },
      },
      slow: { onLogin: fail },
      fine: { onLogin },
      unused: { onLogin },
    },
    { tables: { eagerModules: ['broken', 'slow', 'fine'] } },
  );
  manager.initEagerModules();
  manager.onLogin();
  await vi.waitFor(() => expect(errors).toHaveBeenCalledTimes(2));
  expect(errors.mock.calls.map(([message]) => message)).toEqual([
    'Module broken threw error in onLogin',
    'Module slow threw error in onLogin',
  ]);
  expect(onLogin).toHaveBeenCalledTimes(1);
  expect(loadmon.interactionEnded).toHaveBeenLastCalledWith('modules-onLogin');
});

test.each([
  { hook: undefined, opens: true },
  { hook: () => true, opens: false },
  { hook: () => undefined, opens: false },
  { hook: async () => false, opens: true },
  { hook: () => Promise.reject(new Error('broken')), opens: false },
])('platformOpenApp gives $opens for the hook $hook', async ({ hook, opens }) => {
  const { manager } = host({ home: { platformOpenApp: hook } }, { config: { platformModule: 'home' } });
  expect(await manager.platformOpenApp()).toBe(opens);
});

test('links, modes and services lead to the modules that declare them', () => {
  const order = { linkPattern: 'shop/:id', pushNotificationCategories: ['order'], screenId: 'shop.Order' };
  const mode = { tabId: 'shop' };
  const { created, manager, registry } = host({
    shop: { deepLinks: () => [{ linkPattern: 'shop/:id' }, order], modes: () => ({ place: mode }) },
    tea: { consumedServices: () => ({ drinks: 'tea' }) },
    juice: { consumedServicesFunctions: () => ({ drinks: () => 'juice' }) },
  });
  const links = manager.getPartialLinkDefinitions();
  expect([links.length, manager.getModeList(), created]).toEqual([2, ['place'], []]);
  expect(manager.getFullDeepLinkDefinition(links[1]!)).toBe(order);
  expect(manager.getFullDeepLinkDefinition({ moduleName: 'shop', linkPattern: 'other' })).toBeUndefined();
  expect(manager.getMode('place')).toBe(mode);
  expect(registry.getServiceConsumers('drinks')).toEqual(['tea', 'juice']);
});
