/*
 * Tests how the browser's Back moves through the screens of the navigation demo. The demo is built
 * once in memory, and a route handler answers the requests to a made-up origin from that build.
 * Each test starts on a plain "Former page", so that leaving the app has a visible result. The
 * tests then open screens, modals and web pages in an iframe, go back, and check the title or the
 * history state that remains.
 */
import { fileURLToPath } from 'node:url';
import { expect, type Page, test } from '@playwright/test';
import { build, type Rolldown } from 'vite';
import { goBack } from './fixtures.ts';

/** The navigation's own demo, without the app. */
const example = fileURLToPath(new URL('../../platform/screens/example/', import.meta.url));
const origin = 'http://screens.localhost';
const files = new Map<string, string | Uint8Array>();

// Keeps the tests of these groups in order in one worker, even if the config runs tests in
// parallel. Otherwise several workers would each build the demo.
test.describe.configure({ mode: 'default' });

test.beforeAll(async () => {
  // Without writing to disk, the result holds the code itself. Chunks carry it as `code`, assets
  // as `source`.
  const built = await build({
    configFile: `${example}vite.config.ts`,
    mode: 'test',
    logLevel: 'error',
    build: { write: false },
  });
  for (const file of (built as Rolldown.RolldownOutput).output) {
    files.set(`/${file.fileName}`, file.type === 'chunk' ? file.code : file.source);
  }
});

test.beforeEach(async ({ page, context }) => {
  await context.route(`${origin}/**`, (route) => {
    const { pathname } = new URL(route.request().url());
    if (pathname === '/page.html') return route.fulfill({ path: `${example}public/page.html` });
    if (pathname === '/former') return route.fulfill({ contentType: 'text/html', body: 'Former page' });
    const body = files.get(pathname === '/' ? '/index.html' : pathname);
    if (body === undefined) return route.fulfill({ status: 404 });
    // The part after the first dot picks the type: "/assets/index.js" gives "js". The path "/" has
    // no dot and falls back to "html".
    const contentType = { html: 'text/html', js: 'text/javascript', svg: 'image/svg+xml' }[
      pathname.split('.')[1] ?? 'html'
    ];
    return route.fulfill({ contentType, body: Buffer.from(body) });
  });
  // Puts an entry before the app in the history. The routes must exist by now, since this page
  // comes from them too.
  await page.goto(`${origin}/former`);
});

/** Also matches a screen that is opening, but not the one that is leaving. */
const currentScreen = (page: Page) => page.locator('section:not([inert])');
const title = (page: Page, name: string) => currentScreen(page).getByRole('heading', { name, exact: true });
const tap = (page: Page, name: string) => currentScreen(page).getByRole('button', { name }).click();

/** Resolves when the screen has stopped moving, because it ignores touches until then. */
async function openWebPages(page: Page) {
  await tap(page, 'Web pages');
  // Asks what a touch in the middle would hit. While the screen is still moving, that isn't the
  // iframe.
  await expect.poll(() => page.evaluate(() => document.elementFromPoint(200, 400)?.tagName)).toBe('IFRAME');
  return page.frameLocator('iframe');
}

test('Back closes a modal, then a screen, then leaves the app, without touches in between', async ({ page }) => {
  await page.goto(origin);
  await tap(page, 'Next screen');
  await expect(title(page, 'Level 2')).toBeVisible();
  await tap(page, 'Modal');
  await expect(title(page, 'New business')).toBeVisible();
  // The first Back closes the modal and shows "Level 2" again, the second closes that screen.
  for (const name of ['Level 2', 'Home']) {
    await goBack(page);
    await expect(title(page, name)).toBeVisible();
  }
  await goBack(page);
  await expect(page.getByText('Former page')).toBeVisible();
});

for (const { when, open } of [
  { when: 'a reload', open: (page: Page) => page.reload() },
  { when: 'its URL was entered again', open: (page: Page) => page.goto(origin) },
]) {
  test(`Back does the same after ${when}`, async ({ page }) => {
    await page.goto(origin);
    await open(page);
    await tap(page, 'Next screen');
    await expect(title(page, 'Level 2')).toBeVisible();
    await goBack(page);
    await expect(title(page, 'Home')).toBeVisible();
    await goBack(page);
    await expect(page.getByText('Former page')).toBeVisible();
  });
}

