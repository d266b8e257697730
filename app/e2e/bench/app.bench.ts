/*
 * Measures how long the app takes to become usable, relative to a page with a single button, and
 * how smoothly a long list scrolls. A function that detects a moment is injected into a new page
 * as source text, runs on every frame and yields a time counted from the first byte. The start
 * tests repeat this for several kinds of visit and moments; the list test records the longest gap
 * between frames during swipes. Medians are collected in one shared table, which is printed after
 * the tests.
 */
import { randomUUID } from 'node:crypto';
import { fileURLToPath } from 'node:url';
import type { BrowserContext, CDPSession, Page } from '@playwright/test';
import { createLocalServer } from '@vop/local-server';
import { median } from 'es-toolkit';
import { build } from 'vite';
import { expect, test } from '../fixtures.ts';

/**
 * Rounds per measurement. The list test uses it for its rounds of swipes as well.
 */
const STARTS = 10;
const BUSINESSES = 1000;

/** A phone on a good mobile network. Latency in milliseconds, throughput in bytes per second. */
const fast4G = { offline: false, latency: 165, downloadThroughput: 1_012_500, uploadThroughput: 168_750 };

interface Case {
  name: string;
  /** Whether the browser has cached the files of an earlier visit. */
  isReturning?: boolean;
  /**
   * Without it only the CPU is slowed down, not the network.
   */
  network?: typeof fast4G;
}

const cases: Case[] = [
  { name: 'new visitor' },
  { name: 'returning', isReturning: true },
  { name: 'fast 4G', network: fast4G },
];

/** Runs in the page on every frame until it returns a time. */
type Moment = () => number | undefined;

/** "Log In" is visible and can be pressed. It may still be fading in. */
const usable: Moment = () => {
  const button = [...document.querySelectorAll('[role=button]')].find(({ textContent }) => textContent === 'Log In');
  // Text may still be invisible or change its size while fonts load, so that doesn't count as
  // usable yet.
  if (!button || document.fonts.status === 'loading') return undefined;
  const { x, y, width, height } = button.getBoundingClientRect();
  // Tests the middle of the button, so something that covers it delays the moment. Opacity doesn't
  // affect this, which is why a button that is fading in counts.
  return button.contains(document.elementFromPoint(x + width / 2, y + height / 2)) ? performance.now() : undefined;
};

/** The screen after "Log In" has stopped moving. Presses the button as early as possible. */
const nextScreen: Moment = () => {
  // The function runs anew on every frame, so the flag has to live on the window. Without it, the
  // button would be pressed again each frame.
  const shared = window as { pressed?: boolean };
  const buttons = [...document.querySelectorAll<HTMLElement>('[role=button]')];
  // Elements that aren't displayed have no `offsetParent` and are skipped. Of several matches, the
  // last in the document counts.
  const [first, next] = ['Log In', 'Log in with Email'].map((name) =>
    buttons.findLast(({ textContent, offsetParent }) => offsetParent && textContent === name),
  );
  if (first && !shared.pressed && document.fonts.status !== 'loading') {
    shared.pressed = true;
    first.click();
  }
  if (!next) return undefined;
  // An animation of the button itself or of an element around it counts as movement; those
  // elsewhere on the page don't.
  const isMoving = document.getAnimations().some(({ effect }) => (effect as KeyframeEffect).target?.contains(next));
  const { x, y, width, height } = next.getBoundingClientRect();
  const isSeen = next.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  return isSeen && !isMoving ? performance.now() : undefined;
};

/** The first question of the logo editor can be answered. */
const editorAnswerable: Moment = () => {
  const frame = document.querySelector('iframe');
  const field = frame?.contentDocument?.querySelector('input');
  if (!frame || !field) return undefined;
  const inFrame = field.getBoundingClientRect();
  const { x, y } = frame.getBoundingClientRect();
  // This middle is relative to the iframe. If the iframe starts 50 pixels down and the field's
  // middle is at 100 within it, the page has to be asked at 150.
  const [middleX, middleY] = [inFrame.x + inFrame.width / 2, inFrame.y + inFrame.height / 2];
  const isSeen = document.elementFromPoint(x + middleX, y + middleY) === frame;
  // Both documents must agree: nothing in the page covers the iframe there, and nothing in the
  // iframe covers the field.
  return isSeen && frame.contentDocument?.elementFromPoint(middleX, middleY) === field ? performance.now() : undefined;
};

