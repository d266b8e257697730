import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { browserArgs, browserPath } from '../../build/browser.ts';
import { test as base, coreLink, editor, expect, logoMaker, press, welcome } from './fixtures.ts';

interface Fixtures {
  /** Starts a browser that keeps what it stores for the next one. */
  openBrowser: () => ReturnType<typeof startBrowser>;
}

async function startBrowser(profile: string, baseURL: string) {
  const context = await chromium.launchPersistentContext(profile, {
    baseURL,
    executablePath: browserPath(),
    args: browserArgs,
    viewport: { width: 390, height: 844 },
  });
  const session = await context.browser()!.newBrowserCDPSession();
  const { processInfo } = await session.send('SystemInfo.getProcessInfo');
  const closed = new Promise((resolve) => context.once('close', resolve));
  return {
    context,
    page: context.pages()[0]!,
    /** The browser gets no moment to store anything. */
    async kill() {
      process.kill(processInfo.find(({ type }) => type === 'browser')!.id, 'SIGKILL');
      await closed;
    },
  };
}

const test = base.extend<Fixtures>({
  openBrowser: async ({ baseURL }, use) => {
    const profile = await mkdtemp(join(tmpdir(), 'profile-'));
    const browsers: Awaited<ReturnType<typeof startBrowser>>[] = [];
    await use(async () => {
      const browser = await startBrowser(profile, baseURL!);
      browsers.push(browser);
      return browser;
    });
    for (const { context } of browsers) await context.close();
    await rm(profile, { recursive: true, force: true });
  },
});

const minute = 60_000;

for (const { trouble, reply } of [
  { trouble: 'without a connection', reply: 'drop' as const },
  { trouble: 'while the server is silent', reply: undefined },
]) {
  for (const seconds of [0, 10]) {
    test(`out ${trouble} is out, also when the browser dies ${seconds} seconds later`, async ({
      server,
      baseURL,
      openBrowser,
    }) => {
      const first = await openBrowser();
      const expires = (Date.now() + 10 * minute) / 1000;
      await first.context.addCookies([{ ...server.signIn('owner@example.com'), url: baseURL, expires }]);
      await first.page.goto('/');
      await expect(welcome(first.page)).toBeVisible();
      await coreLink(first.page, 'core/post-login');
      await expect(editor(first.page)).toBeVisible();
      await first.context.close();

      const second = await openBrowser();
      await second.page.goto('/');
      await expect(editor(second.page)).toBeVisible();
      await second.page.waitForFunction(() => 'engine' in window);
      const recover = server.force({ path: /./, delay: reply ? 0 : minute, reply });
      await coreLink(second.page, 'core/pre-login');
      await expect(welcome(second.page)).toBeVisible();
      await second.page.waitForTimeout(seconds * 1000);
      await second.kill();
      recover();

      const third = await openBrowser();
      await third.page.goto('/');
      await expect(welcome(third.page)).toBeVisible();
      await expect.poll(() => server.state.sessions.size).toBe(0);
    });
  }
}

test('a logo that was begun is there again after the browser has died', async ({ server, baseURL, openBrowser }) => {
  const first = await openBrowser();
  const expires = (Date.now() + 10 * minute) / 1000;
  await first.context.addCookies([{ ...server.signIn('owner@example.com'), url: baseURL, expires }]);
  await first.page.goto('/');
  await expect(welcome(first.page)).toBeVisible();
  await coreLink(first.page, 'core/post-login');
  await expect.poll(() => first.page.evaluate(() => document.cookie)).toContain('vopHome');
  await first.context.close();

  const second = await openBrowser();
  await second.page.goto('/');
  await editor(second.page).fill('Southwind');
  for (const question of ['What do you do?', 'How should it feel?']) {
    await logoMaker(second.page).getByRole('button', { name: 'Next' }).click();
    await expect(logoMaker(second.page).getByRole('heading')).toHaveText(question);
  }
  await second.kill();

  const third = await openBrowser();
  await third.page.goto('/');
  // The last step may be lost, but no more.
  await expect(logoMaker(third.page).getByRole('heading')).toHaveText(/What do you do|How should it feel/);
  await press(third.page, 'Back');
});
