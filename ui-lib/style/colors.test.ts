/*
 * Guards the readability of the palette. One test checks listed pairs of text and background, the
 * other the tints derived from colors that carry white text. A new color is covered only once it
 * is added to a list.
 */
import { Colors } from '@vop/controls';
import { getContrast } from '@vop/controls/color';
import { expect, it } from 'vitest';
import { PaletteColors as palette } from './colors.ts';

type Name = keyof typeof palette;

/**
 * Each entry names a background, then the text colors that must be readable on it.
 */
const text: [background: Name, texts: Name[]][] = [
  [
    'white',
    [
      'default',
      'primary',
      'grey10',
      'grey20',
      'grey30',
      'grey40',
      'dark10',
      'dark40',
      'red30',
      'red10',
      'error',
      'danger',
      'blue30',
      'black',
    ],
  ],
  ['grey80', ['grey10', 'grey20', 'grey30', 'primary', 'red30']],
  ['grey70', ['grey10', 'grey20', 'grey30', 'primary']],
  ['grey60', ['grey10']],
  ['grey20', ['white']],
  ['grey10', ['white', 'grey60']],
  ['green80', ['green10', 'green30']],
  ['red80', ['red10', 'red20', 'red30', 'grey10']],
  ['orange80', ['orange10']],
  ['yellow70', ['yellow10', 'yellow30', 'grey10']],
  ['premium80', ['premium30', 'grey10']],
  ['forko80', ['forko30', 'grey10']],
  ['stamo80', ['stamo30', 'grey10']],
  ['violet80', ['primary']],
];

/**
 * These colors are used twice: as backgrounds for white text, and as the base of the tints below.
 */
const underWhiteText: Name[] = [
  // The background of avatar initials.
  'grey40',
  ...(['primary', 'hint', 'premium30', 'forko30', 'stamo30', 'red30', 'green30', 'yellow30', 'blue30'] as const),
  ...(['cherry30', 'pumpkin30', 'grass30', 'aqua30', 'ocean30', 'grape30', 'rose30'] as const),
  ...(['avatar1', 'avatar2', 'avatar3', 'avatar4', 'avatar5', 'avatar6'] as const),
];

it.each([...text, ...underWhiteText.map((name): [Name, Name[]] => [name, ['white']])])(
  'text is readable on %s',
  (background, names) => {
    // 4.5 is the minimum contrast that WCAG level AA asks for normal text. Collecting the names
    // makes a failure list all unreadable colors at once.
    const unreadable = names.filter((name) => getContrast(palette[name], palette[background]) < 4.5);
    expect(unreadable).toEqual([]);
  },
);

it("labels in a business's own tints are readable", () => {
  for (const name of underWhiteText) {
    const color = palette[name];
    // Compares the dark tint 10 as text with the light tint 80 behind it.
    expect(getContrast(Colors.getColorTint(color, 10), Colors.getColorTint(color, 80))).toBeGreaterThan(4.5);
  }
});
