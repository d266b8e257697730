import { NativeComponents, phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { DeviceDataLogger } from './DeviceDataLogger.ts';
import type { Engine } from './engine.ts';

afterEach(async () => {
  Reflect.deleteProperty(globalThis, 'engine');
  await phone!.reset();
});

test.each([
  { os: 'android', accessibility: {} },
  { os: 'ios', accessibility: { isScreenReaderEnabled: true } },
] as const)('reports the facts of an $os device', async ({ os, accessibility }) => {
  const log = vi.fn();
  globalThis.engine = { bi: { log } } as unknown as Engine;
  vi.spyOn(NativeComponents.AccessibilityIOS, 'getInfo').mockResolvedValue({ isScreenReaderEnabled: true });
  phone!.set({ os, window: { width: 411.43, height: 867.5 }, fontScale: 1.149, brand: 'Acme', model: 'One' });
  await new DeviceDataLogger({
    notificationRegistrationService: { isRegistered: async () => true },
    networkConnectionListener: { isConnectedToWifi: true },
  }).logDeviceData();
  const [{ evid, deviceUniqueId, deviceLocale, ...facts }] = log.mock.lastCall!;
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
