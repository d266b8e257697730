/*
 * Covers the timer behind `onEndLoading` and the height animation of the iOS spinner. The first
 * test moves a fake clock by hand; the second also fakes animation frames, to stop the slide
 * halfway.
 */
import { Text } from '@vop/controls';
import { phone } from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { DataSyncer } from './DataSyncer.tsx';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

test('restarts the timer whenever it becomes visible, but not on the first render', async () => {
  const onEndLoading = vi.fn();
  const syncer = (visible: boolean) => <DataSyncer visible={visible} duration={2000} onEndLoading={onEndLoading} />;
  const { rerender, unmount } = await render(syncer(true));
  vi.advanceTimersByTime(5000);
  expect(onEndLoading).not.toHaveBeenCalled();

  // Becoming visible starts the 2000 ms timer, and hiding again doesn't stop it.
  for (const visible of [false, true, false]) await rerender(syncer(visible));
  vi.advanceTimersByTime(1500);
  await rerender(syncer(true));
  vi.advanceTimersByTime(1500);
  // 3000 ms have passed since the first start, so that timer would have fired at 2000 if the
  // restart hadn't replaced it.
  expect(onEndLoading).not.toHaveBeenCalled();
  // 1500 + 500 completes the 2000 ms of the second timer.
  vi.advanceTimersByTime(500);
  expect(onEndLoading).toHaveBeenCalledTimes(1);

  for (const visible of [false, true]) await rerender(syncer(visible));
  // Unmounting cancels the pending timer, so the count stays at 1.
  await unmount();
  vi.advanceTimersByTime(5000);
  expect(onEndLoading).toHaveBeenCalledTimes(1);
});

test('on iOS the spinner pushes the content down without a jump', async () => {
  phone?.set({ os: 'ios' });
  const syncer = (visible: boolean) => (
    <DataSyncer visible={visible}>
      <Text>Orders</Text>
    </DataSyncer>
  );
  const { getByText, rerender } = await render(syncer(false));
  const top = () => getByText('Orders').element().getBoundingClientRect().top;
  const before = top();
  // Faked only after the first render, so that the animation starts on a clock the test controls.
  vi.useFakeTimers({ toFake: ['Date', 'requestAnimationFrame', 'cancelAnimationFrame'] });
  await rerender(syncer(true));
  expect(top()).toBe(before);
  vi.advanceTimersByTime(100);
  await vi.waitFor(() => expect(top()).toBeGreaterThan(before));
  // The final 60 is the spinner's 20 plus twice `Spacings.s5`. After 100 of the 200 ms, the
  // content must be somewhere in between.
  expect(top()).toBeLessThan(before + 60);
  vi.advanceTimersByTime(1000);
  await vi.waitFor(() => expect(top()).toBe(before + 60));
  await phone?.reset();
});
