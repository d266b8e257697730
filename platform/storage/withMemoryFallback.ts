/*
 * Tries each operation on the given store first and repeats it in memory only if the database
 * turns out to be inaccessible. The first failure triggers a test of the database, and its answer
 * holds for all later failures. Nothing is copied between the two stores.
 */
import type { KeyValueStore } from './KeyValueStore.ts';
import { createMemoryStore } from './memoryStore.ts';

/**
 * If the browser denies access to its database, keeps values in memory. Other errors, such as a full disk, still
 * reject.
 */
export function withMemoryFallback(store: KeyValueStore): KeyValueStore {
  const memory = createMemoryStore();
  // Undefined until something fails. As a promise, it lets operations that fail at the same time
  // share one test.
  let isRefused: Promise<boolean> | undefined;

  async function run<T>(work: (chosen: KeyValueStore) => Promise<T>): Promise<T> {
    try {
      // Without `await`, a rejection would bypass the `catch`.
      return await work(store);
    } catch (error) {
      // Listing the keys needs no free space, so it works on a full disk but fails if the database
      // can't be opened.
      isRefused ??= store.getAllKeys().then(
        () => false,
        () => true,
      );
      if (await isRefused) return work(memory);
      throw error;
    }
  }

  return {
    getItem: (key) => run((chosen) => chosen.getItem(key)),
    setItem: (key, value) => run((chosen) => chosen.setItem(key, value)),
    removeItem: (key) => run((chosen) => chosen.removeItem(key)),
    getMany: (keys) => run((chosen) => chosen.getMany(keys)),
    setMany: (entries) => run((chosen) => chosen.setMany(entries)),
    removeMany: (keys) => run((chosen) => chosen.removeMany(keys)),
    getAllKeys: () => run((chosen) => chosen.getAllKeys()),
    clear: () => run((chosen) => chosen.clear()),
  };
}
