/*
 * Checks that a pressed card reports its index once, and that the sheet then asks to be dismissed
 * unless `avoidDismiss` is set.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { VisualPicker } from './VisualPicker.tsx';

test.each([{ avoidDismiss: false }, { avoidDismiss: true }])('selects a card: %o', async ({ avoidDismiss }) => {
  const [onPress, onDismiss] = [vi.fn(), vi.fn()];
  const items = [
    { title: 'Classic', selected: true },
    { title: 'Modern', onPress },
  ];
  const { getByRole } = await render(<VisualPicker visible {...{ avoidDismiss, items, onDismiss }} />);
  await expect.element(getByRole('button', { name: 'Classic', pressed: true })).toBeVisible();
  await getByRole('button', { name: 'Modern' }).click();
  // Indexes count from 0, so the second card reports 1, after a first argument that the test
  // leaves open.
  await vi.waitFor(() => expect(onPress).toHaveBeenCalledExactlyOnceWith(expect.anything(), 1));
  expect(onDismiss.mock.calls).toEqual(avoidDismiss ? [] : [['action']]);
});
