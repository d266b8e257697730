import type { FetchOptions } from '../../state/index.ts';
import type { EventRecord } from './createPersistentArray.ts';

/** Puts the records into one request; the answer's status does not matter. */
export async function postBiBatch(
  url: string,
  records: (EventRecord | undefined)[],
  options?: Pick<FetchOptions, 'priority' | 'keepalive'>,
): Promise<void> {
  const now = Date.now();
  const events = records
    .filter((record) => record !== undefined)
    .map(({ timestamp, data }) => ({ dt: Date.parse(timestamp) - now, f: data }));
  const request: FetchOptions = {
    ...options,
    method: 'POST',
    body: JSON.stringify({ dt: 0, g: {}, e: events }),
    enableOfflineSupport: true,
  };
  await fetch(url, request);
}
