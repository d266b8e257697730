import { defineConfig } from '@playwright/test';
import { browserArgs, browserPath } from '../../../build/browser.ts';
import roads from '../../playwright.config.ts';

export default defineConfig({
  ...roads,
  testDir: '.',
  testMatch: '*.bench.ts',
  // Nothing else may run beside what is measured.
  workers: 1,
  timeout: 120_000,
  use: {
    ...roads.use,
    launchOptions: {
      executablePath: browserPath(),
      // Else a tool that is attached, as here, makes the browser parse a script again at its first request.
      args: [...browserArgs, '--js-flags=--no-enable-lazy-source-positions'],
    },
  },
});
