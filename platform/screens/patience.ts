import { events } from './events.ts';
import { isDrawnScreenEnough } from './firstScreen.ts';

/** Milliseconds after which a screen that was asked for counts as slow, and after which as missing. */
const slowAfter = 1000;
const missingAfter = 30_000;

/** Waits for the code of a screen, but not for ever, and reports when it takes its time. */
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
