/*
 * Covers both branches of the fallback with memory stores in which some methods reject: an error
 * that must reach the caller, and a refusal that must not.
 */
import { expect, test } from 'vitest';
import { createMemoryStore } from './memoryStore.ts';
import { withMemoryFallback } from './withMemoryFallback.ts';

const refuse = async () => {
  throw new Error('refused');
};

test('a write rejects if the disk is full', async () => {
  // `getAllKeys` still works here, so the failure doesn't count as a refusal and the error is
  // thrown again.
  const store = withMemoryFallback({ ...createMemoryStore(), setItem: refuse });
  await expect(store.setItem('key', 'value')).rejects.toThrow('refused');
  expect(await store.getItem('key')).toBeNull();
});

test('keeps values in memory if the browser refuses access to the database', async () => {
  // Because `getAllKeys` rejects too, the write is repeated in memory. The read fails in the same
  // way and finds the value there.
  const store = withMemoryFallback({ ...createMemoryStore(), setItem: refuse, getItem: refuse, getAllKeys: refuse });
  await store.setItem('key', 'value');
  expect(await store.getItem('key')).toBe('value');
});
