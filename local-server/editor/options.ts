/*
 * Lookup tables that turn a few answers about a business into starting points for its logo: a
 * trade gives icons, a style gives fonts and color sets, a purpose gives a layout. `satisfies`
 * checks the entries against the types of icons, fonts, colors and layouts, yet keeps the exact
 * keys, so that other types can be derived from them. `styles` refers to the color sets by key,
 * not by value.
 */
import type { Colors } from './colors.ts';
import type { Layout } from './design.ts';
import type { Font } from './fonts.ts';
import type { Icon } from './icons.ts';

/**
 * Ink isn't the dark color in every set: `sunshine` and `night` put light ink on dark paper. In
 * `mono` the accent equals the ink. The color panel looks up a text `color-set-…` for each key.
 */
export const colorSets = {
  coral: { ink: '#14213d', accent: '#e4572e', paper: '#ffffff' },
  forest: { ink: '#17352a', accent: '#b47c2c', paper: '#faf5e9' },
  sea: { ink: '#0a2540', accent: '#0f8b8d', paper: '#f1f8f7' },
  berry: { ink: '#3d1230', accent: '#d6457c', paper: '#fff4f3' },
  clay: { ink: '#36231a', accent: '#c05c35', paper: '#f9eee1' },
  sunshine: { ink: '#fff7e6', accent: '#ffc233', paper: '#2a2350' },
  night: { ink: '#f6ead2', accent: '#d9ab55', paper: '#17181c' },
  mono: { ink: '#111111', accent: '#111111', paper: '#ffffff' },
} satisfies Record<string, Colors>;

/**
 * Derived from the table, so a style that names a removed or misspelled set doesn't compile.
 */
export type ColorKey = keyof typeof colorSets;

/** Kinds of businesses and matching icons. */
export const trades = {
  cafe: ['coffee', 'wheat', 'chef-hat'],
  restaurant: ['chef-hat', 'wine', 'leaf'],
  beauty: ['flower', 'scissors', 'sparkles'],
  wellness: ['leaf', 'sun', 'flower'],
  health: ['heart-pulse', 'stethoscope', 'face-grinning'],
  sport: ['dumbbell', 'trophy', 'person-cycling'],
  shop: ['shopping-bag', 'gem', 'sparkles'],
  home: ['house', 'hammer', 'leaf'],
  animals: ['paw-print', 'bird', 'leaf'],
  arts: ['camera', 'book-open', 'feather'],
  advice: ['scale', 'compass', 'feather'],
  other: ['sparkles', 'sun', 'compass'],
} satisfies Record<string, Icon[]>;

/** Styles with matching fonts and colors, best first. */
export const styles = {
  modern: { fonts: ['modern', 'strong'], colors: ['sea', 'coral'] },
  friendly: { fonts: ['friendly', 'handwritten'], colors: ['coral', 'sunshine'] },
  elegant: { fonts: ['elegant', 'warm'], colors: ['night', 'berry'] },
  bold: { fonts: ['strong', 'modern'], colors: ['sunshine', 'mono'] },
  natural: { fonts: ['warm', 'friendly'], colors: ['forest', 'clay'] },
  handmade: { fonts: ['handwritten', 'warm'], colors: ['clay', 'berry'] },
  classic: { fonts: ['warm', 'elegant'], colors: ['forest', 'sea'] },
  luxurious: { fonts: ['elegant', 'modern'], colors: ['night', 'forest'] },
} satisfies Record<string, { fonts: Font[]; colors: ColorKey[] }>;

/** Where the logo will be used, and the best layout for it. */
export const purposes = {
  web: 'row',
  cards: 'stack',
  social: 'badge',
  clothing: 'text',
} satisfies Record<string, Layout>;
