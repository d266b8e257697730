import { existsSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { test as base, expect, type Page } from '@playwright/test';
import { createLocalServer, type LocalServer } from '@vop/local-server';
import type { Phone, Settings } from '@vop/platform';

/** What `scripts/build.mjs test` has built under this name. */
export const appFor = (name: 'test' | 'notes' | 'commons' | 'queue' | 'production') =>
  fileURLToPath(new URL(`../dist-${name}`, import.meta.url));

interface Fixtures {
  /** The built app. */
  appDir: string;
  /** Our services, running for this test alone. */
  server: LocalServer;
  /** Console errors that the test expects, by a part of their text. */
  expectedErrors: (string | RegExp)[];
  /** Opens the app and signs in without the screens for it. */
  openSignedIn: (email?: string, path?: string) => Promise<void>;
}

/** Takes away what the oldest browsers that the README names lack. The app, its libraries and the pages within it do without. */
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

/** A road through the app fails with any page error, unhandled rejection or unexpected console error. */
export const test = base.extend<Fixtures>({
  appDir: [appFor('test'), { option: true }],
  server: async ({ appDir }, use) => {
    // The apps that are built for a few roads alone have no first screen drawn.
    const drawingCode = `${appDir}-drawing/draw.js`;
    const server = await createLocalServer({ appDir, drawingCode: existsSync(drawingCode) ? drawingCode : undefined });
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
      if (message.type() === 'error' && !expected) faults.push(text);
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

/** The button "Log In" of the login root, in any language. */
export const welcome = (page: Page) => page.getByTestId('auth.EXISTING_USER');

/** A web page within the app, by its title. */
export const webPage = (page: Page, title: string) => page.frameLocator(`iframe[title="${title}"]`);

export const logoMaker = (page: Page) => webPage(page, 'Logo maker');

/** The first question of the logo editor, in the only tab. */
export const editor = (page: Page) => logoMaker(page).getByLabel('Name of your business');

/** What the sign-in screens and the logout button send to the engine. */
export const coreLink = (page: Page, link: 'core/post-login' | 'core/pre-login') =>
  page.evaluate((link) => engine.invoke('core.handleDeepLink', { link }), link);

/** Uses a control of the phone: `phone(page, 'state', 'background')`. */
export const phone = <Control extends keyof Phone>(page: Page, control: Control, ...args: Parameters<Phone[Control]>) =>
  page.evaluate(([control, args]) => (window as any).phone[control](...args), [control, args] as const);

/** Settings of the phone for every start of this page. The pages within it have no phone, and some no storage. */
export const startWith = (page: Page, settings: Partial<Settings>) =>
  page.addInitScript((text) => {
    if (window === window.top) sessionStorage.setItem('phone', text);
  }, JSON.stringify(settings));

/** The addresses of the matching requests from now on. */
export function requestsTo(page: Page, path: RegExp): string[] {
  const requests: string[] = [];
  page.on('request', (request) => {
    if (path.test(new URL(request.url()).pathname)) requests.push(request.url());
  });
  return requests;
}

/** Everything that the page has stored, as one text. */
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

/** Lets the matching requests wait until the result is called. */
export async function holdRequests(page: Page, path: RegExp) {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  const isHeld = ({ pathname }: URL) => path.test(pathname);
  await page.route(isHeld, async (route) => {
    await released;
    await route.continue();
    // Else every later request would come here, too, and none would find the browser's cache. The test may be over.
    await page.unroute(isHeld).catch(() => {});
  });
  return release;
}

/** Stops the time of the page, which from then on passes only when the test says so. */
export async function stopClock(page: Page) {
  await page.clock.install();
  // Well ahead, since the clock runs on until the page has heard of it, and cannot go back.
  await page.clock.pauseAt(Date.now() + 60_000);
}

/** The fields of the analytics events that have arrived, of one kind or all. */
export const eventsOf = ({ state }: LocalServer, evid?: number) =>
  state.batches
    .flatMap(({ events }) => events.map(({ fields }) => fields))
    .filter((fields) => evid === undefined || fields.evid === evid);

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Follows the link of the newest mail and presses the button of its page. */
export async function followMail(page: Page, server: LocalServer, button: string, newPassword?: string) {
  const mail = await page.context().newPage();
  await mail.goto(server.state.outbox.at(-1)!.link!);
  if (newPassword) await mail.getByLabel('New password').fill(newPassword);
  await mail.getByRole('button', { name: button }).click();
  await expect(mail.getByText('Go back to the app')).toBeVisible();
  await mail.close();
}
