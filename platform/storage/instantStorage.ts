export interface InstantStorage {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
}

function createMemory(): InstantStorage {
  const values = new Map<string, string>();
  return { getItem: (key) => values.get(key) ?? null, setItem: (key, value) => void values.set(key, value) };
}

function open(): InstantStorage {
  try {
    return localStorage;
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
