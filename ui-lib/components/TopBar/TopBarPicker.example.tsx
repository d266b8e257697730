/*
 * Keeps the picked value in local state, so that a choice made in an example shows up in the bar.
 */
import { useState } from 'react';
import { TopBarPicker, type TopBarPickerProps } from './TopBarPicker.tsx';

function Example(props: TopBarPickerProps) {
  // Only the starting value; afterwards the state overrides props.value.
  const [value, setValue] = useState(props.value);
  return (
    <TopBarPicker
      type="country"
      title="Orders"
      placeholder="All countries"
      {...props}
      value={value}
      onChange={setValue}
    />
  );
}

export const Selected = () => <Example value="DE" />;
export const Empty = () => <Example />;
