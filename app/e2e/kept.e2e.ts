/*
 * Checks that a logo is kept: across sign-outs, reloads, windows, devices and lost connections.
 * Tests design something in the editor, wait until the server or the device has it, and then look
 * for it from another place. A second page in the same context stands for another window, which
 * shares cookies and storage, while openDevice makes a context that shares neither. Waiting for
 * the save matters, since a reload or a second device could otherwise overtake it.
 */
import type { BrowserContext, Page } from '@playwright/test';
import type { LocalServer } from '@vop/local-server';
import { test as base, coreLink, editor, expect, holdRequests, logoMaker, press, welcome } from './fixtures.ts';

interface Fixtures {
  /** Opens the app on another device of a user. */
  openDevice: (email?: string) => Promise<Page>;
}

const starter = 'starter@example.com';

/**
 * Signs in on a page that is already open, without loading it again. The welcome screen has to be
 * there first, because the cookie is set for the page's current address and the link needs a
 * running app.
 */
async function signIn(page: Page, server: LocalServer, email = starter) {
  await expect(welcome(page)).toBeVisible();
  await page.context().addCookies([{ ...server.signIn(email), url: page.url(), sameSite: 'Strict' }]);
  await coreLink(page, 'core/post-login');
}

const test = base.extend<Fixtures>({
  // Without an email, signIn falls back to the starter account. The checks of the page fixture,
  // such as failing on console errors, don't extend to these pages.
  openDevice: async ({ browser, contextOptions, baseURL, server }, use) => {
    const devices: BrowserContext[] = [];
    await use(async (email) => {
      const device = await browser.newContext({ ...contextOptions, baseURL });
      devices.push(device);
      const page = await device.newPage();
      await page.goto('/');
      await signIn(page, server, email);
      return page;
    });
    // Runs after the test, so devices stay open until then.
    for (const device of devices) await device.close();
  },
});

const savings = /userInfo\/preferences/;
/**
 * Reads the second account, the one that the tests using this sign in to as `starter`. As a
 * string, it can be searched for a name or a trade wherever they are stored.
 */
const savedLogo = ({ state }: LocalServer) => JSON.stringify(state.accounts[1]!.userProps);
const pressInEditor = (page: Page, name: string) => logoMaker(page).getByRole('button', { name }).click();
const trade = (page: Page) => logoMaker(page).getByRole('radio', { name: 'Yoga and wellness' });

/** Answers two questions, looks at the editor, and goes back to the first. */
async function design(page: Page, name: string) {
  await editor(page).fill(name);
  await pressInEditor(page, 'Next');
  // Clicks the element around the radio button, not the input itself.
  await trade(page).locator('..').click();
  await pressInEditor(page, 'Skip to editor');
  // Goes back two steps, with the app's own button outside the iframe. Waiting for each heading
  // keeps the second press from coming before the first has taken effect.
  for (const question of ['Make it yours', 'What do you do?']) {
    await expect(logoMaker(page).getByRole('heading')).toHaveText(question);
    await press(page, 'Back');
  }
  await expect(editor(page)).toHaveValue(name);
}

/**
 * Expects the first question and leaves the editor on the second, so it can't run twice in a row
 * on the same page.
 */
async function expectDesigned(page: Page, name: string) {
  await expect(editor(page)).toHaveValue(name);
  await pressInEditor(page, 'Next');
  await expect(trade(page)).toBeChecked();
}

async function choose(page: Page, business: string) {
  await press(page, 'Design for one of my businesses');
  await page.getByText(business, { exact: true }).click();
}

const question = (page: Page) => page.getByRole('alertdialog');

test('a logo is there after a sign-out, on another device, and when its business is chosen again', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  const owner = 'owner@example.com';
  await openSignedIn(owner);
  await choose(page, 'Green Fern Yoga');
  await expect(editor(page)).toHaveValue('Green Fern Yoga');
  // Shortens the name, so that 'Green Fern' later proves a saved logo. A new one would start with
  // the full name of the business.
  await design(page, 'Green Fern');
  await choose(page, 'Northwind Cycles');
  await expect(editor(page)).toHaveValue('Northwind Cycles');
  await choose(page, 'Green Fern Yoga');
  await expectDesigned(page, 'Green Fern');

  await press(page, 'Log Out');
  await expect(question(page)).toContainText('You can log back in at any time.');
  await question(page).getByRole('button', { name: 'Log Out' }).click();
  await signIn(page, server, owner);
  await expectDesigned(page, 'Green Fern');
  await expectDesigned(await openDevice(owner), 'Green Fern');
});

