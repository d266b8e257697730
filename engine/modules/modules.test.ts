/*
 * Tests the module services against small fake modules written inline. Each test builds its own
 * engine with `createEngine`, which records constructor calls, and then drives the registry, the
 * manager or the initializer. `createModule` and `tabs` supply ready-made declarations where their
 * content does not matter. The errors that modules cause should be logged rather than thrown, so
 * `console.error` is replaced by a spy before each test and many tests compare its calls.
 */
import { type ScreenComponent, screens } from '@vop/platform';
import { mapValues } from 'es-toolkit';
import { createElement, type ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import type { AppKind } from '../base/appKind.ts';
import type { AppDefinition, EngineConfig } from './appDefinition.ts';
import { createModuleServices } from './createModuleServices.ts';
import type { EngineModule } from './engineModule.ts';

/** Creates an engine with only these modules. `constructed` lists the modules whose constructors were called. */
function createEngine(
  modules: Record<string, EngineModule>,
  options: {
    tables?: Partial<AppDefinition['moduleAPIJSON']>;
    config?: EngineConfig;
    app?: AppKind;
    isScreenBlocked?: () => boolean;
    onConstruct?: (name: string) => void;
  } = {},
) {
  const constructed: string[] = [];
  // Called with `new`, a function that returns an object yields that object instead of a fresh
  // one. The engine therefore works with the very module that the test passed in, while each
  // construction can still be counted.
  const moduleGenerators = Object.fromEntries(
    Object.entries(modules).map(([name, module]) => [
      name,
      () =>
        function construct() {
          // The name is recorded before `onConstruct` runs, so a constructor that throws is
          // counted as well.
          constructed.push(name);
          options.onConstruct?.(name);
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
  const { moduleInitializer, moduleManager, moduleRegistry } = createModuleServices({
    app: options.app ?? 'sigilforge',
    appConfig: { isUnderE2ETest: false },
    engineConfig: options.config ?? {},
    loadmon,
    moduleAPIJSON: { biSources: {}, ...options.tables },
    moduleGenerators,
    isScreenBlocked: options.isScreenBlocked ?? (() => false),
    refreshTabIcon: vi.fn(),
  });
  return { constructed, loadmon, moduleInitializer, manager: moduleManager, registry: moduleRegistry };
}

/**
 * Draws its `name` prop, so that a test can read from the markup which props arrived.
 */
const Screen: ScreenComponent = ({ name }: { name?: string }) => createElement('p', null, name);

/**
 * Shows the store as the section's id, which makes the value handed to the provider visible in
 * static markup.
 */
const Provider = ({ store, children }: { store: string; children?: ReactNode }) =>
  createElement('section', { id: store }, children);

let errors: MockInstance<typeof console.error>;
beforeEach(() => {
  // Keeps expected errors out of the output. The spy is new for each test, so a test sees just its
  // own errors.
  errors = vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
});

test('constructs a module once, and registers it when anything in it is first used', () => {
  const { constructed, manager, registry } = createEngine({
    shop: {
      components: () => [{ id: 'shop.Cart', generator: () => Screen }],
      methods: () => [{ id: 'shop.add', generator: () => (one: number, other: number) => one + other }],
      observables: () => ({ total: { getter: () => 7, getById: (ids) => ids.join('/') } }),
    },
  });
  // Asking whether an id exists must not create the module that offers it, which the next check
  // confirms with an empty list.
  expect([registry.hasMethod('shop.add'), registry.hasComponent('shop.Cart')]).toEqual([true, true]);
  expect(manager.getPackageNamesOfInitializedModules()).toEqual([]);
  // This call is the first use, so it creates and registers the module before it adds 1 and 2. The
  // lookups after it reuse the same instance.
  expect(registry.invoke('shop.add', 1, 2)).toBe(3);
  expect(registry.component('shop.Cart')).toBe(Screen);
  expect(registry.observable('total')?.value).toBe(7);
  // Each `stubbedId` adds one id to the path, so `getById` receives `['a', 'b']` and joins them to
  // "a/b".
  expect(registry.observable('total')?.stubbedId('a').stubbedId('b').value).toBe('a/b');
  expect(manager.getPackageNamesOfInitializedModules()).toEqual(['shop']);
  expect(constructed).toEqual(['shop']);
});

test('returns undefined for unknown ids, and logs those of methods and components', () => {
  const { registry } = createEngine({});
  // Plain objects inherit a member called `constructor`, so a lookup that did not check for own
  // keys would find something here instead of undefined.
  expect([registry.invoke('constructor'), registry.component('b.C'), registry.observable('d')]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  // Three lookups failed but two messages are expected, because an unknown observable is not
  // logged.
  expect(errors.mock.calls).toEqual([
    ['ModuleRegistry.invoke constructor used but not yet registered'],
    ['ModuleRegistry.component b.C used but not yet registered'],
  ]);
});

test('keeps the first registration of an id', () => {
  const { registry } = createEngine({});
  registry.__registerMethod('core.answer', () => () => 'first');
  // The second registration is logged and ignored. It does not throw, so the caller carries on.
  registry.__registerMethod('core.answer', () => () => 'second');
  expect(registry.invoke('core.answer')).toBe('first');
  expect(errors).toHaveBeenCalledWith('Method Id: core.answer already registered');
});

test('a broadcast reaches all initialized modules in order, even if a listener fails', () => {
  const heard: string[] = [];
  const listener = (prefix: string) => ({
    prefix: () => prefix,
    listeners: () => [{ id: 'news', callback: (text: string) => void heard.push(`${prefix}: ${text}`) }],
  });
  const { moduleInitializer, registry } = createEngine({
    one: listener('one'),
    two: listener('two'),
    late: listener('late'),
  });
  // Registered first, so that its error comes before all the other listeners have had their turn.
  registry.__addListener('news', () => {
    throw new Error('broken');
  });
  const handle = registry.__addListener('news', () => heard.push('engine'));
  // Only `one` and `two` are created. `late` declares the same listener but stays silent, because
  // a broadcast does not create modules.
  moduleInitializer.ensureModuleCreated('one', registry, 'test');
  moduleInitializer.ensureModuleCreated('two', registry, 'test');
  // A module's listeners are keyed by its prefix. This one therefore takes the place of the
  // callback of `one` and keeps its position before `two`.
  registry.__registerListener('news', 'one', (text) => heard.push(`replaced: ${text}`));
  registry.__notifyListeners('news', 'hello');
  // The handle removes the engine's listener, and the next line removes that of `two` by its key.
  // Only the replaced listener of `one` is left to hear "again".
  handle.remove();
  registry.__removeListener('news', 'two');
  registry.__notifyListeners('news', 'again');
  expect(heard).toEqual(['engine', 'replaced: hello', 'two: hello', 'replaced: again']);
});

test('engine services can replace and remove listeners by key, and replace all consumed services', () => {
  const { registry } = createEngine({});
  const { registerListener, removeListener, registerConsumedServices, sendBroadcast } =
    registry.asEngineModuleRegistry();
  const [first, second] = [vi.fn(), vi.fn()];
  registerListener('news', 'own', first);
  // The same event and key as above, so `second` replaces `first` instead of joining it.
  registerListener('news', 'own', second);
  sendBroadcast('news', 1);
  removeListener('news', 'own');
  // Sent after the removal, so `second` has heard 1 but not 2.
  sendBroadcast('news', 2);
  expect(first).not.toHaveBeenCalled();
  expect(second.mock.calls).toEqual([[1]]);

  registry._addConsumedServices({ greeting: [{ module: {}, value: 'hello' }] });
  // Replaces the whole list instead of appending to it. Otherwise "hello" would still come before
  // "good day".
  registerConsumedServices({ greeting: [{ module: {}, value: 'good day' }] });
  expect(registry.getServiceConsumers('greeting')).toEqual(['good day']);
});

/** Creates a module that offers one thing of each kind. */
const createModule = (name: string, heard: string[]) => ({
  // The prefix doubles as the key of the module's listeners, so two modules made here need
  // different names.
  prefix: () => name,
  components: () => [{ id: `${name}.Screen`, generator: () => Screen }],
  methods: () => [{ id: `${name}.method`, generator: () => () => name }],
  listeners: () => [{ id: 'news', callback: () => void heard.push(`${name}: news`) }],
  // Does nothing when it works, like `platformInit` below. Both are here so that the error test
  // can make them throw.
  registerBroadcasts: () => {},
  consumedServices: () => ({ names: name }),
  // Uses the same service name as `consumedServices`, so each module counts as two consumers of
  // `names`: one plain value and one value made by a function.
  consumedServicesFunctions: () => ({ names: () => `made by ${name}` }),
  observables: () => ({ [`${name}.observable`]: { getter: () => name } }),
  modes: () => ({ [`${name}.mode`]: { tabId: name } }),
  deepLinks: () => [{ linkPattern: name }],
  tabs: () => [{ id: name, screen: `${name}.Screen` }],
  platformInit: () => {},
  onLogin: () => void heard.push(`${name}: login`),
});

// The cases come from the keys of `createModule`, so a member added there is tested here without
// further changes. The constructor is not such a key and is listed separately.
test.each(['constructor', ...Object.keys(createModule('', []))])(
  'an error in the %s of a module only affects that module, is logged with its name, and is retried',
  (member) => {
    let isBroken = true;
    const mayThrow = (place: string) => {
      if (isBroken && place === member) throw new Error('not yet');
    };
    const heard: string[] = [];
    // Wraps every member so that it checks `isBroken` at the time of the call. Clearing the flag
    // later repairs the module inside the same engine, which is what makes the retry visible.
    const broken: EngineModule = mapValues(createModule('broken', heard), (original: () => unknown, name) => () => {
      mayThrow(name);
      return original() as never;
    });
    // `broken` comes first, so an error that escaped would also keep `fine` from being reached. It
    // is the platform module too, so that `platformInit` is called on it.
    const { constructed, manager, registry } = createEngine(
      { broken, fine: createModule('fine', heard) },
      {
        config: { platformModule: 'broken' },
        onConstruct: (name) => name === 'broken' && mayThrow('constructor'),
      },
    );
    const tryModules = () => {
      // Emptied in place, because the callbacks of both modules hold on to this same array.
      heard.length = 0;
      manager.platformInit();
      const tabs = manager.getTabs().map(({ id }) => id);
      const links = manager.getPartialLinkDefinitions().map(({ linkPattern }) => linkPattern);
      const services = registry.getServiceConsumers('names');
      const ofModules = ['broken', 'fine'].map((name) => [
        registry.component(`${name}.Screen`),
        registry.invoke(`${name}.method`),
        registry.observable(`${name}.observable`)?.value,
        manager.getMode(`${name}.mode`),
      ]);
      // Broadcasts and logins only reach initialized modules, so they come after the lookups
      // above, which initialize them.
      registry.__notifyListeners('news');
      manager.onLogin();
      // The array is copied because the next run empties the original, which would also change the
      // first result.
      return { tabs, links, services, ofModules, heard: [...heard] };
    };
    const working = (name: string) => [Screen, name, name, { tabId: name }];

    const first = tryModules();
    // Checks only that `fine` is present. What `broken` still delivers depends on the member that
    // fails, so exact lists would differ from case to case.
    expect(first.tabs).toContain('fine');
    expect(first.links).toContain('fine');
    expect(first.services).toEqual(expect.arrayContaining(['fine', 'made by fine']));
    expect(first.ofModules[1]).toEqual(working('fine'));
    expect(first.heard).toEqual(expect.arrayContaining(['fine: news', 'fine: login']));
    expect(errors.mock.calls.join()).toContain('broken');

    isBroken = false;
    errors.mockClear();
    // The second run uses the same engine. Now everything from `broken` must be there as well,
    // with its tab and link in their usual place before `fine`.
    expect(tryModules()).toEqual({
      tabs: ['broken', 'fine'],
      links: ['broken', 'fine'],
      services: expect.arrayContaining(['broken', 'made by broken', 'fine', 'made by fine']),
      ofModules: [working('broken'), working('fine')],
      heard: expect.arrayContaining(['broken: news', 'broken: login', 'fine: news', 'fine: login']),
    });
    expect(errors).not.toHaveBeenCalled();
    // `fine` must survive both runs as a single instance. The count for `broken` is not checked,
    // since a constructor that failed has to be called again.
    expect(constructed.filter((name) => name === 'fine')).toHaveLength(1);
  },
);

test('using a module retries the registrations that failed', () => {
  const listener = vi.fn();
  // Fails on the first call and returns the listener from the second call on.
  const listeners = vi
    .fn(() => [{ id: 'news', callback: listener }])
    .mockImplementationOnce(() => {
      throw new Error('not yet');
    });
  const { registry } = createEngine({
    shop: { methods: () => [{ id: 'shop.open', generator: () => () => 'open' }], prefix: () => 'shop', listeners },
  });
  // The method works although the listeners of its module could not be registered. The broadcast
  // that follows reaches the listener exactly once, so the retry does not register it twice.
  expect(registry.invoke('shop.open')).toBe('open');
  registry.__notifyListeners('news');
  expect(listener).toHaveBeenCalledTimes(1);
});

test('logs errors in the functions of declarations with the name of the module, and returns undefined', async () => {
  // Hides the imported `screens` within this test. The same failing function serves as generator,
  // getter and `screens` member.
  const screens = () => {
    throw new Error('broken');
  };
  const { manager, registry } = createEngine({
    shop: {
      // Includes the component `shop.Screen`, because a tab whose screen no module offers would be
      // left out and its icon could not be tested.
      components: () => [...tabs('shop').components(), { id: 'shop.Cart', generator: screens }],
      observables: () => ({ total: { getter: screens } }),
      tabs: () => [{ id: 'shop', screen: 'shop.Screen', icon: () => Promise.reject(new Error('broken')) }],
      deepLinks: () => [{ linkPattern: 'shop', screens }],
      modes: () => ({ place: { tabId: 'shop', screens } }),
    },
  });
  const [tab] = manager.getTabs();
  const [link] = manager.getPartialLinkDefinitions();
  // The icon rejects instead of throwing, so this covers errors that arrive asynchronously. The
  // declarations below fail synchronously.
  expect(await (tab!.icon as () => unknown)()).toBeUndefined();
  expect(link!.screens!({})).toBeUndefined();
  expect(manager.getMode('place')!.screens!({})).toBeUndefined();
  expect(registry.observable('total')!.value).toBeUndefined();
  expect(registry.component('shop.Cart')).toBeUndefined();
  // The messages appear in the order of the calls above. The last one was logged as an Error
  // object, which is why its text starts with "Error: " once it is turned into a string.
  expect(errors.mock.calls.map(([message]) => String(message))).toEqual([
    'Module shop threw error in icon',
    'Module shop threw error in screens',
    'Module shop threw error in screens',
    'Module shop threw error in getter',
    'Error: Module shop threw error in the generator of shop.Cart',
  ]);
});

test('tabs, links, modes and observables can be instances of a class', () => {
  class Declaration {
    /**
     * A private field can only be read through the real instance. A spread copy would lose the
     * getter and the methods, and calling them on another object would throw.
     */
    readonly #screen = 'shop.Screen';
    id = 'shop';
    linkPattern = 'shop';
    tabId = 'shop';
    get screen() {
      return this.#screen;
    }
    screens() {
      return [{ id: this.#screen }];
    }
    getter() {
      return this.#screen;
    }
  }
  const { manager, registry } = createEngine({
    shop: {
      ...tabs('shop'),
      // Frozen, so code that tried to wrap the tab's functions by assigning to it would fail. This
      // list overrides the one spread in above, which is there for its component.
      tabs: () => [Object.freeze(new Declaration())],
      deepLinks: () => [new Declaration()],
      modes: () => ({ place: new Declaration() }),
      observables: () => ({ screen: new Declaration() }),
    },
  });
  const opened = [{ id: 'shop.Screen' }];
  expect(manager.getTabs()[0]?.screen).toBe('shop.Screen');
  expect(manager.getPartialLinkDefinitions()[0]?.screens?.({})).toEqual(opened);
  expect(manager.getMode('place')?.screens?.({})).toEqual(opened);
  expect(registry.observable('screen')?.value).toBe('shop.Screen');
});

test('a module can use the engine in its constructor and in its declarations', () => {
  const answers: unknown[] = [];
  const { registry } = createEngine(
    {
      curious: {
        components: () => [{ id: 'curious.Screen', generator: () => Screen }],
        methods: () => {
          // Runs while the engine is still collecting the methods of `curious`. Calls back into
          // the registry must neither loop forever nor fail.
          answers.push(registry.hasMethod('unknown.method'), registry.invoke('other.name'));
          // Asks for a component of the very module whose declarations are being read.
          answers.push(registry.component('curious.Screen'));
          return [{ id: 'curious.name', generator: () => () => 'curious' }];
        },
      },
      other: { methods: () => [{ id: 'other.name', generator: () => () => 'other' }] },
    },
    { onConstruct: (name) => name === 'curious' && answers.push(registry.invoke('other.name')) },
  );
  expect(registry.invoke('curious.name')).toBe('curious');
  // Compared as a set, because the test does not fix how often `methods` is called. What counts is
  // that no answer was undefined.
  expect(new Set(answers)).toEqual(new Set(['other', false, Screen]));
  expect(errors).not.toHaveBeenCalled();
});

test("wraps a screen in its store's provider", () => {
  const { registry } = createEngine({});
  registry.__registerComponentAsScreen('a.Screen', () => Screen, 'cart', Provider);
  const Wrapped = registry.component('a.Screen')!;
  // `name` is given twice. The value in `passProps` wins, so "inner" is drawn, and the store
  // "cart" shows up as the section's id.
  expect(renderToStaticMarkup(createElement(Wrapped, { name: 'outer', passProps: { name: 'inner' } }))).toBe(
    '<section id="cart"><p>inner</p></section>',
  );
});

test('registers a screen when it is first needed, and replaces a blocked one with an error screen', async () => {
  const register = vi.spyOn(screens, 'register').mockImplementation(() => {});
  let isBlocked = false;
  const { registry } = createEngine(
    { shop: { components: () => [{ id: 'shop.Cart', generator: () => Screen }] } },
    { isScreenBlocked: () => isBlocked },
  );
  // No module offers this screen, so nothing is registered. That leaves two registrations for
  // three requests.
  registry.componentLazyRegistrator('unknown.Screen');
  registry.componentLazyRegistrator('shop.Cart');
  isBlocked = true;
  registry.componentLazyRegistrator('shop.Cart');
  // Both generators run while `isBlocked` is true, yet the first still returns the real screen.
  // The choice is therefore made at registration and not when the screen is drawn.
  const [open, blocked] = register.mock.calls.map(([, generator]) => generator());
  expect(register).toHaveBeenCalledTimes(2);
  expect(open).toBe(Screen);
  expect(blocked).not.toBe(Screen);
  expect(blocked?.preload).toBeTypeOf('function');
});

/**
 * Tests further up use this too. That works because their callbacks run after the whole file has
 * been loaded.
 */
const tabs = (...ids: string[]) => ({
  components: () => ids.map((id) => ({ id: `${id}.Screen`, generator: () => Screen })),
  tabs: () => ids.map((id) => ({ id, screen: `${id}.Screen` })),
});

// Without a list, all tabs appear in the order of the modules. In `commons`, more plus signs move
// a tab further forward: `++c`, `+b`, the default `home`, then plain `a`. `noDefaultTabs` drops
// `home`, and naming it explicitly does not show it twice. In `sigilforge`, the plus is part of
// the id, so "+b" is not found.
test.each<{ app: AppKind; config: EngineConfig; shown: string[]; missing?: string }>([
  { app: 'sigilforge', config: {}, shown: ['a', 'b', 'home', 'unused', 'c'] },
  { app: 'sigilforge', config: { tabs: ['b', 'a'] }, shown: ['b', 'a'] },
  { app: 'sigilforge', config: { tabs: ['a', '+b'] }, shown: ['a'], missing: '+b' },
  { app: 'commons', config: { tabs: ['a', '+b', '++c'] }, shown: ['c', 'b', 'home', 'a'] },
  { app: 'commons', config: { tabs: ['a', '+b'], noDefaultTabs: true }, shown: ['b', 'a'] },
  { app: 'commons', config: { tabs: ['+home'] }, shown: ['home'] },
])('$app shows the tabs $shown for $config', ({ app, config, shown, missing }) => {
  const { manager } = createEngine({ one: tabs('a', 'b', 'home', 'unused'), two: tabs('c') }, { app, config });
  expect(manager.getTabs().map(({ id }) => id)).toEqual(shown);
  expect(errors.mock.calls.flat()).toEqual(missing ? [`No module offers the tab "${missing}"`] : []);
});

test('leaves out a tab if no module offers its screen', () => {
  const { manager } = createEngine({ one: tabs('a'), two: { tabs: () => [{ id: 'b', screen: 'b.Screen' }] } });
  expect(manager.getTabs()).toMatchObject([{ id: 'a' }]);
  expect(errors).toHaveBeenCalledWith('The tab "b" has no screen: no module offers "b.Screen"');
});

test('each app can get a tab from a different module, and modules can add tabs later', () => {
  const forApp = (screen: string, app: AppKind): EngineModule => ({
    ...tabs(screen),
    // Takes precedence over the `tabs` member from the spread. Both modules use the id `home`, and
    // `apps` decides which of them is shown.
    getTabs: () => [{ id: 'home', screen: `${screen}.Screen`, apps: [app] }],
  });
  let isLate = false;
  const { manager } = createEngine({
    one: forApp('one', 'sigilforge'),
    two: forApp('two', 'steward'),
    late: { ...tabs('late'), tabs: () => (isLate ? tabs('late').tabs() : []) },
  });
  expect(manager.getTabs()).toMatchObject([{ id: 'home', screen: 'one.Screen' }]);
  // The tabs must be asked for again on each call. A list kept from the first call would lack the
  // late tab.
  isLate = true;
  expect(manager.getTabs()).toMatchObject([{ screen: 'one.Screen' }, { screen: 'late.Screen' }]);
});

test('calls onLogin on all initialized modules, even if one fails', async () => {
  const onLogin = vi.fn();
  // Rejects only after `onLogin` has returned, so a plain try and catch around the call would miss
  // it.
  const fail = async () => {
    throw new Error('later');
  };
  const { manager, loadmon } = createEngine(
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
  // `unused` is not among the eager modules and stays uninitialized. It shares its spy with
  // `fine`, so a single call proves that it was skipped.
  manager.initEagerModules();
  manager.onLogin();
  // The error of `slow` arrives later than that of `broken`, hence the wait.
  await vi.waitFor(() => expect(errors).toHaveBeenCalledTimes(2));
  expect(errors.mock.calls.map(([message]) => message)).toEqual([
    'Module broken threw error in onLogin',
    'Module slow threw error in onLogin',
  ]);
  expect(onLogin).toHaveBeenCalledTimes(1);
  expect(loadmon.interactionEnded).toHaveBeenLastCalledWith('modules-onLogin');
});

// Among these hooks, only a missing one and one that resolves with false give true. Returning
// nothing counts as having opened something, and so does a failure.
test.each([
  { hook: undefined, opens: true },
  { hook: () => true, opens: false },
  { hook: () => undefined, opens: false },
  { hook: async () => false, opens: true },
  { hook: () => Promise.reject(new Error('broken')), opens: false },
])('platformOpenApp resolves with $opens for the hook $hook', async ({ hook, opens }) => {
  const { manager } = createEngine({ home: { platformOpenApp: hook } }, { config: { platformModule: 'home' } });
  expect(await manager.platformOpenApp()).toBe(opens);
});

test('finds the modules that declare links, modes and services', () => {
  const order = { linkPattern: 'shop/:id', pushNotificationCategories: ['order'], screenId: 'shop.Order' };
  const mode = { tabId: 'shop' };
  const { manager, registry } = createEngine({
    shop: {
      // The first two links share a pattern and the last two differ only in `apps`, so the pattern
      // alone cannot identify a definition.
      deepLinks: () => [{ linkPattern: 'shop/:id' }, order, { ...order, apps: ['steward'] }],
      modes: () => ({ place: mode }),
    },
    tea: { consumedServices: () => ({ drinks: 'tea' }) },
    juice: { consumedServicesFunctions: () => ({ drinks: () => 'juice' }) },
  });
  const links = manager.getPartialLinkDefinitions();
  expect([links.length, manager.getModeList()]).toEqual([3, ['place']]);
  // This link is for another app. It is part of the partial list but has no full definition here,
  // and asking for it does not create the module.
  expect(manager.getFullDeepLinkDefinition(links[2]!)).toBeUndefined();
  expect(manager.getPackageNamesOfInitializedModules()).toEqual([]);
  // Must find the second declaration and not the first one with the same pattern. This lookup does
  // create the module.
  expect(manager.getFullDeepLinkDefinition(links[1]!)).toMatchObject(order);
  expect(manager.getPackageNamesOfInitializedModules()).toEqual(['shop']);
  expect(manager.getMode('place')).toEqual(mode);
  // The consumers come in the order of the modules, and a function contributes its result instead
  // of itself.
  expect(registry.getServiceConsumers('drinks')).toEqual(['tea', 'juice']);
});
