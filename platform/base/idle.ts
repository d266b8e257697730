import { hasPage } from './host.ts';

let started = Promise.resolve();

/** Call this when the app starts, and the returned function once the first screen is visible. */
export function beginStart(): () => void {
  let end!: () => void;
  started = new Promise((resolve) => {
    end = resolve;
  });
  return end;
}

/**
 * Waits until the app has started and the browser is idle. Resolves after `timeout` milliseconds at the latest, or as
 * soon as the page is hidden, because a hidden page can be closed at any time.
 */
export const whenIdle = (timeout?: number) =>
  new Promise<void>((resolve) => {
    if (!hasPage() || document.hidden) return resolve();
    const controller = new AbortController();
    const finish = () => {
      controller.abort();
      clearTimeout(timer);
      resolve();
    };
    const timer = timeout === undefined ? undefined : setTimeout(finish, timeout);
    document.addEventListener('visibilitychange', finish, { signal: controller.signal });
    // Some browsers don't have `requestIdleCallback`.
    started.then(() => (globalThis.requestIdleCallback ?? setTimeout)(finish));
  });
