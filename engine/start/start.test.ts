/*
 * Runs the engine's whole start, from `run` to the first root screen, on the platform package's
 * simulated phone. Before each test, `screens.onLaunched` is replaced so that the listener ends up
 * in `launchEvent`, and `screens.setRoot` so that it only records screen ids in `roots`. A test
 * calls `run` first, because that sets `launchEvent`, then fires the event and polls, since the
 * start goes on asynchronously. The global `engine` and `fetch` outlive a test unless `tearDown`
 * removes them.
 */
import { appWindows, device, type Layout, Linking, phone, screens } from '@vop/platform';
import { DeviceEventEmitter } from 'react-native';
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import type { Hosts } from '../base/hosts.ts';
import { tearDown } from '../base/tearDown.ts';
import type { AppDefinition } from '../modules/appDefinition.ts';
import type { EngineModule } from '../modules/engineModule.ts';
import { formatMark, SIGN_OUT_PENDING } from '../state/session/mark.ts';
import { run } from './run.ts';

const origin = 'https://app.test';
const hosts: Hosts = {
  apps: origin,
  web: origin,
  users: origin,
  account: origin,
  content: origin,
  site: origin,
  support: origin,
  analytics: `${origin}/collect`,
  connectivityCheck: `${origin}/`,
  mainDomain: 'app.test',
  serviceDomains: ['app.test'],
  media: `${origin}/media`,
  maps: `${origin}/maps`,
  sensor: { applicationId: 'test', collector: origin, scriptHost: origin },
  captchaDone: 'captcha-done.invalid',
};

class SignIn implements EngineModule {
  components = () => [{ id: 'vop.auth.LoginRoot', generator: () => () => null }];
}

const definition = (home: EngineModule): AppDefinition => ({
  app: 'sigilforge',
  engineConfig: { platformModule: 'home' },
  moduleGenerators: {
    home: () =>
      function construct() {
        // A constructor that returns an object makes `new` yield that object, so the engine works
        // with the very `home` that the test passed in, spies included. An arrow function would
        // fail here, because it can't be called with `new`.
        return home;
      } as unknown as new () => EngineModule,
    'sign-in': () => SignIn,
  },
  moduleAPIJSON: { biSources: { 67: 'hubkit', '5:dashboard': 'dashboard' } },
  appsJsonInjectedConfig: {
    appsInfo: {},
    branchHosts: { sigilforge: { live: 'links.invalid', test: 'links-test.invalid' } },
  },
});

/** The ids of all root screens, in order. */
let roots: string[];
let launchEvent: () => void;
/**
 * The stub itself, kept so that tests can tell whether the global `fetch` is still the stub or the
 * engine's replacement.
 */
let request: typeof fetch;
let errors: MockInstance<typeof console.error>;

beforeEach(() => {
  roots = [];
  vi.spyOn(console, 'log').mockImplementation(() => {});
  errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(screens, 'onLaunched').mockImplementation((listener) => {
    launchEvent = listener;
    return { remove() {} };
  });
  vi.spyOn(screens, 'setRoot').mockImplementation(async (root: Layout) => {
    roots.push(root.children[0]!.data.name!);
  });
  // Builds a new `Response` for each call, because a body can be read only once.
  request = vi.fn(async () => Response.json({ version: 2 }));
  vi.stubGlobal('fetch', request);
});

afterEach(async () => {
  // Must come before the globals are restored. `tearDown` puts back the `fetch` that the engine
  // replaced, which is the stub, so in the other order the stub could end up over the real one.
  tearDown();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  await phone!.reset();
});

test('the first launch event creates the engine, later ones only launch the app', async () => {
  const platformInit = vi.fn();
  const methods = () => [{ id: 'home.hello', generator: () => () => 'hello' }];
  run(definition({ platformInit, methods }), hosts);
  launchEvent();
  // Arrives while the first start is still under way. Two events must give one root screen and one
  // `platformInit` call.
  launchEvent();
  await expect.poll(() => roots).toEqual(['vop.auth.LoginRoot']);
  await expect.poll(() => platformInit).toHaveBeenCalledTimes(1);
  const built = engine;
  expect(engine.moduleRegistry.invoke('home.hello')).toBe('hello');
  expect(engine.invoke('core.isNetworkConnected')).toBe(true);
  expect(engine.observable('isLoggedIn')?.value).toBe(false);
  expect(engine.hasMethod('core.SubscriptionService.offline-request-handler')).toBe(true);
  expect(globalThis.fetch).not.toBe(request);

  // The root screen can appear before the start has finished, and an event during a start doesn't
  // launch the app again. `waitFor` therefore repeats the event until one leads to the second
  // `platformInit` call.
  await vi.waitFor(() => {
    launchEvent();
    expect(platformInit).toHaveBeenCalledTimes(2);
  });
  expect(engine).toBe(built);
  expect(errors).not.toHaveBeenCalled();
});

