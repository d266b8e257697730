import type { BrowserContext, Page } from '@playwright/test';
import type { LocalServer } from '@vop/local-server';
import {
  test as base,
  choose,
  coreLink,
  editor,
  expect,
  goBack,
  holdRequests,
  logoMaker,
  phone,
  press,
  welcome,
} from './fixtures.ts';

interface Fixtures {
  /** Opens the app on another device and signs in. */
  openDevice: (email?: string) => Promise<Page>;
}

const starter = 'starter@example.com';

async function signIn(page: Page, server: LocalServer, email = starter) {
  await expect(welcome(page)).toBeVisible();
  await page.context().addCookies([{ ...server.signIn(email), url: page.url(), sameSite: 'Strict' }]);
  await coreLink(page, 'core/post-login');
}

const test = base.extend<Fixtures>({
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
    for (const device of devices) await device.close();
  },
});

const saveRequest = /userInfo\/preferences/;
const savedLogo = ({ state }: LocalServer) => JSON.stringify(state.accounts[1]!.userProps);
const pressInEditor = (page: Page, name: string) => logoMaker(page).getByRole('button', { name }).click();
const trade = (page: Page) => logoMaker(page).getByRole('radio', { name: 'Yoga and wellness' });

/** Answers two questions, opens the editor, and returns to the first question. */
async function design(page: Page, name: string) {
  await editor(page).fill(name);
  await pressInEditor(page, 'Next');
  await trade(page).locator('..').click();
  await pressInEditor(page, 'Skip to editor');
  for (const question of ['Make it yours', 'What do you do?']) {
    await expect(logoMaker(page).getByRole('heading')).toHaveText(question);
    await press(page, 'Back');
  }
  await expect(editor(page)).toHaveValue(name);
}

async function expectDesigned(page: Page, name: string) {
  await expect(editor(page)).toHaveValue(name);
  await pressInEditor(page, 'Next');
  await expect(trade(page)).toBeChecked();
}

const dialog = (page: Page) => page.getByRole('alertdialog');

test('a logo is restored after a logout, on another device, and when its business is chosen again', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  const owner = 'owner@example.com';
  await openSignedIn(owner);
  await choose(page, 'Green Fern Yoga');
  await expect(editor(page)).toHaveValue('Green Fern Yoga');
  await design(page, 'Green Fern');
  await choose(page, 'Northwind Cycles');
  await expect(editor(page)).toHaveValue('Northwind Cycles');
  await choose(page, 'Green Fern Yoga');
  await expectDesigned(page, 'Green Fern');

  await press(page, 'Log Out');
  await expect(dialog(page)).toContainText('You can log back in at any time.');
  await dialog(page).getByRole('button', { name: 'Log Out' }).click();
  await signIn(page, server, owner);
  await expectDesigned(page, 'Green Fern');
  await expectDesigned(await openDevice(owner), 'Green Fern');
});

test('the newest logo wins, even if an older one is saved later', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn(starter);
  const arrive = await holdRequests(page, saveRequest);
  const sent = page.waitForRequest(saveRequest);
  await editor(page).fill('Old');
  await sent;
  const other = await openDevice();
  await design(other, 'New');
  await expect.poll(() => savedLogo(server)).toContain('wellness');

  const answered = page.waitForResponse(saveRequest);
  arrive();
  await answered;
  expect(savedLogo(server)).toContain('wellness');
  await page.reload();
  await expectDesigned(page, 'New');
});

