/*
 * Checks the two outcomes of a failing write. If only writing fails, the caller gets the error; if
 * reading and listing keys fail too, the value is kept all the same. The failing stores are memory
 * stores with some methods replaced.
 */
import { expect, test } from 'vitest';
import { createMemoryStore } from './memoryStore.ts';
import { unlessRefused } from './unlessRefused.ts';

const refuse = async () => {
  throw new Error('refused');
};

test('a write that the full disk refuses fails', async () => {
  const store = unlessRefused({ ...createMemoryStore(), setItem: refuse });
  await expect(store.setItem('key', 'value')).rejects.toThrow('refused');
  // Reading still works in this store, so null means that the failed write left nothing behind.
  expect(await store.getItem('key')).toBeNull();
});

test('where the browser refuses its database, the values last as long as the page', async () => {
  const store = unlessRefused({ ...createMemoryStore(), setItem: refuse, getItem: refuse, getAllKeys: refuse });
  await store.setItem('key', 'value');
  expect(await store.getItem('key')).toBe('value');
});
