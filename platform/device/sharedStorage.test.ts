/*
 * Switches the app's kind to act as two apps on one device, and checks which of the stored values
 * each can read, replace and remove.
 */
import { DeviceEventEmitter } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { phone } from '../phone.ts';
import { setAppFacts } from './appFacts.ts';
import { SharedStorage } from './sharedStorage.ts';

const googleClientId = { android: 'g', ios: 'g' };
const app = { bundleId: 'a.b', version: '1.0.0', buildNumber: '1', providers: '/p', mailApp: '/m', googleClientId };

afterEach(async () => {
  setAppFacts();
  await phone?.reset();
});

test('an app writes to its own area, and can read all others', async () => {
  const onSet = vi.fn();
  DeviceEventEmitter.addListener('SharedStorage_onSet', onSet);
  setAppFacts({ ...app, kind: 'one' });
  await SharedStorage.set('token', '1');
  expect(onSet).toHaveBeenCalledWith({ key: 'token', value: '1' });
  setAppFacts({ ...app, kind: 'two' });
  expect(await SharedStorage.get('token')).toBeNull();
  await SharedStorage.set('token', '2');
  // Stored as `two:old:token`. Only the first colon separates, so the key is `old:token` and
  // `getAll('token')` leaves it out.
  await SharedStorage.set('old:token', 'other');

  expect(await SharedStorage.get('token', 'one')).toBe('1');
  expect(await SharedStorage.getAll('token')).toEqual({ one: '1', two: '2' });
  await SharedStorage.remove('token');
  expect(await SharedStorage.getAll('token', true)).toEqual({ one: '1' });
  // The test sets no installed apps, so the list falls back to the current kind.
  expect(await SharedStorage.getInstalledApps()).toEqual(['two']);
});