/** Milliseconds from the page's first byte to the moment, with the CPU throttled to a quarter of its speed. */
async function timeUntil(moment: Moment, context: BrowserContext, address: string, { isReturning, network }: Case) {
  const page = await context.newPage();
  const session = await slowDown(page);
  if (!isReturning) await session.send('Network.clearBrowserCache');
  if (network) await session.send('Network.emulateNetworkConditions', network);
  // The moment is inserted as source text, so it can't use variables or helpers from outside its
  // own body. The script also runs in iframes, where the first condition skips it, and before
  // there is a body, hence the second check. For example, a moment at 900 ms with a first byte at
  // 200 ms gives 700.
  await page.addInitScript(`
    if (window === top) {
      const moment = ${moment};
      window.reached = new Promise((resolve) => {
        const check = () => {
          const time = document.body ? moment() : undefined;
          if (time === undefined) requestAnimationFrame(check);
          else resolve(time - performance.getEntriesByType('navigation')[0].responseStart);
        };
        check();
      });
    }`);
  // Waiting for the load event isn't needed, as the promise resolves by itself. It exists as soon
  // as the new document does.
  await page.goto(address, { waitUntil: 'commit' });
  const time = await page.evaluate(() => (window as unknown as { reached: Promise<number> }).reached);
  await page.close();
  return time;
}

async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return session;
}

/** A quick swipe across the screen. */
async function swipeUp(session: CDPSession) {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  // One finger moves from 700 up to 150 in eleven steps of 50. The end of a touch is sent without
  // points.
  await touch('touchStart', { x: 200, y: 700 });
  for (let y = 650; y > 100; y -= 50) await touch('touchMove', { x: 200, y });
  await touch('touchEnd');
}

const results: Record<string, Record<string, string>> = {};
test.afterAll(() => console.table(results));

const path = (name: string) => fileURLToPath(new URL(name, import.meta.url));

test.use({ appDir: path('../../dist') });
// Writes the blank page to the directory that its server reads below.
test.beforeAll(() => build({ configFile: path('blank/vite.config.ts'), logLevel: 'error' }));

for (const visit of cases) {
  test(`start compared to a blank page: ${visit.name}`, async ({ browser, baseURL, page, context, openSignedIn }) => {
    const blankServer = await createLocalServer({ appDir: path('../../dist-blank') });
    const blankAddress = await blankServer.start();
    // Signs in the test's own context, which the editor's measurement needs. The page is closed so
    // that it doesn't compete for the CPU.
    await openSignedIn();
    await page.close();

    const openBrowser = () => browser.newContext({ reducedMotion: 'no-preference' });
    const visitor = await openBrowser();
    // These visits only fill the browser's cache, and their times are dropped.
    if (visit.isReturning)
      for (const address of [blankAddress, baseURL!]) await timeUntil(usable, visitor, address, visit);
    // New visitors get a context of their own for each start, so nothing stored by an earlier one
    // helps. Returning visitors share one that has been used before.
    async function startFresh(moment: Moment, address: string) {
      if (visit.isReturning) return timeUntil(moment, visitor, address, visit);
      const newVisitor = await openBrowser();
      const time = await timeUntil(moment, newVisitor, address, visit);
      await newVisitor.close();
      return time;
    }

    const blank: number[] = [];
    const first: number[] = [];
    const next: number[] = [];
    const editor: number[] = [];
    // Each round takes all four measurements in turn, so that a machine that gets slower affects
    // them alike.
    for (let count = 0; count < STARTS; count++) {
      blank.push(await startFresh(usable, blankAddress));
      first.push(await startFresh(usable, baseURL!));
      next.push(await startFresh(nextScreen, baseURL!));
      editor.push(await timeUntil(editorAnswerable, context, baseURL!, visit));
    }
    await blankServer.stop();

    // With medians of 900 ms here and 600 ms for the blank page, this shows "1.50 × (900 ms)".
    const show = (times: number[]) =>
      `${(median(times) / median(blank)).toFixed(2)} × (${Math.round(median(times))} ms)`;
    results[visit.name] = {
      'blank page': show(blank),
      'first screen': show(first),
      'next screen after a press': show(next),
      "signed in: editor's first question": show(editor),
    };
  });
}

test('a long list of businesses', async ({ page, server, openSignedIn }) => {
  const { businesses } = server.state;
  const models = [...businesses].slice(0, 9);
  // Fills the server's own array in place by repeating the first businesses in turn. Each copy
  // needs a new id, but `record` of the model must stay unchanged, so it is copied as well.
  while (businesses.length < BUSINESSES) {
    const model = models[businesses.length % models.length]!;
    businesses.push({ ...model, record: { ...model.record, businessId: randomUUID() } });
  }
  // The app only requests 50.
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
    // Not awaited yet: the page has to record its frames while the swipes below happen.
    const frames = page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          let last = performance.now();
          let longest = 0;
          const end = last + 2000;
          const next = (now: number) => {
            // The longest gap is what a user notices as a stutter. Frames at 16, 33 and 150 ms
            // after the start have gaps of 16, 17 and 117, so 117 is kept.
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
  results['long list of businesses'] = { 'longest frame': `${Math.round(median(longest))} ms` };
});
