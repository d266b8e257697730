/*
 * Runs the state services against a local server and checks what the user sees and what is sent.
 * `startApp` starts the services, `startSignedIn` also signs in and loads the state, and tests
 * then compare `app.roots`, the roots shown so far in order, and `app.requests`, the paths
 * requested. Each test gets a new server, but the device's storage lasts until the test ends, so
 * starting a second app acts as a reload. `server.force` overrides replies until the function it
 * returns is called, and `holdNext` delays a request or its answer until released.
 */
import { createLocalServer, type LocalServer } from '@vop/local-server';
import { type AppWindows, instantStorage, NativeComponents, phone, sealedStorage } from '@vop/platform';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { setHosts } from '../base/hosts.ts';
import { tearDown } from '../base/tearDown.ts';
import { startStateServices } from '../testing/startStateServices.ts';
import type { StateUpdateRequest } from './manager/StateUpdateRequest.ts';
import { noteServerTime } from './network/serverTime.ts';

const origin = 'http://localhost';
/**
 * Key of the state document in the sealed storage, the one entry that may remain after a sign-out
 * or a reset.
 */
const documentKey = 'CURRENT_HUB_KIT_STATE';
const userState = '/_api/app-state/v1/user/steward/state';

let server: LocalServer;

/**
 * Signing in here doesn't load the state. Tests either request an update afterwards or rely on the
 * document stored by an earlier app.
 */
async function startApp(email?: string, appWindows?: AppWindows) {
  const app = await startStateServices(server, appWindows);
  if (email) app.signIn(email);
  return app;
}

const refreshed = (request: StateUpdateRequest) => request.forceServerRefresh();
const afterSignIn = (request: StateUpdateRequest) => request.afterSignIn().forceSetRoot().showErrorScreenOnError();

async function startSignedIn() {
  const app = await startApp('owner@example.com');
  await app.update(afterSignIn);
  // Empties the log in place, so tests see only their own requests. The roots are kept, which is
  // why expected lists begin with 'tabs'.
  app.requests.length = 0;
  return app;
}

/**
 * Drops every request, whatever its path, and returns the function that restores the connection.
 */
const goOffline = () => server.force({ path: /./, reply: 'drop' });

