/*
 * Checks that the added constants follow a simulated phone as its window, insets and system
 * change.
 */
import { Constants } from '@vop/controls';
import { phone } from '@vop/platform';
import { expect, it } from 'vitest';
import { extendConstants } from './constants.ts';
import { loadStyleTokens } from './tokens.ts';

it('updates the side margins and the safe area with the screen', async () => {
  extendConstants();
  loadStyleTokens();
  // The widths lie on both sides of the limits 768 and 1024.
  const margins = [767, 768, 1023, 1024].map((width) => {
    phone?.set({ window: { width, height: 600 } });
    return Constants.getTabletMargins();
  });
  expect(margins).toEqual([0, 60, 60, 160]);

  phone?.set({ insets: { top: 24, bottom: 16, left: 0, right: 0 } });
  // The insets arrive through a promise, so its callback must run first.
  await Promise.resolve();
  expect(Constants.getSafeAreaInsets()).toMatchObject({ top: 24, bottom: 16 });

  expect(Constants.topBarHeight).toBe(56);
  phone?.set({ os: 'ios' });
  // The height is a getter, so the new system counts at once.
  expect(Constants.topBarHeight).toBe(44);
  await phone?.reset();
});
