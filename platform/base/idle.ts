import { hasPage } from './host.ts';

let started = Promise.resolve();

/** Says that the app starts. The result says that the first screen is drawn. */
export function beginStart(): () => void {
  let end!: () => void;
  started = new Promise((resolve) => {
    end = resolve;
  });
  return end;
}

/**
 * Waits until nothing else is to be done; moments without work during the start do not count. After `timeout`
 * milliseconds it goes on all the same, and at once when the page is left, which may be its end.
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
    // Not every browser tells when it is idle.
    started.then(() => (globalThis.requestIdleCallback ?? setTimeout)(finish));
  });
