/*
 * Shows a pressable box that counts its own presses, with different feedback, throttling and
 * disabling. The count makes an ignored press visible.
 */
import { useState } from 'react';
import { Text } from './Text.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';

function Counter(props: TouchableOpacityProps) {
  const [presses, setPresses] = useState(0);
  // `onPress` comes after the spread props, so the counter's own handler wins.
  return (
    <TouchableOpacity p-s4 bg-grey80 {...props} onPress={() => setPresses(presses + 1)}>
      <Text>Pressed {presses} times</Text>
    </TouchableOpacity>
  );
}

export const Plain = () => <Counter />;
export const CustomPressedColor = () => <Counter activeOpacity={1} activeBackgroundColor="#c9dcff" />;
export const Throttled = () => <Counter throttleTime={2000} />;
export const Disabled = () => <Counter disabled />;
