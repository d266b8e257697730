import { expect, test } from 'vitest';
import { colorTools } from './color.ts';

test.each([
  ['#ff0000', 30, '#cc0000'],
  ['rgb(255, 0, 0)', 80, '#ffe5e5'],
  ['white', 20, '#4d4d4d'],
  ['', 20, ''],
  [undefined, 20, undefined],
])('tint of %s at %i', (color, level, tint) => {
  expect(colorTools.getColorTint(color, level)).toBe(tint);
});

test('reads every form', () => {
  expect(colorTools.rgba('#fff', 0.5)).toBe('rgba(255, 255, 255, 0.5)');
  expect(colorTools.isDark('rgba(20, 20, 60, 1)')).toBe(true);
  expect(colorTools.isDark('white')).toBe(false);
  expect(colorTools.areEqual('#FFFFFF', 'white')).toBe(true);
  expect(colorTools.areEqual('transparent', 'black')).toBe(false);
  expect(colorTools.areEqual(undefined, 'black')).toBe(false);
});
