/*
 * Checks what the app remembers about its user, and when it asks the server again: across reloads,
 * time in the background, several windows, lost connections and refused or damaged replies. Tests
 * sign in through `openSignedIn`, then change the conditions through the local server, the
 * simulated phone or the browser context, and look at the screen, the stored data and the recorded
 * requests. A sign-in from outside takes two steps, a session cookie and then the
 * `core/post-login` link. Windows of one context share cookies and storage, which is why a change
 * in one has to reach the others.
 */
import type { Page } from '@playwright/test';
import type { OfflineResult } from '@vop/engine';
import { createLocalServer, type LocalServer } from '@vop/local-server';
import {
  choose,
  coreLink,
  editor,
  eventsOf,
  expect,
  holdRequests,
  phone,
  press,
  requestsTo,
  startWith,
  stored,
  test,
  welcome,
  withResolvers,
} from './fixtures.ts';

const userState = /user\/steward\/state$/;
/** The account's id, email address and a business. */
const ownerData = /ac0c0417|owner@example\.com|Cedar/;

/** Moves the app to the background for this time. */
async function leaveFor(page: Page, server: LocalServer, time: string) {
  // Both counts are compared with their values from before the trip, because earlier trips have
  // left events on the server too.
  const departures = () => eventsOf(server, 52).length;
  const returns = () => eventsOf(server, 51).filter((event) => event.app_state === 'background').length;
  const [departed, returned] = [departures(), returns()];
  await phone(page, 'state', 'background');
  // The event must arrive before the clock jumps, or its request would time out and be repeated.
  await expect.poll(departures).toBeGreaterThan(departed);
  // Playwright reads this time as minutes and seconds, so "04:00" is four minutes. Timers that are
  // due fire at most once during the jump.
  await page.clock.fastForward(time);
  await phone(page, 'state', 'active');
  // Waiting for the return to be reported lets callers count requests after the app has become
  // active again.
  await expect.poll(returns).toBeGreaterThan(returned);
}

test('opens from stored data, refreshes it once, and again after six minutes in the background', async ({
  page,
  server,
  openSignedIn,
}) => {
  await openSignedIn();
  // Recording starts after the sign-in, so the requests of the sign-in itself don't count.
  const refreshes = requestsTo(page, userState);
  // While the answer is held back, the editor can only come from stored data.
  const answer = await holdRequests(page, userState);
  await page.clock.install();
  await page.reload();
  await expect(editor(page)).toBeVisible();
  answer();

  // The reload has made one request. Four minutes away add none, six minutes add the second.
  await leaveFor(page, server, '04:00');
  expect(refreshes).toHaveLength(1);
  await leaveFor(page, server, '06:00');
  expect(refreshes).toHaveLength(2);
});

test('requests the token of a business only once', async ({ page, openSignedIn }) => {
  await openSignedIn();
  // Matches the addresses for one token and for several. The digit in front of that part tells the
  // businesses apart below. Choosing Blue Heron Books again adds no fourth entry, because its
  // token is already known.
  const requests = requestsTo(page, /signed-instances?$/);
  for (const business of ['Blue Heron Books', 'Northwind Cycles', 'Blue Heron Books']) {
    await choose(page, business);
    await expect(editor(page)).toHaveValue(business);
  }
  // The list itself requests the first business's token, to find out which businesses are premium.
  expect(requests.map((address) => address.match(/(\d)\/signed-instance/)?.[1])).toEqual(['1', '4', '7']);
});

test('all windows have the same user', async ({ page, context, server, baseURL, openSignedIn }) => {
  await openSignedIn();
  const other = await context.newPage();
  await other.goto('/');
  await expect(editor(other)).toBeVisible();
  await press(page, 'Log Out');
  await expect(page.getByRole('alertdialog')).toBeVisible();
  // The link opens in the other window only, yet the first one must follow, and its open dialog
  // must not remain above the welcome screen.
  await coreLink(other, 'core/pre-login');
  for (const appWindow of [page, other]) await expect(welcome(appWindow)).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  expect(await stored(page)).not.toMatch(ownerData);

  // The cookie belongs to the context, so it reaches both windows, but only one of them gets the
  // link.
  await context.addCookies([{ ...server.signIn('both@example.com'), url: baseURL }]);
  await coreLink(page, 'core/post-login');
  for (const appWindow of [page, other]) {
    await expect(editor(appWindow)).toBeVisible();
    expect(await appWindow.evaluate(() => engine.state.user.email)).toBe('both@example.com');
  }
});

