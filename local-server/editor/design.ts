import type { Colors } from './colors.ts';
import { type Font, fonts } from './fonts.ts';
import { type Icon, icons } from './icons.ts';
import { keysOf } from './keysOf.ts';

/** Whether a layout shows an icon: beside the name, above it, on a badge (with the first letter if there is none). */
export const iconIn = { row: 'needed', stack: 'needed', badge: 'optional', text: 'never' } as const;

export type Layout = keyof typeof iconIn;

export const layouts = keysOf(iconIn);

/** The layout itself if it suits a logo with or without an icon, else the nearest one that does. */
export function layoutFor(hasIcon: boolean, layout: Layout): Layout {
  if (hasIcon) return iconIn[layout] === 'never' ? 'stack' : layout;
  return iconIn[layout] === 'needed' ? 'text' : layout;
}

export interface LogoDesign {
  /** 1 to 40 characters. */
  name: string;
  /** Two letters. Some characters are drawn differently by it. */
  language: string;
  icon: Icon | '';
  font: Font;
  /** Each "#rrggbb". */
  colors: Colors;
  layout: Layout;
}

export const longestName = 40;

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const isOneOf = <T>(values: readonly T[], value: unknown): value is T => values.includes(value as T);

const isColor = (value: unknown): value is string => typeof value === 'string' && /^#[0-9a-f]{6}$/i.test(value);

/** Blanks and marks that only steer other letters leave nothing to see. */
export const isSeen = (text: string) => /[^\s\p{Default_Ignorable_Code_Point}\u2800]/u.test(text);

/** Also keeps out what no picture file can hold. */
export const isName = (value: unknown): value is string =>
  typeof value === 'string' &&
  isSeen(value) &&
  [...value].length <= longestName &&
  !/[\p{Cc}\p{Cs}\uFFFE\uFFFF]/u.test(value);

export const isLanguage = (value: unknown): value is string => typeof value === 'string' && /^[a-z]{2}$/.test(value);

/** A design from outside: nothing unless all of it is sound. */
export function parseDesign(value: unknown): LogoDesign | undefined {
  if (!isRecord(value) || !isRecord(value.colors)) return undefined;
  const { name, language, icon, font, layout } = value;
  const { ink, accent, paper } = value.colors;
  if (!isName(name) || !isLanguage(language) || !isOneOf(['', ...keysOf(icons)] as const, icon)) return undefined;
  if (!isOneOf(keysOf(fonts), font) || !isOneOf(layouts, layout)) return undefined;
  if (!isColor(ink) || !isColor(accent) || !isColor(paper)) return undefined;
  return { name, language, icon, font, colors: { ink, accent, paper }, layout };
}
