/*
 * Checks how `flattenText` turns a phone's font names into a family list and a weight, and which
 * styles it leaves alone.
 */
import { expect, it } from 'vitest';
import { flattenText } from './fonts.ts';

// Some names match several patterns, so they also check the order: "ExtraBold" contains "Bold",
// and "Ultra Light" contains "Light".
it.each([
  ['VopFabrikDisplayApp-ExtraBold', '800'],
  ['VopFabrikTextApp-BoldItalic', '700'],
  ['Helvetica Neue LT Pro 65 Medium', '500'],
  ['Helvetica Neue LT Pro 25 Ultra Light', '200'],
  ['VopFabrikTextApp-Regular', '400'],
  // The font's name doesn't include a weight, so the text keeps its own.
  ['Georgia', '600'],
])('%s is drawn with the weight %s, and with the typefaces of app and device behind it', (fontFamily, fontWeight) => {
  expect(flattenText([{ fontFamily }, { fontWeight: '600' }])).toEqual({
    fontFamily: `"${fontFamily}","Manrope Variable",sans-serif`,
    fontWeight,
  });
});

it('leaves the typeface of the device alone', () => {
  expect(flattenText({ fontFamily: 'System', fontWeight: '600' })).toEqual({ fontFamily: 'System', fontWeight: '600' });
});

it('changes nothing in a style that it has flattened before', () => {
  // The result starts with a quote, which marks it as done.
  const flat = flattenText({ fontFamily: 'VopFabrikTextApp-Bold' });
  expect(flattenText([flat, { color: 'red' }])).toEqual({ ...flat, color: 'red' });
});
