import { hasPage } from '../base/host.ts';

export interface InstantStorage {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  /** Removes every item whose key starts with the prefix. */
  removeAll(prefix: string): void;
}

function createMemory(): InstantStorage {
  const values = new Map<string, string>();
  return {
    getItem: (key) => values.get(key) ?? null,
    setItem: (key, value) => void values.set(key, value),
    removeAll(prefix) {
      for (const key of values.keys()) if (key.startsWith(prefix)) values.delete(key);
    },
  };
}

function openStorage(find: () => Storage): InstantStorage {
  // Some versions of Node.js have a `localStorage` without any methods.
  if (!hasPage()) return createMemory();
  try {
    const storage = find();
    return {
      getItem: (key) => storage.getItem(key),
      setItem(key, value) {
        try {
          storage.setItem(key, value);
        } catch (error) {
          // The storage is full. Nothing in it is worth failing for.
          console.warn(`"${key}" is not stored:`, error);
        }
      },
      removeAll(prefix) {
        for (const key of Object.keys(storage)) if (key.startsWith(prefix)) storage.removeItem(key);
      },
    };
  } catch {
    // If the browser blocks site data, even accessing the property throws.
    return createMemory();
  }
}

/** Synchronous storage: a value is saved even if the page closes right after the call. For small texts only. */
export const instantStorage = openStorage(() => localStorage);

/** Like `instantStorage`, but for this window only. It survives a reload. */
export const windowStorage = openStorage(() => sessionStorage);
