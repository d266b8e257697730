/*
 * Checks the text of a duration and both versions of the picker in a browser. The picker tests
 * open the dialog, turn wheels by clicking rows or leave them alone, and then compare the field's
 * text and the reported values. They find elements by their accessible names and texts, so they
 * depend on the English strings, apart from the test that switches the language.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { uiI18n } from '../../strings/index.ts';
import { DurationPicker } from './DurationPicker.tsx';
import { type Duration, type DurationOptions, getDurationText } from './duration.ts';

const [minuteOptions, hourOptions, dayOptions] = [
  [0, 30],
  [1, 2],
  [1, 2],
];

// The unit is singular for 1 but not for 0. `{ hours: 2 }` gives no text where minutes are also
// offered, and an unknown period type appears as it stands.
test.each<[DurationOptions, Duration, string | undefined]>([
  [{ dayOptions, hourOptions, minuteOptions }, { days: 1, hours: 1, minutes: 30 }, '1 day/1 hr/30 mins'],
  [{ hourOptions, minuteOptions }, { hours: 2, minutes: 0 }, '2 hrs/0 mins'],
  [{ hourOptions, minuteOptions }, { hours: 2 }, undefined],
  [{ dayOptions, hourOptions }, { days: 2, hours: 1 }, '2 days/1 hr'],
  [{ dayOptions, minuteOptions }, { days: 2, minutes: 1 }, '1 min'],
  [{ weekOptions: [3] }, { weeks: 3 }, '3 weeks'],
  [{ periodPicker: true }, { periodValue: 1, periodType: 'Months' }, '1 month'],
  [{ periodPicker: true }, { periodValue: 2, periodType: 'weeks' }, '2 weeks'],
  [{ periodPicker: true }, { periodValue: 2, periodType: 'Moons' }, '2 Moons'],
  [{}, { hours: 1 }, undefined],
])('%o: %o reads "%s"', (options, duration, text) => {
  expect(getDurationText(options, duration)).toBe(text);
});

test('shows and reports the new duration on "Done"', async () => {
  const onValueChange = vi.fn();
  const { getByRole, getByText } = await render(
    <DurationPicker migrate {...{ hourOptions, minuteOptions, onValueChange }} initialValue={{ hours: 2 }} />,
  );
  // The name holds no duration yet, because the initial value has no minutes although the picker
  // offers them.
  await getByRole('button', { name: 'Select Duration' }).click();
  await getByRole('listbox', { name: 'mins' }).getByRole('option', { name: '30' }).click();
  await getByText('Done').click();
  await expect.element(getByRole('button', { name: 'Select Duration, 2 hrs/30 mins' })).toBeVisible();
  // The report also fills in the period fields, which this picker doesn't offer.
  expect(onValueChange.mock.calls).toEqual([[{ hours: 2, minutes: 30, periodValue: 0, periodType: 'Days' }]]);
});

test('"Done" replaces a value that is not an option with the one that the wheels show', async () => {
  const onValueChange = vi.fn();
  const { getByRole, getByText } = await render(
    <DurationPicker migrate hourOptions={[1, 2]} initialValue={{ hours: 5 }} onValueChange={onValueChange} />,
  );
  await getByRole('button', { name: 'Select Duration, 5 hrs' }).click();
  await getByText('Done').click();
  await expect.element(getByRole('button', { name: 'Select Duration, 1 hr' })).toBeVisible();
  expect(onValueChange.mock.lastCall).toMatchObject([{ hours: 1 }]);
});

test.each([
  ['months', 'de', 'Monate'],
  ['Months', 'de', 'Monate'],
  ['Monate', 'de', 'Monate'],
  ['Monate', 'en', 'Months'],
])('selects and reports "%s" as "Months" in the language "%s"', async (periodType, language, label) => {
  // Must come before rendering, so that the field and the wheels get their labels in this
  // language.
  await uiI18n.__init(language);
  // The language is shared, so it goes back to English even if the test fails.
  onTestFinished(async () => void (await uiI18n.__init('en')));
  const onValueChange = vi.fn();
  const { getByRole, getByText } = await render(
    <DurationPicker migrate periodPicker initialValue={{ periodValue: 3, periodType }} onValueChange={onValueChange} />,
  );
  // Ignores case, as the field may write the unit in lower case, while the wheel's row has a
  // capital letter.
  await getByRole('button', { name: new RegExp(`3 ${label}`, 'i') }).click();
  await expect.element(getByRole('option', { name: label })).toHaveAttribute('aria-selected', 'true');
  await getByText(uiI18n.i18n('Picker.DIALOG_CONFIRM_LABEL')).click();
  expect(onValueChange.mock.calls).toEqual([[{ periodValue: 3, periodType: 'Months' }]]);
});

// 20 minutes is not an option and gets a row of its own, so the wheel needn't move. Without a
// value, the wheels start at 1 hour, the first option, and 0 minutes.
test.each([
  { value: { hours: 14, minutes: 20 }, minuteOptions: [0, 30] },
  { value: undefined, hourOptions: [1, 2] },
])('the legacy picker reports no turned wheel just because it opens: %o', async (props) => {
  const onTurn = vi.fn();
  const onChange = vi.fn();
  const { getByRole, getByText } = await render(
    <DurationPicker pickerUi {...props} onHoursChange={onTurn} onMinutesChange={onTurn} onChange={onChange} />,
  );
  await getByRole('button').click();
  await expect.element(getByRole('listbox').first()).toBeVisible();
  await getByText('Done').click();
  expect(onTurn).not.toHaveBeenCalled();
  expect(onChange.mock.lastCall).toMatchObject([props.value ?? { hours: 1, minutes: 0 }]);
});

test('the legacy picker reports turned wheels, and follows `value` while the dialog is closed', async () => {
  const onChange = vi.fn();
  const onMinutesChange = vi.fn();
  const picker = (hours: number) => (
    <DurationPicker pickerUi placeholder="Duration" value={{ hours, minutes: 0 }} {...{ onChange, onMinutesChange }} />
  );
  const { getByRole, getByText, rerender } = await render(picker(1));
  await expect.element(getByRole('button', { name: '1 hr' })).toBeVisible();
  // The picker takes over the new value because its wheels are not on screen.
  await rerender(picker(2));
  await getByRole('button', { name: '2 hr' }).click();
  // Clicks by script: the locator would scroll the row into view first, and that turns the wheel.
  const row = getByRole('option', { name: '02' });
  // Waits for the row, since `element()` on the next line looks just once.
  await expect.element(row).toBeInTheDocument();
  (row.element() as HTMLElement).click();
  await getByText('Done').click();
  expect(onMinutesChange.mock.calls).toEqual([[{ minutes: 2 }]]);
  expect(onChange.mock.calls).toEqual([
    [{ hours: 2, minutes: 2, hoursFormatted: '02', minutesFormatted: '02', formatted: '02 : 02' }],
  ]);
});

test('the wheels of the legacy picker keep their rows while they turn, even if `value` follows them', async () => {
  // `rerender` is assigned further down. That works because the callback runs only once a wheel
  // turns.
  const picker = (minutes: number) => (
    <DurationPicker
      pickerUi
      value={{ hours: 1, minutes }}
      minuteOptions={[0, 30]}
      onMinutesChange={(change) => void rerender(picker(change.minutes))}
    />
  );
  const { getByRole, getByText, rerender } = await render(picker(20));
  await getByRole('button', { name: '1 hr 20 min' }).click();
  const minutes = getByRole('listbox', { name: 'mins' });
  await minutes.getByRole('option', { name: '30' }).click();
  // The field has followed `value`, which no longer holds 20.
  await expect.element(getByText('1 hr 30 min')).toBeInTheDocument();
  // The rows are still 0, 20 and 30. Computed from the new value, they would be just 0 and 30, and
  // the wheel would lose a row while it spins.
  expect(minutes.getByRole('option').elements()).toHaveLength(3);
});
