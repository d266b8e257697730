/*
 * Tests several mounted toasts that share one request, as when more than one screen shows the same
 * message. A small store outside React holds the request, and show replaces it and notifies each
 * toast.
 */
import { useSyncExternalStore } from 'react';
import { flushSync } from 'react-dom';
import { View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Toast, type ToastProps } from './Toast.tsx';

let request: ToastProps = {};
let notify = () => {};
function show(next: ToastProps) {
  request = next;
  notify();
}
/**
 * Wraps the previous notify, so one call reaches all toasts that have subscribed.
 */
const subscribe = (listener: () => void) => {
  const others = notify;
  notify = () => {
    others();
    listener();
  };
  return () => {};
};
const dismiss = vi.fn(() => show({}));

const Mounted = () => <Toast {...useSyncExternalStore(subscribe, () => request)} onDismiss={dismiss} />;

afterEach(() => void vi.useRealTimers());

test('with three toasts for one request, a new message gets its full time and is dismissed once', async () => {
  const screen = await render(
    <View style={{ height: 200 }}>
      <Mounted />
      <Mounted />
      <Mounted />
    </View>,
  );
  show({ visible: true, message: 'Saving' });
  await expect.element(screen.getByText('Saving').first()).toBeVisible();

  // Don't use `expect.element` until the toast is dismissed: each retry advances the fake clock.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  flushSync(() => show({ visible: true, message: 'Saved', autoDismiss: 3000 }));
  vi.advanceTimersByTime(2000);
  // Replaces the message after 2000 of its 3000 milliseconds. The time starts anew, so 2999 more
  // must pass without a dismissal.
  flushSync(() => show({ visible: true, message: 'Shared', autoDismiss: 3000 }));
  vi.advanceTimersByTime(2999);
  expect(screen.getByText('Shared').elements()).toHaveLength(3);
  expect(dismiss).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  // Three timers were due at once, but the first one hides all toasts and so cancels the other
  // two.
  expect(dismiss).toHaveBeenCalledTimes(1);
  await expect.element(screen.getByText('Shared')).not.toBeInTheDocument();
});
