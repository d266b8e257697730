/*
 * Shows the picker without colors of its own, and with seven colors and a value that follows the
 * user's choice.
 */
import { useState } from 'react';
import { ColorPicker } from './ColorPicker.tsx';

export const Plain = () => <ColorPicker accessibilityLabel="Background" />;
export function WithColors() {
  const [value, setValue] = useState('#f7d354');
  return (
    <ColorPicker
      accessibilityLabel="Background"
      colors={['#ffffff', '#1c2230', '#2f5d50', '#f7d354', '#e05a2b', '#c84b6b', '#7a4bc8']}
      value={value}
      onValueChange={setValue}
    />
  );
}
