/*
 * Shows wheels with and without a controlled value, two wheels side by side, and a number spinner.
 * `useWheel` holds the value of one wheel: what the wheel reports is stored and comes back as its
 * selection.
 */
import { useState } from 'react';
import { NumberSpinner } from '../NumberSpinner.tsx';
import { SectionsWheelPicker } from './SectionsWheelPicker.tsx';
import { WheelPicker, type WheelPickerProps, type WheelValue } from './WheelPicker.tsx';

const papers = ['A3', 'A4', 'A5', 'A6', 'Letter', 'Legal', 'Tabloid'].map((label) => ({ label, value: label }));

/**
 * This is a hook, so the calls inside `sections` have to keep their number and order between
 * renders.
 */
function useWheel(initial: WheelValue): Pick<WheelPickerProps, 'selectedValue' | 'onChange'> {
  const [selectedValue, onChange] = useState(initial);
  return { selectedValue, onChange };
}

/**
 * Without `selectedValue`, the wheel starts at the first paper and doesn't report it.
 */
export const Defaults = () => <WheelPicker accessibilityLabel="Paper" items={papers} />;
export const Single = () => <WheelPicker items={papers} accessibilityLabel="Paper" {...useWheel('A5')} />;

/**
 * Counts from 0, so `numbers(24)` ends at 23.
 */
const numbers = (count: number) => Array.from({ length: count }, (_, value) => ({ label: String(value), value }));

export const Sections = () => (
  <SectionsWheelPicker
    sections={[
      { items: numbers(24), label: 'hrs', style: { flex: 1, alignItems: 'flex-end' }, ...useWheel(9) },
      { items: numbers(60), label: 'mins', style: { flex: 1, alignItems: 'flex-start' }, ...useWheel(30) },
    ]}
  />
);

export function Numbers() {
  const [value, setValue] = useState(12);
  return (
    <NumberSpinner
      accessibilityLabel="Copies"
      min={1}
      max={99}
      formatter={(number) => `${number} ×`}
      selectedValue={value}
      onValueChange={setValue}
    />
  );
}
