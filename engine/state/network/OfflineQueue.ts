import { appWindows, createRerun, randomId, sealedStorage, whenIdle } from '@vop/platform';
import { isEqual, without } from 'es-toolkit';
import { JsonStore } from '../storage/JsonKeyValueStore.ts';
import type { FetchOptions } from './fetchOptions.ts';
import { hostNameOf } from './serviceDomains.ts';

const KEY_PREFIX = 'core.PersistentQueueItem-';
const HOUR = 3_600_000;
const DEFAULT_TTL = 12;
/** A successful request only sends the queue if the last attempt was at least this long ago, in milliseconds. */
const MIN_INTERVAL = 60_000;

export interface OfflineRequest {
  offlineRequestId: string;
  url: string;
  originalParams: FetchOptions;
}

interface StoredItem {
  value: OfflineRequest;
  lastUpdated: number;
  /** In hours. */
  ttl: number;
}

/** Treats unreadable items as expired. */
const isValid = (item: StoredItem | null): item is StoredItem =>
  typeof item?.value?.url === 'string' && (Date.now() - item.lastUpdated) / HOUR < item.ttl;

/** Compares the options as they are stored, because JSON leaves out those that are undefined. */
const isSameRequest = (stored: OfflineRequest, { url, originalParams }: OfflineRequest) =>
  stored.url === url && isEqual(stored.originalParams, JSON.parse(JSON.stringify(originalParams)));

let lastTime = 0;

/** Ids sort by time, so that the order of the keys is the order of the requests. */
function createRequestId(): string {
  lastTime = Math.max(Date.now(), lastTime + 1);
  const time = lastTime.toString(16).padStart(12, '0');
  return `${time.slice(0, 8)}-${time.slice(8)}-7${randomId().slice(15)}`;
}

/**
 * Requests that wait for a connection. Only kept in the device's storage, so that all windows share them and none are
 * lost when a page closes. Encrypted, because they include headers.
 */
export class OfflineQueue {
  private readonly store = new JsonStore(sealedStorage);
  private lastRun = 0;

  /** `send` resolves with false if there was no response. */
  constructor(private readonly send: (request: OfflineRequest) => Promise<boolean>) {}

  /** Resolves when the request is stored on the device. */
  async add(url: string, { offlineRequestId = createRequestId(), ...originalParams }: FetchOptions): Promise<string> {
    const key = KEY_PREFIX + offlineRequestId;
    const value: OfflineRequest = { offlineRequestId, url, originalParams };
    // One at a time across all windows. Otherwise equal requests at the same moment wouldn't find each other.
    await appWindows.inTurn('new offline requests', async () => {
      const replaced = originalParams.overridesSameOfflineRequest ? await this.findEqual(value) : [];
      const ttl = replaced.length > 0 ? DEFAULT_TTL : (originalParams.offlinePersistentTtl ?? DEFAULT_TTL);
      const item: StoredItem = { value, lastUpdated: Date.now(), ttl };
      await this.store.save(key, item);
      await this.store.delete(without(replaced, key));
    });
    return offlineRequestId;
  }

  remove(offlineRequestId: string): Promise<void> {
    return this.store.delete(KEY_PREFIX + offlineRequestId);
  }

  /** Sends all requests, once the first screen is visible. Calls during a run cause another one. */
  sendAll = createRerun(async () => {
    this.lastRun = Date.now();
    await whenIdle();
    await appWindows.inTurn('offline requests', this.sendInOrder);
  });

  hasSentSince = (time: number): boolean => this.lastRun >= time;

  /** Call this after a successful request: it means that queued ones may succeed, too. */
  async sendAfterSuccess(): Promise<void> {
    if (Date.now() - this.lastRun >= MIN_INTERVAL) await this.sendAll();
  }

  /** Sends requests in order. Skips the remaining ones to a host that doesn't respond. */
  private sendInOrder = async () => {
    const unreachableHosts = new Set<string | undefined>();
    for (const key of await this.keys()) {
      const item = await this.store.get<StoredItem>(key);
      if (item && isValid(item)) {
        const host = hostNameOf(item.value.url);
        if (unreachableHosts.has(host)) continue;
        if (!(await this.send(item.value))) {
          unreachableHosts.add(host);
          continue;
        }
      }
      await this.store.delete(key);
    }
  };

  private async keys(): Promise<string[]> {
    return (await this.store.keys()).filter((key) => key.startsWith(KEY_PREFIX)).sort();
  }

  private async findEqual(request: OfflineRequest): Promise<string[]> {
    const keys = await this.keys();
    const items = (await this.store.get(keys)) as (StoredItem | null)[];
    return keys.filter((_, index) => items[index] && isSameRequest(items[index].value, request));
  }
}
