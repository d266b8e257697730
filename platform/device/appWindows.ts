import { hasPage } from '../base/host.ts';
import { createListeners } from '../base/listeners.ts';
import { createSerialQueue } from '../base/serialQueue.ts';
import { userMark } from './userMark.ts';

const channelName = 'app windows';

/** Used if the browser doesn't support locks, and in Node.js. */
const queues = new Map<string, ReturnType<typeof createSerialQueue>>();

function queueFor(name: string) {
  const queue = queues.get(name) ?? createSerialQueue();
  queues.set(name, queue);
  return queue;
}

let channel: BroadcastChannel | undefined;
/** Resolves once the other windows have received this window's last message. */
let lastDelivery = Promise.resolve();
const messageListeners = createListeners<[unknown]>(() => {
  if (hasPage()) openChannel().addEventListener('message', ({ data }) => messageListeners.emit(data));
});

function openChannel() {
  channel ??= new BroadcastChannel(channelName);
  return channel;
}

/** Communication between the app's open windows (browser tabs). Faster than through the storage. */
export const appWindows = {
  /** Identifies the current session. */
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
  broadcast(message: unknown) {
    if (!hasPage()) return;
    // A channel also receives what other channels of the same window send, so this one tells when the message arrives.
    const echo = new BroadcastChannel(channelName);
    openChannel().postMessage(message);
    lastDelivery = new Promise((resolve) => {
      echo.onmessage = () => {
        echo.close();
        resolve();
      };
    });
  },
  onMessage: messageListeners.add,

  /**
   * Runs `work` while no other window runs work with the same name. All messages that those windows sent before have
   * arrived by then. Closing a window releases its lock.
   */
  async inTurn<T>(name: string, work: () => Promise<T>): Promise<T> {
    // Browsers only support locks on secure connections.
    if (!hasPage() || !navigator.locks) return queueFor(name)(work);
    let hasBegun = false;
    try {
      return await navigator.locks.request(name, () => {
        hasBegun = true;
        return work().finally(() => lastDelivery);
      });
    } catch (error) {
      if (hasBegun) throw error;
      // Browsers that block site data also block locks.
      return queueFor(name)(work);
    }
  },
};

export type AppWindows = typeof appWindows;
