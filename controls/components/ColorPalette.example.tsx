/*
 * Shows the palette without a value, with a value that follows the user's choice, and limited to a
 * width of 200.
 */
import { useState } from 'react';
import { ColorPalette } from './ColorPalette.tsx';

const colors = [
  '#ffffff',
  '#1c2230',
  '#2b5ff5',
  '#2f5d50',
  '#7fb069',
  '#f7d354',
  '#e05a2b',
  '#c84b6b',
  '#7a4bc8',
  '#8a6d4f',
];

export const Plain = () => <ColorPalette accessibilityLabel="Background" colors={colors} />;
export function Selected() {
  // Written in capitals, unlike '#7a4bc8' in the list, because the palette matches colors instead
  // of comparing strings.
  const [value, setValue] = useState('#7A4BC8');
  return <ColorPalette accessibilityLabel="Background" colors={colors} value={value} onValueChange={setValue} />;
}
export const Narrow = () => <ColorPalette accessibilityLabel="Background" colors={colors} containerWidth={200} />;
