import { randomUUID } from 'node:crypto';
import { fileURLToPath } from 'node:url';
import type { BrowserContext, CDPSession, Page } from '@playwright/test';
import { createLocalServer } from '@vop/local-server';
import { median, medianBy } from 'es-toolkit';
import { buildPage, expect, test } from '../fixtures.ts';

const STARTS = 10;
const BUSINESSES = 1000;

/** Milliseconds, and KB and MB of 1024. */
interface Start {
  time: number;
  script: number;
  heap: number;
}

/** Runs in the page: when "Log In" can be pressed. It may still be fading in. */
function usable() {
  const button = [...document.querySelectorAll('[role=button]')].find(({ textContent }) => textContent === 'Log In');
  if (!button || document.fonts.status === 'loading') return undefined;
  const { x, y, width, height } = button.getBoundingClientRect();
  return button.contains(document.elementFromPoint(x + width / 2, y + height / 2)) ? performance.now() : undefined;
}

/** Runs in the page: when the logo editor's page began to load. */
function editorLoading() {
  const frame = document.querySelector('iframe')?.contentWindow;
  return frame?.location.pathname.startsWith('/sigil/')
    ? frame.performance.timeOrigin - performance.timeOrigin
    : undefined;
}

/** Runs in the page: asks at every frame, until there is an answer. */
const firstAnswer = (moment: () => number | undefined) =>
  new Promise<number>((resolve) => {
    const ask = () => {
      const time = moment();
      if (time === undefined) requestAnimationFrame(ask);
      else resolve(time);
    };
    ask();
  });

const scriptUntil = (page: Page, time: number) =>
  page.evaluate(
    (time) =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd <= time)
        .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
    time,
  );

async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return session;
}

/** Opens a page of which the browser has nothing yet. */
async function start(context: BrowserContext, address: string, moment: () => number | undefined): Promise<Start> {
  const page = await context.newPage();
  const session = await slowDown(page);
  await session.send('Network.clearBrowserCache');
  await page.goto(address, { waitUntil: 'commit' });
  const time = (await page.evaluate(`(${firstAnswer})(${moment})`)) as number;
  const script = await scriptUntil(page, time);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await page.close();
  return { time, script: script / 1024, heap: usedSize / 1024 ** 2 };
}

/** A quick drag across the screen, as of a thumb. */
async function swipeUp(session: CDPSession) {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 200, y: 700 });
  for (let y = 650; y > 100; y -= 50) await touch('touchMove', { x: 200, y });
  await touch('touchEnd');
}

const rounded = (value: number) => Number(value.toPrecision(3));

const figures: Record<string, { app: number; blank?: number; ratio?: number }> = {};
test.afterAll(() => console.table(figures));

test.use({ appDir: fileURLToPath(new URL('../../dist', import.meta.url)) });

test('cold starts, beside a blank page', async ({ browser, context, page, baseURL, openSignedIn }) => {
  const blankServer = await createLocalServer({ appDir: await buildPage('blank', './bench/blank/vite.config.ts') });
  const blankAddress = await blankServer.start();
  await openSignedIn();
  await page.close();

  const startAnew = async (address: string) => {
    const fresh = await browser.newContext();
    const result = await start(fresh, address, usable);
    await fresh.close();
    return result;
  };
  const blank: Start[] = [];
  const welcome: Start[] = [];
  const signedIn: Start[] = [];
  for (let count = 0; count < STARTS; count++) {
    blank.push(await startAnew(blankAddress));
    welcome.push(await startAnew(baseURL!));
    signedIn.push(await start(context, baseURL!, editorLoading));
  }
  await blankServer.stop();

  const compare = (name: string, starts: Start[], figure: keyof Start) => {
    const [ofApp, ofBlank] = [starts, blank].map((some) => medianBy(some, (one) => one[figure]));
    figures[name] = { app: rounded(ofApp!), blank: rounded(ofBlank!), ratio: rounded(ofApp! / ofBlank!) };
  };
  compare('usable welcome screen, ms', welcome, 'time');
  compare('editor begins to load, signed in, ms', signedIn, 'time');
  compare('script until the welcome screen, KB', welcome, 'script');
  compare('script until the editor, KB', signedIn, 'script');
  compare('heap after the start, MB', welcome, 'heap');
});

test('a long list of businesses', async ({ page, server, openSignedIn }) => {
  const { businesses } = server.state;
  const models = [...businesses].slice(0, 9);
  while (businesses.length < BUSINESSES) {
    const model = models[businesses.length % models.length]!;
    businesses.push({ ...model, record: { ...model.record, businessId: randomUUID() } });
  }
  // The app asks for 50.
  await page.route(/paging_limit/, (route) =>
    route.continue({
      url: route
        .request()
        .url()
        .replace(/paging_limit=\d+/, 'paging_limit=0'),
    }),
  );
  await openSignedIn();
  await page.getByRole('button', { name: 'Design for one of my businesses' }).click();
  await expect(page.getByText('Premium').first()).toBeVisible();

  const session = await slowDown(page);
  const longest: number[] = [];
  for (let count = 0; count < STARTS; count++) {
    const frames = page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          let last = performance.now();
          let longest = 0;
          const end = last + 2000;
          const next = (now: number) => {
            longest = Math.max(longest, now - last);
            last = now;
            if (now < end) requestAnimationFrame(next);
            else resolve(longest);
          };
          requestAnimationFrame(next);
        }),
    );
    for (let swipe = 0; swipe < 5; swipe++) await swipeUp(session);
    longest.push(await frames);
  }
  figures['longest frame in the long list, ms'] = { app: rounded(median(longest)) };
});
