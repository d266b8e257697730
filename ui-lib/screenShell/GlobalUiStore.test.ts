/*
 * Drives the store without rendering: the tests play the sheet's part by calling the `onDismiss`
 * that the store placed in its request. They share the store's module state, so each leaves its
 * sheet or toast hidden for the next.
 */
import { expect, it, vi } from 'vitest';
import { GlobalUiStore } from './GlobalUiStore.tsx';

const { openActionSheet, dismissActionSheet, setShownActionSheet, getGlobalActionSheetProps: sheet } = GlobalUiStore;
const { toggleToast, dismissToast, getGlobalToastProps: toast } = GlobalUiStore;

it('hides an action sheet that has closed, and reports the reason', () => {
  const onDismiss = vi.fn();
  openActionSheet({ testID: 'first', onDismiss });
  expect(sheet()).toMatchObject({ testID: 'first', visible: true });
  sheet().onDismiss?.('action');
  // The store's wrapper is gone and the caller's own callback is back in the props.
  expect(sheet()).toEqual({ testID: 'first', visible: false, onDismiss });
  expect(onDismiss.mock.calls).toEqual([['action']]);
});

it('keeps a sheet that was opened by an option of the previous one', () => {
  openActionSheet({ testID: 'first' });
  const { onDismiss } = sheet();
  openActionSheet({ testID: 'second' });
  // A late report from the first sheet. The current request is a different, visible one, so it
  // stays untouched.
  onDismiss?.('action');
  expect(sheet()).toMatchObject({ testID: 'second', visible: true });
  sheet().onDismiss?.('canceled');
  expect(sheet().visible).toBe(false);
});

it('closes a sheet on request, and reports it once', async () => {
  const onDismiss = vi.fn();
  openActionSheet({ onDismiss });
  setShownActionSheet(sheet());
  const closed = dismissActionSheet();
  expect(sheet().visible).toBe(false);
  // The sheet was registered as shown, so the store waits for its report before telling the
  // caller.
  expect(onDismiss).not.toHaveBeenCalled();
  sheet().onDismiss?.('canceled');
  expect(await closed).toBe('canceled');
  expect(onDismiss.mock.calls).toEqual([['canceled']]);
  expect(dismissActionSheet()).toBeUndefined();
});

it('cancels a sheet that never became visible', async () => {
  const onDismiss = vi.fn();
  openActionSheet({ onDismiss });
  // This request was never passed to `setShownActionSheet`, so the store reports "canceled"
  // itself.
  expect(await dismissActionSheet()).toBe('canceled');
  expect(onDismiss.mock.calls).toEqual([['canceled']]);
  expect(sheet().visible).toBe(false);
});

it('keeps a toast that was shown when the previous one was dismissed', () => {
  toggleToast({ visible: true, message: 'Saved', onDismiss: () => toggleToast({ visible: true, message: 'Shared' }) });
  dismissToast();
  // The callback runs before the toast is hidden and replaces the request, so the store skips
  // hiding it. "Shared" has no callback, and the next call hides it.
  expect(toast()).toEqual({ visible: true, message: 'Shared' });
  dismissToast();
  expect(toast()).toEqual({ visible: false, message: 'Shared' });
});
