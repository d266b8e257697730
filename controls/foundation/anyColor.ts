import { format, fromHsl, type Hsl, parse, type Rgba, toHsl } from './color.ts';

// For colors that users pick.

const BLACK: Rgba = [0, 0, 0, 1];

/** Returns a color such as "#2b5ff5" without alpha, or black if `parse` doesn't know the color. */
export function toHex(color: string): string {
  const [red, green, blue] = parse(color) ?? BLACK;
  return format([red, green, blue, 1]);
}

export const hslOf = (color: string): Hsl => toHsl(parse(color) ?? BLACK);
export const hslToHex = (hsl: Hsl): string => format(fromHsl(hsl, 1));
