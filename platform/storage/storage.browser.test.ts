/*
 * Tests the exported stores on the browser's own storage: the order of writes, the encryption, and
 * what happens with damaged values or a full disk. The order is checked for the plain and the
 * sealed store alike.
 */
import { createAsyncStorage } from '@react-native-async-storage/async-storage';
import { afterEach, expect, test, vi } from 'vitest';
import { phone } from '../phone.ts';
import { instantStorage } from './instantStorage.ts';
import { deviceStorage, sealedStorage } from './storage.ts';

/**
 * Opens the database behind `sealedStorage` by the same name but without decryption, so that a
 * test can inspect and damage what is really stored.
 */
const database = createAsyncStorage('phone-sealed');

afterEach(() => phone?.reset());

test.each([
  ['plain', deviceStorage],
  ['sealed', sealedStorage],
])('%s: the last write wins, even if none is awaited', async (_name, store) => {
  // Long texts first, because they take longer to encrypt.
  for (let left = 50; left > 0; left--) void store.setItem('key', `${left}`.padEnd(left * 2000, 'x'));
  // These characters take several bytes each in UTF-8, which shows that texts beyond ASCII survive
  // sealing.
  void store.setMany({ key: 'last', other: 'ü€' });
  expect(await store.getMany(['key', 'other', 'missing'])).toEqual({ key: 'last', other: 'ü€', missing: null });
  void store.removeItem('key');
  expect(await store.getAllKeys()).toEqual(['other']);
});

test('stores no plain text, and treats a damaged value as missing', async () => {
  await sealedStorage.setItem('token', 'secret');
  const stored = await database.getItem('token');
  expect(atob(stored!)).not.toContain('secret');
  expect(await sealedStorage.getItem('token')).toBe('secret');
  // The sealed "secret" has 34 bytes in 48 characters. Cutting off 8 characters leaves 30 bytes,
  // so part of the authentication tag is missing.
  for (const damaged of [stored!.slice(0, -8), 'no base64', '']) {
    await database.setItem('token', damaged);
    expect(await sealedStorage.getItem('token')).toBeNull();
  }
});

test('the app goes on if there is no room for a small text', () => {
  vi.spyOn(console, 'warn').mockImplementationOnce(() => {});
  // `localStorage` inherits `setItem` from this prototype. Only the next call fails.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new DOMException('', 'QuotaExceededError');
  });
  expect(() => instantStorage.setItem('key', 'text')).not.toThrow();
});
