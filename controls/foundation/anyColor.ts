import { format, fromHsl, getContrast, type Hsl, parse, type Rgba, toHsl } from './color.ts';
import { Colors } from './tokens.ts';

// For colours that people choose themselves: what stands on one must be readable on all.

const BLACK: Rgba = [0, 0, 0, 1];

/** Opaque, as "#2b5ff5"; black where nothing can be read. */
export function toHex(color: string): string {
  const [red, green, blue] = parse(color) ?? BLACK;
  return format([red, green, blue, 1]);
}

export const hslOf = (color: string): Hsl => toHsl(parse(color) ?? BLACK);
export const hslToHex = (hsl: Hsl): string => format(fromHsl(hsl, 1));

/** White or black, whichever can be read on the colour. */
export const inkOn = (color: string) => (getContrast(Colors.white, color) >= 4.5 ? Colors.white : Colors.black);
