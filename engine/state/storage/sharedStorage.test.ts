/*
 * Checks which changes reach a listener and how readiness depends on the operating system, which
 * the simulated phone can switch.
 */
import { NativeModules, phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { sharedStorage } from './sharedStorage.ts';

afterEach(() => phone!.reset());

test('a listener is only notified of its own key, until it is removed', async () => {
  const listener = vi.fn();
  const subscription = sharedStorage.subscribe('tokens', listener);
  await sharedStorage.set('tokens', 'one');
  await sharedStorage.set('other', 'two');
  sharedStorage.unsubscribe(subscription);
  // Unsubscribing without a subscription must not throw.
  sharedStorage.unsubscribe();
  await sharedStorage.set('tokens', 'three');
  expect(listener.mock.calls).toEqual([['tokens', 'one']]);
  expect(await sharedStorage.get('tokens', '')).toBe('three');
});

test('only Android has to wait until the storage is ready', async () => {
  // The native module keeps answering false, so the true on iOS below shows that its answer isn't
  // used there.
  vi.spyOn(NativeModules.SharedStorage, 'isReady').mockResolvedValue(false);
  expect(await sharedStorage.isReady()).toBe(false);
  phone!.set({ os: 'ios' });
  expect(await sharedStorage.isReady()).toBe(true);
  expect(sharedStorage.subscribeToReadyEvent(() => {})).toBeUndefined();
});
