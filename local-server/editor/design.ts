import type { Colors } from './colors.ts';
import { type Font, fonts } from './fonts.ts';

export const layouts = {
  row: 'Side by side',
  stack: 'Icon on top',
  badge: 'Badge',
  text: 'Name alone',
};

export type Layout = keyof typeof layouts;

export interface LogoDesign {
  /** 1 to 40 characters. */
  name: string;
  /** One of `icons`, or "" for none. */
  icon: string;
  font: Font;
  /** Each "#rrggbb". */
  colors: Colors;
  layout: Layout;
}

export const longestName = 40;

/** The icons to choose from, by their name in the icon library, and what they are called. */
export const icons = {
  coffee: 'Cup',
  wheat: 'Wheat',
  'chef-hat': 'Chef’s hat',
  wine: 'Glass',
  flower: 'Flower',
  scissors: 'Scissors',
  sparkles: 'Sparkles',
  gem: 'Gem',
  'shopping-bag': 'Bag',
  dumbbell: 'Dumbbell',
  'heart-pulse': 'Heart',
  leaf: 'Leaf',
  house: 'House',
  hammer: 'Hammer',
  'paint-roller': 'Paint roller',
  'paw-print': 'Paw',
  bird: 'Bird',
  camera: 'Camera',
  feather: 'Feather',
  'book-open': 'Book',
  scale: 'Scales',
  compass: 'Compass',
  rocket: 'Rocket',
  sun: 'Sun',
};

export type Icon = keyof typeof icons;

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const isKeyOf = <T extends object>(table: T, value: unknown): value is keyof T & string =>
  typeof value === 'string' && Object.hasOwn(table, value);

const isColor = (value: unknown): value is string => typeof value === 'string' && /^#[0-9a-f]{6}$/i.test(value);

/** Also keeps out what no picture file can hold. */
const isName = (value: unknown): value is string =>
  typeof value === 'string' &&
  value.trim() !== '' &&
  [...value].length <= longestName &&
  !/[\p{Cc}\p{Cs}\uFFFE\uFFFF]/u.test(value);

/** A design from outside: nothing unless all of it is sound. */
export function parseDesign(value: unknown): LogoDesign | undefined {
  if (!isRecord(value) || !isRecord(value.colors)) return undefined;
  const { name, icon, font, layout } = value;
  const { ink, accent, paper } = value.colors;
  if (!isName(name) || !(icon === '' || isKeyOf(icons, icon))) return undefined;
  if (!isKeyOf(fonts, font) || !isKeyOf(layouts, layout)) return undefined;
  if (!isColor(ink) || !isColor(accent) || !isColor(paper)) return undefined;
  return { name, icon, font, colors: { ink, accent, paper }, layout };
}
