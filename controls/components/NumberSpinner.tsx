/*
 * Turns a range or a list of numbers into labeled items for a wheel picker, which does the rest.
 */
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { WheelPicker, type WheelPickerProps } from './WheelPicker/WheelPicker.tsx';

export interface NumberSpinnerProps extends Omit<WheelPickerProps, 'items' | 'selectedValue' | 'onChange'> {
  selectedValue?: number;
  onValueChange?(value: number): void;
  min?: number;
  max?: number;
  /** The available numbers. Overrides `min` and `max`. */
  options?: readonly number[];
  formatter?(value: number): string;
}

function NumberSpinnerView(props: NumberSpinnerProps) {
  // `selectedValue` stays in `wheel` and reaches the picker unchanged.
  const { min = 0, max = min, options, formatter = String, onValueChange, ...wheel } = props;
  // Both ends are included: 2 to 5 gives 5 - 2 + 1 = 4 numbers. Without `max` there is only `min`,
  // and a `max` below `min` gives an empty wheel.
  const numbers = options ?? Array.from({ length: Math.max(0, max - min + 1) }, (_, index) => min + index);
  return (
    <WheelPicker
      {...wheel}
      items={numbers.map((value) => ({ value, label: formatter(value) }))}
      onChange={onValueChange}
    />
  );
}
NumberSpinnerView.displayName = 'NumberSpinner';

export const NumberSpinner = asBaseComponent(NumberSpinnerView);
