/*
 * Shows a checkbox in its main states. The checkbox keeps no value of its own, so Example holds
 * it, starting from the variant's `value`, and feeds each change back.
 */
import { useState } from 'react';
import { Checkbox, type CheckboxProps } from './Checkbox.tsx';

function Example({ value: first = false, ...props }: CheckboxProps) {
  const [value, setValue] = useState(first);
  return <Checkbox {...props} value={value} onValueChange={setValue} />;
}

export const Off = () => <Example label="Send me news" />;
export const On = () => <Example value label="Send me news" />;
export const Disabled = () => <Example value disabled label="Send me news" />;
export const WithoutLabel = () => <Example value accessibilityLabel="Choose" />;
