/*
 * Checks the computed header heights for several shapes, widths and platforms, comparing just the
 * fields that a case lists.
 */
import { phone } from '@vop/platform';
import { beforeEach, expect, test } from 'vitest';
import { extendConstants } from '../../style/constants.ts';
import { getGeometry } from './geometry.ts';

beforeEach(async () => {
  await phone?.reset();
  extendConstants();
});

const bars = { stickyHeaderHeight: 48, headerContentHeight: 60 };

// The edge rises by tan(angle) × width: 30° over 375 gives 216.5, rounded up to 217, which exceeds
// the minimum of 180. With both bars, 180 + 60 collapses and 48 stays, so 56 of the 344 belongs to
// the top bar.
test.each([
  ['uses the given height', {}, 375, 'android', { collapsingHeight: 180, childPaddingTop: 180 }],
  ['is higher for a steep edge', { angle: -30 }, 375, 'android', { collapsingHeight: 217 }],
  ['is higher on a wide screen', {}, 1024, 'android', { collapsingHeight: 181 }],
  [
    'extends under the top bar',
    { ...bars, drawBehindTopBar: true },
    375,
    'android',
    { collapsingHeight: 240, height: 344, childPaddingTop: 344 },
  ],
  [
    'extends under the top bar and the status bar',
    { ...bars, drawBehind: true, contentOffset: 8 },
    375,
    'ios',
    { height: 379, childPaddingTop: 387 },
  ],
] as const)('%s', (_name, shape, width, os, expected) => {
  phone?.set({ os, insets: { top: 47, bottom: 0, left: 0, right: 0 } });
  expect(getGeometry(shape, width)).toMatchObject(expected);
});