test('Back leaves the app each time it was opened, and returns to the first page in the end', async ({ page }) => {
  // The history is now: former page, app, plain page, app. Going back visits them in reverse, and
  // the app must take up just one step each time.
  for (const address of [origin, `${origin}/page.html`, origin]) await page.goto(address);
  for (const place of [title(page, 'Home'), page.getByText('Next page'), title(page, 'Home')]) {
    await expect(place).toBeVisible();
    await goBack(page);
  }
  await expect(page.getByText('Former page')).toBeVisible();
  // Makes the history as long as when the user left. That must not look as if the app's URL had been entered again.
  for (const step of [1, 2, 3]) await page.goto(`${origin}/page.html?${step}`);
  await page.goto(origin);
  await expect(title(page, 'Home')).toBeVisible();
  await goBack(page);
  // One Back from the app's first screen lands on the page visited last, the one with "?3".
  await expect(page).toHaveURL(/3$/);
});

test('Back works again if the app is used after Back has led out of it', async ({ page }) => {
  // A new window has no page before the app, so the app stays visible.
  const opened = page.waitForEvent('popup');
  // `void` drops the window that `open` returns, so nothing has to be passed back to the test.
  await page.evaluate((address) => void open(address), origin);
  const app = await opened;
  await expect(title(app, 'Home')).toBeVisible();
  await goBack(app);
  // The third entry is added to leave the app.
  await expect.poll(() => app.evaluate(() => [history.length, history.state])).toEqual([3, { back: true }]);
  await tap(app, 'Next screen');
  await expect(title(app, 'Level 2')).toBeVisible();
  await goBack(app);
  await expect(title(app, 'Home')).toBeVisible();
});

test('web pages handle Back first, and leave no history entries behind', async ({ page }) => {
  await page.goto(origin);
  const web = await openWebPages(page);
  for (const next of ['Page 2', 'Page 3']) {
    await web.getByText('Next page').click();
    await expect(web.getByText(next)).toBeVisible();
  }
  // This Back belongs to the web page: it goes from "Page 3" to "Page 2", and the iframe stays
  // open.
  await goBack(page);
  await expect(web.getByText('Page 2')).toBeVisible();
  await web.getByText('Next page').click();
  await expect(web.getByText('Page 3')).toBeVisible();
  // The app's own button closes the iframe at once, although the web page was two steps deep.
  await tap(page, 'Back');
  await expect(page.locator('iframe')).toHaveCount(0);
  // Moving through the history is asynchronous, so the state is polled until the app's own entry
  // is current. If entries of the iframe were left, the next Back would stop at one of them
  // instead of the former page.
  await expect.poll(() => page.evaluate(() => history.state)).toMatchObject({ app: true });
  await goBack(page);
  await expect(page.getByText('Former page')).toBeVisible();
});

test('web pages of other sites and from before a reload leave no history entries behind', async ({ page }) => {
  // The same page under another host. Being of another origin, its history can't be read or
  // changed by a script in the app's page.
  const elsewhere = 'http://elsewhere.localhost/page.html';
  await page.route(`${elsewhere}*`, (route) => route.fulfill({ path: `${example}public/page.html` }));
  await page.goto(origin);
  // Leaves the web page in two ways, one per round: by closing its screen and by reloading the
  // whole app.
  for (const leave of [() => tap(page, 'Back'), () => page.reload()]) {
    const web = await openWebPages(page);
    await web.getByText('Next page').click();
    await expect(web.getByText('Page 2')).toBeVisible();
    // The timer lets `evaluate` return first. Navigating at once could destroy the context in
    // which it still runs.
    await web.locator('body').evaluate((_, address) => void setTimeout(() => location.assign(address)), elsewhere);
    // The other site starts from its own first page, so this shows that the navigation has
    // happened.
    await expect(web.getByText('Page 1')).toBeVisible();
    await web.getByText('Next page').click();
    await leave();
    await expect(page.locator('iframe')).toHaveCount(0);
    await expect(title(page, 'Home')).toBeVisible();
  }
  await expect.poll(() => page.evaluate(() => history.state)).toMatchObject({ app: true });
  await goBack(page);
  await expect(page.getByText('Former page')).toBeVisible();
});

test("on iOS, Back works like a swipe: it doesn't close modals, and leaves the app from the first screen", async ({
  page,
}) => {
  await page.goto(`${origin}/?os=ios`);
  await tap(page, 'Modal');
  await tap(page, 'Next screen');
  await expect(title(page, 'Home')).toBeVisible();
  // The first press leaves the screen that was opened inside the modal. The second finds the
  // modal's first screen and must change nothing. After both, the app's own entry has to be
  // current again.
  for (let press = 0; press < 2; press++) {
    await goBack(page);
    await expect(title(page, 'New business')).toBeVisible();
    await expect.poll(() => page.evaluate(() => history.state)).toMatchObject({ app: true });
  }
  await tap(page, 'dismiss');
  await expect(title(page, 'Home')).toBeVisible();
  await goBack(page);
  await expect(page.getByText('Former page')).toBeVisible();
});
