import { existsSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { test as base, expect, type Page } from '@playwright/test';
import { createLocalServer, type LocalServer } from '@vop/local-server';
import type { Phone, Settings } from '@vop/platform';

/** The folder of an app that `scripts/build.mjs test` has built. */
export const appFor = (name: 'test' | 'notes' | 'commons' | 'queue' | 'production') =>
  fileURLToPath(new URL(`../dist-${name}`, import.meta.url));

interface Fixtures {
  appDir: string;
  /** Our services. Every test has its own server. */
  server: LocalServer;
  /** Console errors that the test expects. A part of the message is enough. */
  expectedErrors: (string | RegExp)[];
  /** Opens the app and signs in without using the screens. */
  openSignedIn: (email?: string, path?: string) => Promise<void>;
}

/** Removes features that the oldest supported browsers lack. */
function removeNewFeatures() {
  const lists = ['map', 'filter', 'take', 'drop', 'flatMap', 'reduce', 'toArray', 'forEach', 'some', 'every', 'find'];
  const sets = [
    'union',
    'intersection',
    'difference',
    'symmetricDifference',
    'isSubsetOf',
    'isSupersetOf',
    'isDisjointFrom',
  ];
  const newFeatures: [object, string[]][] = [
    [window, ['requestIdleCallback', 'scheduler', 'Temporal']],
    [document, ['startViewTransition']],
    [URL, ['canParse', 'parse']],
    [AbortSignal, ['any']],
    [Promise, ['try', 'withResolvers']],
    [Object, ['groupBy']],
    [Map, ['groupBy']],
    [Array, ['fromAsync']],
    [RegExp, ['escape']],
    [Uint8Array, ['fromBase64', 'fromHex']],
    [Uint8Array.prototype, ['toBase64', 'toHex']],
    [Set.prototype, sets],
    [Object.getPrototypeOf(Object.getPrototypeOf([].values())), lists],
  ];
  for (const [owner, names] of newFeatures) for (const name of names) Reflect.deleteProperty(owner, name);
}

/** Tests fail on page errors, unhandled rejections and unexpected console errors. */
export const test = base.extend<Fixtures>({
  appDir: [appFor('test'), { option: true }],
  server: async ({ appDir }, use) => {
    // Special builds for a few tests have no prerendered screens.
    const prerenderScript = `${appDir}-prerender/prerender.js`;
    const server = await createLocalServer({
      appDir,
      prerenderScript: existsSync(prerenderScript) ? prerenderScript : undefined,
    });
    await use(server);
    await server.stop();
  },
  expectedErrors: [[], { option: true }],
  baseURL: async ({ server }, use) => use(await server.start()),
  page: async ({ page, expectedErrors }, use) => {
    const faults: string[] = [];
    page.on('pageerror', (error) => faults.push(String(error)));
    page.on('console', (message) => {
      const text = message.text();
      const expected = expectedErrors.some((part) =>
        typeof part === 'string' ? text.includes(part) : part.test(text),
      );
      // Until a logout has closed the logo editor, its page may still ask for changes.
      const isLoggingOut = text.includes('401') && message.location().url.includes('/forge/logos/');
      if (message.type() === 'error' && !expected && !isLoggingOut) faults.push(text);
    });
    await page.addInitScript(removeNewFeatures);
    await use(page);
    expect(faults).toEqual([]);
  },
  openSignedIn: async ({ page, context, server, baseURL }, use) =>
    use(async (email = 'owner@example.com', path = '/') => {
      await context.addCookies([{ ...server.signIn(email), url: baseURL, sameSite: 'Strict' }]);
      await page.goto(path);
      await expect(welcome(page)).toBeVisible();
      await coreLink(page, 'core/post-login');
      await expect(editor(page)).toBeVisible();
    }),
});

export { expect };

/** The "Log In" button of the welcome screen, in any language. */
export const welcome = (page: Page) => page.getByTestId('auth.EXISTING_USER');

/** A web page within the app, by its title. */
export const webPage = (page: Page, title: string) => page.frameLocator(`iframe[title="${title}"]`);

export const logoMaker = (page: Page) => webPage(page, 'Logo maker');

/** The first question of the logo editor. */
export const editor = (page: Page) => logoMaker(page).getByLabel('Name of your business');

/** Sends the engine the same link as the sign-in screens and the logout button. */
export const coreLink = (page: Page, link: 'core/post-login' | 'core/pre-login') =>
  page.evaluate((link) => engine.invoke('core.handleDeepLink', { link }), link);

/** Controls the simulated phone: `phone(page, 'state', 'background')`. */
export const phone = <Control extends keyof Phone>(page: Page, control: Control, ...args: Parameters<Phone[Control]>) =>
  page.evaluate(([control, args]) => (window as any).phone[control](...args), [control, args] as const);

/** Sets the phone's settings for every load of this page. Iframes have no phone, and some have no storage. */
export const startWith = (page: Page, settings: Partial<Settings>) =>
  page.addInitScript((text) => {
    if (window === window.top) sessionStorage.setItem('phone', text);
  }, JSON.stringify(settings));

/** Collects the URLs of matching requests from now on. */
export function requestsTo(page: Page, path: RegExp): string[] {
  const requests: string[] = [];
  page.on('request', (request) => {
    if (path.test(new URL(request.url()).pathname)) requests.push(request.url());
  });
  return requests;
}

/** Everything that the page has stored, as a string. */
export const stored = (page: Page) =>
  page.evaluate(async () => {
    const databases = (await indexedDB.databases()).filter(({ name }) => name !== 'phone-key');
    const contents = databases.map(async ({ name }) => {
      const database = await new Promise<IDBDatabase>((resolve) => {
        const request = indexedDB.open(name!);
        request.onsuccess = () => resolve(request.result);
      });
      const stores = [...database.objectStoreNames].map(
        (store) =>
          new Promise((resolve) => {
            const opened = database.transaction(store).objectStore(store);
            const keys = opened.getAllKeys();
            const values = opened.getAll();
            values.onsuccess = () => resolve([keys.result, values.result]);
          }),
      );
      return Promise.all(stores);
    });
    return JSON.stringify([await Promise.all(contents), { ...localStorage }, { ...sessionStorage }]);
  });

/** `Promise.withResolvers`, which Node.js 20 lacks. */
export function withResolvers() {
  let resolve = () => {};
  const promise = new Promise<void>((done) => {
    resolve = done;
  });
  return { promise, resolve };
}

/** Delays matching requests until the returned function is called. */
export async function holdRequests(page: Page, path: RegExp) {
  const { promise: released, resolve: release } = withResolvers();
  const isHeld = ({ pathname }: URL) => path.test(pathname);
  await page.route(isHeld, async (route) => {
    await released;
    await route.continue();
    // Routed requests bypass the browser's cache, so stop routing. Fails if the test is already over.
    await page.unroute(isHeld).catch(() => {});
  });
  return release;
}

/** Stops the page's clock. From then on, the test controls the time. */
export async function stopClock(page: Page) {
  await page.clock.install();
  // In the future, because the clock keeps running until this reaches the page, and can't go back.
  await page.clock.pauseAt(Date.now() + 60_000);
}

/** Fields of the analytics events that the server has received, optionally of one kind. */
export const eventsOf = ({ state }: LocalServer, evid?: number) =>
  state.batches
    .flatMap(({ events }) => events.map(({ fields }) => fields))
    .filter((fields) => evid === undefined || fields.evid === evid);

/**
 * `page.goBack` would wait for a new page to load. The timeout lets `evaluate` return first: it fails if the browser
 * replaces the page in the meantime.
 */
export const goBack = (page: Page) => page.evaluate(() => void setTimeout(() => history.back()));

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Opens the editor for one of the user's businesses. */
export async function choose(page: Page, business: string) {
  await press(page, 'Design for one of my businesses');
  await page.getByText(business, { exact: true }).click();
}

/** Opens the link in the latest email and presses a button on its page. */
export async function followMail(page: Page, server: LocalServer, button: string, newPassword?: string) {
  const mail = await page.context().newPage();
  await mail.goto(server.state.outbox.at(-1)!.link!);
  if (newPassword) await mail.getByLabel('New password').fill(newPassword);
  await mail.getByRole('button', { name: button }).click();
  await expect(mail.getByText('Go back to the app')).toBeVisible();
  await mail.close();
}
