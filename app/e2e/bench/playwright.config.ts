import { defineConfig } from '@playwright/test';
import { browserArgs, browserPath } from '../../../build/tests/browser.ts';
import config from '../../playwright.config.ts';

export default defineConfig({
  ...config,
  testDir: '.',
  testMatch: '*.bench.ts',
  // Nothing else may run during a measurement.
  workers: 1,
  timeout: 120_000,
  use: {
    ...config.use,
    launchOptions: {
      executablePath: browserPath(),
      // Otherwise the attached debugger makes the browser parse scripts twice.
      args: [...browserArgs, '--js-flags=--no-enable-lazy-source-positions'],
    },
  },
});
