/*
 * Checks how a phone's font name becomes a browser's font family and weight, and which styles must
 * come through unchanged.
 */
import { expect, it } from 'vitest';
import { flattenText } from './fonts.ts';

// Some names match several patterns, so these rows also guard the order of the table: "ExtraBold"
// contains "Bold", "Ultra Light" contains "Light", and "BoldItalic" matches both "Bold" and
// "Italic".
it.each([
  ['VopFabrikDisplayApp-ExtraBold', '800'],
  ['VopFabrikTextApp-BoldItalic', '700'],
  ['Helvetica Neue LT Pro 65 Medium', '500'],
  ['Helvetica Neue LT Pro 25 Ultra Light', '200'],
  ['VopFabrikTextApp-Regular', '400'],
  // The font's name doesn't include a weight, so the text keeps its own.
  ['Georgia', '600'],
])('%s gets the weight %s, and the fonts of the app and the device as fallbacks', (fontFamily, fontWeight) => {
  // The style asks for 600 each time, so any other result must come from the font's name.
  expect(flattenText([{ fontFamily }, { fontWeight: '600' }])).toEqual({
    fontFamily: `"${fontFamily}","Manrope Variable",sans-serif`,
    fontWeight,
  });
});

it("doesn't change the device's own font", () => {
  expect(flattenText({ fontFamily: 'System', fontWeight: '600' })).toEqual({ fontFamily: 'System', fontWeight: '600' });
});

it("doesn't change a style that is already flattened", () => {
  const flat = flattenText({ fontFamily: 'VopFabrikTextApp-Bold' });
  // The family already starts with a quote. Converting it again would nest the quotes.
  expect(flattenText([flat, { color: 'red' }])).toEqual({ ...flat, color: 'red' });
});
