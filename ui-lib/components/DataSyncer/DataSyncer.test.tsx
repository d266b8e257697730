import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { DataSyncer } from './DataSyncer.tsx';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

test('each appearance, but for the first, begins a period of its own', async () => {
  const onEndLoading = vi.fn();
  const syncer = (visible: boolean) => <DataSyncer visible={visible} duration={2000} onEndLoading={onEndLoading} />;
  const { rerender, unmount } = await render(syncer(true));
  vi.advanceTimersByTime(5000);
  expect(onEndLoading).not.toHaveBeenCalled();

  for (const visible of [false, true, false]) await rerender(syncer(visible));
  vi.advanceTimersByTime(1500);
  await rerender(syncer(true));
  vi.advanceTimersByTime(1500);
  expect(onEndLoading).not.toHaveBeenCalled();
  vi.advanceTimersByTime(500);
  expect(onEndLoading).toHaveBeenCalledTimes(1);

  for (const visible of [false, true]) await rerender(syncer(visible));
  await unmount();
  vi.advanceTimersByTime(5000);
  expect(onEndLoading).toHaveBeenCalledTimes(1);
});
