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

function open(): InstantStorage {
  try {
    const storage = localStorage;
    return {
      getItem: (key) => storage.getItem(key),
      setItem: (key, value) => storage.setItem(key, value),
      removeAll(prefix) {
        for (const key of Object.keys(storage)) if (key.startsWith(prefix)) storage.removeItem(key);
      },
    };
  } catch {
    // Browsers that keep nothing refuse even to name it.
    return createMemory();
  }
}

/**
 * Has kept a value when the call returns, so that nothing is lost with a page that ends in the same moment. The page
 * stands still meanwhile: this is for small texts.
 */
export const instantStorage = open();
