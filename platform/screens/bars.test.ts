/*
 * Checks how much room barsOf leaves for a screen's content, and which insets the content still
 * has to avoid, with bars shown, hidden or drawn over it. The screen has tabs in every case, so
 * only the options remove their room.
 */
import { expect, it } from 'vitest';
import { barsOf } from './bars.ts';
import type { Options } from './types.ts';

/**
 * Different values show which inset went into a sum: 80 is 24 + 56, and 65 is 16 + 49.
 */
const insets = { top: 24, bottom: 16, left: 0, right: 0 };

it.each<[string, 'android' | 'ios', Options, object]>([
  ['below the top bar and above the tabs', 'android', {}, { top: 80, bottom: 72, avoid: [0, 0] }],
  ['below the top bar and above the tabs on iOS', 'ios', {}, { top: 68, bottom: 65, avoid: [0, 0] }],
  [
    'below the status bar without a top bar',
    'ios',
    { topBar: { visible: false }, bottomTabs: { visible: false } },
    { top: 24, bottom: 0, avoid: [0, 16] },
  ],
  [
    'behind the status bar',
    'android',
    { topBar: { visible: false }, statusBar: { drawBehind: true }, bottomTabs: { drawBehind: true } },
    { top: 0, bottom: 0, avoid: [24, 16] },
  ],
  [
    'below the status bar and behind the top bar on Android',
    'android',
    { topBar: { drawBehind: true } },
    { top: 24, bottom: 72, avoid: [0, 0] },
  ],
  [
    'behind the status bar and the top bar on iOS',
    'ios',
    { topBar: { drawBehind: true } },
    { top: 0, bottom: 65, avoid: [24, 0] },
  ],
])('places the content %s', (_name, os, options, expected) => {
  // In each row, an inset is either part of the distance or left in `avoid`, but not both.
  const { top, bottom, insets: remaining } = barsOf(options, { os, insets }, true);
  expect({ top, bottom, avoid: [remaining.top, remaining.bottom] }).toEqual(expected);
});
