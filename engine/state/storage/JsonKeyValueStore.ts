/*
 * Keeps values as JSON text in a key-value area and parses them again on reading. A missing key
 * and unreadable text both come back as null, so callers can't tell the two apart.
 * `JsonKeyValueStore` covers the device storage, and another area gets its own `JsonStore`.
 */
import { deviceStorage, type KeyValueStore } from '@vop/platform';

/** Returns null if the text is missing or isn't valid JSON. */
export function parseJson(text?: string | null): unknown {
  try {
    return text ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

export class JsonStore {
  constructor(private readonly area: KeyValueStore) {}

  async get<T>(key: string): Promise<T | null>;
  async get(keys: string[]): Promise<unknown[]>;
  async get(keys: string | string[]) {
    if (!Array.isArray(keys)) return parseJson(await this.area.getItem(keys));
    const texts = await this.area.getMany(keys);
    // Follows the order of the requested keys, with null where there is no text, so callers can
    // match results to keys by index.
    return keys.map((key) => parseJson(texts[key]));
  }

  save(key: string, value: unknown): Promise<void>;
  save(entries: [key: string, value: unknown][]): Promise<void>;
  save(entries: string | [key: string, value: unknown][], value?: unknown) {
    if (!Array.isArray(entries)) return this.area.setItem(entries, JSON.stringify(value));
    return this.area.setMany(Object.fromEntries(entries.map(([key, entry]) => [key, JSON.stringify(entry)])));
  }

  delete(keys: string | string[]): Promise<void> {
    return Array.isArray(keys) ? this.area.removeMany(keys) : this.area.removeItem(keys);
  }

  keys(): Promise<string[]> {
    return this.area.getAllKeys();
  }
}

export const JsonKeyValueStore = new JsonStore(deviceStorage);
