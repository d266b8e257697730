import type { Colors } from './colors.ts';
import type { Icon, Layout } from './design.ts';
import { type Font, fonts } from './fonts.ts';
import type { IconNode } from './logo.ts';

export interface ColorSet extends Colors {
  title: string;
}

export const colorSets = {
  coral: { title: 'Coral and navy', ink: '#14213d', accent: '#e4572e', paper: '#ffffff' },
  forest: { title: 'Forest and gold', ink: '#17352a', accent: '#b47c2c', paper: '#faf5e9' },
  sea: { title: 'Sea', ink: '#0a2540', accent: '#0f8b8d', paper: '#f1f8f7' },
  berry: { title: 'Berry', ink: '#3d1230', accent: '#d6457c', paper: '#fff4f3' },
  clay: { title: 'Clay', ink: '#36231a', accent: '#c05c35', paper: '#f9eee1' },
  sunshine: { title: 'Sunshine on violet', ink: '#fff7e6', accent: '#ffc233', paper: '#2a2350' },
  night: { title: 'Gold on black', ink: '#f6ead2', accent: '#d9ab55', paper: '#17181c' },
  mono: { title: 'Black and white', ink: '#111111', accent: '#111111', paper: '#ffffff' },
} satisfies Record<string, ColorSet>;

export type ColorKey = keyof typeof colorSets;

/** What a business does, and the icons that say so. */
export const trades: Record<string, { title: string; icons: [Icon, Icon, Icon] }> = {
  cafe: { title: 'Café or bakery', icons: ['coffee', 'wheat', 'chef-hat'] },
  restaurant: { title: 'Restaurant or bar', icons: ['chef-hat', 'wine', 'leaf'] },
  beauty: { title: 'Beauty and hair', icons: ['flower', 'scissors', 'sparkles'] },
  wellness: { title: 'Yoga and wellness', icons: ['leaf', 'sun', 'flower'] },
  health: { title: 'Health and sport', icons: ['heart-pulse', 'dumbbell', 'sun'] },
  shop: { title: 'Shop and fashion', icons: ['shopping-bag', 'gem', 'sparkles'] },
  home: { title: 'Building and garden', icons: ['house', 'hammer', 'leaf'] },
  animals: { title: 'Animals', icons: ['paw-print', 'bird', 'leaf'] },
  arts: { title: 'Books, art and photos', icons: ['camera', 'book-open', 'feather'] },
  advice: { title: 'Law and advice', icons: ['scale', 'compass', 'feather'] },
};

/** Words for a look, with the fonts and colours that speak them, the best first. */
export const styles: Record<string, { title: string; fonts: Font[]; colors: ColorKey[] }> = {
  modern: { title: 'Modern', fonts: ['modern', 'strong'], colors: ['sea', 'coral'] },
  friendly: { title: 'Friendly', fonts: ['friendly', 'handwritten'], colors: ['coral', 'sunshine'] },
  elegant: { title: 'Elegant', fonts: ['elegant', 'warm'], colors: ['night', 'berry'] },
  bold: { title: 'Bold', fonts: ['strong', 'modern'], colors: ['sunshine', 'mono'] },
  natural: { title: 'Natural', fonts: ['warm', 'friendly'], colors: ['forest', 'clay'] },
  handmade: { title: 'Handmade', fonts: ['handwritten', 'warm'], colors: ['clay', 'berry'] },
  classic: { title: 'Classic', fonts: ['warm', 'elegant'], colors: ['forest', 'sea'] },
  luxurious: { title: 'Luxurious', fonts: ['elegant', 'modern'], colors: ['night', 'forest'] },
};

/** Where people see the logo, and the layout that serves there. */
export const purposes: Record<string, { title: string; layout: Layout }> = {
  web: { title: 'Web site', layout: 'row' },
  cards: { title: 'Cards and signs', layout: 'stack' },
  social: { title: 'Social media', layout: 'badge' },
  clothing: { title: 'Clothing', layout: 'text' },
};

const fontTitles = Object.fromEntries(Object.entries(fonts).map(([font, { title }]) => [font, title]));

/** What the page offers, but for the icons. */
export const choices = { fonts: fontTitles as Record<Font, string>, colorSets, trades, styles, purposes };

/** What the page learns from the server before it starts. */
export type Options = typeof choices & { icons: Record<string, IconNode[]> };
