/*
 * Resizes a real browser window and checks that `device` notifies its subscribers.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { device } from './device.ts';

test('reports the new window size each time the phone is turned', async () => {
  const upright = { width: 390, height: 844 };
  const sideways = { width: 844, height: 390 };
  let reported = device.window;
  device.subscribe(() => {
    reported = device.window;
  });
  // Repeating the sizes shows that the cached measurement is discarded on each resize, not just
  // the first.
  for (const size of [sideways, upright, sideways, upright]) {
    await page.viewport(size.width, size.height);
    await expect.poll(() => reported).toEqual(size);
  }
});
