/*
 * Checks, with a mocked `fetch`, which focus changes make an opened logo sync.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { openLogo } from './savedLogo.ts';

test('asks for changes when the user taps a field, but not while they press one of several logos', async () => {
  const request = vi.spyOn(window, 'fetch').mockImplementation(async () => Response.json({ now: Date.now() }));
  document.body.innerHTML = '<input><div class="picks"><button type="button">Logo 1</button></div>';
  openLogo({ logoUrl: '/logos/own', now: Date.now() }, {}).watch(() => {});
  // `watch` syncs once by itself. Waiting for that request keeps it out of the counts below, and
  // the next timed one is ten seconds away.
  await expect.poll(() => request.mock.calls).toHaveLength(1);
  await page.getByRole('button').click();
  expect(request).toHaveBeenCalledTimes(1);
  await page.getByRole('textbox').click();
  expect(request).toHaveBeenCalledTimes(2);
});