beforeEach(async () => {
  server = await createLocalServer();
  setHosts({ apps: origin, web: origin } as Parameters<typeof setHosts>[0]);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(async () => {
  // Real timers come back first, so the cleanup below doesn't wait for a faked timeout.
  vi.useRealTimers();
  vi.restoreAllMocks();
  tearDown();
  await phone!.reset();
});

describe('a refresh', () => {
  test("keeps the server's information about the app, except for facts about this device", async () => {
    const app = await startApp();
    const appInfo = { minimalVersion: '2.0.0', os: 'other' };
    // The reply claims another operating system. The device's own value has to win, while the
    // minimal version is taken over.
    server.force({ path: '/app-state/api/v2/app', reply: { status: 200, body: JSON.stringify({ appInfo }) } });
    await app.update((request) => request.forceSetRoot());
    expect(app.sessions.current.document.appInfo).toMatchObject({ minimalVersion: '2.0.0', os: 'android' });
  });

  // A 401 signs the user out at once, but a 404 does so only at the third in a row: after two, the
  // next attempt gets the normal reply. A 500 says nothing about the account, so the user stays
  // signed in.
  test.each([
    { reply: 'a 401', rule: { status: 401, times: 1 }, roots: ['tabs', 'login'] },
    { reply: 'two 404 and a 200', rule: { status: 404, times: 2 }, roots: ['tabs'] },
    { reply: 'three 404', rule: { status: 404, times: 3 }, roots: ['tabs', 'login'] },
    { reply: 'a 500', rule: { status: 500, times: 1 }, roots: ['tabs'] },
  ])('with the response $reply shows $roots', async ({ rule, roots }) => {
    const app = await startSignedIn();
    server.force({ path: userState, times: rule.times, reply: { status: rule.status } });
    // Whether the update rejects doesn't matter here, only which root is shown in the end.
    await app.update(refreshed).catch(() => {});
    await vi.waitFor(() => expect(app.roots).toEqual(roots));
    expect(app.engineState.user.isLoggedIn).toBe(roots.at(-1) === 'tabs');
  });
});

describe('a sign-out', () => {
  test('is not undone by a refresh that was in progress', async () => {
    const app = await startSignedIn();
    // The server has already answered the refresh with the user's data, but the app receives it
    // only after the sign-out.
    const release = app.holdNext('answer');
    const refresh = app.update(refreshed);
    await app.logOut();
    release();
    await refresh;
    // A third root would mean that the late answer was applied.
    expect(app.roots).toEqual(['tabs', 'login']);
    expect(app.engineState.user.isLoggedIn).toBe(false);
    expect(app.sessions.current.document).not.toHaveProperty('userInfo');
  });

  test.each([
    { trouble: 'without a connection', reply: 'drop' as const },
    { trouble: 'with a broken server', reply: { status: 500 } },
  ])("works $trouble and removes the user's data from the device", async ({ reply }) => {
    const app = await startSignedIn();
    const [businessId] = app.engineState.businesses.ids;
    // Puts a signed instance on the device, so there is something to remove besides the state
    // document.
    await app.signedInstanceResolver.resolve({ businessId });
    // Drafts are in another storage area, which the sign-out has to clear as well.
    instantStorage.setItem('"formDraft.order"', '{"name":"Ada"}');
    server.force({ path: /./, reply });
    await app.logOut();
    expect(app.roots).toEqual(['tabs', 'login']);
    expect(instantStorage.getItem('"formDraft.order"')).toBeNull();
    // Searches the values of all sealed entries as one text, so leftovers are found under whatever
    // key they were stored.
    const values = JSON.stringify(await sealedStorage.getMany(await sealedStorage.getAllKeys()));
    expect(values).not.toContain(businessId);
    expect(values).not.toContain('owner@example.com');
  });

  test("shows a visitor's tabs if the app can be used without signing in", async () => {
    const [{ record }] = server.state.businesses as [LocalServer['state']['businesses'][0]];
    vi.spyOn(NativeComponents.TailoredApps, 'getMsid').mockReturnValue(record.businessId);
    server.state.experiments['specs.vhk.visitorModeAllowTailoredWithoutLogin'] = true;
    const app = await startStateServices(server, undefined, 'tailored');
    app.signIn('owner@example.com');
    await app.update(afterSignIn);
    expect(app.engineState.user.isLoggedIn).toBe(true);
    await app.logOut();
    // The first 'tabs' is from the sign-in. The sign-out then passes through 'loading' to tabs
    // without a user, and never shows 'login'.
    await vi.waitFor(() => expect(app.roots).toEqual(['tabs', 'loading', 'tabs']));
    expect(app.engineState.user.isLoggedIn).toBe(false);
  });

  test('stays in effect even if the server still accepts requests for a while', async () => {
    server.state.experiments['specs.vhk.signedInstanceByBusiness'] = true;
    const app = await startSignedIn();
    const [businessId] = app.engineState.businesses.ids as [string];
    // On a slow machine, the sign-out would time out.
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    // Holds the sign-out itself before it reaches the server, so the server still treats the user
    // as signed in during the next steps.
    const release = app.holdNext('request');
    const signOut = app.logOut();
    // Still succeeds and may store a new instance after the sign-out began. The check of the
    // storage below covers this.
    expect(await app.signedInstanceResolver.resolve({ businessId })).toBeTruthy();
    // Each of these updates could bring the user back: this one with fresh data from the server,
    // the next one with data already on the device.
    await app.update(refreshed);
    const goOnline = goOffline();
    await app.update((request) => request.withForegroundMode('background'));
    goOnline();
    vi.useRealTimers();
    release();
    await signOut;
    expect(app.roots).toEqual(['tabs', 'login']);
    expect(app.engineState.user.isLoggedIn).toBe(false);
    // Waits, because instances are deleted in the background after the sign-out.
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([documentKey]));
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // The rejection shows both that the server has now ended the session and that no kept instance
    // is returned.
    await expect(app.signedInstanceResolver.resolve({ businessId })).rejects.toThrow('Unauthorized');
  });
});

describe('the error screen', () => {
  test.each([
    { trouble: 'there is no connection', reply: 'drop' as const },
    { trouble: 'the server is broken', reply: { status: 500 } },
    { trouble: 'the reply is unreadable', reply: { status: 200, body: '<html>' } },
  ])('is shown at the first start if $trouble, until a refresh succeeds', async ({ reply }) => {
    const app = await startApp();
    // Applies to all paths, so no part of the first load can succeed.
    const recover = server.force({ path: /./, reply });
    await app.update((request) => request.forceSetRoot());
    expect(app.roots).toEqual(['error']);
    recover();
    app.pressRefresh();
    // Nobody has signed in, so a successful refresh leads to the login.
    await vi.waitFor(() => expect(app.roots).toEqual(['error', 'login']));
  });

  test('stays after a sign-in until the state can be loaded', async () => {
    const app = await startApp();
    await app.update((request) => request.forceSetRoot());
    app.signIn('owner@example.com');
    const goOnline = goOffline();
    await app.update(afterSignIn);
    app.pressRefresh();
    // The second 'error' comes from the refresh without a connection: a failed attempt shows the
    // screen again.
    await vi.waitFor(() => expect(app.roots).toEqual(['login', 'error', 'error']));
    goOnline();
    app.pressRefresh();
    await vi.waitFor(() => expect(app.roots).toEqual(['login', 'error', 'error', 'tabs']));
  });
});

test("retries a root whose code couldn't be loaded, without asking the server", async () => {
  const app = await startSignedIn();
  // Fails only once, so the attempt after the refresh button can succeed.
  vi.spyOn(app.navigator, 'startLoginRoot').mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await app.logOut();
  expect(app.roots).toEqual(['tabs', 'error']);
  // Drops the requests of the sign-out, so the empty list at the end speaks for the retry alone.
  app.requests.length = 0;
  app.pressRefresh();
  await vi.waitFor(() => expect(app.roots).toEqual(['tabs', 'error', 'login']));
  expect(app.requests).toEqual([]);
});

describe("changes to the user's businesses and properties", () => {
  test('are not applied if the server refuses them', async () => {
    const app = await startSignedIn();
    const ids = app.engineState.businesses.ids;
    // Matches both paths that store a business status, whichever the change uses.
    server.force({ path: /\/(hidden|pinned)$/, reply: { status: 500 } });
    await expect(app.stateCoreActions.updateBusinessesStatus({ hidden: { [ids[0]!]: true } })).rejects.toThrow(
      'HTTP status 500',
    );
    expect(app.engineState.businesses.ids).toEqual(ids);
  });

  test('update the list when businesses are hidden, shown or pinned', async () => {
    const app = await startSignedIn();
    const [first, second, third] = app.engineState.businesses.list.map(({ id }) => id) as [string, string, string];
    await app.stateCoreActions.updateBusinessesStatus({ hidden: { [first]: true }, pinned: { [third]: true } });
    // With the businesses A, B, C, hiding A and pinning C gives C, B.
    expect(app.engineState.businesses.list.slice(0, 2).map(({ id }) => id)).toEqual([third, second]);
    await app.stateCoreActions.updateBusinessesStatus({ hidden: { [first]: false } });
    // A business that is shown again goes to the end of the list, not back to its former place.
    expect(app.engineState.businesses.list.at(-1)?.id).toBe(first);
  });

  test('are all kept if they are made at the same time', async () => {
    const app = await startSignedIn();
    const [businessId] = app.engineState.businesses.ids as [string];
    // Both pairs change the same record. If a change were built on the state from before its
    // neighbor, the later one would erase the earlier.
    await Promise.all([
      app.stateCoreActions.updateUserProps({ a: 1 }),
      app.stateCoreActions.updateUserProps({ b: 2 }),
      app.stateCoreActions.hideServices(businessId, ['business']),
      app.stateCoreActions.hideServices(businessId, ['chat']),
    ]);
    // The second app loads from the same server, so the loop checks the state in memory as well as
    // what the server stored.
    const reloaded = await startSignedIn();
    for (const { user, businesses } of [app.engineState, reloaded.engineState]) {
      expect(user.preferences.userProps).toMatchObject({ a: 1, b: 2 });
      expect(businesses.map[businessId]?.clubProps?.hiddenServices).toMatchObject({ business: true, chat: true });
      expect(businesses.map[businessId]?.services.isServiceActive('business')).toBe(false);
    }
  });

  test("do not reach the next user's account if they are still waiting at a sign-out", async () => {
    const app = await startSignedIn();
    // The first change stays unanswered, which keeps the second waiting behind it.
    const release = app.holdNext('answer');
    const changes = [app.stateCoreActions.updateUserProps({ a: 1 }), app.stateCoreActions.updateUserProps({ b: 2 })];
    // Handles the rejections from the start, because they can occur during the sign-out, before
    // the outcomes are awaited.
    const outcomes = Promise.allSettled(changes);
    // Makes sure that one change is under way and the other still waits when the user signs out.
    await vi.waitFor(() => expect(app.requests).toHaveLength(1));
    await app.logOut();
    app.signIn('both@example.com');
    await app.update(afterSignIn);
    release();
    expect((await outcomes).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
    // The waiting change must not be sent with the next user's session.
    expect(server.state.accounts.find(({ email }) => email === 'both@example.com')!.userProps).toEqual({});
  });

  test('cannot reach another path through the id', async () => {
    const app = await startSignedIn();
    await expect(app.stateCoreActions.updateBusiness('../userInfo/preferences?x=', {})).rejects.toThrow(
      'Invalid Business Id',
    );
    // The slashes and the question mark are encoded, so the id stays a single path segment and
    // adds no query.
    expect(app.requests).toEqual(['/app-state/api/v2/user/businesses/..%2FuserInfo%2Fpreferences%3Fx%3D']);
    // Encoding leaves dots as they are, and a URL resolves `..` to the parent path. The id
    // therefore has to be refused before a request is sent, as the unchanged count shows.
    await expect(app.stateCoreActions.fetchBusiness('..')).rejects.toThrow();
    expect(app.requests).toHaveLength(1);
  });
});

// Runs the same tests for both resolvers. The experiment selects which one a signed-in user gets,
// and each has its own path on the server.
describe.each([
  { kind: 'one for each business', byBusiness: true, path: 'signed-instance' },
  { kind: 'one for each service', byBusiness: false, path: 'signed-instances' },
])('signed instances, $kind', ({ byBusiness, path }) => {
  async function startWithBusiness() {
    // Set before the app starts, so that the state loaded at the sign-in already contains it.
    server.state.experiments['specs.vhk.signedInstanceByBusiness'] = byBusiness;
    const app = await startSignedIn();
    const [businessId] = app.engineState.businesses.ids as [string];
    const resolve = () => app.signedInstanceResolver.resolve({ businessId, serviceType: 'business' });
    return { app, businessId, resolve, address: `/app-state/api/v2/user/businesses/${businessId}/${path}` };
  }

  test('are fetched once, then kept until they expire', async () => {
    const { app, resolve, address } = await startWithBusiness();
    // Two calls at the same time have to share one request.
    const [first, second] = await Promise.all([resolve(), resolve()]);
    expect(first).toBe(second);
    expect(await resolve()).toBe(first);
    expect(app.requests).toEqual([address]);

    // A new app has nothing in memory, so the instance can only come from the storage.
    const afterReload = await startApp('owner@example.com');
    const { businesses } = afterReload.engineState;
    const resolveAgain = () =>
      afterReload.signedInstanceResolver.resolve({ businessId: businesses.ids[0], serviceType: 'business' });
    expect(await resolveAgain()).toBe(first);
    expect(afterReload.requests).toEqual([]);
    // The lifetime is in seconds. One of 600 would move the clock by 601,000 ms, just past the
    // expiry.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + (server.state.instanceLifetime + 1) * 1000);
    await resolveAgain();
    expect(afterReload.requests).toEqual([address]);
  });

  test("expire by the server's clock, even if the device's clock is slow", async () => {
    const { app, resolve, address } = await startWithBusiness();
    const date = new Date(Date.now() + (server.state.instanceLifetime + 1) * 1000).toUTCString();
    // Tells the app that the server is ahead by more than a lifetime. A new instance then counts
    // as expired on arrival, so the second call has to ask again.
    noteServerTime(new Response('', { headers: { date } }), Date.now());
    await resolve();
    await resolve();
    expect(app.requests).toEqual([address, address]);
  });

  test("expire by the server's clock, even if the device's clock has been set back", async () => {
    const { businessId, resolve, address } = await startWithBusiness();
    await resolve();
    // Has to be computed before the clock is set back, as it is based on the real time.
    const date = new Date(Date.now() + (server.state.instanceLifetime + 1) * 1000).toUTCString();
    // By this clock the stored instance would seem valid for a day longer than it is.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() - 24 * 3_600_000);
    noteServerTime(new Response('', { headers: { date } }), Date.now());
    const afterReload = await startApp('owner@example.com');
    await afterReload.signedInstanceResolver.resolve({ businessId, serviceType: 'business' });
    expect(afterReload.requests).toEqual([address]);
  });

  test('are replaced with a marker if the authorization proxy is on, unless the token itself is needed', async () => {
    server.state.experiments['specs.vhk.authorizationProxy'] = true;
    const { app, businessId, resolve, address } = await startWithBusiness();
    expect(await resolve()).toBe(`auth-proxy.${businessId}`);
    expect(app.requests).toEqual([]);
    const token = await app.signedInstanceResolver.resolve({ businessId, serviceType: 'business', needsToken: true });
    // Three parts separated by dots. The marker has only one dot, so it can't match.
    expect(token).toMatch(/^[\w-]+\.[\w-]+\.[\w-]+$/);
    expect(app.requests).toEqual([address]);
  });

  test('are dropped if they arrive after a reset', async () => {
    const { app, resolve, address } = await startWithBusiness();
    const release = app.holdNext('answer');
    const waiting = resolve();
    // The request must have been sent before the reset, or the test wouldn't cover a late answer.
    await vi.waitFor(() => expect(app.requests).toEqual([address]));
    app.signedInstanceResolver.resetResolver();
    release();
    // The waiting caller gets undefined rather than the late instance.
    expect(await waiting).toBeUndefined();
    // The reset deletes in the background, hence the wait. The late instance must not be stored
    // afterwards either.
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([documentKey]));
    await resolve();
    expect(app.requests).toEqual([address, address]);
  });
});

test('only requests a signed instance for a valid business id', async () => {
  const { signedInstanceResolver } = await startSignedIn();
  // A missing id and a malformed one fail with different messages, and both before the choice of a
  // resolver.
  await expect(signedInstanceResolver.resolve({})).rejects.toThrow('Cannot get signed instance id without a business');
  await expect(signedInstanceResolver.resolve({ businessId: 'abc' })).rejects.toThrow('abc is not a valid businessId');
});
