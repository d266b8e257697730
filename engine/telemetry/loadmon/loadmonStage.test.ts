/*
 * Checks that a stage returns its operation's result and that a failure names the stage.
 */
import { expect, test, vi } from 'vitest';
import { loadmonStage } from './loadmonStage.ts';

test('measures a stage, and adds its name to the error if it fails', async () => {
  const loadmon = { interactionStarted: vi.fn(), interactionEnded: vi.fn() };
  expect(await loadmonStage(loadmon, 'one', async () => 1)).toBe(1);
  // Throws synchronously instead of returning a rejected promise, yet the caller still gets a
  // rejection.
  const failing = loadmonStage(loadmon, 'two', () => {
    throw new TypeError('no');
  });
  await expect(failing).rejects.toThrow('Error during loadmon stage two, TypeError: no');
  expect(loadmon.interactionStarted.mock.calls).toEqual([['one'], ['two']]);
  expect(loadmon.interactionEnded.mock.calls).toEqual([['one']]);
});
