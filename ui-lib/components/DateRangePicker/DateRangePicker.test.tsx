/*
 * Drives the picker as a user would: open the field, press days, then confirm or cancel. Buttons
 * are looked up on the whole page, and ranges are compared as UTC timestamps, which must not
 * depend on the phone's time zone.
 */
import { phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { DateRangePicker } from './DateRangePicker.tsx';

// The time zone is set on a shared phone object, so it would leak into the next test.
afterEach(() => phone?.set({ timeZone: undefined }));

const value = { start: Date.UTC(2027, 2, 10), end: Date.UTC(2027, 2, 12) };
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
const done = page.getByRole('button', { name: 'Done' });

// Honolulu is behind UTC and Berlin is ahead of it, so a day read in local time would shift in at
// least one of them.
test.each(['Pacific/Honolulu', 'Europe/Berlin'])(
  'a range that is selected backwards is reported in order in %s',
  async (timeZone) => {
    phone?.set({ timeZone });
    const onDatesChange = vi.fn();
    const { getByRole } = await render(<DateRangePicker value={value} onDatesChange={onDatesChange} />);
    await getByRole('button', { name: 'Select Dates, Mar 10, 2027 – Mar 12, 2027' }).click();

    // In Berlin, the clocks change between these two days.
    await press('Monday, 29 March 2027');
    // A range with only a start can't be confirmed.
    await expect.element(done).toBeDisabled();
    await press('Saturday, 27 March 2027');
    // The day in between was never pressed, so it must be marked as part of the range.
    await expect.element(page.getByRole('button', { name: 'Sunday, 28 March 2027', pressed: true })).toBeVisible();
    await done.click();
    const range = { start: Date.UTC(2027, 2, 27), end: Date.UTC(2027, 2, 29) };
    expect(onDatesChange.mock.calls).toEqual([[range, 'Mar 27, 2027 – Mar 29, 2027']]);
  },
);

test('"Cancel" restores the last confirmed range', async () => {
  const onDatesChange = vi.fn();
  const { getByRole } = await render(<DateRangePicker value={value} onDatesChange={onDatesChange} />);
  const field = getByRole('button', { name: 'Select Dates, Mar 10, 2027 – Mar 12, 2027' });
  await field.click();
  await press('Monday, 15 March 2027');
  // Pressing the same day twice makes a complete range of one day.
  await press('Monday, 15 March 2027');
  await expect.element(done).toBeEnabled();
  await press('Cancel');
  await expect.element(field).toBeVisible();
  expect(onDatesChange).not.toHaveBeenCalled();
});
