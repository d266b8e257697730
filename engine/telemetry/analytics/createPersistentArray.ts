import { appWindows, deviceStorage } from '@vop/platform';
import { range } from 'es-toolkit';

/** A stored event. */
export interface EventRecord {
  /** ISO 8601. */
  timestamp: string;
  data: Record<string, unknown>;
}

/** The range of valid records. Others are left over from a page that was closed while it removed them. */
interface Bounds {
  startIndex: number;
  count: number;
}

/** Stored events of one path. Never cached in memory, because all windows share them. */
export function createPersistentArray(path: string) {
  const keyOf = (name: string | number) => `engine.bi.${path}_${name}`;
  const [startKey, countKey] = [keyOf('startIndex'), keyOf('count')];
  const keysOf = ({ startIndex, count }: Bounds) => range(startIndex, startIndex + count).map(keyOf);
  const inTurn = <T>(work: () => Promise<T>) => appWindows.inTurn(keyOf('change'), work);
  let openBatch: { records: EventRecord[]; written: Promise<number> } | undefined;

  async function load(): Promise<Bounds> {
    const stored = await deviceStorage.getMany([startKey, countKey]);
    return { startIndex: Number(stored[startKey] ?? 0), count: Number(stored[countKey] ?? 0) };
  }

  const save = ({ startIndex, count }: Bounds, others: Record<string, string>) =>
    deviceStorage.setMany({ ...others, [startKey]: String(startIndex), [countKey]: String(count) });

  async function write() {
    const { records } = openBatch!;
    openBatch = undefined;
    const { startIndex, count } = await load();
    const keys = keysOf({ startIndex: startIndex + count, count: records.length });
    const texts = records.map((record, index) => [keys[index], JSON.stringify(record)]);
    await save({ startIndex, count: count + records.length }, Object.fromEntries(texts));
    return count + records.length;
  }

  async function remove(keys: string[]) {
    const { startIndex, count } = await load();
    const left = count - keys.length;
    await save(
      { startIndex: left > 0 ? startIndex + keys.length : 0, count: left },
      { [keyOf('time')]: String(Date.now()) },
    );
    await deviceStorage.removeMany(keys);
    return left;
  }

  return {
    /** Resolves with the number of stored records. Records that arrive during a write are written together. */
    add(record: EventRecord): Promise<number> {
      openBatch ??= { records: [], written: inTurn(write) };
      openBatch.records.push(record);
      return openBatch.written;
    },

    /**
     * Sends and removes the oldest records. Resolves with the number of remaining ones. Unreadable records are
     * undefined.
     */
    send: (max: number, post: (records: (EventRecord | undefined)[]) => Promise<void>): Promise<number> =>
      appWindows.inTurn(keyOf('sending'), async () => {
        const { startIndex, count } = await load();
        if (count === 0) return 0;
        const keys = keysOf({ startIndex, count: Math.min(max, count) });
        const stored = await deviceStorage.getMany(keys);
        await post(keys.map((key) => parse(stored[key])));
        return inTurn(() => remove(keys));
      }),
  };
}

function parse(text: string | null | undefined): EventRecord | undefined {
  try {
    return JSON.parse(text ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
}
