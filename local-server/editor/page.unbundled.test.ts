/*
 * Runs the built editor in a real Chromium against a local server and follows users through it:
 * from the first question to the downloaded files, before the script has loaded, after reloads,
 * offline and with an invalid token. All tests share one server, one browser and the first
 * account, so each starts with `openBrowser`, which clears what the test before left behind. Some
 * then set or read the account's logo directly in the server's state. Drawings are compared by
 * their path data, taken from the page or from the SVG in the ZIP.
 */
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import type axe from 'axe-core';
import { unzipSync } from 'fflate';
import { type Browser, type BrowserContextOptions, chromium, type Frame, type Page, type Route } from 'playwright-core';
import { build } from 'vite';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { browserArgs, browserPath } from '../../build/tests/browser.ts';
import { createLocalServer, type LocalServer } from '../services/app.ts';
import en from './page/texts/en.ts';
import he from './page/texts/he.ts';
import { editorPath } from './steps.ts';

/**
 * The path of the script itself, because `addScriptTag` loads axe into the page, while the import
 * above gives only its types.
 */
const axeFile = createRequire(import.meta.url).resolve('axe-core');
/**
 * The name in here is the one that the first step starts with, and the steps keep the whole query
 * in their addresses.
 */
const query = '?referralInfo=sigilForgeApp&companyName=Harbor+Street+Bakery';

let server: LocalServer;
let origin: string;
let browser: Browser;

// Builds the editor before the server starts. If `BUILT_TESTS` is set, the build is skipped and
// its output must already exist.
beforeAll(async () => {
  if (!process.env.BUILT_TESTS) {
    // Vitest sets NODE_ENV to "test", which would select the development version of React.
    vi.stubEnv('NODE_ENV', 'production');
    await build({ configFile: fileURLToPath(new URL('vite.config.ts', import.meta.url)), logLevel: 'silent' });
    // Only the build should see "production". The server and the tests run with Vitest's own value
    // again.
    vi.unstubAllEnvs();
  }
  server = await createLocalServer();
  origin = await server.start();
  browser = await chromium.launch({ executablePath: browserPath(), args: browserArgs });
}, 60_000);

afterAll(async () => {
  // If `beforeAll` failed halfway, either of the two may be undefined, and the `?.` keeps that
  // first error from being joined by another.
  await browser?.close();
  await server?.stop();
});

/** Opens a page with its own cookies, where a user without a logo is signed in. Closes all others. */
async function openBrowser(options?: BrowserContextOptions): Promise<Page> {
  // The contexts close before the logo is deleted, because a page that is still open could save
  // its logo to the shared account again.
  for (const context of browser.contexts()) await context.close();
  delete server.state.accounts[0]!.logo;
  const page = await browser.newPage(options);
  // The cookie has to be in the context before the first `goto`, so the page is returned still
  // blank.
  await page.context().addCookies([{ ...server.signIn('owner@example.com'), url: origin }]);
  return page;
}

/** Opens the editor in an iframe, like the app. */
async function openInFrame(page: Page, address: string): Promise<Frame> {
  // Any page of the same origin will do as the host. The relative address of the iframe is
  // resolved against it, and the cookie is sent as in a page of its own.
  await page.goto(`${origin}/about/privacy`);
  await page.evaluate((src) => {
    document.body.innerHTML = `<iframe src="${src}" style="width: 390px; height: 800px; border: 0"></iframe>`;
  }, address);
  // The first frame is the page itself, the second is the iframe.
  const frame = page.frames()[1]!;
  // Axe is added only after the editor's document is there, since a script added to the blank one
  // before it would be lost.
  await frame.waitForURL(`**${address}`);
  await frame.addScriptTag({ path: axeFile });
  return frame;
}

/**
 * Keeps only the path data, so two drawings count as equal even if their other markup differs. The
 * space before the `d` keeps attributes such as `id` out: `<path id="a" d="M0 0"/>` gives one
 * match, ` d="M0 0"`. Without any path the result is null.
 */
const shapesOf = (drawing: string) => drawing.match(/ d="[^"]+"/g);

