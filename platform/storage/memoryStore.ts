import type { KeyValueStore } from './KeyValueStore.ts';

export interface Values {
  get(key: string): string | undefined;
  set(key: string, value: string): void;
  delete(key: string): void;
  keys(): Iterable<string>;
}

/** Keeps values in memory, unless `values` stores them elsewhere. */
export function createMemoryStore(values: Values = new Map()): KeyValueStore {
  return {
    getItem: async (key) => values.get(key) ?? null,
    setItem: async (key, value) => void values.set(key, value),
    removeItem: async (key) => void values.delete(key),
    getMany: async (keys) => Object.fromEntries(keys.map((key) => [key, values.get(key) ?? null])),
    setMany: async (entries) => {
      for (const [key, value] of Object.entries(entries)) values.set(key, value);
    },
    removeMany: async (keys) => {
      for (const key of keys) values.delete(key);
    },
    getAllKeys: async () => [...values.keys()],
    clear: async () => {
      for (const key of [...values.keys()]) values.delete(key);
    },
  };
}
