/*
 * Checks how long the bar stays open, what it says and what it announces as the simulated
 * connection changes. The connection lives outside the component, so it is reset before each test.
 * Timeouts are faked to step through the reconnecting period exactly, while heights are polled
 * because the bar slides.
 */
import { AccessibilityInfo } from '@vop/platform';
import { flushSync } from 'react-dom';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { setConnected } from '../../screenShell/previewConnection.tsx';
import { ConnectivityBar } from './ConnectivityBar.tsx';

const OFFLINE = 'No internet. Some features may be unavailable.';
const CONNECTING = 'Connecting...';

/** Renders synchronously, because `expect.poll` would advance the fake clock. */
const connect = (isConnected: boolean) => flushSync(() => setConnected(isConnected));

async function show() {
  const { container, unmount } = await render(<ConnectivityBar />);
  // A closed bar renders no element, which counts as height 0.
  const height = () => container.firstElementChild?.clientHeight ?? 0;
  const text = () => container.textContent;
  return { height, text, unmount };
}

beforeEach(() => {
  setConnected(true);
  // Only the timeouts are faked, so animation frames still run.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(() => vi.useRealTimers());

it('is open while offline, and for a moment after', async () => {
  const { height, text } = await show();
  expect([height(), text()]).toEqual([0, '']);

  connect(false);
  expect(text()).toBe(OFFLINE);
  await expect.poll(height).toBeGreaterThanOrEqual(24);

  connect(true);
  // One millisecond short of the 1500 ms period: 1499 + 1 closes the bar.
  vi.advanceTimersByTime(1499);
  expect(text()).toBe(CONNECTING);
  expect(height()).toBeGreaterThanOrEqual(24);
  vi.advanceTimersByTime(1);
  await expect.poll(() => [height(), text()]).toEqual([0, '']);
});

it('announces that the connection is lost, and that it is back', async () => {
  const announce = vi.spyOn(AccessibilityInfo, 'announceForAccessibility');
  await show();
  connect(false);
  connect(true);
  // Exactly two calls: the first render must not announce anything.
  expect(announce.mock.calls).toEqual([[OFFLINE], ["You're back online"]]);
});

it('stays open if the connection is lost again right away', async () => {
  const { height, text, unmount } = await show();
  connect(false);
  connect(true);
  expect(text()).toBe(CONNECTING);
  vi.advanceTimersByTime(1000);
  connect(false);
  // Now 2000 ms after the first reconnection, past the 1500 ms at which its timer would have
  // fired.
  vi.advanceTimersByTime(1000);
  await expect.poll(height).toBeGreaterThanOrEqual(24);

  connect(true);
  // One pending timer proves that the one from the first reconnection was cancelled.
  expect(vi.getTimerCount()).toBe(1);
  await unmount();
  expect(vi.getTimerCount()).toBe(0);
});