test('the newest logo wins, however slow an older one is saved', async ({ page, server, openSignedIn, openDevice }) => {
  await openSignedIn(starter);
  const arrive = await holdRequests(page, savings);
  // Listens before the typing starts, or a quick request could be missed. The request counts as
  // sent although the route holds it.
  const sent = page.waitForRequest(savings);
  await editor(page).fill('Old');
  await sent;
  const other = await openDevice();
  await design(other, 'New');
  // The newer logo must have reached the server before the older save is let go, or the order
  // under test wouldn't arise.
  await expect.poll(() => savedLogo(server)).toContain('wellness');

  const answered = page.waitForResponse(savings);
  arrive();
  await answered;
  // The late save carried the name 'Old' and no trade, so 'wellness' would be gone if it had won.
  expect(savedLogo(server)).toContain('wellness');
  await page.reload();
  await expectDesigned(page, 'New');
});

test('an open editor that nobody touches shows what was designed elsewhere', async ({
  page,
  context,
  server,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn(starter);
  const other = await context.newPage();
  await other.goto('/');
  // The second name shows that the open editor keeps following, and doesn't just update once.
  for (const name of ['North', 'Northwind']) {
    await editor(other).fill(name);
    await expect(editor(page)).toHaveValue(name);
  }

  await editor(await openDevice()).fill('Southwind');
  await expect.poll(() => savedLogo(server)).toContain('Southwind');
  // Southwind comes from another device, and this page isn't reloaded. It spends six minutes of
  // its own clock in the background, and has to show the new name once it is active again.
  await page.clock.install();
  await page.evaluate(() => (window as any).phone.state('background'));
  await page.clock.fastForward('06:00');
  await page.evaluate(() => (window as any).phone.state('active'));
  await expect(editor(page)).toHaveValue('Southwind');
});

test('a duplicated window has a logo of its own', async ({ page, context, openSignedIn }) => {
  await openSignedIn(starter);
  await editor(page).fill('First');
  await page.waitForResponse(savings);
  const opening = context.waitForEvent('page');
  // A window opened by a script starts with a copy of the opener's session storage, like a
  // duplicated one. `void` keeps evaluate from returning the window object.
  await page.evaluate(() => void open(location.href));
  const copy = await opening;
  await expect(editor(copy)).toHaveValue('First');
  await editor(copy).fill('Copy');
  await copy.waitForResponse(savings);
  // 'Copy' was saved last, so the first window would show it after the reload if both shared one
  // logo.
  for (const [window, name] of [
    [page, 'First'],
    [copy, 'Copy'],
  ] as const) {
    await window.reload();
    await expect(editor(window)).toHaveValue(name);
  }
});

test.describe('without a connection', () => {
  test.use({ expectedErrors: ['Failed to load resource', 'ERR_INTERNET_DISCONNECTED'] });

  test('"Log Out" says that the logo will be lost, until the connection is back', async ({
    page,
    context,
    server,
    openSignedIn,
  }) => {
    await openSignedIn(starter);
    await context.setOffline(true);
    await editor(page).fill('Southwind');
    // Runs inside the editor's iframe, so this is the history state of the iframe and not of the
    // app.
    await expect.poll(() => editor(page).evaluate(() => history.state?.design.name)).toBe('Southwind');
    await press(page, 'Log Out');
    await expect(question(page)).toContainText('If you log out now, it will be lost.');
    await press(page, 'Cancel');
    // Nobody types after this, so the app has to send the waiting logo by itself.
    await context.setOffline(false);
    await expect.poll(() => savedLogo(server)).toContain('Southwind');
  });

  test('a logo outlives the window, a session that ends, and the clearing of caches', async ({
    page,
    context,
    server,
    openSignedIn,
  }) => {
    // Set before the first load, so that the rule applies to the whole test.
    server.state.productionRules = [{ ruleType: 'clear_using_cache', ruleData: { clearAll: true } }];
    await openSignedIn(starter);
    await editor(page).fill('Southwind');
    await pressInEditor(page, 'Next');
    // The name may reach the server before this, but the trade is chosen offline and exists on the
    // device alone.
    await context.setOffline(true);
    await trade(page).locator('..').click();
    await expect.poll(() => trade(page).evaluate(() => history.state?.trade)).toBe('wellness');
    // The question only comes once the device has stored the logo.
    await press(page, 'Log Out');
    await expect(question(page)).toContainText('it will be lost');
    // Closes the window but keeps the context, and with it what the device has stored.
    await page.close();
    server.state.sessions.clear();
    await context.setOffline(false);

    const next = await context.newPage();
    await next.goto('/');
    await signIn(next, server);
    // Nobody presses 'Next' here, so the editor must also reopen at the question where the user
    // left off.
    await expect(trade(next)).toBeChecked();
    await expect.poll(() => savedLogo(server)).toContain('wellness');
  });
});
