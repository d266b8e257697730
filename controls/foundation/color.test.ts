/*
 * Checks the color tools with fixed examples, then checks the promise of readable contrast over a
 * grid of colors.
 */
import { expect, test } from 'vitest';
import { colorTools, getContrast } from './color.ts';

// Red at level 30 gets a lightness of 40%, so its red channel is 255 * 0.8 = 204, or "cc". That is
// already readable on white and needs no further darkening.
test.each([
  ['#ff0000', 30, '#cc0000'],
  ['rgb(255, 0, 0)', 80, '#ffe5e5'],
  ['white', 20, '#4d4d4d'],
  ['', 20, ''],
  [undefined, 20, undefined],
])('the tint of %s at level %i', (color, level, tint) => {
  expect(colorTools.getColorTint(color, level)).toBe(tint);
});

test('reads every color format', () => {
  expect(colorTools.rgba('#fff', 0.5)).toBe('rgba(255, 255, 255, 0.5)');
  expect(colorTools.isDark('rgba(20, 20, 60, 1)')).toBe(true);
  expect(colorTools.isDark('white')).toBe(false);
  expect(colorTools.areEqual('#FFFFFF', 'white')).toBe(true);
  expect(colorTools.areEqual('transparent', 'black')).toBe(false);
  expect(colorTools.areEqual(undefined, 'black')).toBe(false);
});

// A translucent or missing background gives the first color unchecked. Colors that can't be
// parsed, such as "tomato", come back unchanged because there is nothing to adjust.
test.each<[string | undefined, [string, ...string[]], string]>([
  ['#ffe066', ['#ffffff', '#1b2236'], '#1b2236'],
  ['#3a4fd6', ['#ffffff', '#1b2236'], '#ffffff'],
  ['rgba(255, 224, 102, 0.5)', ['#ffffff', '#1b2236'], '#ffffff'],
  [undefined, ['#ffffff'], '#ffffff'],
  ['#333333', ['tomato'], 'tomato'],
  ['#333333', ['rgb(10%, 20%, 30%)'], 'rgb(10%, 20%, 30%)'],
  ['rgb( 255 224 102 )', ['#ffffff', '#1b2236'], '#1b2236'],
])('on %s, picks the readable color of %o', (background, colors, expected) => {
  expect(colorTools.getReadable(background, ...colors)).toBe(expected);
});

// Four values per channel make 64 colors, and each is tried on each as background. 4.5 is the
// contrast that WCAG 2 requires for normal text.
test('makes every color and every dark tint readable', () => {
  const channels = ['00', '55', 'aa', 'ff'];
  const colors = channels.flatMap((r) => channels.flatMap((g) => channels.map((b) => `#${r}${g}${b}`)));
  for (const background of colors) {
    expect(getContrast(colorTools.getColorTint(background, 30), 'white')).toBeGreaterThanOrEqual(4.5);
    for (const color of colors) {
      expect(getContrast(colorTools.getReadable(background, color), background)).toBeGreaterThanOrEqual(4.5);
    }
  }
});
