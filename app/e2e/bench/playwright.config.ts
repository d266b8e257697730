import { defineConfig } from '@playwright/test';
import { browserArgs, browserPath } from '../../../build/browser.ts';
import roads from '../../playwright.config.ts';

export default defineConfig({
  ...roads,
  testDir: '.',
  testMatch: '*.bench.ts',
  // Nothing else may run during a measurement.
  workers: 1,
  timeout: 120_000,
  use: {
    ...roads.use,
    launchOptions: {
      executablePath: browserPath(),
      // Otherwise the attached debugger makes the browser parse scripts twice.
      args: [...browserArgs, '--js-flags=--no-enable-lazy-source-positions'],
    },
  },
});
