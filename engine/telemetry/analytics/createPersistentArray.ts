import { createSerialQueue, deviceStorage } from '@vop/platform';
import { range } from 'es-toolkit';

/** An event as it waits on the device. */
export interface EventRecord {
  /** ISO 8601. */
  timestamp: string;
  data: Record<string, unknown>;
}

interface Bounds {
  startIndex: number;
  count: number;
}

/**
 * The events of one path that wait on the device. There must never be two for the same path, since each knows only its
 * own changes.
 */
export function createPersistentArray(path: string) {
  const prefix = `engine.bi.${path}`;
  const recordKeys = (from: number, count: number) => range(from, from + count).map((index) => `${prefix}_${index}`);
  const inOrder = createSerialQueue();

  let bounds: Bounds | undefined;
  /** How many records wait. Counts a record as soon as it is added, and no longer once its removal has begun. */
  let pending = 0;
  let openBatch: { records: EventRecord[]; written: Promise<void> } | undefined;

  async function load(): Promise<Bounds> {
    if (bounds) return bounds;
    const [start, count] = [`${prefix}_startIndex`, `${prefix}_count`];
    const stored = await deviceStorage.getMany([start, count]);
    bounds = { startIndex: Number(stored[start] ?? 0), count: Number(stored[count] ?? 0) };
    pending += bounds.count;
    return bounds;
  }

  async function save(changed: Bounds, records: Record<string, string> = {}) {
    await deviceStorage.setMany({
      ...records,
      [`${prefix}_startIndex`]: String(changed.startIndex),
      [`${prefix}_count`]: String(changed.count),
    });
    bounds = changed;
  }

  async function write() {
    const { records } = openBatch!;
    openBatch = undefined;
    try {
      const { startIndex, count } = await load();
      const keys = recordKeys(startIndex + count, records.length);
      const texts = records.map((record, index) => [keys[index], JSON.stringify(record)]);
      await save({ startIndex, count: count + records.length }, Object.fromEntries(texts));
    } catch (error) {
      pending -= records.length;
      throw error;
    }
  }

  // If this fails, the next event tries again.
  inOrder(load).catch(console.error);

  return {
    getCount: () => pending,

    /** Completes once the record is on the device. Those that come while others are written go together. */
    add(record: EventRecord): Promise<void> {
      pending++;
      openBatch ??= { records: [], written: inOrder(write) };
      openBatch.records.push(record);
      return openBatch.written;
    },

    /** The oldest records. A record that cannot be read is undefined. */
    getArray: (max: number): Promise<(EventRecord | undefined)[]> =>
      inOrder(async () => {
        const { startIndex, count } = await load();
        const keys = recordKeys(startIndex, Math.min(max, count));
        const stored = await deviceStorage.getMany(keys);
        return keys.map((key) => parse(stored[key]));
      }),

    /** Removes the oldest. */
    clear(removed: number): Promise<void> {
      pending -= removed;
      return inOrder(async () => {
        const { startIndex, count } = await load();
        const left = count - removed;
        // Set before the device is asked, so that these records are not sent again if it fails.
        bounds = { startIndex: left > 0 ? startIndex + removed : 0, count: left };
        await deviceStorage.removeMany(recordKeys(startIndex, removed));
        await save(bounds);
      });
    },

    setLastSendingTime: (time: number): Promise<void> =>
      inOrder(() => deviceStorage.setItem(`${prefix}_time`, String(time))),
  };
}

function parse(text: string | null | undefined): EventRecord | undefined {
  try {
    return JSON.parse(text ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
}