test('an idle editor shows changes from other windows and devices, and stays on its page', async ({
  page,
  context,
  server,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn(starter);
  const other = await context.newPage();
  await other.goto('/');
  for (const name of ['North', 'Northwind']) {
    await editor(other).fill(name);
    await expect(editor(page)).toHaveValue(name);
  }

  await pressInEditor(page, 'Next');
  await design(await openDevice(), 'Southwind');
  await expect.poll(() => savedLogo(server)).toContain('wellness');
  await page.clock.install();
  await phone(page, 'state', 'background');
  await page.clock.fastForward('06:00');
  await phone(page, 'state', 'active');
  await expect(trade(page)).toBeChecked();
  await press(page, 'Back');
  await expect(editor(page)).toHaveValue('Southwind');
  await goBack(page);
  await expect(page).toHaveURL('about:blank');
});

test('a duplicated window has the same logo', async ({ page, context, openSignedIn }) => {
  await openSignedIn(starter);
  await editor(page).fill('First');
  await page.waitForResponse(saveRequest);
  const opening = context.waitForEvent('page');
  await page.evaluate(() => void open(location.href));
  const copy = await opening;
  await expect(editor(copy)).toHaveValue('First');
  await editor(copy).fill('Second');
  await copy.waitForResponse(saveRequest);
  for (const window of [page, copy]) {
    await window.reload();
    await expect(editor(window)).toHaveValue('Second');
  }
});

test('the last change wins, even if the clock of another device is an hour fast', async ({
  page,
  server,
  openSignedIn,
  openDevice,
}) => {
  await openSignedIn(starter);
  const fast = await openDevice();
  await expect(editor(fast)).toBeVisible();
  await fast.clock.setSystemTime(Date.now() + 3_600_000);
  const refreshed = fast.waitForResponse(/steward\/state/);
  await fast.reload();
  await refreshed;
  // The user may be faster than the first response after a start.
  const arrive = await holdRequests(fast, /steward\/state/);
  await fast.reload();
  await editor(fast).fill('First');
  await expect.poll(() => savedLogo(server)).toContain('First');
  // Servers only tell the time in whole seconds, so the change may be dated a moment too late.
  const { at } = server.state.accounts[1]!.userProps.sigilForgeLogo as { at: number };
  await expect.poll(() => Date.now()).toBeGreaterThan(at);
  await editor(page).fill('Second');
  await expect.poll(() => savedLogo(server)).toContain('Second');
  arrive();
});

test('a logo that could not be sent before a logout is not sent to the next user', async ({
  page,
  server,
  openSignedIn,
}) => {
  await openSignedIn(starter);
  await page.clock.install();
  const sent: string[] = [];
  page.on('request', (request) => saveRequest.test(request.url()) && sent.push(request.postData()!));
  server.force({ path: saveRequest, delay: 60_000, times: 1 });
  await editor(page).fill('First');
  await expect.poll(() => sent).toHaveLength(1);
  await coreLink(page, 'core/pre-login');
  await signIn(page, server, 'owner@example.com');
  await expect(editor(page)).toHaveValue('');
  // The request would have timed out by now, and been repeated.
  await page.clock.fastForward(31_000);
  await page.clock.fastForward(1000);
  await editor(page).fill('Second');
  await expect.poll(() => sent).toHaveLength(2);
  expect(sent[1]).toContain('Second');
});

test('the chosen business stays open, even if another one has a newer logo', async ({
  page,
  openSignedIn,
  openDevice,
}) => {
  const owner = 'owner@example.com';
  await openSignedIn(owner);
  await choose(page, 'Green Fern Yoga');
  await editor(page).fill('Green Fern');
  await page.waitForResponse(/userInfo|user\/businesses/);
  const other = await openDevice(owner);
  await expect(editor(other)).toHaveValue('Green Fern');
  await choose(other, 'Northwind Cycles');
  await expect(editor(other)).toHaveValue('Northwind Cycles');
  await phone(other, 'state', 'background');
  await phone(other, 'state', 'active');
  await other.reload();
  await expect(editor(other)).toHaveValue('Northwind Cycles');
});

test("a hidden business takes its logo with it, and leaves the user's own alone", async ({
  page,
  server,
  openSignedIn,
}) => {
  await openSignedIn();
  await editor(page).fill('Own');
  await choose(page, 'Green Fern Yoga');
  await expect(editor(page)).toHaveValue('Green Fern Yoga');
  await editor(page).fill('Green Fern');
  const { businessId } = server.state.businesses.find(({ record }) => record.title === 'Green Fern Yoga')!.record;
  const setHidden = (isHidden: boolean) =>
    page.evaluate((hidden) => engine.invoke('core.updateBusinessState', { hidden }), { [businessId]: isHidden });
  await setHidden(true);
  await expect.poll(() => editor(page).evaluate(() => history.state?.design.name)).toBe('Green Fern');
  for (const state of ['background', 'active'] as const) await phone(page, 'state', state);
  await expect(editor(page)).toHaveValue('Own');
  await setHidden(false);
  await choose(page, 'Green Fern Yoga');
  await expect(editor(page)).toHaveValue('Green Fern');
});

test.describe('without a connection', () => {
  test.use({ expectedErrors: ['Failed to load resource', 'ERR_INTERNET_DISCONNECTED'] });

  test('"Log Out" warns that the logo will be lost, and it is saved once the connection is back', async ({
    page,
    context,
    server,
    openSignedIn,
  }) => {
    await openSignedIn(starter);
    await context.setOffline(true);
    await editor(page).fill('Southwind');
    await expect.poll(() => editor(page).evaluate(() => history.state?.design.name)).toBe('Southwind');
    await press(page, 'Log Out');
    await expect(dialog(page)).toContainText('If you log out now, it will be lost.');
    await press(page, 'Cancel');
    await context.setOffline(false);
    await expect.poll(() => savedLogo(server)).toContain('Southwind');
  });

  test('a logo survives a closed window, the end of the session, and cleared caches', async ({
    page,
    context,
    server,
    openSignedIn,
  }) => {
    server.state.productionRules = [{ ruleType: 'clear_using_cache', ruleData: { clearAll: true } }];
    await openSignedIn(starter);
    await editor(page).fill('Southwind');
    await pressInEditor(page, 'Next');
    await context.setOffline(true);
    await trade(page).locator('..').click();
    await expect.poll(() => trade(page).evaluate(() => history.state?.trade)).toBe('wellness');
    // The dialog only opens once the device has stored the logo.
    await press(page, 'Log Out');
    await expect(dialog(page)).toContainText('it will be lost');
    await page.close();
    server.state.sessions.clear();
    await context.setOffline(false);

    const next = await context.newPage();
    await next.goto('/');
    await signIn(next, server);
    await expect(trade(next)).toBeChecked();
    await expect.poll(() => savedLogo(server)).toContain('wellness');
  });
});
