import type { TextStyle, ViewStyle } from 'react-native';
import { Colors, type ColorTokens, Spacings, type SpacingTokens, Typography, type TypographyTokens } from './tokens.ts';

type Name<T> = keyof T & string;
type SpacingSide = '' | 't' | 'b' | 's' | 'e' | 'x' | 'y';
type SpacingModifier = `${'m' | 'p'}${SpacingSide}-${Name<SpacingTokens> | number}`;

const LAYOUT = ['flex', 'row', 'center', 'centerV', 'centerH', 'bottom', 'spread'] as const;
type LayoutModifier = (typeof LAYOUT)[number];
const isLayout = (key: string): key is LayoutModifier => (LAYOUT as readonly string[]).includes(key);

/** Boolean props that set a style: `<Text heading grey20 mt-s5>`. */
export type Modifiers = {
  [K in Name<ColorTokens> | Name<TypographyTokens> | `bg-${Name<ColorTokens>}` | SpacingModifier | LayoutModifier]?:
    | boolean
    | undefined;
};

/** A control's props plus modifiers. For names that are both, such as `title`, the control's prop wins. */
export type WithModifiers<Own> = Own & Omit<Modifiers, keyof Own>;

export interface ResolvedModifiers<P> {
  margins: ViewStyle;
  paddings: ViewStyle;
  layout: ViewStyle;
  background?: string;
  color?: string;
  typography?: TextStyle;
  /** All other props, to be passed on. */
  rest: P;
}

const SIDES: Record<string, string> = {
  '': '',
  t: 'Top',
  b: 'Bottom',
  s: 'Start',
  e: 'End',
  x: 'Horizontal',
  y: 'Vertical',
};

const lookup = (table: object, name: string): unknown => (table as Record<string, unknown>)[name];

type Place = 'center' | 'flex-end' | undefined;

/** V and H always mean vertical and horizontal, even in a row. */
function layoutStyle(on: Partial<Record<LayoutModifier, boolean>>): ViewStyle {
  const vertical: Place = on.bottom ? 'flex-end' : on.center || on.centerV ? 'center' : undefined;
  const horizontal: Place = on.center || on.centerH ? 'center' : undefined;
  const [main, cross] = on.row ? [horizontal, vertical] : [vertical, horizontal];
  const justifyContent = on.spread ? 'space-between' : main;
  return {
    ...(on.flex && { flex: 1 }),
    ...(on.row && { flexDirection: 'row' }),
    ...(justifyContent && { justifyContent }),
    ...(cross && { alignItems: cross }),
  };
}

/** Separates modifiers from other props. If two modifiers set the same style, the last one wins. */
export function resolveModifiers<P extends object>(props: P): ResolvedModifiers<P> {
  const result: ResolvedModifiers<Record<string, unknown>> = { margins: {}, paddings: {}, layout: {}, rest: {} };
  const layout: Partial<Record<LayoutModifier, boolean>> = {};

  /** Returns whether the prop is a modifier. */
  function applyModifier(key: string, on: boolean): boolean {
    if (isLayout(key)) {
      layout[key] = on;
      return true;
    }
    const color = lookup(Colors, key);
    if (typeof color === 'string') {
      if (on) result.color = color;
      return true;
    }
    const typography = lookup(Typography, key);
    if (typography) {
      if (on) result.typography = typography;
      return true;
    }
    if (key.startsWith('bg-')) {
      if (on) result.background = lookup(Colors, key.slice(3)) as string | undefined;
      return true;
    }
    const [, kind, side = '', size = ''] = /^([mp])([tbsexy]?)-(.+)$/.exec(key) ?? [];
    if (!kind) return false;
    const target = kind === 'm' ? result.margins : result.paddings;
    const value = lookup(Spacings, size) ?? Number(size);
    if (on) Object.assign(target, { [(kind === 'm' ? 'margin' : 'padding') + SIDES[side]]: value });
    return true;
  }

  for (const [key, value] of Object.entries(props)) {
    // `title`, for example, is a modifier if it is a boolean, and a normal prop if it is a string.
    if (typeof value !== 'boolean' || !applyModifier(key, value)) result.rest[key] = value;
  }
  result.layout = layoutStyle(layout);
  return result as ResolvedModifiers<P>;
}
