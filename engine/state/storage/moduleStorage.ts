import { createListeners, sealedStorage } from '@vop/platform';
import { JsonStore } from './JsonKeyValueStore.ts';

const HOUR = 3_600_000;
const ROOT = 'module-storage/';

interface StoredItem {
  value?: unknown;
  expiresAt?: number;
}

const store = new JsonStore(sealedStorage);
const resets = createListeners();

/** Calls the listener when everything is erased. For services that store data of the user elsewhere. */
export const onStorageReset = (listener: () => void) => resets.add(listener).remove;

const hasExpired = ({ expiresAt }: StoredItem) => expiresAt !== undefined && expiresAt <= Date.now();
const keyOf = (...path: string[]) => ROOT + path.map(encodeURIComponent).join('/');
const keysUnder = async (prefix: string) => (await store.keys()).filter((key) => key.startsWith(prefix));

async function load<T>(key: string): Promise<{ value?: T }> {
  const item = await store.get<StoredItem>(key);
  return !item || hasExpired(item) ? {} : { value: item.value as T };
}

async function removeExpired() {
  const keys = await keysUnder(ROOT);
  const items = (await store.get(keys)) as (StoredItem | null)[];
  await store.delete(keys.filter((_, index) => !items[index] || hasExpired(items[index])));
}

/** A module's own encrypted storage on the device, with items for the whole module and for each business. */
export const moduleStorage = (namespace: string) => ({
  loadGlobal: <T>(key: string) => load<T>(keyOf(namespace, 'global', key)),
  saveGlobal: (key: string, value: unknown) => store.save(keyOf(namespace, 'global', key), { value }),
  deleteGlobal: (key: string) => store.delete(keyOf(namespace, 'global', key)),
  loadByBusiness: <T>(businessId: string, key: string) => load<T>(keyOf(namespace, 'business', businessId, key)),
  /** The value expires after `ttl` hours. */
  saveByBusiness: (businessId: string, key: string, value: unknown, { ttl }: { ttl: number }) =>
    store.save(keyOf(namespace, 'business', businessId, key), { value, expiresAt: Date.now() + ttl * HOUR }),
  deleteByBusiness: (businessId: string, key: string) => store.delete(keyOf(namespace, 'business', businessId, key)),
  clearModule: async () => store.delete(await keysUnder(keyOf(namespace, ''))),
});

export type ModuleStorage = ReturnType<typeof moduleStorage>;

export const engineStorage = moduleStorage('engine');

/** Removes expired items in the background. */
export async function initHubKitStorage(): Promise<void> {
  removeExpired().catch((error) => console.error('Failed to remove expired items:', error));
}

/** Clears the areas of all modules. */
export async function resetHubKitStorage(): Promise<void> {
  resets.emit();
  await store.delete(await keysUnder(ROOT));
}
