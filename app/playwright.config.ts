/*
 * Runs the browser tests in parallel on a touch screen the size of a phone. All run with reduced
 * motion, and files whose names end in back, editor or sign-in run a second time with animations.
 */
import { defineConfig } from '@playwright/test';
import { browserArgs, browserPath } from '../build/tests/browser.ts';

export default defineConfig({
  testDir: './e2e',
  testMatch: '**/*.e2e.ts',
  fullyParallel: true,
  workers: '75%',
  // Generous, for busy machines. Tests that pass don't wait for it.
  timeout: 60_000,
  expect: { timeout: 15_000 },
  outputDir: './test-results',
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-US',
    actionTimeout: 15_000,
    launchOptions: { executablePath: browserPath(), args: browserArgs },
  },
  projects: [
    { name: 'still', use: { contextOptions: { reducedMotion: 'reduce' } } },
    {
      name: 'in motion',
      testMatch: /(back|editor|sign-in)\.e2e\.ts$/,
      use: { contextOptions: { reducedMotion: 'no-preference' } },
    },
  ],
});
