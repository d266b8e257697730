import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { setConnected } from '../../screenShell/previewConnection.tsx';
import { ConnectivityBar } from './ConnectivityBar.tsx';

const OFFLINE = 'No internet. Some features may be unavailable.';
const CONNECTING = 'Connecting...';

async function show() {
  const { container, unmount } = await render(<ConnectivityBar />);
  const height = () => container.firstElementChild?.clientHeight ?? 0;
  const text = () => container.textContent;
  return { height, text, unmount };
}

beforeEach(() => {
  setConnected(true);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(() => vi.useRealTimers());

it('unfolds while there is no connection, and for a moment after', async () => {
  const { height, text } = await show();
  expect([height(), text()]).toEqual([0, '']);

  setConnected(false);
  await expect.poll(text).toBe(OFFLINE);
  await expect.poll(height).toBeGreaterThanOrEqual(24);

  setConnected(true);
  await expect.poll(text).toBe(CONNECTING);
  vi.advanceTimersByTime(1499);
  expect(text()).toBe(CONNECTING);
  expect(height()).toBeGreaterThanOrEqual(24);
  vi.advanceTimersByTime(1);
  await expect.poll(() => [height(), text()]).toEqual([0, '']);
});

it('stays open when the connection is lost again at once', async () => {
  const { height, text, unmount } = await show();
  setConnected(false);
  await expect.poll(text).toBe(OFFLINE);
  setConnected(true);
  await expect.poll(text).toBe(CONNECTING);
  vi.advanceTimersByTime(1000);
  setConnected(false);
  await expect.poll(() => vi.getTimerCount()).toBe(0);
  vi.advanceTimersByTime(1000);
  await expect.poll(height).toBeGreaterThanOrEqual(24);

  setConnected(true);
  await expect.poll(() => vi.getTimerCount()).toBe(1);
  await unmount();
  expect(vi.getTimerCount()).toBe(0);
});
