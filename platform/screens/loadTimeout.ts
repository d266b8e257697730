import { events } from './events.ts';
import { isPrerenderedScreenEnough } from './prerenderedScreens.ts';

/** How long a screen may load before it counts as slow, and before loading counts as failed, in milliseconds. */
const slowDelay = 1000;
const timeout = 30_000;

/** Waits for a screen's code. Unless the screen is closed, reports if it is slow, and rejects after a timeout. */
export async function withTimeout<T>(code: Promise<T>, whenClosed: Promise<void>): Promise<T> {
  let isSlow = false;
  const slowTimer = setTimeout(() => {
    isSlow = !isPrerenderedScreenEnough();
    if (isSlow) events.slow.emit(true);
  }, slowDelay);
  let timer: ReturnType<typeof setTimeout> | undefined;
  const expiry = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error("The screen's code took too long to load")), timeout);
  });
  const stop = () => {
    clearTimeout(slowTimer);
    clearTimeout(timer);
    if (isSlow) events.slow.emit(false);
    isSlow = false;
  };
  void whenClosed.then(stop);
  return Promise.race([code, expiry]).finally(stop);
}
