/*
 * Checks in a browser that the control starts on its first item, reports a press once and by
 * value, and follows a `value` passed in later.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { SegmentedControl } from './SegmentedControl.tsx';

const items = ['Day', 'Week', 'Month'].map((label) => ({ label, value: label.toLowerCase() }));

test('selects the first segment, then the pressed one or the one in `value`', async () => {
  const onValueChange = vi.fn();
  const screen = await render(<SegmentedControl items={items} onValueChange={onValueChange} />);
  const segment = (name: string) => screen.getByRole('radio', { name });
  await expect.element(segment('Day')).toBeChecked();
  await segment('Month').click();
  await expect.element(segment('Month')).toBeChecked();
  expect(onValueChange.mock.calls).toEqual([['month']]);
  // `week` is neither the first item nor the pressed one, so only the new prop can have selected
  // it.
  await screen.rerender(<SegmentedControl items={items} value="week" />);
  await expect.element(segment('Week')).toBeChecked();
});
