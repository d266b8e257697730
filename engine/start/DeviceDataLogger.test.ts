/*
 * Runs the logger on a simulated phone, once for Android and once for iOS, and checks the first
 * event that the test services collected. The screen reader answer is mocked as enabled in both
 * runs, so the Android row shows that the logger adds no accessibility data there.
 */
import { NativeComponents, phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import type { EventFields } from '../telemetry/event-catalogue/createCatalogue.ts';
import { createTestServices } from '../testing/testServices.ts';
import { DeviceDataLogger } from './DeviceDataLogger.ts';

afterEach(() => phone!.reset());

test.each([
  { os: 'android', accessibility: {} },
  { os: 'ios', accessibility: { isScreenReaderEnabled: true } },
] as const)('logs the data of an $os device', async ({ os, accessibility }) => {
  const { bi, events } = createTestServices();
  vi.spyOn(NativeComponents.AccessibilityIOS, 'getInfo').mockResolvedValue({ isScreenReaderEnabled: true });
  // The fractions exercise the rounding: 867.5 becomes 868, 411.43 becomes 411, and 1.149 becomes
  // '1.15'.
  phone!.set({ os, window: { width: 411.43, height: 867.5 }, fontScale: 1.149, brand: 'Acme', model: 'One' });
  await new DeviceDataLogger({
    notificationRegistrationService: { isRegistered: async () => true },
    networkConnectionListener: { isConnectedToWifi: true },
    bi,
  }).logDeviceData();
  const [{ evid, deviceUniqueId, deviceLocale, ...facts }] = events as [EventFields];
  expect(evid).toBe(258);
  expect(facts).toEqual({
    screenHeight: 868,
    screenWidth: 411,
    isTablet: false,
    deviceName: 'Acme One',
    connectedWifi: true,
    pushApproved: true,
    fontSize: '1.15',
    cellularData: true,
    ...accessibility,
  });
});
