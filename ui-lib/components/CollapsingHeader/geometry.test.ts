import { phone } from '@vop/platform';
import { beforeEach, expect, test } from 'vitest';
import { extendConstants } from '../../style/constants.ts';
import { getGeometry } from './geometry.ts';

beforeEach(async () => {
  await phone?.reset();
  extendConstants();
});

const bars = { stickyHeaderHeight: 48, headerContentHeight: 60 };

test.each([
  ['as high as it is told', {}, 375, 'android', { collapsingHeight: 180, childPaddingTop: 180 }],
  ['higher for a steep edge', { angle: -30 }, 375, 'android', { collapsingHeight: 217 }],
  ['higher on a wide screen', {}, 1024, 'android', { collapsingHeight: 181 }],
  [
    'under the top bar',
    { ...bars, drawBehindTopBar: true },
    375,
    'android',
    { collapsingHeight: 240, height: 344, childPaddingTop: 344 },
  ],
  [
    'under both bars',
    { ...bars, drawBehind: true, contentOffset: 8 },
    375,
    'ios',
    { height: 379, childPaddingTop: 387 },
  ],
] as const)('%s', (_name, shape, width, os, expected) => {
  phone?.set({ os, insets: { top: 47, bottom: 0, left: 0, right: 0 } });
  expect(getGeometry(shape, width)).toMatchObject(expected);
});
