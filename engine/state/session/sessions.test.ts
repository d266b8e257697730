/*
 * Runs the state services against a local server and checks what sessions do when responses come
 * late, get lost, are rejected or are damaged. The helpers start an app, sign it in and empty its
 * request log; a test then holds or forces responses and compares the roots, requests, state and
 * stored data that follow. Two windows are two starts that share the mark and send each other
 * messages. A start after tearDown acts as a relaunch, because stored data outlives the services.
 * Waiting for setImmediate gives work that nobody awaits a chance to run before a check.
 */
import { createLocalServer, type LocalServer } from '@vop/local-server';
import { type AppWindows, appWindows, createListeners, phone, sealedStorage } from '@vop/platform';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { setHosts } from '../../base/hosts.ts';
import { tearDown } from '../../base/tearDown.ts';
import { startStateServices } from '../../testing/startStateServices.ts';
import type { HubKitState } from '../document/HubKitState.ts';
import { engineStorage } from '../storage/moduleStorage.ts';
import { applyEvent, type SessionData, type SessionEvent } from './sessionData.ts';

const userState = '/_api/app-state/v1/user/steward/state';
const appInfo = '/app-state/api/v2/app';
const owner = 'owner@example.com';

let server: LocalServer;

beforeEach(async () => {
  server = await createLocalServer();
  setHosts({ apps: 'http://localhost', web: 'http://localhost' } as Parameters<typeof setHosts>[0]);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(async () => {
  // Covers a test that fails while setTimeout is still faked, so that the next one doesn't inherit
  // it.
  vi.useRealTimers();
  vi.restoreAllMocks();
  tearDown();
  await phone!.reset();
});

/** Starts the services and the stored session, as at a launch. */
async function start(ofWindow: AppWindows = appWindows) {
  const app = await startStateServices(server, ofWindow);
  // This session cookie alone doesn't sign the app in: without a stored session the start still
  // ends at the login root.
  app.signIn(owner);
  const isShown = await app.stateManager.showStoredState();
  // A root is only forced if no stored state was shown. Otherwise the refresh updates the screens
  // that are already there.
  await app.update((request) => (isShown ? request : request.forceSetRoot()).forceServerRefresh());
  return app;
}

const signIn = (app: Awaited<ReturnType<typeof start>>) =>
  app.update((request) => request.afterSignIn().forceSetRoot().showErrorScreenOnError());

async function startSignedIn(ofWindow?: AppWindows) {
  const app = await start(ofWindow);
  await signIn(app);
  // Empties the existing array, so tests see only the requests that follow the sign-in.
  app.requests.length = 0;
  return app;
}

/** Logs out while the server doesn't respond. Call the result to let its response arrive. */
async function logOutWithoutResponse(app: Awaited<ReturnType<typeof start>>) {
  // Fakes nothing but setTimeout, so promises and setImmediate go on working while the sign-out
  // waits.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  // Must come before the sign-out, because it holds the next answer.
  const arrive = app.holdNext('answer');
  const leaving = app.logOut();
  // Matches the sign-out timeout of 2000 milliseconds, after which logging out stops waiting for
  // the held answer.
  await vi.advanceTimersByTimeAsync(2000);
  await leaving;
  vi.useRealTimers();
  return arrive;
}

/** Windows of one browser. Messages arrive a moment later. */
function createWindows(count: number): AppWindows[] {
  // One set of listeners per window, so that a broadcast can leave out its sender.
  const listeners = Array.from({ length: count }, () => createListeners<[unknown]>());
  return listeners.map((own) => ({
    // Reads and writes go to the one real mark, so a change in one window is visible in the others
    // at once, like a shared cookie.
    get mark() {
      return appWindows.mark;
    },
    set mark(mark) {
      appWindows.mark = mark;
    },
    isSignedOutOfServer: false,
    inTurn: appWindows.inTurn,
    onMessage: own.add,
    broadcast(message) {
      // Copied right away, so the receivers share no objects with the sender and don't see what it
      // changes later.
      const copy = structuredClone(message);
      for (const other of listeners) if (other !== own) queueMicrotask(() => other.emit(copy));
    },
  }));
}

describe('a sign-out', () => {
  test('is completed by the next start if the app was killed: it erases the user’s data', async () => {
    const app = await startSignedIn();
    // Ends the session on the device only. The teardown that follows plays the part of the app
    // being killed.
    await app.sessions.end();
    tearDown();
    // Saved after the session has ended, as a leftover that the next start has to find and erase.
    await engineStorage.saveGlobal('logo', 'of the user');
    const next = await start();
    expect(next.roots).toEqual(['login']);
    expect(next.hooks).toEqual(['logout']);
    // The user's state isn't requested, although the start sets a session cookie for the owner.
    expect(next.requests).toEqual([appInfo]);
    // The start doesn't wait for the storage to be cleared, so the check has to poll.
    await vi.waitFor(async () => expect(await engineStorage.loadGlobal('logo')).toEqual({}));
  });

  test('takes two seconds without a response, and is sent to the server again later', async () => {
    const app = await startSignedIn();
    const arrive = await logOutWithoutResponse(app);
    expect(app.roots.at(-1)).toBe('login');
    // The sign-out is still pending because its answer is held, so this call sends a second
    // request, which does get an answer.
    await app.signOutOfServer();
    arrive();
    expect(app.requests.filter((path) => path === '/m/signout')).toHaveLength(2);
    // The sign-out is confirmed by now, so the count stays at two.
    await app.signOutOfServer();
    expect(app.requests.filter((path) => path === '/m/signout')).toHaveLength(2);
  });

  test('doesn’t end a newer session', async () => {
    const app = await startSignedIn();
    // The server drops requests until goOnline is called, which leaves the sign-out pending.
    const goOnline = server.force({ path: /./, reply: 'drop' });
    await app.logOut();
    goOnline();
    await signIn(app);
    app.requests.length = 0;
    // The new sign-in has replaced the pending sign-out. A request sent now would end the new
    // session.
    await app.signOutOfServer();
    expect(app.requests).toEqual([]);
  });

  test('isn’t confirmed by a late response to an earlier one', async () => {
    const app = await startSignedIn();
    // The answer to the first sign-out stays held while a second session starts and ends.
    const arrive = await logOutWithoutResponse(app);
    app.signIn(owner);
    await signIn(app);
    // The second sign-out gets no answer, so it must stay pending.
    const goOnline = server.force({ path: '/m/signout', reply: 'drop' });
    await app.logOut();
    goOnline();
    arrive();
    // Lets the app process the late answer first. By then the current session is a different one
    // from when that request was sent, so it confirms nothing.
    await new Promise(setImmediate);
    await app.signOutOfServer();
    // Had the late answer confirmed the second sign-out, the call above would have sent nothing
    // and the second session would remain on the server.
    expect(server.state.sessions.size).toBe(0);
  });

  test('happens only once after two rejected requests', async () => {
    const app = await startSignedIn();
    // The server forgets its sessions while the app still considers itself signed in, so the
    // refreshes are refused.
    server.state.sessions.clear();
    await Promise.allSettled([app.update((r) => r.forceServerRefresh()), app.update((r) => r.forceServerRefresh())]);
    // The roots are those of the start, the sign-in and a single sign-out. A second sign-out would
    // add another login.
    await vi.waitFor(() => expect(app.roots).toEqual(['login', 'tabs', 'login']));
    expect(app.requests.filter((path) => path === '/m/signout')).toHaveLength(1);
  });
});

test('keeps a pending link if the first refresh after the sign-in fails', async () => {
  const app = await start();
  const showTabs = vi.spyOn(app.navigator, 'startTabbedApp');
  const activity = { screens: [{ id: 'linked' }] } as never;
  // Fails only once, so the refresh below succeeds.
  server.force({ path: userState, times: 1, reply: { status: 500 } });
  await app.update((request) => request.afterSignIn().forceSetRoot().showErrorScreenOnError().withActivity(activity));
  await app.pressRefresh();
  // The activity was passed only to the failed request. The later refresh must still open its
  // screen, after home.
  expect(showTabs.mock.lastCall).toMatchObject([[[{ screen: 'home' }, { screen: 'linked' }]], 0]);
});

describe('two windows', () => {
  test('share sign-outs, sign-ins and changes', async () => {
    const [first, second] = createWindows(2) as [AppWindows, AppWindows];
    const app = await startSignedIn(first);
    const other = await start(second);
    // There is no login root before the tabs, because the second window finds the session that the
    // first one stored.
    expect(other.roots).toEqual(['tabs']);

    // Both changes start before either is awaited, so each window has to merge the other's change
    // instead of overwriting it.
    const changed = [app.stateCoreActions.updateUserProps({ a: 1 }), other.stateCoreActions.updateUserProps({ b: 2 })];
    await Promise.all(changed);
    for (const { engineState } of [app, other])
      expect(engineState.user.preferences.userProps).toMatchObject({ a: 1, b: 2 });

    await app.logOut();
    expect(other.roots).toEqual(['tabs', 'login']);
    expect(other.engineState.user.isLoggedIn).toBe(false);
    // Neither a change of the foreground mode nor a refresh in the signed-out window may write the
    // previous user's document back to storage.
    await other.update((request) => request.withForegroundMode('background'));
    await other.update((request) => request.forceServerRefresh());
    expect(await sealedStorage.getItem('CURRENT_HUB_KIT_STATE')).not.toContain(owner);

    other.signIn('both@example.com');
    await signIn(other);
    // The first window learns of the sign-in by message, so its root changes a little later.
    await vi.waitFor(() => expect(app.roots.at(-1)).toBe('tabs'));
    expect(app.engineState.user.email).toBe('both@example.com');
  });

  /** Browsers may take a moment to share a cookie with other windows. */
  const withOwnMark = (ofWindow: AppWindows) =>
    Object.defineProperty(ofWindow, 'mark', { value: ofWindow.mark, writable: true });

  test.each([
    { when: 'the first response arrives first', order: [0, 1] },
    { when: 'the first response arrives last', order: [1, 0] },
    { when: 'both responses arrive at the same time', order: [0, 1], areAtOnce: true },
  ])('show the user of the server’s session after two sign-ins, if $when', async ({ order, areAtOnce }) => {
    // With its own mark, a window doesn't see the other's sign-in through the shared value, so
    // both can finish believing that they are the newest.
    const windows = createWindows(2).map((one) => (areAtOnce ? withOwnMark(one) : one));
    const apps = [await start(windows[0]), await start(windows[1])];
    const sent = [];
    for (const [index, email] of [owner, 'both@example.com'].entries()) {
      // The windows of a browser share their cookies.
      for (const app of apps) app.signIn(email);
      // Held before the sign-in is sent, so that the loop below decides when each answer arrives.
      const arrive = apps[index]!.holdNext('answer');
      sent.push({ arrive, signingIn: signIn(apps[index]!) });
      // Lets this sign-in get under way before the next round replaces the cookie.
      await new Promise(setImmediate);
    }
    for (const index of order) {
      sent[index]!.arrive();
      // Awaiting here finishes one sign-in before the other answer is released. With areAtOnce
      // both are released without a pause.
      if (!areAtOnce) await sent[index]!.signingIn;
    }
    await vi.waitFor(() => {
      // The cookie of the second sign-in is the one that remains, so its user must win in each
      // order. With [1, 0] the owner's document arrives last and still must not be shown.
      for (const { engineState } of apps) expect(engineState.user.email).toBe('both@example.com');
    });
  });

  test('also do if the message about a sign-in arrives before its cookie', async () => {
    const [first, late] = createWindows(2) as [AppWindows, AppWindows];
    const app = await start(first);
    // Reads the mark once. The getter below keeps returning this value and the setter ignores
    // writes, so this window never sees a newer mark.
    const { mark } = late;
    const other = await start(Object.defineProperty(late, 'mark', { get: () => mark, set() {} }));
    await signIn(app);
    // Only the message can have told this window about the sign-in.
    await vi.waitFor(() => expect(other.roots.at(-1)).toBe('tabs'));
    await app.logOut();
    await vi.waitFor(() => expect(other.roots.at(-1)).toBe('login'));
  });

  test('both show a newer change from another device', async () => {
    const [first, second] = createWindows(2) as [AppWindows, AppWindows];
    const app = await startSignedIn(first);
    const other = await start(second);
    await app.stateCoreActions.updateUserProps({ color: 'red' });
    // Set directly on the server, as a change that neither window knows of.
    server.state.accounts.find(({ email }) => email === owner)!.userProps = { color: 'blue' };
    // Starting a refresh empties the list of recent changes, so the earlier red isn't applied
    // again on top of the blue in the response.
    await app.update((request) => request.forceServerRefresh());
    for (const { engineState } of [app, other])
      expect(engineState.user.preferences.userProps).toEqual({ color: 'blue' });
  });

  test('ignore a late response after a sign-out, even before the message about it arrives', async () => {
    const [first, deaf] = createWindows(2) as [AppWindows, AppWindows];
    const app = await startSignedIn(first);
    // This window never receives messages, as if the one about the sign-out were still on its way.
    const other = await start(Object.assign(deaf, { onMessage: () => ({ remove() {} }) }));
    // Makes the response differ from the known document. An equal one would leave nothing to store
    // and the test would prove nothing.
    server.state.accounts.find(({ email }) => email === owner)!.userProps = { isNews: true };
    other.requests.length = 0;
    const arrive = other.holdNext('answer');
    const refreshing = other.update((request) => request.forceServerRefresh());
    // The request has to be sent before the other window signs out, or its response wouldn't be a
    // late one.
    await vi.waitFor(() => expect(other.requests).toEqual([userState]));
    await app.logOut();
    // The final value proves nothing, because the first window may have overwritten it.
    const written = vi.spyOn(sealedStorage, 'setItem');
    arrive();
    await refreshing;
    await new Promise(setImmediate);
    // The window has processed the response and shows it, so the missing write below isn't due to
    // a lost response.
    expect(other.engineState.user.preferences.userProps).toEqual({ isNews: true });
    expect(JSON.stringify(written.mock.calls)).not.toContain(owner);
    expect(app.engineState.user.isLoggedIn).toBe(false);
  });
});

describe('a change', () => {
  test.each([
    {
      of: 'the user’s properties',
      // The name becomes the changed property, so one case can make two changes that are told
      // apart later.
      change: (app: Awaited<ReturnType<typeof start>>, name: string) =>
        app.stateCoreActions.updateUserProps({ [name]: true }),
      read: ({ userInfo }: HubKitState) => userInfo?.preferences?.userProps,
    },
    {
      of: 'a business',
      change: ({ engineState, stateCoreActions }: Awaited<ReturnType<typeof start>>, name: string) =>
        stateCoreActions.updateBusinessUserProps(engineState.businesses.ids[0]!, { [name]: true }),
      read: ({ businesses }: HubKitState) => businesses?.businesses?.[0]?.userProps,
    },
  ])('of $of during a refresh is kept, here and on the server', async ({ change, read }) => {
    const app = await startSignedIn();
    const arrive = app.holdNext('answer');
    const refreshing = app.update((request) => request.forceServerRefresh());
    await vi.waitFor(() => expect(app.requests).toEqual([userState]));
    // Made while the answer is held. It is recorded as a recent change and applied again to the
    // document that arrives.
    await change(app, 'first');
    arrive();
    await refreshing;
    expect(read(app.sessions.current.document)).toMatchObject({ first: true });
    await change(app, 'second');
    await app.update((request) => request.forceServerRefresh());
    // The second refresh started with an empty list of recent changes, so both properties must
    // come from the server's own data.
    expect(read(app.sessions.current.document)).toMatchObject({ first: true, second: true });
  });

  test('survives in any order of responses and changes', () => {
    const businesses = (...ids: string[]) => ({
      businesses: { businesses: ids.map((businessId) => ({ businessId })) },
    });
    const asked: SessionEvent = { type: 'refreshStarted' };
    const removal: SessionEvent = { type: 'businessRemoved', businessId: 'a' };
    const addition: SessionEvent = { type: 'businessAdded', business: { businessId: 'c' } };
    const answer: SessionEvent = { type: 'documentReceived', document: businesses('a', 'b') };
    // Feeds the events in order to a session that knows the businesses a and b, and returns the
    // ids that remain.
    const after = (...events: SessionEvent[]) => {
      const before: SessionData = { document: businesses('a', 'b'), recentChanges: [] };
      return events.reduce(applyEvent, before).document.businesses?.businesses?.map(({ businessId }) => businessId);
    };
    // The request empties the list, then the removal of a and the addition of c are recorded. The
    // answer with a and b is replayed through both, which gives b and c.
    expect(after(asked, removal, addition, answer)).toEqual(['b', 'c']);
    expect(after(asked, removal, answer, addition)).toEqual(['b', 'c']);
    expect(after(asked, answer, removal, addition)).toEqual(['b', 'c']);
    // Here the changes precede the request, so they are no longer in the list and the answer
    // counts as it is.
    expect(after(removal, addition, asked, answer)).toEqual(['a', 'b']);
  });
});

test('writes nothing if the start brings no changes, and writes a change to a business once', async () => {
  await startSignedIn();
  // Lets the writes of the sign-in finish, so the spy below doesn't count them.
  await new Promise(setImmediate);
  tearDown();
  const written = vi.spyOn(sealedStorage, 'setItem');
  const app = await start();
  await new Promise(setImmediate);
  expect(written).not.toHaveBeenCalled();
  await app.stateCoreActions.updateBusiness(app.engineState.businesses.ids[0]!, { title: 'New' });
  // Gives a second, superfluous write time to show up before the count is checked.
  await new Promise(setImmediate);
  expect(written).toHaveBeenCalledOnce();
});

test('joins a running refresh', async () => {
  const app = await startSignedIn();
  // The three calls start together, before the first has an answer, so one request has to serve
  // them.
  await Promise.all([1, 2, 3].map(() => app.update((request) => request.forceServerRefresh())));
  expect(app.requests).toEqual([userState]);
});

/**
 * In an object, undefined disappears when turned into JSON, so it also tests a missing field.
 */
const oddities = [null, '', 'x', 0, -1, true, [], {}, [null], { a: null }, undefined];

/** All responses that differ from this one in a single value. */
function* damaged(reply: unknown): Generator<unknown> {
  // Replaces the whole value first, then goes into its fields. For { a: 1 } that makes 22
  // variants: 11 for the object and 11 for a.
  yield* oddities;
  if (typeof reply !== 'object' || reply === null) return;
  for (const [key, value] of Object.entries(reply)) {
    // Each variant starts from a fresh copy, so damage to one field doesn't carry over to the
    // next. Arrays work too, with their indexes as keys.
    for (const other of damaged(value)) yield Object.assign(structuredClone(reply), { [key]: other });
  }
}

test.each([
  { who: 'nobody', path: appInfo, root: 'login' },
  { who: 'a user', path: userState, root: 'tabs' },
])('the next start works after any damaged response for $who', async ({ path, root }) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Puts a rule into the response, so that its fields get damaged as well.
  server.state.productionRules = [{ ruleType: 'disable_screen', ruleData: { screenId: 'none' } }];
  // One business is enough, because all have the same fields.
  server.state.businesses.length = 1;
  if (path === userState) await startSignedIn();
  // Fetches an intact response straight from the server, without the app, as the basis for the
  // variants.
  const { name, value } = server.signIn(owner);
  const reply = await (
    await server.app.request(`http://localhost${path}`, { headers: { Cookie: `${name}=${value}` } })
  ).json();

  for (const response of damaged(reply)) {
    // JSON.stringify returns undefined for undefined, which becomes an empty body here.
    const body = JSON.stringify(response) ?? '';
    const repair = server.force({ path, reply: { status: 200, body } });
    // This start receives the damaged response and may store what it makes of it.
    await start();
    // Lets the app finish saving.
    await new Promise(setImmediate);
    repair();
    tearDown();
    // The server answers normally again, so a wrong root here comes from what the previous start
    // left behind.
    const { roots } = await start();
    expect(roots.at(-1), `after ${body}`).toBe(root);
    // The afterEach hook runs only once for all variants, so each round has to stop its own
    // services.
    tearDown();
  }
});
