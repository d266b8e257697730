import { hasPage } from './host.ts';

let started = Promise.resolve();

/** To be called when the app starts. Its result is to be called when the first screen is drawn. */
export function beginStart(): () => void {
  let end!: () => void;
  started = new Promise((resolve) => {
    end = resolve;
  });
  return end;
}

/**
 * Waits until the app has started and the browser is idle. It stops waiting after `timeout` milliseconds, and at once
 * when the page is hidden, since a hidden page may be closed at any time.
 */
export const whenIdle = (timeout?: number) =>
  new Promise<void>((resolve) => {
    if (!hasPage() || document.hidden) return resolve();
    const over = new AbortController();
    const finish = () => {
      over.abort();
      clearTimeout(timer);
      resolve();
    };
    const timer = timeout === undefined ? undefined : setTimeout(finish, timeout);
    document.addEventListener('visibilitychange', finish, { signal: over.signal });
    // Not every browser has `requestIdleCallback`.
    started.then(() => (globalThis.requestIdleCallback ?? setTimeout)(finish));
  });
