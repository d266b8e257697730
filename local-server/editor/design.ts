import type { Colors } from './colors.ts';
import { type Font, fonts } from './fonts.ts';
import { type Icon, icons } from './icons.ts';
import { keysOf } from './keysOf.ts';

/** Whether a layout has an icon. "row" shows it next to the name, "stack" above it. "badge" works with or without. */
export const iconIn = { row: 'needed', stack: 'needed', badge: 'optional', text: 'never' } as const;

export type Layout = keyof typeof iconIn;

export const layouts = keysOf(iconIn);

/** If the layout doesn't suit a logo with an icon, or one without, returns the most similar layout that does. */
export function layoutFor(hasIcon: boolean, layout: Layout): Layout {
  if (hasIcon) return iconIn[layout] === 'never' ? 'stack' : layout;
  return iconIn[layout] === 'needed' ? 'text' : layout;
}

export interface LogoDesign {
  /** 1 to 40 characters. */
  name: string;
  /** A two-letter code. Some characters look different depending on the language. */
  language: string;
  icon: Icon | '';
  font: Font;
  /** Each in the form "#rrggbb". */
  colors: Colors;
  layout: Layout;
}

const maxNameLength = 40;

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const isOneOf = <T>(values: readonly T[], value: unknown): value is T => values.includes(value as T);

const isColor = (value: unknown): value is string => typeof value === 'string' && /^#[0-9a-f]{6}$/i.test(value);

/** A text made only of spaces and zero-width characters is invisible. */
export const isVisible = (text: string) => /[^\s\p{Default_Ignorable_Code_Point}\u2800]/u.test(text);

/** Also rejects characters that are invalid in SVG files. */
export const isName = (value: unknown): value is string =>
  typeof value === 'string' &&
  isVisible(value) &&
  [...value].length <= maxNameLength &&
  !/[\p{Cc}\p{Cs}\uFFFE\uFFFF]/u.test(value);

export const isLanguage = (value: unknown): value is string => typeof value === 'string' && /^[a-z]{2}$/.test(value);

/** Validates untrusted data. Returns undefined unless all of it is valid. */
export function parseDesign(value: unknown): LogoDesign | undefined {
  if (!isRecord(value) || !isRecord(value.colors)) return undefined;
  const { name, language, icon, font, layout } = value;
  const { ink, accent, paper } = value.colors;
  if (!isName(name) || !isLanguage(language) || !isOneOf(['', ...keysOf(icons)] as const, icon)) return undefined;
  if (!isOneOf(keysOf(fonts), font) || !isOneOf(layouts, layout)) return undefined;
  if (!isColor(ink) || !isColor(accent) || !isColor(paper)) return undefined;
  return { name, language, icon, font, colors: { ink, accent, paper }, layout };
}
