import type { TextStyle } from 'react-native';
import { type ColorTools, colorTools } from './color.ts';

// A design system merges its names into these interfaces, and loads its values with `loadTokens`. The names here are
// the ones that the controls themselves use.

export interface ColorTokens {
  white: string;
  black: string;
  primary: string;
  grey10: string;
  grey20: string;
  grey30: string;
  grey40: string;
  grey50: string;
  grey60: string;
  grey70: string;
  grey80: string;
  red30: string;
  green30: string;
}

export interface TypographyTokens {
  heading: TextStyle;
  body: TextStyle;
  bodyBold: TextStyle;
  bodySmall: TextStyle;
  bodySmallBold: TextStyle;
  subtext: TextStyle;
  subtextBold: TextStyle;
}

export interface SpacingTokens {
  s1: number;
  s2: number;
  s3: number;
  s4: number;
  s5: number;
  s6: number;
  s7: number;
  s8: number;
  s9: number;
  s10: number;
}

// biome-ignore lint/suspicious/noEmptyInterface: names are merged in.
export interface ShadowTokens {}

/** The functions aren't enumerable, so iterating over the colors only returns tokens. */
export const Colors = Object.defineProperties(
  {
    white: '#ffffff',
    black: '#000000',
    primary: '#2b5ff5',
    grey10: '#1c2230',
    grey20: '#3b4354',
    grey30: '#5c6577',
    grey40: '#8891a1',
    grey50: '#b3bac6',
    grey60: '#d8dce3',
    grey70: '#eceef2',
    grey80: '#f6f7f9',
    red30: '#d92d3c',
    green30: '#12805c',
  },
  Object.fromEntries(Object.entries(colorTools).map(([name, value]) => [name, { value }])),
) as ColorTokens & ColorTools;

export const Typography = {
  heading: { fontSize: 20, lineHeight: 28, fontWeight: '700' },
  body: { fontSize: 16, lineHeight: 24 },
  bodyBold: { fontSize: 16, lineHeight: 24, fontWeight: '600' },
  bodySmall: { fontSize: 14, lineHeight: 20 },
  bodySmallBold: { fontSize: 14, lineHeight: 20, fontWeight: '600' },
  subtext: { fontSize: 12, lineHeight: 16 },
  subtextBold: { fontSize: 12, lineHeight: 16, fontWeight: '600' },
} as TypographyTokens;

export const Spacings = {
  s1: 4,
  s2: 8,
  s3: 12,
  s4: 16,
  s5: 20,
  s6: 24,
  s7: 28,
  s8: 32,
  s9: 36,
  s10: 40,
} as SpacingTokens;

export const Shadows = {} as ShadowTokens;

export const BorderRadiuses = { br10: 4, br20: 8, br40: 12, br60: 16, br100: 999 };

export interface Tokens {
  colors?: Partial<ColorTokens>;
  typography?: Partial<TypographyTokens>;
  spacings?: Partial<SpacingTokens>;
  shadows?: Partial<ShadowTokens>;
}

/** Can be called again. Typography, for example, depends on the language, which isn't known at first. */
export function loadTokens({ colors, typography, spacings, shadows }: Tokens) {
  Object.assign(Colors, colors);
  Object.assign(Typography, typography);
  Object.assign(Spacings, spacings);
  Object.assign(Shadows, shadows);
}
