/*
 * Exercises the app's start in a browser: too little disk space, text direction, the fallback
 * language, blocked storage, and servers or files that fail or don't answer. Obstacles are set up
 * through fixtures, init scripts or intercepted requests before the page load that they should
 * affect. Several tests then remove the obstacle and check that the app's own button leads on to
 * the welcome screen. Where the app has to wait for something, Playwright's fake clock stands in
 * for real time.
 */
import { expect, holdRequests, phone, press, startWith, test, welcome } from './fixtures.ts';

const appInfo = '**/app-state/api/v2/app?*';

// The limit is exact: 20,971,520 bytes are 20 × 1024 × 1024. With one byte less, the message stays
// even after a retry; with exactly this amount, the retry lets the app start.
test('waits until there is enough disk space', async ({ page }) => {
  await page.clock.install();
  await startWith(page, { freeBytes: 20_971_519 });
  await page.goto('/');
  await press(page, 'Try again');
  // Buttons ignore a second press that follows too soon.
  await page.clock.runFor(1000);
  await expect(page.getByText('Your Disk Space is Full')).toBeVisible();
  await phone(page, 'set', { freeBytes: 20_971_520 });
  await press(page, 'Try again');
  await expect(welcome(page)).toBeVisible();
});

test('on a small phone held sideways, the message about a full disk scrolls to its button', async ({ page }) => {
  await page.setViewportSize({ width: 568, height: 320 });
  await startWith(page, { freeBytes: 0 });
  await page.goto('/');
  // The wheel scrolls what is under the mouse, so the pointer has to be over the message first. A
  // ratio of 1 then requires the whole button to be visible, not just its edge.
  await page.getByText('Your Disk Space is Full').hover();
  await page.mouse.wheel(0, 500);
  await expect(page.getByRole('button', { name: 'Try again' })).toBeInViewport({ ratio: 1 });
});

test('shows the welcome screen from stored data if the server does not respond', async ({ page }) => {
  await page.goto('/');
  await expect(welcome(page)).toBeVisible();
  // This handler neither answers nor aborts, so the request stays open. The visit above has filled
  // the storage that the reload must rely on.
  await page.route(appInfo, () => {});
  await page.reload();
  await expect(welcome(page)).toBeVisible();
});

for (const { locale, direction } of [
  { locale: 'en-US', direction: 'ltr' },
  { locale: 'he-IL', direction: 'rtl' },
  { locale: 'ar-EG', direction: 'rtl' },
]) {
  test.describe(`in ${locale}`, () => {
    test.use({ locale });

    test(`the layout is ${direction} from the first screen on`, async ({ page }) => {
      // Init scripts run before the page's own, so the observer is there when the first screen
      // appears. It notes the direction after each batch of changes. A screen that was briefly in
      // the wrong direction would add a second value to the set, and no screen at all would leave
      // it empty.
      await page.addInitScript(() => {
        const directions: string[] = [];
        new MutationObserver(() => {
          const screen = document.querySelector('section');
          if (screen) directions.push(getComputedStyle(screen).direction);
        }).observe(document, { childList: true, subtree: true, attributes: true });
        Object.assign(window, { directions });
      });
      await page.goto('/');
      await expect(welcome(page)).toBeVisible();
      expect(await page.evaluate(() => [...new Set((window as any).directions)])).toEqual([direction]);
    });
  });
}

test('can show spinners soon after the start, because their code loads in advance', async ({ page }) => {
  // The wait begins before `goto`, otherwise the response could arrive unnoticed.
  const player = page.waitForResponse(/assets\/lottie/);
  await page.goto('/');
  await player;
  await expect(page.getByRole('progressbar')).toHaveCount(0);
});

test('uses English on a system without a locale', async ({ page }) => {
  await page.addInitScript(() => Object.defineProperty(navigator, 'language', { value: 'c' }));
  await page.goto('/');
  await expect(welcome(page)).toHaveText('Log In');
  await expect(page.locator('#prerendered')).toHaveCount(0);
});

