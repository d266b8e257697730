/*
 * Builds the gallery, serves it and opens it in Chromium, to check the examples in both directions
 * and to try out the gallery's navigation. For each component, a page first shows all states and
 * runs findFaults inside the browser, then presses buttons and checks the dialogs that open. Pages
 * run on a fake clock, so animations finish only when a test moves the time forward. The server
 * and browser are shared by all tests, while pages for the examples come from a pool.
 */
import { fileURLToPath } from 'node:url';
import type { Phone } from '@vop/platform';
import { type Browser, chromium, type Page } from 'playwright-core';
import { build, type PreviewServer, preview } from 'vite';
import { afterAll, beforeAll, describe, it, vi } from 'vitest';
import { browserArgs, browserPath } from '../build/tests/browser.ts';
import type { findFaults } from './checks/findFaults.ts';
import { examples } from './examples.ts';

declare global {
  interface Window {
    phone?: Phone;
    findFaults(root?: Element): ReturnType<typeof findFaults>;
  }
}

const configFile = fileURLToPath(new URL('vite.config.ts', import.meta.url));

let server: PreviewServer;
let baseUrl: string;
let browser: Browser;

beforeAll(async () => {
  // Applies only to the build, and is undone right after it.
  vi.stubEnv('NODE_ENV', 'production');
  await build({ configFile, mode: 'test', logLevel: 'silent' });
  vi.unstubAllEnvs();
  // Port 0 picks a free port, so the base URL is known only once the server runs.
  server = await preview({ configFile, preview: { port: 0 }, logLevel: 'silent' });
  baseUrl = server.resolvedUrls!.local[0]!;
  browser = await chromium.launch({ executablePath: browserPath(), args: browserArgs });
});

afterAll(async () => {
  // If `beforeAll` fails halfway, one or both of these are still undefined.
  await browser?.close();
  await server?.close();
});

async function openPhone() {
  const page = await browser.newPage({ viewport: { width: 360, height: 740 }, reducedMotion: 'reduce' });
  // Has to come before `goto`, so that the page's own scripts already get the fake timers.
  await page.clock.install();
  // Replaces the players of video services.
  await page.route(/^https:/, (route) => route.fulfill({ contentType: 'text/html', body: '<title>Player</title>' }));
  await page.goto(`${baseUrl}phone.html`);
  // phone.tsx defines this function at its very end, so its setup is done by then.
  await page.waitForFunction(() => 'findFaults' in window);
  return page;
}

/** Finishes animations, also those that start once components have measured their content. */
async function settle(page: Page) {
  // The first jump ends running animations. A new ResizeObserver reports once after the next
  // layout, which gives components time to measure themselves, and the second jump ends what they
  // started in response.
  await page.clock.fastForward(1000);
  await page.evaluate(() => new Promise((resolve) => new ResizeObserver(resolve).observe(document.body)));
  await page.clock.fastForward(1000);
}

async function show(page: Page, component: string, dir: 'ltr' | 'rtl') {
  await page.evaluate(
    ([name, isRTL]) => {
      location.hash = name;
      window.phone?.set({ isRTL });
    },
    [component, dir === 'rtl'] as const,
  );
  // The label contains component and direction, so this can't be satisfied by the page shown
  // before.
  await page.getByRole('main', { name: `${component} ${dir}`, exact: true }).waitFor();
  await settle(page);
}

const checkStates = (page: Page) => page.evaluate(() => window.findFaults());

/** Presses the first button of each state, and checks the dialog if that opens one. */
async function checkDialogs(page: Page) {
  const states = await page.evaluate(() => [...document.querySelectorAll('main > section')].map(({ id }) => id));
  const found = [];
  for (const state of states) {
    await page.evaluate(
      (id) => document.querySelector<HTMLElement>(`#${id} button:not([aria-disabled=true])`)?.click(),
      state,
    );
    await settle(page);
    // Gives null without a dialog, but an empty list for a dialog without faults. An empty list is
    // truthy, so that such a dialog still gets closed below.
    const faults = await page.evaluate(() => {
      const dialog = document.querySelector('[role=dialog]');
      return dialog && window.findFaults(dialog);
    });
    if (!faults) continue;
    // Yields messages such as 'OnDark, Dialog: button "Save" is wider than its frame'.
    found.push(...faults.map(({ fault, detail }) => ({ fault: `${state}, ${fault}`, detail })));
    // The dialog must be gone before the next state, or `querySelector` could find it again.
    await page.keyboard.press('Escape');
    await page.clock.fastForward(1000);
  }
  return found;
}

/** A page that has run the checks before is much faster than a new one. */
const idle: Page[] = [];

describe.concurrent('every example fits a phone and is accessible', () => {
  // Otherwise their animations would keep running and slow down the next tests.
  afterAll(() => Promise.all(idle.map((page) => page.close())));

  it.for(Object.keys(examples))('%s', { timeout: 60_000 }, async (component, { expect }) => {
    // Tests run concurrently, so the pool grows to about as many pages as tests run at once.
    const page = idle.pop() ?? (await openPhone());
    const faults = [];
    // Dialogs come last, because a press may leave something on top of the states, such as a toast.
    for (const check of [checkStates, checkDialogs]) {
      // Alternating directions changes the key of the rendered tree on every `show`, so components
      // mount afresh, without dialogs or input from the round before.
      for (const dir of ['ltr', 'rtl'] as const) {
        await show(page, component, dir);
        faults.push(...(await check(page)).map((fault) => ({ dir, ...fault })));
      }
    }
    // Comes before the expectation, so that a page is reused even if faults were found. If a check
    // throws, its page doesn't return to the pool.
    idle.push(page);
    expect(faults).toEqual([]);
  });
});

it('opens a component by keyboard, and by its URL', { timeout: 60_000 }, async () => {
  const page = await browser.newPage();
  await page.goto(`${baseUrl}#ui-lib/List?direction=rtl`);
  const shown = (name: string) => page.frameLocator('iframe').getByRole('main', { name, exact: true }).waitFor();
  await shown('ui-lib/List rtl');
  await page.keyboard.press('Tab');
  await page.keyboard.type('radio');
  await page.keyboard.press('Enter');
  await shown('controls/RadioButton rtl');
  await page.getByLabel('size').selectOption('Tablet');
  await page.waitForURL(`${baseUrl}#controls/RadioButton?direction=rtl&size=tablet`);
  // The first step back undoes the size, the second one the change of component.
  await page.goBack();
  await page.goBack();
  await shown('ui-lib/List rtl');
});

it('a half-filled form survives a reload', { timeout: 60_000 }, async ({ expect }) => {
  const page = await browser.newPage();
  await page.goto(`${baseUrl}phone.html#ui-lib/Form`);
  const name = page.getByRole('textbox', { name: 'Your name' }).first();
  await name.fill('Ada');
  await page.reload();
  await name.waitFor();
  expect(await name.inputValue()).toBe('Ada');
});
