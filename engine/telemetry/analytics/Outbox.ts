import { AppState } from '@vop/platform';
import { createBackgroundTask } from './backgroundTask.ts';
import { createPersistentArray, type EventRecord } from './createPersistentArray.ts';
import { postBiBatch } from './postBiBatch.ts';

const MIN_COUNT_TO_SEND = 10;
const MAX_COUNT_TO_SEND = 25;
const MAX_DELAY_BETWEEN_SENDINGS = 5000;

/** Keeps the events of one path on the device and sends them in batches. */
class Outbox {
  private readonly queue;
  private readonly backgroundTask = createBackgroundTask();
  private isFlushing = false;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(
    path: string,
    private readonly url: string,
  ) {
    this.queue = createPersistentArray(path);
    AppState.addEventListener('change', (state) => {
      if (state === 'background' || state === 'active') this.flush(true).finally(this.backgroundTask.end);
    });
  }

  /** With a background task, the system lets the app send the event even after the user has left it. */
  async add(record: EventRecord, usesBackgroundTask: boolean): Promise<void> {
    if (usesBackgroundTask) this.backgroundTask.begin();
    await this.queue.add(record);
    await this.flush();
  }

  /** Never fails: what could not be sent stays, and the timer tries again. */
  private async flush(isForced = false): Promise<void> {
    if (this.isFlushing) return;
    this.isFlushing = true;
    clearTimeout(this.timer);
    try {
      const count = this.queue.getCount();
      if (count >= MIN_COUNT_TO_SEND || (isForced && count > 0)) await this.sendBatch();
    } catch (error) {
      console.warn('Analytics events wait for the next attempt.', error);
    }
    if (this.queue.getCount() === 0) this.backgroundTask.end();
    else this.timer = setTimeout(() => this.flush(true), MAX_DELAY_BETWEEN_SENDINGS);
    this.isFlushing = false;
  }

  private async sendBatch() {
    const records = await this.queue.getArray(MAX_COUNT_TO_SEND);
    await postBiBatch(this.url, records);
    await this.queue.clear(records.length);
    await this.queue.setLastSendingTime(Date.now());
  }
}

/** For the life of the process, since the app may start its services more than once. */
const outboxes = new Map<string, Outbox>();

/** All loggers of a path share one. */
export function outboxOf(path: string, url: string): Outbox {
  const outbox = outboxes.get(path) ?? new Outbox(path, url);
  outboxes.set(path, outbox);
  return outbox;
}
