export type Rgba = [red: number, green: number, blue: number, alpha: number];
export type Hsl = [hue: number, saturation: number, lightness: number];

/** The lightness of each level, from 10 (darkest) to 80 (lightest). */
const TINTS: Record<number, number> = { 10: 20, 20: 30, 30: 40, 40: 55, 50: 70, 60: 82, 70: 90, 80: 95 };

/** The lightest level that has enough contrast with white, as text and as background. */
const DARK = 30;

const NAMED: Record<string, Rgba> = {
  white: [255, 255, 255, 1],
  black: [0, 0, 0, 1],
  transparent: [0, 0, 0, 0],
};

/** Reads hex colors, `rgb()` and the names above. Returns undefined for anything else. */
export function parse(color: string | null | undefined): Rgba | undefined {
  if (!color) return undefined;
  const text = color.trim().toLowerCase();
  const hex = /^#([\da-f]{3,8})$/.exec(text)?.[1];
  if (hex) {
    const digits = hex.length < 6 ? [...hex].map((digit) => digit + digit) : (hex.match(/../g) ?? []);
    const [red = 0, green = 0, blue = 0, alpha = 255] = digits.map((pair) => Number.parseInt(pair, 16));
    return [red, green, blue, alpha / 255];
  }
  const numbers = (/^rgba?\(\s*(.*?)\s*\)$/.exec(text)?.[1]?.split(/[\s,/]+/) ?? []).map(Number);
  const [red, green, blue, alpha = 1] = numbers;
  const hasAllChannels = red !== undefined && green !== undefined && blue !== undefined;
  // NaN means a percentage or another unit, which isn't supported.
  return hasAllChannels && numbers.every((value) => value >= 0) ? [red, green, blue, alpha] : NAMED[text];
}

export function format([red, green, blue, alpha]: Rgba): string {
  if (alpha < 1) return `rgba(${red}, ${green}, ${blue}, ${alpha})`;
  return `#${[red, green, blue].map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

export function toHsl([red, green, blue]: Rgba): Hsl {
  const max = Math.max(red, green, blue) / 255;
  const min = Math.min(red, green, blue) / 255;
  const range = max - min;
  const lightness = (max + min) / 2;
  if (range === 0) return [0, 0, lightness];
  const [r, g, b] = [red / 255, green / 255, blue / 255];
  const sector = max === r ? ((g - b) / range + 6) % 6 : max === g ? (b - r) / range + 2 : (r - g) / range + 4;
  return [sector * 60, range / (1 - Math.abs(2 * lightness - 1)), lightness];
}

export function fromHsl([hue, saturation, lightness]: Hsl, alpha: number): Rgba {
  const amplitude = saturation * Math.min(lightness, 1 - lightness);
  const channel = (offset: number) => {
    const k = (offset + hue / 30) % 12;
    return Math.round(255 * (lightness - amplitude * Math.max(-1, Math.min(k - 3, 9 - k, 1))));
  };
  return [channel(0), channel(8), channel(4), alpha];
}

/** The relative luminance of WCAG 2, from 0 to 1. */
function luminance(color: Rgba): number {
  const [red, green, blue] = color.map((channel) => {
    const value = channel / 255;
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  }) as Rgba;
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** The contrast ratio of WCAG 2, from 1 (same color) to 21 (black on white). */
export function getContrast(one: string, other: string): number {
  const [darker, lighter] = [parse(one), parse(other)]
    .map((rgba) => (rgba ? luminance(rgba) : 0))
    .sort((a, b) => a - b) as [number, number];
  return (lighter + 0.05) / (darker + 0.05);
}

export interface ColorTools {
  /** Returns the color's hue at a level from 10 (darkest) to 80 (lightest). */
  getColorTint(color: string, level: number): string;
  getColorTint(color: string | null | undefined, level: number): string | undefined;
  rgba(color: string, opacity: number): string;
  rgba(color: string | null | undefined, opacity: number): string | undefined;
  isDark(color: string | null | undefined): boolean;
  areEqual(a: string | null | undefined, b: string | null | undefined): boolean;
  /**
   * Returns the first color that is readable as normal text on the background. If none is, returns the last one, made
   * darker or lighter as needed.
   */
  getReadable(background: string | null | undefined, ...colors: [string, ...string[]]): string;
}

/** Whether normal text in this color has the contrast that WCAG 2 requires. Handles translucent text. */
function isReadable(color: string, background: string): boolean {
  const [text, backdrop] = [parse(color), parse(background)];
  const blended =
    text && backdrop && text.map((value, channel) => value * text[3] + backdrop[channel]! * (1 - text[3]));
  return getContrast(blended ? `rgb(${blended.slice(0, 3)})` : color, background) >= 4.5;
}

function adjust(color: string, background: string): string {
  const rgba = parse(color);
  if (!rgba) return color;
  const [hue, saturation, start] = toHsl(rgba);
  const step = getContrast('black', background) > getContrast('white', background) ? -0.01 : 0.01;
  let adjusted = color;
  for (let lightness = start; !isReadable(adjusted, background); lightness += step) {
    adjusted = format(fromHsl([hue, saturation, Math.min(Math.max(lightness, 0), 1)], 1));
  }
  return adjusted;
}

export const colorTools = {
  getColorTint(color: string | null | undefined, level: number) {
    const rgba = parse(color);
    const lightness = TINTS[level];
    if (!rgba || lightness === undefined) return color ?? undefined;
    const [hue, saturation] = toHsl(rgba);
    const tint = format(fromHsl([hue, saturation, lightness / 100], rgba[3]));
    // At the same lightness, yellow and green look much lighter than blue.
    return level <= DARK ? colorTools.getReadable('white', tint) : tint;
  },
  rgba(color: string | null | undefined, opacity: number) {
    const rgba = parse(color);
    return rgba ? `rgba(${rgba[0]}, ${rgba[1]}, ${rgba[2]}, ${opacity})` : (color ?? undefined);
  },
  isDark(color) {
    const rgba = parse(color);
    return rgba !== undefined && (0.299 * rgba[0] + 0.587 * rgba[1] + 0.114 * rgba[2]) / 255 < 0.5;
  },
  areEqual(a, b) {
    const [first, second] = [parse(a), parse(b)];
    return first && second ? format(first) === format(second) : (a ?? undefined) === (b ?? undefined);
  },
  getReadable(background, ...colors) {
    // The color behind a translucent background is unknown.
    if (parse(background)?.[3] !== 1) return colors[0];
    return colors.find((color) => isReadable(color, background!)) ?? adjust(colors.at(-1)!, background!);
  },
} as ColorTools;
