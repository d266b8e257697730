import { AppState, createSharedRun } from '@vop/platform';
import { createBackgroundTask } from './backgroundTask.ts';
import { createPersistentArray, type EventRecord } from './createPersistentArray.ts';
import { postBiBatch } from './postBiBatch.ts';

const MIN_COUNT_TO_SEND = 10;
const MAX_COUNT_TO_SEND = 25;
const MAX_DELAY_BETWEEN_SENDINGS = 5000;

/** Stores events for one path on the device and sends them in batches. */
class Outbox {
  private readonly queue;
  private readonly backgroundTask = createBackgroundTask();
  private timer?: ReturnType<typeof setTimeout>;

  constructor(
    path: string,
    private readonly url: string,
  ) {
    this.queue = createPersistentArray(path);
    AppState.addEventListener('change', (state) => {
      if (state === 'background' || state === 'active') this.flush().finally(this.backgroundTask.end);
    });
  }

  /** With a background task, the app can still send the event after the user has left it. */
  async add(record: EventRecord, usesBackgroundTask: boolean): Promise<void> {
    if (usesBackgroundTask) this.backgroundTask.begin();
    const count = await this.queue.add(record);
    if (count >= MIN_COUNT_TO_SEND) await this.flush();
    else this.flushLater();
  }

  private flushLater() {
    clearTimeout(this.timer);
    this.timer = setTimeout(this.flush, MAX_DELAY_BETWEEN_SENDINGS);
  }

  /** Never rejects. Events that couldn't be sent stay, and a timer retries. */
  private flush = createSharedRun(async () => {
    clearTimeout(this.timer);
    try {
      const left = await this.queue.send(MAX_COUNT_TO_SEND, (records) => postBiBatch(this.url, records));
      if (left === 0) return this.backgroundTask.end();
    } catch (error) {
      console.warn('Failed to send analytics events, trying again later:', error);
    }
    this.flushLater();
  });
}

/** Global, because the app may start its services more than once. */
const outboxes = new Map<string, Outbox>();

/** Loggers with the same path share an outbox. */
export function outboxOf(path: string, url: string): Outbox {
  const outbox = outboxes.get(path) ?? new Outbox(path, url);
  outboxes.set(path, outbox);
  return outbox;
}
