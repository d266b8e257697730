/*
 * Shows the switch off, on and disabled. `Example` keeps the value in state, so that a press has a
 * visible effect.
 */
import { useState } from 'react';
import { Switch, type SwitchProps } from './Switch.tsx';

function Example({ value: first = false, ...props }: SwitchProps) {
  const [value, setValue] = useState(first);
  return <Switch accessibilityLabel="Notifications" {...props} value={value} onValueChange={setValue} />;
}

export const Off = () => <Example />;
export const On = () => <Example value />;
export const Disabled = () => <Example value disabled />;
