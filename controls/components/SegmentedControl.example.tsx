/*
 * Example states of the segmented control. `Plain` and `LongLabels` leave the selection to the
 * control, while `LastSelected` goes through `Example`, which holds the value in state and hands
 * each change back as the `value` prop.
 */
import { useState } from 'react';
import { SegmentedControl, type SegmentedControlProps } from './SegmentedControl.tsx';

const itemsOf = (...labels: string[]) => labels.map((label) => ({ label, value: label }));

function Example({ value: first, ...props }: SegmentedControlProps) {
  const [value, setValue] = useState(first);
  return <SegmentedControl {...props} value={value} onValueChange={setValue} />;
}

export const Plain = () => <SegmentedControl accessibilityLabel="Shown time" items={itemsOf('Day', 'Week', 'Month')} />;
export const LastSelected = () => <Example accessibilityLabel="View" items={itemsOf('List', 'Map')} value="Map" />;
export const LongLabels = () => (
  <SegmentedControl accessibilityLabel="Order" items={itemsOf('Newest first', 'Most sold this month', 'Price')} />
);
