/*
 * Checks that simulated values replace the defaults of `device`, reach its subscribers and the
 * native modules, and disappear after a reset.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { NativeModules } from '../nativeModules.ts';
import { phone } from '../phone.ts';
import { device } from './device.ts';
import { I18nManager } from './I18nManager.ts';

afterEach(() => phone?.reset());

test('returns the simulated values until a reset', async () => {
  const listener = vi.fn();
  device.subscribe(listener);
  phone?.set({ os: 'ios', window: { width: 320, height: 568 }, insets: { top: 44, bottom: 34, left: 0, right: 0 } });
  // Setting several values at once notifies the listener only once.
  expect(listener).toHaveBeenCalledOnce();
  // The version wasn't set: "17" follows from the simulated iOS.
  expect(device).toMatchObject({ os: 'ios', osVersion: '17', window: { width: 320 }, country: 'US' });
  expect(NativeModules.RNDeviceData).toMatchObject({ systemVersion: '17', safeAreaTopInset: 44 });
  phone?.set({ freeBytes: 0, locale: 'de' });
  // "de" has no region, so the country comes from the locale's likely form, "de-Latn-DE".
  expect(device.country).toBe('DE');
  expect(await device.freeBytes()).toBe(0);

  await phone?.reset();
  expect(device).toMatchObject({ os: 'android', osVersion: '14', window: { width: 390, height: 844 } });
  // Without a page there is no storage estimate, so the free space counts as unlimited.
  expect(await device.freeBytes()).toBe(Number.POSITIVE_INFINITY);
});

test('forceRTL takes effect immediately', () => {
  I18nManager.forceRTL(true);
  expect([device.isRTL, I18nManager.isRTL]).toEqual([true, true]);
  I18nManager.forceRTL(false);
  expect(device.isRTL).toBe(false);
});
