/*
 * Shows both versions of the picker. Those with `migrate` start from `initialValue` if there is
 * one, while `HoursMinutes` and `WithCaption` pass `value` and store what `onChange` reports.
 */
import { useState } from 'react';
import { DurationPicker } from './DurationPicker.tsx';

const hours = Array.from({ length: 24 }, (_, hour) => hour);
const quarters = [0, 15, 30, 45];

/**
 * Without `migrate` this is the legacy picker, with hours from 0 to 12 and every minute.
 */
export const Defaults = () => <DurationPicker />;
export const DaysHoursMinutes = () => (
  <DurationPicker
    migrate
    dayOptions={[0, 1, 2, 3, 4, 5, 6, 7]}
    hourOptions={hours}
    minuteOptions={quarters}
    initialValue={{ days: 1, hours: 1, minutes: 30 }}
  />
);
export const Weeks = () => <DurationPicker migrate weekOptions={[1, 2, 3, 4]} />;
export const Period = () => (
  <DurationPicker migrate periodPicker initialValue={{ periodValue: 3, periodType: 'Months' }} />
);

export function HoursMinutes() {
  const [value, setValue] = useState({ hours: 1, minutes: 30 });
  return <DurationPicker pickerUi placeholder="Duration" value={value} onChange={setValue} />;
}
export function WithCaption() {
  // Zero hours are left out, so the field reads "45 min".
  const [value, setValue] = useState({ hours: 0, minutes: 45 });
  return <DurationPicker defaultUiPlaceholder="Duration" placeholder="Choose" value={value} onChange={setValue} />;
}
