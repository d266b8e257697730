/*
 * Keeps queued requests in encrypted storage so that they outlast the app's process, one entry per
 * request id. Each entry holds the request with its save time and lifetime. Reading returns just
 * the entries that are still valid but leaves the others stored; a separate call deletes those.
 */
import { sealedStorage } from '@vop/platform';
import { JsonStore } from '../storage/JsonKeyValueStore.ts';
import type { OfflineRequest } from './OfflineQueue.ts';

const KEY_PREFIX = 'core.PersistentQueueItem-';
const HOUR = 3_600_000;
const DEFAULT_TTL = 12;

interface PersistedItem {
  value: OfflineRequest;
  lastUpdated: number;
  /** In hours. */
  ttl: number;
}

/**
 * The limit is exclusive: with a lifetime of 12 hours, an entry 11.9 hours old is valid and one
 * exactly 12 hours old is not.
 */
const isValid = (item: PersistedItem | null): item is PersistedItem =>
  item !== null && (Date.now() - item.lastUpdated) / HOUR < item.ttl;

/** The device's copies of queued requests, encrypted, since they carry headers. */
export class QueuePersistentService {
  private readonly store = new JsonStore(sealedStorage);

  setItem({ item, ttl = DEFAULT_TTL }: { item: OfflineRequest; ttl?: number }): Promise<void> {
    const persisted: PersistedItem = { value: item, lastUpdated: Date.now(), ttl };
    return this.store.save(KEY_PREFIX + item.offlineRequestId, persisted);
  }

  removeItemByKey(offlineRequestId: string): Promise<void> {
    return this.store.delete(KEY_PREFIX + offlineRequestId);
  }

  async getAllItems(): Promise<OfflineRequest[]> {
    return (await this.readAll())
      .map(({ item }) => item)
      .filter(isValid)
      .map(({ value }) => value);
  }

  /** What cannot be read counts as expired. */
  async removeExpiredItems(): Promise<void> {
    const expired = (await this.readAll()).filter(({ item }) => !isValid(item));
    await this.store.delete(expired.map(({ key }) => key));
  }

  /**
   * Pairs keys and items by position, so an unreadable item stays in the list as null, with the
   * key needed to delete it.
   */
  private async readAll() {
    const keys = (await this.store.keys()).filter((key) => key.startsWith(KEY_PREFIX));
    const items = (await this.store.get(keys)) as (PersistedItem | null)[];
    return keys.map((key, index) => ({ key, item: items[index]! }));
  }
}
