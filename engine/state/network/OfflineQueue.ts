import { appWindows, createRerun, randomId, sealedStorage, whenIdle } from '@vop/platform';
import { isEqual } from 'es-toolkit';
import { JsonStore } from '../storage/JsonKeyValueStore.ts';
import type { FetchOptions } from './fetchOptions.ts';
import { hostNameOf } from './serviceDomains.ts';

const KEY_PREFIX = 'core.PersistentQueueItem-';
const HOUR = 3_600_000;
const DEFAULT_TTL = 12;
/** Milliseconds between two passes that have no better reason than a good answer to another request. */
const PAUSE = 60_000;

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

/** What cannot be read counts as expired. */
const isValid = (item: StoredItem | null): item is StoredItem =>
  typeof item?.value?.url === 'string' && (Date.now() - item.lastUpdated) / HOUR < item.ttl;

const asksTheSame = (one: OfflineRequest, other: OfflineRequest) =>
  one.url === other.url && isEqual(one.originalParams, other.originalParams);

let lastTime = 0;

/** Later ids sort after earlier ones, so that the order of the keys is that of the requests. */
function createRequestId(): string {
  lastTime = Math.max(Date.now(), lastTime + 1);
  const time = lastTime.toString(16).padStart(12, '0');
  return `${time.slice(0, 8)}-${time.slice(8)}-7${randomId().slice(15)}`;
}

/**
 * Requests that wait for a connection. They are on the device and nowhere else: all windows see the same ones, and a
 * closed page loses none. Encrypted, since they carry headers.
 */
export class OfflineQueue {
  private readonly store = new JsonStore(sealedStorage);
  private lastPass = 0;

  /** Sends a request; false if there was no answer. */
  constructor(private readonly send: (request: OfflineRequest) => Promise<boolean>) {}

  /** Resolves when the request is stored on the device. */
  async add(url: string, { offlineRequestId = createRequestId(), ...originalParams }: FetchOptions): Promise<string> {
    const value: OfflineRequest = { offlineRequestId, url, originalParams };
    // One at a time across all windows. Otherwise equal requests at the same moment wouldn't find each other.
    await appWindows.inTurn('new offline requests', async () => {
      const replaced = originalParams.overridesSameOfflineRequest ? await this.findEqual(value) : [];
      const ttl = replaced.length > 0 ? DEFAULT_TTL : (originalParams.offlinePersistentTtl ?? DEFAULT_TTL);
      const item: StoredItem = { value, lastUpdated: Date.now(), ttl };
      await this.store.save(KEY_PREFIX + offlineRequestId, item);
      await this.store.delete(replaced);
    });
    return offlineRequestId;
  }

  remove(offlineRequestId: string): Promise<void> {
    return this.store.delete(KEY_PREFIX + offlineRequestId);
  }

  /** Once the first screen stands. A call that comes during a pass leads to another: the connection may be back by now. */
  sendAll = createRerun(async () => {
    this.lastPass = Date.now();
    await whenIdle();
    await appWindows.inTurn('offline requests', this.pass);
  });

  hasSentSince = (time: number): boolean => this.lastPass >= time;

  /** A good answer is a hint that others may get one, too. */
  async sendAfterAnswer(): Promise<void> {
    if (Date.now() - this.lastPass >= PAUSE) await this.sendAll();
  }

  /** One after another, in their order. A host that does not answer is left alone until the next pass. */
  private pass = async () => {
    const silentHosts = new Set<string | undefined>();
    for (const key of await this.keys()) {
      const item = await this.store.get<StoredItem>(key);
      if (item && isValid(item)) {
        const host = hostNameOf(item.value.url);
        if (silentHosts.has(host)) continue;
        if (!(await this.send(item.value))) {
          silentHosts.add(host);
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
    return keys.filter((_, index) => items[index] && asksTheSame(items[index].value, request));
  }
}
