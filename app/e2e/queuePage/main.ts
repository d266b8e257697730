import { OfflineQueue } from '../../../engine/state/network/OfflineQueue.ts';

/** Kept by the parent page, so that it survives when this page is removed. */
export interface Notes {
  /** The number of requests so far. */
  count: number;
  accepted: number[];
  /** The request that was sent last. */
  inFlight?: number;
  isLast: boolean;
}

const { notes } = parent as unknown as { notes: Notes };

const queue = new OfflineQueue(({ url, originalParams }) => {
  notes.inFlight = Number(new URL(url).hash.slice(1));
  return fetch(url, originalParams as RequestInit).then(
    () => true,
    () => false,
  );
});

/** Keeps queuing and sending requests until the page is removed. */
async function work() {
  while (!notes.isLast) {
    const number = notes.count++;
    const body = JSON.stringify({ dt: 0, g: {}, e: [{ dt: 0, f: { evid: 1, src: 1, number } }] });
    await queue.add(`${location.origin}/collect/queue#${number}`, { method: 'POST', body });
    notes.accepted.push(number);
    queue.sendAll();
  }
  await queue.sendAll();
}

if (parent !== window) Object.assign(window, { work: work() });
