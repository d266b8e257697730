import { DeviceEventEmitter } from 'react-native';
import { sharedArea } from '../storage/storage.ts';
import { appFacts } from './appFacts.ts';
import { settings } from './settings.ts';

// The first colon is always the separator, because app kinds don't contain colons.
const fullKey = (storageId: string, key: string) => `${storageId}:${key}`;

/** Each of the family's apps has its own area. Apps can read all areas but only write to their own. */
export const SharedStorage = {
  get: (key: string, storageId?: string | null) => sharedArea.getItem(fullKey(storageId || appFacts.kind, key)),
  async getAll(key: string, _flag?: boolean): Promise<Record<string, string>> {
    const keys = (await sharedArea.getAllKeys()).filter((name) => name.slice(name.indexOf(':') + 1) === key);
    const values = await sharedArea.getMany(keys);
    const areas: Record<string, string> = {};
    for (const [name, value] of Object.entries(values)) {
      if (value !== null) areas[name.slice(0, name.indexOf(':'))] = value;
    }
    return areas;
  },
  async set(key: string, value: string) {
    await sharedArea.setItem(fullKey(appFacts.kind, key), value);
    DeviceEventEmitter.emit('SharedStorage_onSet', { key, value });
  },
  remove: (key: string) => sharedArea.removeItem(fullKey(appFacts.kind, key)),
  getInstalledApps: async () => settings.installedApps ?? [appFacts.kind],
  isReady: async () => true,
  callPendingEmit(_key: string) {},
};
