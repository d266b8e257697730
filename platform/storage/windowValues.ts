/*
 * Offers synchronous access to `sessionStorage`, divided into areas by a key prefix that callers
 * never see.
 */
import type { Values } from './memoryStore.ts';

/** Keeps values until the window closes. They survive a reload. */
export function createWindowValues(area: string): Values {
  const prefix = `${area}:`;
  return {
    // `sessionStorage` gives null for a missing key, callers get undefined.
    get: (key) => sessionStorage.getItem(prefix + key) ?? undefined,
    set: (key, value) => sessionStorage.setItem(prefix + key, value),
    delete: (key) => sessionStorage.removeItem(prefix + key),
    // With "chat:x" and "menu:y" stored, the area "chat" lists only "x".
    keys: () =>
      Object.keys(sessionStorage)
        .filter((key) => key.startsWith(prefix))
        .map((key) => key.slice(prefix.length)),
  };
}
