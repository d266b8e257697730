import { expect, it, vi } from 'vitest';
import { GlobalUiStore } from './GlobalUiStore.tsx';

const { openActionSheet, dismissActionSheet, setShownActionSheet, getGlobalActionSheetProps: sheet } = GlobalUiStore;
const { toggleToast, dismissToast, getGlobalToastProps: toast } = GlobalUiStore;

it('hides an action sheet that has closed, and says why', () => {
  const onDismiss = vi.fn();
  openActionSheet({ testID: 'first', onDismiss });
  expect(sheet()).toMatchObject({ testID: 'first', visible: true });
  sheet().onDismiss?.('action');
  expect(sheet()).toEqual({ testID: 'first', visible: false, onDismiss });
  expect(onDismiss.mock.calls).toEqual([['action']]);
});

it('keeps the sheet that an option of the former one has opened', () => {
  openActionSheet({ testID: 'first' });
  const { onDismiss } = sheet();
  openActionSheet({ testID: 'second' });
  onDismiss?.('action');
  expect(sheet()).toMatchObject({ testID: 'second', visible: true });
  sheet().onDismiss?.('canceled');
  expect(sheet().visible).toBe(false);
});

it('closes a sheet for its caller, who hears of it once', async () => {
  const onDismiss = vi.fn();
  openActionSheet({ onDismiss });
  setShownActionSheet(sheet());
  const closed = dismissActionSheet();
  expect(sheet().visible).toBe(false);
  expect(onDismiss).not.toHaveBeenCalled();
  sheet().onDismiss?.('canceled');
  expect(await closed).toBe('canceled');
  expect(onDismiss.mock.calls).toEqual([['canceled']]);
  expect(dismissActionSheet()).toBeUndefined();
});

it('takes back a sheet that has not come into view', async () => {
  const onDismiss = vi.fn();
  openActionSheet({ onDismiss });
  expect(await dismissActionSheet()).toBe('canceled');
  expect(onDismiss.mock.calls).toEqual([['canceled']]);
  expect(sheet().visible).toBe(false);
});

it('keeps a toast that was raised as the former one went', () => {
  toggleToast({ visible: true, message: 'Saved', onDismiss: () => toggleToast({ visible: true, message: 'Shared' }) });
  dismissToast();
  expect(toast()).toEqual({ visible: true, message: 'Shared' });
  dismissToast();
  expect(toast()).toEqual({ visible: false, message: 'Shared' });
});
