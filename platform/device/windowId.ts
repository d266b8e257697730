import { hasPage, randomId } from '../base/host.ts';
import { windowStorage } from '../storage/instantStorage.ts';

const storageKey = 'windowId';
let id: Promise<string> | undefined;

/** Reserves the id for this window while its page is open. Resolves to false if another window has it. */
const claim = (id: string) =>
  new Promise<boolean>((resolve) => {
    // Browsers only support locks on secure connections.
    if (!hasPage() || !navigator.locks) return resolve(true);
    const kept = navigator.locks.request(`window ${id}`, { ifAvailable: true }, (lock) => {
      resolve(lock !== null);
      return lock && new Promise((release) => addEventListener('pagehide', release, { once: true }));
    });
    kept.catch(() => resolve(true));
  });

async function findId(): Promise<string> {
  const known = windowStorage.getItem(storageKey);
  // Duplicating a tab copies its session storage, so both windows start with the same id.
  if (known && (await claim(known))) return known;
  const newId = randomId();
  windowStorage.setItem(storageKey, newId);
  await claim(newId);
  return newId;
}

/** The id of this window (a browser tab). It stays the same after a reload. */
export const windowId = (): Promise<string> => (id ??= findId());
