import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './vite.ts';

/** The browser that `scripts/setup.mjs --browser` found. */
export const browserPath = () => process.env.CHROMIUM_PATH ?? readFileSync(join(root, '.cache', 'browser'), 'utf8');

/** Keeps the browser from looking for hosts that no test needs. */
export const browserArgs = [
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
];
