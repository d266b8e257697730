/*
 * Shows the picker on both clocks and with a coarser minute wheel. `Example` keeps the chosen time
 * for the controlled cases.
 */
import { useState } from 'react';
import { TimePicker, type TimePickerProps } from './TimePicker.tsx';

function Example({ value, ...props }: TimePickerProps) {
  const [time, setTime] = useState(value);
  return <TimePicker {...props} value={time} onChange={setTime} />;
}

export const Defaults = () => <TimePicker />;
export const TwelveHours = () => <Example value={{ hours: 3, minutes: 0, amPm: 'PM' }} />;
export const TwentyFourHours = () => <Example is24Hour value={{ hours: 15, minutes: 20 }} />;
/**
 * 44 isn't a multiple of 15, so the picker starts at 9:30.
 */
export const QuarterHours = () => <Example minuteInterval={15} value={{ hours: 9, minutes: 44, amPm: 'AM' }} />;
