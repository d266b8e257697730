import { hasPage } from '../base/host.ts';
import { createListeners } from '../base/listeners.ts';
import { createSerialQueue } from '../base/serialQueue.ts';
import { userMark } from './marks.ts';

const channelName = 'app windows';

/** For browsers without locks, and for tests of logic. */
const queues = new Map<string, ReturnType<typeof createSerialQueue>>();

let channel: BroadcastChannel | undefined;
/** Completes when the browser has handed on what this window has told last. */
let handedOn = Promise.resolve();
const newsListeners = createListeners<[unknown]>(() => {
  if (hasPage()) openChannel().addEventListener('message', ({ data }) => newsListeners.emit(data));
});

function openChannel() {
  channel ??= new BroadcastChannel(channelName);
  return channel;
}

/** What the app's open windows (a browser's tabs) share at once, where the storage takes its time. */
export const appWindows = {
  /** Says who is signed in. */
  get mark(): string {
    return userMark.get();
  },
  set mark(mark: string) {
    userMark.set(mark);
  },
  /** Whether the server sent the page to somebody signed out, and nobody has signed in or out since. */
  get isSignedOutOfServer(): boolean {
    if (!hasPage()) return false;
    return document.querySelector('meta[name=signed-out]')?.getAttribute('content') === userMark.get();
  },

  /** Tells all other windows. The news must be plain data. */
  tell(news: unknown) {
    if (!hasPage()) return;
    // A channel hears the others of its name in the same window, too.
    const echo = new BroadcastChannel(channelName);
    openChannel().postMessage(news);
    handedOn = new Promise((resolve) => {
      echo.onmessage = () => {
        echo.close();
        resolve();
      };
    });
  },
  onNews: newsListeners.add,

  /**
   * Runs the work when no window is busy with other work of that name. By then it has heard what the others told during
   * theirs. A closed window holds nobody up.
   */
  inTurn<T>(name: string, work: () => Promise<T>): Promise<T> {
    // Browsers offer no locks to pages that came over an insecure connection.
    if (hasPage() && navigator.locks) {
      return navigator.locks.request(name, () => work().finally(() => handedOn)) as Promise<T>;
    }
    const queue = queues.get(name) ?? createSerialQueue();
    queues.set(name, queue);
    return queue(work);
  },
};

export type AppWindows = typeof appWindows;
