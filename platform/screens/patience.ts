import { events } from './events.ts';
import { isDrawnScreenEnough } from './firstScreen.ts';

/** How long a screen may load before it counts as slow, and before loading counts as failed, in milliseconds. */
const slowAfter = 1000;
const missingAfter = 30_000;

/** Waits for a screen's code. Reports if it is slow, and rejects after a timeout. */
export async function withPatience<T>(code: Promise<T>): Promise<T> {
  let isSlow = false;
  const slow = setTimeout(() => {
    isSlow = !isDrawnScreenEnough();
    if (isSlow) events.slow.emit(true);
  }, slowAfter);
  let missing: ReturnType<typeof setTimeout> | undefined;
  const expiry = new Promise<never>((_, reject) => {
    missing = setTimeout(() => reject(new Error('The code of a screen did not arrive')), missingAfter);
  });
  try {
    return await Promise.race([code, expiry]);
  } finally {
    clearTimeout(slow);
    clearTimeout(missing);
    if (isSlow) events.slow.emit(false);
  }
}
