import { flushSync } from 'react-dom';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { setConnected } from '../../screenShell/previewConnection.tsx';
import { LazyLoader } from './LazyLoader.tsx';

afterEach(() => {
  vi.useRealTimers();
  setConnected(true);
});

test('says that it is offline only when that lasts', async () => {
  const { getByText } = await render(<LazyLoader />);
  const notice = getByText("You're offline", { exact: false });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const spend = (connected: boolean, milliseconds: number) => {
    flushSync(() => setConnected(connected));
    return vi.advanceTimersByTimeAsync(milliseconds);
  };
  await spend(false, 1900);
  await spend(true, 3000);
  expect(notice.query()).toBeNull();
  await spend(false, 2100);
  await expect.element(notice).toBeVisible();
  await spend(true, 0);
  await expect.element(notice).not.toBeInTheDocument();
});
