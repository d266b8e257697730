/*
 * Implements the asynchronous store interface on a Map that belongs to one store alone. Each
 * method does its work during the call and only the result is wrapped in a promise, so calls take
 * effect in order even without `await`.
 */
import type { KeyValueStore } from './KeyValueStore.ts';

/** Keeps values until the page closes, for Node.js and for browsers without storage. */
export function createMemoryStore(): KeyValueStore {
  const values = new Map<string, string>();
  return {
    getItem: async (key) => values.get(key) ?? null,
    setItem: async (key, value) => void values.set(key, value),
    removeItem: async (key) => void values.delete(key),
    // Missing keys are included as null: if only `a` is stored, asking for `a` and `b` gives `{ a:
    // '1', b: null }`.
    getMany: async (keys) => Object.fromEntries(keys.map((key) => [key, values.get(key) ?? null])),
    setMany: async (entries) => {
      for (const [key, value] of Object.entries(entries)) values.set(key, value);
    },
    removeMany: async (keys) => {
      for (const key of keys) values.delete(key);
    },
    getAllKeys: async () => [...values.keys()],
    clear: async () => values.clear(),
  };
}