it('creates a logo in all steps, downloads it, and goes back', { timeout: 60_000 }, async () => {
  const page = await openBrowser({ viewport: { width: 410, height: 820 } });
  const frame = await openInFrame(page, editorPath + query);
  const press = (name: string) => frame.getByRole('button', { name }).click();
  /** Clicks the card, because the input itself is invisible. */
  const choose = (role: 'checkbox' | 'radio', name: string) => frame.getByRole(role, { name }).locator('..').click();
  // Waits for the exact address of the step, query included, and then expects axe to find no
  // violation there. This relies on the steps changing within one document: a full page load would
  // drop the axe script that `openInFrame` has added.
  const arrive = async (step: string) => {
    await frame.waitForURL(origin + editorPath + step + query);
    const errors = await frame.evaluate(async () => {
      const { violations } = await (window as unknown as { axe: typeof axe }).axe.run();
      // The rule and the first element that breaks it are enough to understand a failure from its
      // message.
      return violations.map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`);
    });
    expect(errors).toEqual([]);
  };

  await frame.getByRole('heading').waitFor();
  await arrive('');
  await press('Next');
  await arrive('/industry');
  await frame.getByText('Café or bakery').click();
  await press('Next');
  await arrive('/tags');
  await choose('checkbox', 'Elegant');
  await press('Next');
  await arrive('/filter');
  await press('Logo 2');
  // The question about colors belongs to the same screen, at `/filter#colors`, so the test waits
  // for its text instead of a new step.
  await frame.getByText('And which colors?').waitFor();
  await press('Gold on black');
  await arrive('/purpose');
  await frame.getByText('Social media').click();
  await press('Next');
  await arrive('/lumo-templates');
  await press('Logo 1');
  await arrive('/lumo-editor');

  const logo = frame.getByLabel('Logo: ');
  // The order matters, because each change is compared with the drawing that the previous one
  // left. Choosing the gem last, after "Name alone", has to bring an icon back into the drawing.
  const changes: [tab: string, change: () => Promise<void>][] = [
    ['Name', () => frame.getByLabel('Name of your business').fill('Café קפה ♥ 🍕')],
    ['Icon', () => choose('radio', 'Leaf')],
    ['Font', () => choose('radio', 'Strong')],
    ['Colors', () => choose('radio', 'Clay')],
    ['Colors', () => frame.getByLabel('Accent').fill('#123456')],
    ['Layout', () => choose('radio', 'Side by side')],
    ['Layout', () => choose('radio', 'Name alone')],
    ['Icon', () => choose('radio', 'Gem')],
  ];
  for (const [tab, change] of changes) {
    const before = await logo.innerHTML();
    await frame.getByRole('tab', { name: tab }).click();
    await change();
    // The drawing may follow the input with a delay, as new letters have to be fetched first, so
    // this polls instead of comparing once.
    await expect.poll(() => logo.innerHTML(), { message: tab }).not.toBe(before);
  }

  await press('Preview');
  await arrive('/prepremium');
  await press('Get my logo');
  await arrive('/premium');

  // Cancels the navigation, like the app, which shows the file on another screen.
  const follow = async (name: string) => {
    // Not awaited here, since the promise resolves only through the click below. The listener has
    // to be in place before that click.
    const left = frame.evaluate(
      () =>
        new Promise<string>((resolve) => {
          window.navigation.onnavigate = (event) => {
            // Moves between steps stay in the same document and must go on working, so only
            // navigations that would leave it are cancelled.
            if (event.destination.sameDocument) return;
            event.preventDefault();
            resolve(event.destination.url);
          };
        }),
    );
    await frame.getByRole('link', { name }).click();
    return left;
  };
  // One after the other, because each call replaces the `onnavigate` listener of the one before.
  const addresses = [await follow('Download PNG'), await follow('Download ZIP')];
  expect(addresses).toEqual([expect.stringMatching(/\.png$/), expect.stringMatching(/\.zip$/)]);
  // These requests come from the test process, without the cookies of the browser, so the links
  // have to work on their own.
  const answers = await Promise.all(addresses.map((address) => fetch(address)));
  expect(answers.map(({ status }) => status)).toEqual([200, 200]);
  const files = unzipSync(new Uint8Array(await answers[1]!.arrayBuffer()));
  expect(shapesOf(Buffer.from(files['logo.svg']!).toString())).toEqual(shapesOf(await logo.innerHTML()));

  await arrive('/premium');
  // Three entries back from `/premium`: `/prepremium`, `/lumo-editor`, `/lumo-templates`.
  await frame.evaluate(() => window.history.go(-3));
  await arrive('/lumo-templates');
  await frame.evaluate(() => window.history.go(3));
  await press('Start a new logo');
  await frame.waitForURL(/#new$/);
  // A new logo starts with the name from the query again, not with the one typed in the editor.
  expect(await frame.getByLabel('Name of your business').inputValue()).toBe('Harbor Street Bakery');
});

describe.each([
  { locale: 'en-GB', texts: en },
  { locale: 'he-IL', texts: he },
])('before the script has loaded, in $locale', ({ locale, texts }) => {
  /** Types into the first question before the script loads. */
  async function typeEarly(...keys: string[]) {
    const page = await openBrowser({ locale });
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    // The promise resolves with the held request. The script can't arrive until `continue` is
    // called, which happens after the last key.
    const script = new Promise<Route>((resolve) => page.route(/assets\/index-.+\.js/, resolve));
    await page.goto(origin + editorPath);
    await page.getByLabel(texts['name-field-label']).click();
    for (const key of keys) await page.keyboard.press(key);
    await (await script).continue();
    return { page, errors };
  }

  it('accepts text, and keeps it and the cursor position', async () => {
    // Leaves the cursor between "Sun" and "y". The "n" typed after the script has taken over then
    // gives "Sunny". With the cursor moved to the end it would be "Sunyn", and with the text lost
    // just "n".
    const { page, errors } = await typeEarly('S', 'u', 'n', 'y', 'ArrowLeft');
    await page.locator('.logo path').first().waitFor();
    await page.keyboard.press('n');
    expect(await page.getByLabel(texts['name-field-label']).inputValue()).toBe('Sunny');
    expect(errors).toEqual([]);
  });

  // Enter is pressed while no script can react to it. The next question must still open later,
  // without another key.
  it('opens the next step later if the user has pressed Enter', async () => {
    const { page } = await typeEarly('S', 'u', 'n', 'Enter');
    await page.getByRole('heading', { name: texts['trade-title'] }).waitFor();
  });
});

it('restores the step and the logo after a reload', { timeout: 60_000 }, async () => {
  const page = await openBrowser();
  await page.goto(origin + editorPath + query);
  // The page ignores the second tap, because the user hasn't seen the next question yet.
  await page.getByRole('button', { name: 'Next' }).dblclick();
  await page.waitForURL(`${origin}${editorPath}/industry${query}`);
  await page.getByText('Animals').click();
  await page.getByRole('button', { name: 'Skip to editor' }).click();
  await page.getByRole('radio', { name: 'Bird' }).press('Space');
  const logo = page.getByLabel('Logo: ');
  const drawn = await logo.innerHTML();

  await page.reload();
  // Read once, without polling: the logo must already be complete when its element appears after
  // the reload.
  expect(await logo.innerHTML()).toBe(drawn);
  // The editor was opened straight from the question about the trade, so one step back leads
  // there.
  await page.goBack();
  await page.getByRole('heading', { name: 'What do you do?' }).waitFor();
  expect(await page.getByRole('radio', { name: 'Animals' }).isChecked()).toBe(true);
});

it('explains why a name cannot be drawn, and draws it once the connection is back', { timeout: 60_000 }, async () => {
  const page = await openBrowser();
  await page.goto(origin + editorPath + query);
  const name = page.getByLabel('Name of your business');
  const next = page.getByRole('button', { name: 'Next' });
  for (const [typed, problem] of [
    ['The Old Riverside Furniture & Upholstery Company', 'too long'],
    ['Bar ქ', 'We can’t draw this yet: ქ'],
  ] as const) {
    await name.fill(typed);
    await page.getByRole('status').getByText(problem).waitFor();
    expect(await next.isDisabled()).toBe(true);
  }

  await page.context().setOffline(true);
  // This name has characters that weren't drawn before, so the page needs the server for them.
  await name.fill('I ♥ Pizza');
  await page.getByRole('status').getByText('No connection').waitFor();
  await page.context().setOffline(false);
  // Playwright waits until the button is enabled. The page therefore has to fetch the letters by
  // itself once it is online, as nobody presses "Try again".
  await next.click();
  await page.getByRole('heading', { name: 'What do you do?' }).waitFor();
});

it('opens the editor after a reload even if the name cannot be drawn', { timeout: 60_000 }, async () => {
  const page = await openBrowser();
  await page.goto(origin + editorPath + query);
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByRole('button', { name: 'Skip to editor' }).click();
  await page.getByRole('tab', { name: 'Name' }).click();
  await page.getByLabel('Name of your business').fill('Bar ქ');
  await page.reload();
  // No click on the tab is needed here: with letters missing, the editor opens with the name
  // field.
  await page.getByLabel('Name of your business').fill('Bar');
  await page.getByRole('button', { name: 'Preview' }).click();
  await page.getByRole('heading', { name: 'Your logo at work' }).waitFor();
});

it('draws a name in the language in which it was typed, on all devices and in the file', async () => {
  const japanese = await openBrowser({ locale: 'ja-JP' });
  const [account] = server.state.accounts;
  // Set after `openBrowser`, which deletes the logo, and before `goto`, so that the page finds it.
  account!.logo = { name: { value: 'Sunny', at: 1 }, language: { value: 'en', at: 1 } };
  await japanese.goto(origin + editorPath);
  await japanese.locator('.logo path').first().waitFor();
  const shapes = async () => shapesOf(await japanese.locator('.logo').innerHTML());
  const sample = await shapes();
  // Its shape depends on the language.
  await japanese.getByRole('textbox').fill('直');
  await expect.poll(shapes).not.toEqual(sample);
  // The whole logo may contain more paths than the name, such as those of an icon. It only has to
  // include all of these.
  const drawn = expect.arrayContaining((await shapes())!);
  // The language of the browser replaces the saved "en" once the name is typed anew. Saving takes
  // a moment, hence the polling.
  await expect.poll(() => account!.logo).toMatchObject({ name: { value: '直' }, language: { value: 'ja' } });
  // Kept in a variable, because the next `openBrowser` deletes it from the account. It is then put
  // back with a place that opens the download step.
  const { logo } = account!;

  const english = await openBrowser();
  account!.logo = { ...logo, place: { value: '/premium', at: 0 } };
  await english.goto(origin + editorPath);
  expect(shapesOf(await english.getByLabel('Logo: 直').innerHTML())).toEqual(drawn);
  const address = await english.getByRole('link', { name: 'Download ZIP' }).getAttribute('href');
  const files = unzipSync(new Uint8Array(await (await fetch(origin + address)).arrayBuffer()));
  expect(shapesOf(Buffer.from(files['logo.svg']!).toString())).toEqual(drawn);
});

it('offers to try again if the server never responds', { timeout: 60_000 }, async () => {
  const page = await openBrowser();
  await page.addInitScript(() => {
    // Makes the page's timeouts 20 times shorter: 10 seconds become half a second. The original
    // function is kept, as the new one would otherwise call itself.
    const { timeout } = AbortSignal;
    AbortSignal.timeout = (time) => timeout.call(AbortSignal, time / 20);
  });
  const unanswered = /forge\/lettering/;
  // A handler that does nothing leaves the request pending. It neither fails nor succeeds, so only
  // the page's own timeout can end it.
  await page.route(unanswered, () => {});
  await page.goto(origin + editorPath + query);
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await page.getByRole('button', { name: 'Next' }).click();
  await tryAgain.click();
  // The message goes away while the second attempt runs. Without this wait, the next line could
  // find the button of the first failure and prove nothing.
  await page.getByRole('status').getByText('No connection').waitFor({ state: 'detached' });
  await tryAgain.waitFor();
  await page.unroute(unanswered);
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByRole('heading', { name: 'What do you do?' }).waitFor();
});

it("uses the colors of the business, and doesn't open with an invalid token", { timeout: 60_000 }, async () => {
  const page = await openBrowser();
  const { businessId, primaryColor } = server.state.businesses[0]!.record;
  // `page.request` shares the cookies of the page, so the server answers for the signed-in user.
  const token = await page.request.get(`${origin}/app-state/api/v2/user/businesses/${businessId}/signed-instance`);
  const { signedInstance } = await token.json();
  await page.goto(`${origin}${editorPath}?instance=${signedInstance}`);
  await page.locator(`.logo [fill="${primaryColor}"]`).first().waitFor();
  const refused = await page.goto(`${origin}${editorPath}/?companyName=Cedar&instance=old`);
  expect(refused?.status()).toBe(403);
});
