import { fileURLToPath } from 'node:url';
import { test as base, expect } from '@playwright/test';
import { createLocalServer, type LocalServer } from '@vop/local-server';

const appDir = fileURLToPath(new URL('../dist-test', import.meta.url));

interface Fixtures {
  /** The maker's services of this test alone. */
  server: LocalServer;
  /** Console errors that the test expects, by a part of their text. */
  expectedErrors: (string | RegExp)[];
}

/** A road through the app fails with any page error, unhandled rejection or unexpected console error. */
export const test = base.extend<Fixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of the fixtures from this pattern.
  server: async ({}, use) => {
    const server = await createLocalServer({ appDir });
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
    await use(page);
    expect(faults).toEqual([]);
  },
});

export { expect };
