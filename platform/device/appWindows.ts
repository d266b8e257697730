import { hasPage } from '../base/host.ts';
import { createListeners } from '../base/listeners.ts';
import { createSerialQueue } from '../base/serialQueue.ts';
import { userMark } from './marks.ts';

const channelName = 'app windows';

/** Used if the browser doesn't support locks, and in logic tests. */
const queues = new Map<string, ReturnType<typeof createSerialQueue>>();

function queueFor(name: string) {
  const queue = queues.get(name) ?? createSerialQueue();
  queues.set(name, queue);
  return queue;
}

let channel: BroadcastChannel | undefined;
/** Resolves once the other windows have received this window's last message. */
let handedOn = Promise.resolve();
const newsListeners = createListeners<[unknown]>(() => {
  if (hasPage()) openChannel().addEventListener('message', ({ data }) => newsListeners.emit(data));
});

function openChannel() {
  channel ??= new BroadcastChannel(channelName);
  return channel;
}

/** Communication between the app's open windows (browser tabs). Faster than through the storage. */
export const appWindows = {
  /** Identifies the signed-in user. */
  get mark(): string {
    return userMark.get();
  },
  set mark(mark: string) {
    userMark.set(mark);
  },
  /** Whether the user was signed out when the server sent the page, and no one has signed in since. */
  get isSignedOutOfServer(): boolean {
    if (!hasPage()) return false;
    return document.querySelector('meta[name=signed-out]')?.getAttribute('content') === userMark.get();
  },

  /** Sends plain data to all other windows. */
  tell(news: unknown) {
    if (!hasPage()) return;
    // Channels also receive messages from others with the same name in the same window.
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
   * Runs `work` while no other window runs work of the same name. Messages that other windows sent during theirs have
   * arrived by then. Closing a window releases its lock.
   */
  async inTurn<T>(name: string, work: () => Promise<T>): Promise<T> {
    // Browsers only support locks on secure connections.
    if (!hasPage() || !navigator.locks) return queueFor(name)(work);
    let hasBegun = false;
    try {
      return await navigator.locks.request(name, () => {
        hasBegun = true;
        return work().finally(() => handedOn);
      });
    } catch (error) {
      if (hasBegun) throw error;
      // The browser blocks site data, and locks with it.
      return queueFor(name)(work);
    }
  },
};

export type AppWindows = typeof appWindows;