test('works in a browser that blocks site data', async ({ page }) => {
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('Access is denied', 'SecurityError');
    };
    // The getters throw, so merely reading `window.localStorage` fails, before any of its methods
    // is called.
    for (const name of ['localStorage', 'sessionStorage']) Object.defineProperty(window, name, { get: refuse });
    IDBFactory.prototype.open = refuse;
    // A lock manager reports a refusal through a rejected promise, hence the async function.
    // `open` above throws directly instead.
    LockManager.prototype.request = async () => refuse();
  });
  await page.goto('/');
  await press(page, 'Log In');
  await expect(page.getByRole('button', { name: 'Log in with Email' })).toBeVisible();
  await expect(page.locator('#prerendered')).toHaveCount(0);
});

test.describe('a slow or failed start', () => {
  test.use({ expectedErrors: ['Failed to load resource', 'Failed to fetch'] });

  // The session cookie alone doesn't sign the app in: a start that succeeds still ends on the
  // welcome screen.
  test.beforeEach(async ({ context, server, baseURL }) => {
    await context.addCookies([{ ...server.signIn('owner@example.com'), url: baseURL }]);
  });

  for (const { missing, files, offer } of [
    { missing: 'the texts', files: /assets\/en-/, offer: 'Try again' },
    { missing: 'the first screen', files: /assets\/WelcomeScreen-/, offer: 'Refresh' },
  ]) {
    test(`can be retried if ${missing} did not load`, async ({ page }) => {
      await page.route(files, (route) => route.abort());
      await page.goto('/');
      await expect(page.getByRole('button', { name: offer })).toBeVisible();
      // The route has to go before the press, or the retry would be aborted as well.
      await page.unroute(files);
      await press(page, offer);
      await expect(welcome(page)).toBeVisible();
    });
  }

  test('shows a spinner while the code of the first screen loads', async ({ page }) => {
    const arrive = await holdRequests(page, /assets\/WelcomeScreen-/);
    await page.goto('/');
    await expect(page.getByRole('progressbar')).toBeVisible();
    arrive();
    await expect(welcome(page)).toBeVisible();
    await expect(page.getByRole('progressbar')).toBeHidden();
  });

  test('shows an error if the server fails, and Refresh opens the app', async ({ page }) => {
    await page.route(appInfo, (route) => route.fulfill({ status: 500 }));
    await page.goto('/');
    await expect(page.getByText('Something Went Wrong')).toBeVisible();
    await page.unroute(appInfo);
    await press(page, 'Refresh');
    await expect(welcome(page)).toBeVisible();
  });

  test('shows a spinner if the server does not respond, and finally an error', async ({ page }) => {
    await page.clock.install();
    await page.route(appInfo, () => {});
    await page.goto('/');
    // Each attempt moves the page's clock on by one step, and the short real timeout makes a
    // failed attempt end quickly. Steps of one second keep the clock from jumping past the
    // spinner; the error may take much longer, so its steps are 30 seconds.
    for (const { time, sign } of [
      { time: 1000, sign: page.getByRole('progressbar') },
      { time: 30_000, sign: page.getByText('Something Went Wrong') },
    ]) {
      await expect(async () => {
        await page.clock.runFor(time);
        await expect(sign).toBeVisible({ timeout: 100 });
      }).toPass();
    }
  });
});

test.describe('a screen whose code cannot be loaded', () => {
  test.use({ expectedErrors: ['Failed to load resource', 'Failed to fetch'] });

  test('shows an error, and can be opened later', async ({ page }) => {
    const files = /assets\/SelectAuthMethodScreen-/;
    await page.clock.install();
    await page.route(files, (route) => route.abort());
    await page.goto('/');
    await welcome(page).click();
    await expect(page.getByText('This screen could not be opened')).toBeVisible();
    await page.getByRole('alertdialog').getByRole('button').click();
    await page.unroute(files);
    // Buttons ignore a second press that follows too soon.
    await page.clock.runFor(1000);
    await welcome(page).click();
    await expect(welcome(page)).toBeHidden();
  });
});
