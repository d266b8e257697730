/*
 * Plays through a short and a long loss of connection and checks when the offline notice appears.
 */
import { flushSync } from 'react-dom';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { setConnected } from '../../screenShell/previewConnection.tsx';
import { LazyLoader } from './LazyLoader.tsx';

// The connection is shared state, so it is restored along with the clock.
afterEach(() => {
  vi.useRealTimers();
  setConnected(true);
});

test('only mentions a lost connection that doesn’t come back soon', async () => {
  const { getByText } = await render(<LazyLoader />);
  const notice = getByText("You're offline", { exact: false });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const wait = (connected: boolean, milliseconds: number) => {
    // `flushSync` commits the change first, so the component's timer exists before the clock
    // advances.
    flushSync(() => setConnected(connected));
    return vi.advanceTimersByTimeAsync(milliseconds);
  };
  // 1900 ms stay below the delay of 2000, and reconnecting cancels that timer. The second loss
  // lasts 2100 ms and shows the notice.
  await wait(false, 1900);
  await wait(true, 3000);
  expect(notice.query()).toBeNull();
  await wait(false, 2100);
  await expect.element(notice).toBeVisible();
  await wait(true, 0);
  await expect.element(notice).not.toBeInTheDocument();
});