test('a page that was requested before a sign-in does not undo it', async ({
  page,
  context,
  server,
  baseURL,
  openSignedIn,
}) => {
  await openSignedIn();
  // Without sessions, the server prepares the late page for a user who is signed out.
  server.state.sessions.clear();
  const late = await context.newPage();
  const rendered = withResolvers();
  const arrival = withResolvers();
  await late.route(`${baseURL}/`, async (route) => {
    const response = await route.fetch();
    // From here on the reply exists but hasn't reached the browser. The new sign-in happens in
    // this gap, so the page is outdated when it arrives.
    rendered.resolve();
    await arrival.promise;
    await route.fulfill({ response });
  });
  // Not awaited yet, because `goto` can't finish before `arrival` is resolved.
  const opening = late.goto('/');
  await rendered.promise;
  await coreLink(page, 'core/pre-login');
  await expect(welcome(page)).toBeVisible();
  await context.addCookies([{ ...server.signIn('both@example.com'), url: baseURL }]);
  await coreLink(page, 'core/post-login');
  await expect(editor(page)).toBeVisible();
  arrival.resolve();
  await opening;
  await expect(editor(late)).toBeVisible();
  // The reload shows that the outdated page hasn't removed the stored user for other windows
  // either.
  await page.reload();
  await expect(editor(page)).toBeVisible();
});

test('servers on two ports of the same host have separate sessions', async ({
  page,
  context,
  appDir,
  openSignedIn,
}) => {
  await openSignedIn();
  // Cookies ignore the port, so the browser sends those of both servers to each of them. Signing
  // out of one must leave the session of the other alone.
  const neighbor = await createLocalServer({ appDir });
  try {
    const address = await neighbor.start();
    const other = await context.newPage();
    await context.addCookies([{ ...neighbor.signIn('both@example.com'), url: address }]);
    await other.goto(address);
    await expect(welcome(other)).toBeVisible();
    await coreLink(other, 'core/post-login');
    await expect(editor(other)).toBeVisible();
    await coreLink(other, 'core/pre-login');
    await expect(welcome(other)).toBeVisible();
    await page.reload();
    await expect(editor(page)).toBeVisible();
    expect(await page.evaluate(() => engine.state.user.email)).toBe('owner@example.com');
  } finally {
    await neighbor.stop();
  }
});

test('simultaneous changes in two windows are all kept', async ({ page, context, server, openSignedIn }) => {
  await openSignedIn();
  const other = await context.newPage();
  await other.goto('/');
  await expect(editor(other)).toBeVisible();
  // Playwright runs this function inside each window, so `engine` is that window's own and the
  // prefix has to be passed as an argument.
  const change = async (prefix: string) => {
    for (let count = 0; count < 30; count++) await engine.invoke('core.updateUserProps', { [prefix + count]: true });
  };
  await Promise.all([page.evaluate(change, 'first'), other.evaluate(change, 'second')]);
  // Two windows with 30 different names each make 60, from `first0` to `second29`. If one window
  // overwrote the other's changes, there would be fewer.
  expect(Object.keys(server.state.accounts[0]!.userProps)).toHaveLength(60);
});

test('damaged replies do not lock the user out', async ({ page, server, openSignedIn }) => {
  // A null in place of a rule and a string in place of a list: valid JSON whose contents have the
  // wrong types.
  const damaged = { productionRules: [null], businesses: { businesses: '' } };
  server.force({ path: /v2\/app$/, reply: { status: 200, body: JSON.stringify(damaged) } });
  await openSignedIn();
  // The reply keeps the real user's id, so only the other parts are damaged.
  const userInfo = await page.evaluate(() => ({ userId: engine.state.user.id }));
  server.force({ path: userState, reply: { status: 200, body: JSON.stringify({ ...damaged, userInfo }) } });
  // The second start has to cope with whatever the first one stored after the damaged reply.
  for (let start = 0; start < 2; start++) {
    await page.reload();
    await expect(editor(page)).toBeVisible();
  }
});

test.describe('a user stays signed in', () => {
  test.use({ expectedErrors: ['no storage'] });

  for (const { problem, prepare } of [
    {
      problem: 'the browser refuses its database',
      // Runs in the page before the app's scripts, at the reload too, so it can't use variables of
      // the test.
      prepare: () => {
        IDBFactory.prototype.open = () => {
          throw new DOMException('no storage', 'SecurityError');
        };
      },
    },
    {
      problem: 'the device has no space left',
      // Here the database opens normally and only writing fails, so the app meets the error later
      // than in the case above.
      prepare: () => {
        IDBObjectStore.prototype.put = () => {
          throw new DOMException('no storage', 'QuotaExceededError');
        };
      },
    },
  ]) {
    test(`if ${problem}`, async ({ page, openSignedIn }) => {
      await page.addInitScript(prepare);
      await openSignedIn();
      await page.reload();
      await expect(editor(page)).toBeVisible();
    });
  }
});

