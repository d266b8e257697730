import type { EventRecord } from './createPersistentArray.ts';

/** Browsers allow 64 KB in total for requests that can outlive the page. This leaves room for several. */
const MAX_LENGTH_TO_KEEP = 16_384;

/** Sends the records in one request. Ignores the response's status. */
export async function postBiBatch(url: string, records: (EventRecord | undefined)[]): Promise<void> {
  const now = Date.now();
  const events = records
    .filter((record) => record !== undefined)
    .map(({ timestamp, data }) => ({ dt: Date.parse(timestamp) - now, f: data }));
  const body = JSON.stringify({ dt: 0, g: {}, e: events });
  // `enableOfflineSupport` only works once the engine has replaced the global `fetch`.
  const options: RequestInit & { enableOfflineSupport: boolean } = {
    method: 'POST',
    body,
    keepalive: body.length <= MAX_LENGTH_TO_KEEP,
    enableOfflineSupport: true,
  };
  await fetch(url, options);
}
