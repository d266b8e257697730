import { type Icon, icons, type Layout, type LogoDesign, layouts, longestName } from '../design.ts';
import type { Font } from '../fonts.ts';
import type { Kit } from './kit.ts';

/** A logo on its way, with the answers that it follows from. */
export interface Draft {
  design: LogoDesign;
  trade?: string;
  styles: string[];
  purpose?: string;
  /** The comparisons made so far. */
  compared: number;
}

/** Drawn while there is no name. */
export const sampleName = 'Your name';

/** As much of a name as a logo can hold. */
export const shorten = (name: string) => [...name].slice(0, longestName).join('');

/** `name` is for a page that knows no business. */
export const firstDraft = ({ companyName, colorSets }: Kit, name: string): Draft => ({
  design: {
    name: shorten(companyName.trim()) || name,
    icon: 'sparkles',
    font: 'modern',
    colors: colorsOf(Object.values(colorSets)[0]!),
    layout: 'row',
  },
  styles: [],
  compared: 0,
});

export const colorsOf = ({ ink, accent, paper }: LogoDesign['colors']) => ({ ink, accent, paper });

/** All items, those first that the lists name most and earliest. */
function rank<Item>(all: Item[], lists: Item[][]): Item[] {
  const points = (item: Item) =>
    lists.reduce((sum, list) => sum + (list.includes(item) ? list.length - list.indexOf(item) : 0), 0);
  return all.toSorted((one, other) => points(other) - points(one));
}

/** Names in other scripts come out alike in all fonts. */
export const showsFonts = ({ design }: Draft) => /[\p{Script=Latin}\p{Script=Cyrillic}\p{N}]/u.test(design.name);

/** All icons, those of the trade first. */
export const iconsFor = ({ trade }: Draft, kit: Kit) =>
  rank<Icon>(Object.keys(icons) as Icon[], [kit.trades[trade ?? '']?.icons ?? ['sparkles', 'sun', 'compass']]);

export const fontsFor = ({ styles }: Draft, kit: Kit): Font[] =>
  rank(
    Object.keys(kit.fonts) as Font[],
    styles.map((style) => kit.styles[style]!.fonts),
  );

/** The colours of the business keep their place before all others. */
export function colorsFor({ styles }: Draft, kit: Kit): LogoDesign['colors'][] {
  const ranked = rank<string>(
    Object.keys(kit.colorSets),
    styles.map((style) => kit.styles[style]!.colors),
  );
  return rank(ranked, [['business']]).map((key) => colorsOf(kit.colorSets[key]!));
}

/** Places in the lists of icons, fonts, colours and layouts, the best of each at 0. */
const variations = [
  [0, 0, 0, 0],
  [1, 0, 1, 1],
  [0, 1, 0, 2],
  [2, 1, 2, 0],
  [0, 0, 0, 1],
  [1, 2, 1, 2],
] as const;

/** Ready logos around the answers, the nearest first. */
export function proposals(draft: Draft, kit: Kit): LogoDesign[] {
  const { design } = draft;
  const icons = iconsFor(draft, kit);
  const fonts = rank(fontsFor(draft, kit), [[design.font]]);
  const { ink, accent } = design.colors;
  const colorSets = colorsFor(draft, kit);
  const colors = rank(colorSets, [colorSets.filter((set) => set.ink === ink && set.accent === accent)]);
  const shapes = rank(Object.keys(layouts) as Layout[], [[design.layout]]);
  // A single letter is a sign by itself.
  const isLetter = [...design.name.trim()].length === 1;
  return variations.map(([icon, font, color, shape]) => {
    const layout = shapes[shape]!;
    return {
      name: design.name,
      icon: isLetter && layout === 'badge' ? '' : icons[icon]!,
      font: fonts[font]!,
      colors: colors[color]!,
      layout,
    };
  });
}