test.describe('refused requests', () => {
  test.use({ expectedErrors: ['Failed to load resource'] });

  test('the end of the session opens the welcome screen and removes the stored user', async ({
    page,
    server,
    openSignedIn,
  }) => {
    await openSignedIn();
    // Proves that `stored` does return the app's data; otherwise the checks for missing owner data
    // would pass on empty storage.
    expect(await stored(page)).toContain('CURRENT_HUB_KIT_STATE');
    expect(await stored(page)).not.toMatch(ownerData);
    server.state.sessions.clear();
    await page.reload();
    await expect(welcome(page)).toBeVisible();
    expect(await stored(page)).not.toMatch(ownerData);
  });

  // Both cases make three requests. After two refusals the third request succeeds and the editor
  // stays; after three, no attempt has succeeded and the welcome screen opens.
  for (const { refusals, effect, outcome } of [
    { refusals: 2, effect: 'keep the user signed in', outcome: editor },
    { refusals: 3, effect: 'sign the user out', outcome: welcome },
  ]) {
    test(`${refusals} refusals in a row ${effect}`, async ({ page, server, openSignedIn }) => {
      await openSignedIn();
      const refreshes = requestsTo(page, userState);
      server.force({ path: userState, times: refusals, reply: { status: 404 } });
      await page.reload();
      await expect.poll(() => refreshes).toHaveLength(3);
      await expect(outcome(page)).toBeVisible();
    });
  }
});

test.describe('without a connection', () => {
  test.use({ expectedErrors: ['Failed to load resource', 'Network request failed'] });

  test('the first start says that the user is offline, and continues once the connection is back', async ({ page }) => {
    await startWith(page, { connection: 'none' });
    await page.goto('/');
    await expect(page.getByText("You're offline")).toBeVisible();
    await phone(page, 'set', { connection: 'wifi' });
    await expect(welcome(page)).toBeVisible();
  });

  test('a queued request survives a reload, is sent once, and its handler runs', async ({ page, server }) => {
    await page.goto('/');
    await expect(welcome(page)).toBeVisible();
    await phone(page, 'set', { connection: 'none' });
    const body = JSON.stringify({ dt: 0, g: {}, e: [{ dt: 0, f: { evid: 1, src: 1 } }] });
    const { pending } = await page.evaluate(
      (body) =>
        engine.fetch(`${location.origin}/collect/queued`, {
          method: 'POST',
          body,
          enableOfflineSupport: true,
          offlineHandler: 'test.answered',
        }),
      body,
    );
    // The app accepted the request without sending it.
    expect(pending).toBe(true);

    // The reloaded page must start offline too, or the request could leave before its handler is
    // registered.
    await startWith(page, { connection: 'none' });
    await page.reload();
    await expect(welcome(page)).toBeVisible();
    // Not awaited here, because it only settles once the connection is back and the queued request
    // has been answered.
    const answer = page.evaluate(
      () =>
        new Promise((resolve) => {
          const handler = ({ result }: OfflineResult) => resolve(result.status);
          engine.moduleRegistry.__registerMethod('test.answered', () => handler);
        }),
    );
    await phone(page, 'set', { connection: 'wifi' });
    expect(await answer).toBe(204);
    await phone(page, 'state', 'background');
    // Waiting for a later event gives a repeated request time to arrive before the requests are
    // counted.
    await expect.poll(() => eventsOf(server, 52)).toHaveLength(1);
    expect(server.state.batches.filter(({ path }) => path === 'queued')).toHaveLength(1);
  });

  test('a user can log out, and stays logged out', async ({ page, context, server, openSignedIn }) => {
    await openSignedIn();
    await page.reload();
    await expect(editor(page)).toBeVisible();
    await context.setOffline(true);
    await coreLink(page, 'core/pre-login');
    await expect(welcome(page)).toBeVisible();
    expect(await stored(page)).not.toMatch(ownerData);

    // The server doesn't know about the logout yet, so the session's cookie is still valid.
    await context.setOffline(false);
    const refreshes = requestsTo(page, userState);
    await page.clock.install();
    // For a signed-in user, six minutes away lead to a refresh. Here none may follow, even though
    // the cookie would still be accepted.
    await leaveFor(page, server, '06:00');
    await page.reload();
    await expect(welcome(page)).toBeVisible();
    expect(refreshes).toEqual([]);
    // The logout reaches the server after all, now that there is a connection.
    await expect.poll(() => server.state.sessions.size).toBe(0);
  });
});
