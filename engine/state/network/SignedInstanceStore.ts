/*
 * Holds signed instances in a map in memory, with a copy of the whole map under one key in
 * encrypted storage. The copy is read at creation, lookups use the map alone, and saving, clearing
 * or finding an expired instance rewrites the copy. Expiry is judged by the server's time, since
 * the service sets the dates.
 */
import { sealedStorage } from '@vop/platform';
import { serverTime } from './serverTime.ts';

const STORAGE_KEY = 'SignedInstanceStoreKey';

interface CapturedInstance {
  businessId: string;
  /** The signed instance from the service. */
  si: string;
  expirationDateMs: number;
}

/** The latest signed instances that our services have sent, by business. */
export class SignedInstanceStore {
  static readonly persistentStorageKey = STORAGE_KEY;
  private readonly cachedSI = new Map<string, CapturedInstance>();

  static async newStore() {
    const store = new SignedInstanceStore();
    await store.loadPersistentSignedInstances();
    return store;
  }

  async loadPersistentSignedInstances(): Promise<void> {
    const text = await sealedStorage.getItem(STORAGE_KEY);
    if (!text) return;
    try {
      const records: unknown = JSON.parse(text);
      if (!Array.isArray(records)) return;
      // Expired records are skipped here but stay in storage until the next write replaces the
      // whole entry.
      for (const record of records) if (!this.isSignedInstanceExpired(record)) this.cacheSignedInstance(record);
    } catch (error) {
      console.log('Error parsing stored signed instances: ', error);
    }
  }

  getSignedInstance(businessId: string): string | undefined {
    const record = this.cachedSI.get(businessId);
    if (!record) return undefined;
    if (!this.isSignedInstanceExpired(record)) return record.si;
    // If this was the last record, the write below removes the storage entry altogether.
    this.cachedSI.delete(businessId);
    this.persistSignedInstances();
    return undefined;
  }

  saveSignedInstance(record: CapturedInstance) {
    this.cacheSignedInstance(record);
    this.persistSignedInstances();
  }

  cacheSignedInstance(record: CapturedInstance) {
    this.cachedSI.set(record.businessId, record);
  }

  isSignedInstanceExpired({ expirationDateMs }: CapturedInstance) {
    return serverTime() > expirationDateMs;
  }

  persistSignedInstances() {
    // Nobody waits for this write, so its failure is logged here; the map stays usable without it.
    const written =
      this.cachedSI.size > 0
        ? sealedStorage.setItem(STORAGE_KEY, JSON.stringify([...this.cachedSI.values()]))
        : sealedStorage.removeItem(STORAGE_KEY);
    written.catch((error) => console.error('Signed instances were not stored:', error));
  }

  clear() {
    this.cachedSI.clear();
    this.persistSignedInstances();
  }
}
