/*
 * Previews the field without a value, in both modes, in a pale color and disabled.
 */
import { useState } from 'react';
import { DateTimePicker, type DateTimePickerProps } from './DateTimePicker.tsx';

function Example(props: DateTimePickerProps) {
  // March 10, 3:30 PM local time, since months count from 0.
  const [value, setValue] = useState(new Date(2027, 2, 10, 15, 30));
  return <DateTimePicker {...props} value={value} onChange={setValue} />;
}

export const Plain = () => <DateTimePicker />;
export const WithDate = () => <Example />;
export const WithTime = () => <Example mode="time" />;
export const PaleColor = () => <Example color="#ffe066" />;
export const Disabled = () => <Example editable={false} />;
