import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './vite.ts';

/** The browser that `scripts/setup.mjs --browser` found. */
export const browserPath = () => process.env.CHROMIUM_PATH ?? readFileSync(join(root, '.cache', 'browser'), 'utf8');

const unwanted = [
  // Pages of the browser's own for each window, which take longer than most tests.
  ...['PreloadTopChromeWebUI', 'WebUIOmniboxAimPopup', 'WebUIOmniboxFullPopup', 'WebUIOmniboxPopup'],
  // Only the last such list counts, so these are repeated from Playwright's.
  ...['AvoidUnnecessaryBeforeUnloadCheckSync', 'DestroyProfileOnBrowserClose', 'HttpsFirstBalancedModeAutoEnable'],
  ...['HttpsUpgrades', 'LensOverlay', 'MediaRouter', 'NetworkTimeServiceQuerying', 'OptimizationHints', 'PaintHolding'],
  ...['PreconnectToSearch', 'ThirdPartyStoragePartitioning'],
];

/** Keeps the browser from looking for hosts that no test needs, and from work that none sees. */
export const browserArgs = [
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  `--disable-features=${unwanted}`,
];