test('the next launch event retries a failed start, without duplicating listeners', async () => {
  // Rejects only the first call. Later calls reach the platform's own method again, so the second
  // launch event can succeed.
  vi.spyOn(Linking, 'getInitialURL').mockRejectedValueOnce(new Error('not yet'));
  const listeners = () =>
    ['appStateDidChange', 'url', 'navigateTo'].map((event) => DeviceEventEmitter.listenerCount(event));
  run(definition({}), hosts);
  launchEvent();
  await expect.poll(() => errors).toHaveBeenCalled();
  expect(String(errors.mock.calls[0]?.[0])).toBe(
    'Error: Error during loadmon stage init-launch-notifAndLink, Error: not yet',
  );
  const failed = engine;
  // One listener for each event after the failed start, and still one after the retry. Listeners
  // left over from the failed engine would make it 2.
  expect(listeners()).toEqual([1, 1, 1]);

  launchEvent();
  await expect.poll(() => roots).toEqual(['vop.auth.LoginRoot']);
  expect(engine).not.toBe(failed);
  expect(listeners()).toEqual([1, 1, 1]);

  tearDown();
  expect(globalThis.fetch).toBe(request);
  expect(globalThis.engine).toBeUndefined();
});

test("starts even if a module is broken, and modules' constructors can read the engine state", async () => {
  class Broken implements EngineModule {
    constructor() {
      throw new Error('broken');
    }
  }
  class Reader implements EngineModule {
    /**
     * Field initializers run during construction, so this throws unless the global `engine` and
     * its state exist before the modules are built. Such an error would name `reader` and fail the
     * check at the end.
     */
    readonly isLoggedIn = engine.state.user.isLoggedIn;
    methods = () => [{ id: 'reader.isLoggedIn', generator: () => () => this.isLoggedIn }];
  }
  const app = definition({});
  run({ ...app, moduleGenerators: { broken: () => Broken, reader: () => Reader, ...app.moduleGenerators } }, hosts);
  launchEvent();
  await expect.poll(() => roots).toEqual(['vop.auth.LoginRoot']);
  expect(engine.moduleRegistry.invoke('reader.isLoggedIn')).toBe(false);
  expect(errors).toHaveBeenCalled();
  // The loop passes when there are no errors at all, which is why the line before it requires at
  // least one.
  for (const [error] of errors.mock.calls) expect(String(error)).toContain('Error constructing module broken');
});

test('repeats a logout that did not reach the server as soon as the connection is back', async () => {
  appWindows.mark = formatMark({ number: 1, holder: SIGN_OUT_PENDING });
  // Resolving with false means that the server wasn't reached, so the sign-out stays pending.
  const logOut = vi.fn(async () => false);
  run(definition({ methods: () => [{ id: 'vop.auth.logout', generator: () => logOut }] }), hosts);
  launchEvent();
  await expect.poll(() => logOut).toHaveBeenCalledTimes(1);
  phone!.set({ connection: 'none' });
  expect(logOut).toHaveBeenCalledTimes(1);
  phone!.set({ connection: 'wifi' });
  // Checked without polling: the repeat has to start during the connection change itself. Losing
  // the connection, just before, must not trigger one.
  expect(logOut).toHaveBeenCalledTimes(2);
});

test('shows an error screen if the sign-in module is broken, and Refresh tries again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  let isBroken = true;
  class Fragile extends SignIn {
    constructor() {
      super();
      if (isBroken) throw new Error('broken');
    }
  }
  const app = definition({});
  run({ ...app, moduleGenerators: { ...app.moduleGenerators, 'sign-in': () => Fragile } }, hosts);
  launchEvent();
  await expect.poll(() => roots).toEqual(['core.ErrorScreen']);
  // Nothing is rendered here, so the test takes the handler from the props given to `setRoot` and
  // calls it as the button would.
  const { onRefresh } = vi.mocked(screens.setRoot).mock.calls[0]![0].children[0]!.data.passProps as {
    onRefresh(): Promise<void>;
  };
  isBroken = false;
  await onRefresh();
  expect(roots).toEqual(['core.ErrorScreen', 'vop.auth.LoginRoot']);
});

test('waits for enough free space before it starts', async () => {
  // One byte too few: 20,971,520 bytes, which is 20 × 1024 × 1024, is enough further down.
  phone!.set({ freeBytes: 20_971_519 });
  const setRoot = vi.mocked(screens.setRoot);
  run(definition({}), hosts);
  launchEvent();
  await expect.poll(() => roots).toEqual(['core.NoStorageLeftScreen']);
  const { tryAgainHandler } = setRoot.mock.calls[0]![0].children[0]!.data.passProps as { tryAgainHandler(): void };
  tryAgainHandler();
  // Polling can't prove that something doesn't happen. This lets the pending promise callbacks run
  // first, so an engine created by mistake would have had a chance to appear.
  await new Promise((resolve) => setImmediate(resolve));
  expect(globalThis.engine).toBeUndefined();

  phone!.set({ freeBytes: 20_971_520 });
  tryAgainHandler();
  await expect.poll(() => roots).toEqual(['core.NoStorageLeftScreen', 'vop.auth.LoginRoot']);
});

test('sets the layout direction before it shows the first screen', async () => {
  phone!.set({ locale: 'he-IL' });
  const directions: boolean[] = [];
  // Replaces the recorder from `beforeEach`, so `roots` stays empty in this test. The direction is
  // read at the moment the screen is set, because a later change would come too late for it.
  vi.mocked(screens.setRoot).mockImplementation(async () => void directions.push(device.isRTL));
  run(definition({}), hosts);
  launchEvent();
  await expect.poll(() => directions).toEqual([true]);
});
