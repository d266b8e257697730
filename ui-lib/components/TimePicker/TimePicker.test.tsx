/*
 * Tests the picker through its dialog: open the field, turn the wheels, then confirm or dismiss.
 * The main rule is that the wheels edit a draft, which reaches `onChange` on "Done" and not
 * before. The other tests cover where the draft starts: from `value`, from the earlier choice, or
 * from the clock.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { TimePicker, type TimePickerProps } from './TimePicker.tsx';
import type { TimeValue } from './timeHelpers.ts';

const nine = { hours: 9, minutes: 0, amPm: 'AM' } as const;

// Restores the clock even if a test fails while it is set to a fixed time.
afterEach(() => void vi.useRealTimers());

/**
 * Renders the picker and waits until its dialog is visible. `choose` and `chosen` then work on the
 * wheels' options.
 */
async function open(props: TimePickerProps) {
  const screen = await render(<TimePicker {...props} />);
  const field = screen.getByRole('button', { name: 'Select Time' });
  const choose = async (...names: string[]) => {
    // `exact` keeps "1" from matching "10". A label such as "10" exists in both number wheels, and
    // the first match is the hour.
    for (const name of names) await screen.getByRole('option', { name, exact: true }).first().click();
  };
  const chosen = () =>
    screen
      .getByRole('option', { selected: true })
      .elements()
      .map((option) => option.textContent);
  await field.click();
  await expect.element(screen.getByRole('dialog')).toBeVisible();
  return { ...screen, field, choose, chosen };
}

test('reports the new time on "Done", and discards it when dismissed', async () => {
  const onChange = vi.fn();
  const { field, choose, chosen, getByRole, getByText } = await open({ value: nine, onChange });
  await choose('10', '01', 'PM');
  expect(chosen()).toEqual(['10', '01', 'PM']);
  document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  await expect.element(getByRole('dialog')).not.toBeInTheDocument();

  await field.click();
  await expect.element(getByText('Done')).toBeVisible();
  // The wheels are back at `value`, so the dismissed 10:01 PM left no trace.
  expect(chosen()).toEqual(['9', '00', 'AM']);
  await choose('PM');
  await getByText('Done').click();
  // A single call also proves that Escape reported nothing.
  expect(onChange.mock.calls).toEqual([[{ ...nine, amPm: 'PM' }]]);
});

test('the wheels follow a `value` that changes while the dialog is closed', async () => {
  const onChange = vi.fn();
  const { rerender, getByRole, getByText, field } = await open({ value: nine, onChange });
  // Closes the dialog first, so that the new `value` arrives while no draft is being edited.
  await getByText('Done').click();
  await expect.element(getByRole('dialog')).not.toBeInTheDocument();
  // A 24-hour value on a 12-hour picker: 15 is shown and reported as 3 PM.
  await rerender(<TimePicker value={{ hours: 15, minutes: 20 }} onChange={onChange} />);
  // The dot accepts whichever space the formatter puts before "PM".
  await expect.element(field).toHaveAccessibleName(/3:20.PM/);
  await field.click();
  await getByText('Done').click();
  expect(onChange.mock.lastCall).toEqual([{ hours: 3, minutes: 20, amPm: 'PM' }]);
});

test('"Done" reports the row in the middle, even if the wheel is still turning', async () => {
  const onChange = vi.fn();
  const { getByRole, getByText } = await open({ value: nine, onChange });
  const wheel = getByRole('listbox', { name: 'minutes' }).element();
  // Fetched in advance, so that the click below is synchronous and falls between the two scroll
  // positions.
  const done = getByText('Done').element() as HTMLElement;
  const scrolled = new Promise((resolve) => wheel.addEventListener('scroll', resolve, { once: true }));
  // Brings minute 20 to the middle. The click has to wait for the scroll event, through which the
  // wheel learns of it.
  wheel.scrollTop = 20 * 44;
  await scrolled;
  done.click();
  // Scrolling on after the press must not change the result, which stays at 20.
  wheel.scrollTop = 30 * 44;
  await expect.element(getByRole('dialog')).not.toBeInTheDocument();
  expect(onChange.mock.calls).toEqual([[{ ...nine, minutes: 20 }]]);
});

test('without `value`, starts with the current time, and then shows the selected one', async () => {
  const onChange = vi.fn();
  // The clock reads 9:05 at the first render and 14:45 at the opening. The expected 14:45 shows
  // that the draft takes its time when the dialog opens.
  vi.setSystemTime(new Date(2027, 0, 1, 9, 5));
  const { getByRole } = await render(<TimePicker is24Hour onChange={onChange} />);
  const field = getByRole('button', { name: 'Select Time' });
  const confirm = async () => {
    await getByRole('button', { name: 'Done' }).click();
    await expect.element(getByRole('dialog')).not.toBeInTheDocument();
  };
  vi.setSystemTime(new Date(2027, 0, 1, 14, 45));
  (field.element() as HTMLElement).click();
  // The dialog's animation needs a running clock.
  vi.useRealTimers();
  await confirm();
  await expect.element(field).toHaveAccessibleName(/14:45/);
  await field.click();
  // "13" is both an hour and a minute, and the hours come first.
  await getByRole('option', { name: '13' }).first().click();
  await confirm();
  await expect.element(field).toHaveAccessibleName(/13:45/);
  expect(onChange.mock.calls).toEqual([[{ hours: 14, minutes: 45 }], [{ hours: 13, minutes: 45 }]]);
});

test('no longer shows the selected time when the caller removes it', async () => {
  const onChange = vi.fn();
  // Three hours ahead, wrapping at midnight: 22 gives 1. It can't be confused with the current
  // hour, even if that changes during the test.
  const other = (new Date().getHours() + 3) % 24;
  const picker = (value?: TimeValue) => (
    <TimePicker is24Hour value={value} onChange={onChange} timeFormatter={({ hours }) => `${hours} hours`} />
  );
  const { getByRole, rerender } = await render(picker());
  const field = getByRole('button', { name: 'Select Time' });
  await field.click();
  await getByRole('option', { name: String(other), exact: true })
    .first()
    .click();
  await getByRole('button', { name: 'Done' }).click();
  // Hands the reported time back, as a controlling caller would.
  await rerender(picker(onChange.mock.lastCall?.[0]));
  await expect.element(field).toHaveAccessibleName(`Select Time, ${other} hours`);
  // Without `value` the field returns to the current time instead of keeping the last choice.
  await rerender(picker());
  await expect.element(field).not.toHaveAccessibleName(`Select Time, ${other} hours`);
});
