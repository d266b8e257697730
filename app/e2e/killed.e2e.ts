/*
 * Checks what a browser profile still holds after its browser was killed. The `openBrowser`
 * fixture signs in once, closes that browser normally and then gives the test a function that
 * starts further browsers with the same profile directory. A test opens one, brings the app into
 * some state, kills the process and looks at the app again in a second browser. The kill has to
 * come before the second start, because Chromium lets only one running browser use a profile.
 */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { browserArgs, browserPath } from '../../build/tests/browser.ts';
import { test as base, coreLink, editor, expect, logoMaker, press, welcome } from './fixtures.ts';

interface Fixtures {
  /** Starts a browser with the profile of the previous one. The user is signed in. */
  openBrowser: () => ReturnType<typeof startBrowser>;
}

async function startBrowser(profile: string, baseURL: string) {
  const context = await chromium.launchPersistentContext(profile, {
    baseURL,
    executablePath: browserPath(),
    args: browserArgs,
    viewport: { width: 390, height: 844 },
  });
  // The process list belongs to the whole browser, not to a page, so it needs a browser session.
  // The main process keeps its id, so reading it once is enough.
  const session = await context.browser()!.newBrowserCDPSession();
  const { processInfo } = await session.send('SystemInfo.getProcessInfo');
  // Listens from the start. A listener added after the kill could miss the event, and `kill` would
  // then wait forever.
  const closed = new Promise((resolve) => context.once('close', resolve));
  return {
    context,
    page: context.pages()[0]!,
    /** Ends the browser without giving it time to store anything. */
    async kill() {
      process.kill(processInfo.find(({ type }) => type === 'browser')!.id, 'SIGKILL');
      await closed;
    },
  };
}

const minute = 60_000;

const test = base.extend<Fixtures>({
  openBrowser: async ({ server, baseURL }, use) => {
    const profile = await mkdtemp(join(tmpdir(), 'profile-'));
    const browsers: Awaited<ReturnType<typeof startBrowser>>[] = [];
    async function openBrowser() {
      const browser = await startBrowser(profile, baseURL!);
      browsers.push(browser);
      return browser;
    }

    const { context, page } = await openBrowser();
    // Cookies expire at a time in seconds, while `Date.now()` counts milliseconds. The cookie
    // lasts 600 seconds. Without `expires` it would be a session cookie, which does not outlive
    // its browser.
    const expires = (Date.now() + 10 * minute) / 1000;
    await context.addCookies([{ ...server.signIn('owner@example.com'), url: baseURL, expires }]);
    await page.goto('/');
    await expect(welcome(page)).toBeVisible();
    await coreLink(page, 'core/post-login');
    await expect(editor(page)).toBeVisible();
    await context.close();

    await use(openBrowser);
    // Includes browsers that have already ended. The profile is removed last, when no browser
    // writes to it any more.
    for (const { context } of browsers) await context.close();
    await rm(profile, { recursive: true, force: true });
  },
});

for (const { trouble, reply } of [
  { trouble: 'without a connection', reply: 'drop' as const },
  { trouble: 'while the server does not respond', reply: undefined },
]) {
  for (const seconds of [0, 10]) {
    test(`a logout ${trouble} is final, even if the browser is killed ${seconds} seconds later`, async ({
      server,
      openBrowser,
    }) => {
      const { page, kill } = await openBrowser();
      await page.goto('/');
      await expect(editor(page)).toBeVisible();
      await page.waitForFunction(() => 'engine' in window);
      // A dropped request gets no delay. Otherwise the delay is 60 seconds, which outlasts the
      // longest wait of 10 seconds before the kill.
      const recover = server.force({ path: /./, delay: reply ? 0 : minute, reply });
      await coreLink(page, 'core/pre-login');
      await expect(welcome(page)).toBeVisible();
      await page.waitForTimeout(seconds * 1000);
      await kill();
      recover();

      const next = await openBrowser();
      await next.page.goto('/');
      await expect(welcome(next.page)).toBeVisible();
      // The welcome view alone could hide a session that lives on, so the server must end it too.
      await expect.poll(() => server.state.sessions.size).toBe(0);
    });
  }
}

test('an unfinished logo is restored after the browser was killed', async ({ openBrowser }) => {
  const { page, kill } = await openBrowser();
  await page.goto('/');
  await editor(page).fill('Southwind');
  for (const question of ['What do you do?', 'How should it feel?']) {
    await logoMaker(page).getByRole('button', { name: 'Next' }).click();
    await expect(logoMaker(page).getByRole('heading')).toHaveText(question);
  }
  await kill();

  const next = await openBrowser();
  await next.page.goto('/');
  // At most the last step may be lost.
  await expect(logoMaker(next.page).getByRole('heading')).toHaveText(/What do you do|How should it feel/);
  await press(next.page, 'Back');
});
