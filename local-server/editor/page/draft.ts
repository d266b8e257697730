import { iconIn, isRecord, type Layout, type LogoDesign, layouts, parseDesign } from '../design.ts';
import { type Font, fonts } from '../fonts.ts';
import { type Icon, icons } from '../icons.ts';
import { keysOf } from '../keysOf.ts';
import type { Lettering } from '../lettering/nameBlock.ts';
import { purposes, styles, trades } from '../options.ts';
import type { ColorSetKey, Kit } from './kit.ts';
import { language } from './texts/index.ts';

type Trade = keyof typeof trades;
export type Style = keyof typeof styles;
type Purpose = keyof typeof purposes;

/** An unfinished logo, with the user's answers. */
export interface Draft {
  design: LogoDesign;
  trade: Trade | undefined;
  styles: Style[];
  purpose: Purpose | undefined;
}

export const firstDraft = ({ companyName, colorSets }: Kit): Draft => ({
  design: {
    name: companyName.trim(),
    language,
    icon: 'sparkles',
    font: 'modern',
    colors: Object.values(colorSets)[0]!,
    layout: 'row',
  },
  trade: undefined,
  styles: [],
  purpose: undefined,
});

/** All answers and choices, in the form in which they are saved. */
export const fieldsOf = ({ design, ...answers }: Draft) => ({ ...answers, ...design });

/** Validates saved fields, which may be from an older version. Returns undefined if their logo is invalid. */
export function parseDraft(value: unknown): Draft | undefined {
  const design = parseDesign(value);
  if (!design || !isRecord(value)) return undefined;
  const kept = Array.isArray(value.styles) ? value.styles : [];
  return {
    design,
    trade: keysOf(trades).find((trade) => trade === value.trade),
    styles: keysOf(styles).filter((style) => kept.includes(style)),
    purpose: keysOf(purposes).find((purpose) => purpose === value.purpose),
  };
}

/** Sorts the items by how many of the lists contain them, and how early. */
function rank<Item>(all: Item[], lists: Item[][]): Item[] {
  const points = (item: Item) =>
    lists.reduce((sum, list) => sum + (list.includes(item) ? list.length - list.indexOf(item) : 0), 0);
  return all.toSorted((one, other) => points(other) - points(one));
}

/** Returns all icons, starting with those for the trade. */
export const iconsFor = ({ trade = 'other' }: Draft) => rank<Icon>(keysOf(icons), [trades[trade]]);

/** Returns the fonts that look different for this name, starting with those for the chosen styles. */
export const fontsFor = (draft: Draft, { lookOf }: Lettering): Font[] => {
  const ranked = rank(
    keysOf(fonts),
    draft.styles.map((style) => styles[style].fonts),
  );
  return [...new Set(ranked.map((font) => lookOf[font]))];
};

/** Returns all color sets, starting with the business's own, then those for the chosen styles. */
export function colorsFor(draft: Draft, { colorSets }: Kit): LogoDesign['colors'][] {
  const ranked = rank<ColorSetKey>(
    keysOf(colorSets),
    draft.styles.map((style) => styles[style].colors),
  );
  return rank<ColorSetKey>(ranked, [['business']]).map((key) => colorSets[key]!);
}

export const colorParts = ['ink', 'accent', 'paper'] as const;

/** Returns the sets with exactly these colors. Empty if the user has chosen individual colors. */
export const matchingColorSets = (colors: LogoDesign['colors'], { colorSets }: Kit): ColorSetKey[] =>
  keysOf(colorSets).filter((key) => colorParts.every((part) => colorSets[key]![part] === colors[part]));

/** Indexes in the lists of icons, fonts, colors and layouts, which start with the best match. */
const variations = [
  [0, 0, 0, 0],
  [1, 0, 1, 1],
  [0, 1, 0, 2],
  [2, 1, 2, 0],
  [0, 0, 0, 1],
  [1, 2, 1, 2],
] as const;

/** Returns finished logos that match the answers, best first. */
export function proposals(draft: Draft, kit: Kit, lettering: Lettering): LogoDesign[] {
  const { design } = draft;
  const icons = iconsFor(draft);
  const fonts = rank(fontsFor(draft, lettering), [[lettering.lookOf[design.font]]]);
  const { ink, accent } = design.colors;
  const colorSets = colorsFor(draft, kit);
  const colors = rank(colorSets, [colorSets.filter((set) => set.ink === ink && set.accent === accent)]);
  const shapes = rank<Layout>([...layouts], [[design.layout]]);
  // A single letter works without an icon.
  const isSingleLetter = [...design.name].length === 1;
  return variations.map(([icon, font, color, shape]) => {
    const layout = shapes[shape]!;
    return {
      ...design,
      icon: isSingleLetter && iconIn[layout] === 'optional' ? '' : icons[icon]!,
      font: fonts[font % fonts.length]!,
      colors: colors[color]!,
      layout,
    };
  });
}
