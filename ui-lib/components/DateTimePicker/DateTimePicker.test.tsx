import { phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { DateTimePicker, type DateTimePickerProps } from './DateTimePicker.tsx';

afterEach(() => phone?.set({ timeZone: undefined }));

const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

/**
 * Opens the field, makes a change, and presses "Done". Returns the reported time. The field must still show the old
 * one, because the caller hasn't passed the new one back.
 */
async function choose(props: DateTimePickerProps, change: () => Promise<void>) {
  const onChange = vi.fn();
  const { container } = await render(<DateTimePicker {...props} onChange={onChange} />);
  const field = page.elementLocator(container).getByRole('button');
  const given = field.element().textContent;
  await field.click();
  await change();
  await press('Done');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(field.element().textContent).toBe(given);
  return onChange.mock.lastCall?.[0].toISOString();
}

test.each([
  // 10:30 PM, when it is already the next day in UTC.
  ['Pacific/Honolulu', '2027-03-11T08:30:00.000Z', '2027-03-26T08:30:00.000Z'],
  // 1 AM, when it is still the previous day in UTC. Japan has no daylight saving time.
  ['Asia/Tokyo', '2027-03-10T16:00:00.000Z', '2027-03-24T16:00:00.000Z'],
])('reports the pressed day, with the time as it was: %s', async (timeZone, before, after) => {
  phone?.set({ timeZone });
  expect(await choose({ value: new Date(before) }, () => press('Thursday, 25 March 2027'))).toBe(after);
});

test('reports the time on the wheels, on the same day', async () => {
  phone?.set({ timeZone: 'Pacific/Honolulu' });
  const value = new Date('2027-03-11T08:30:00.000Z');
  const after = await choose({ mode: 'time', value }, () => page.getByRole('option', { name: 'AM' }).click());
  expect(after).toBe('2027-03-10T20:30:00.000Z');
});
