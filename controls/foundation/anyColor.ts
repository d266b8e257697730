import { processColor } from 'react-native';
import { format, fromHsl, type Hsl, type Rgba, toHsl } from './color.ts';

// For colors that users pick.

/** Reads every color that React Native knows, including names such as "tomato". Returns black for anything else. */
function read(color: string): Rgba {
  const argb = Number(processColor(color.trim().toLowerCase()) ?? 0);
  return [(argb >> 16) & 255, (argb >> 8) & 255, argb & 255, 1];
}

/** Returns a color such as "#2b5ff5" without alpha. */
export const toHex = (color: string): string => format(read(color));
export const hslOf = (color: string): Hsl => toHsl(read(color));
export const hslToHex = (hsl: Hsl): string => format(fromHsl(hsl, 1));
