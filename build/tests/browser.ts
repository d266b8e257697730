import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../vite.ts';

/** The browser that `scripts/setup.mjs --browser` found. */
export const browserPath = () => process.env.CHROMIUM_PATH ?? readFileSync(join(root, '.cache', 'browser'), 'utf8');

const disabledFeatures = [
  // The browser's own pages, loaded in every window. They take longer than most tests.
  ...['PreloadTopChromeWebUI', 'WebUIOmniboxAimPopup', 'WebUIOmniboxFullPopup', 'WebUIOmniboxPopup'],
  // Chromium reads only the last `--disable-features`, so this repeats Playwright's.
  ...['AvoidUnnecessaryBeforeUnloadCheckSync', 'DestroyProfileOnBrowserClose', 'HttpsFirstBalancedModeAutoEnable'],
  ...['HttpsUpgrades', 'LensOverlay', 'MediaRouter', 'NetworkTimeServiceQuerying', 'OptimizationHints', 'PaintHolding'],
  ...['PreconnectToSearch', 'ThirdPartyStoragePartitioning'],
];

/** Turns off network requests and background work that tests don't need. */
export const browserArgs = [
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  `--disable-features=${disabledFeatures}`,
];
