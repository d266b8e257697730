/*
 * Checks the typography table as a pure function of the device's facts: sizes and line heights,
 * font families and weights, and the completeness of the names. Each case changes a few facts of
 * one ordinary Android phone, so a row shows just what makes the difference.
 */
import { describe, expect, it } from 'vitest';
import { buildTypography, fontWeights, type TypographyFacts } from './typography.ts';

const phone: TypographyFacts = {
  isIOS: false,
  osVersion: '14',
  isSmallScreen: false,
  isTablet: false,
  fontScale: 1,
  locale: 'en',
};
const table = (facts: Partial<TypographyFacts> = {}) => buildTypography({ ...phone, ...facts });

describe('typography', () => {
  // Large text doesn't grow with the font scale: `text40` is 28 on 32 at scale 1 and also at 1.5.
  // Small screens have sizes of their own, 24 on 28 for the same style.
  it.each([
    [{}, 'text40', 28, 32],
    [{ fontScale: 1.5 }, 'text70', 20, 24],
    [{ fontScale: 1.5 }, 'text40', 28, 32],
    [{ fontScale: 1.5 }, 'text10', 64, 76],
    [{ fontScale: 0.8 }, 'text70', 13, 20],
    [{ fontScale: 0.8 }, 'text80', 12, 16],
    [{ isSmallScreen: true }, 'text40', 24, 28],
    [{ isSmallScreen: true }, 'text70', 14, 22],
    [{ isSmallScreen: true }, 'text90', 11, 16],
    [{ isSmallScreen: true }, 'text100', 10, 16],
    [{ isTablet: true, fontScale: 1.5 }, 'text70', 18, 24],
    [{ isTablet: true }, 'text60TB', 22, 28],
    [{ isTablet: true }, 'text30', 36, 46],
  ] as const)('%o: %s is %i on %i', (facts, name, fontSize, lineHeight) => {
    expect(table(facts)[name]).toMatchObject({ fontSize, lineHeight });
  });

  // An undefined weight means that the family name alone selects the weight, as with
  // 'VopFabrikTextApp-Bold'. In Japanese, `text70BO` switches to another family, but `heading` on
  // iOS keeps its own.
  it.each([
    [{}, 'body', 'VopFabrikTextApp-Regular', undefined],
    [{}, 'text60BO', 'VopFabrikDisplayApp-Bold', undefined],
    [{}, 'text40L', 'VopFabrikDisplayApp-Regular', undefined],
    [{}, 'text60M', 'VopFabrikTextApp-Medium', undefined],
    [{}, 'text70BO', 'VopFabrikTextApp-Bold', undefined],
    [{ isIOS: true }, 'body', 'VopFabrikTextApp-Regular', undefined],
    [{ isIOS: true }, 'text90', 'VopFabrikTextApp-Bold', '700'],
    [{ isIOS: true }, 'text10', 'VopFabrikTextApp-Regular', '200'],
    [{ isIOS: true, locale: 'ja' }, 'text70BO', 'System', '700'],
    [{ isIOS: true, locale: 'ja' }, 'heading', 'VopFabrikTextApp-Bold', undefined],
    [{ locale: 'ja' }, 'text70BO', 'Helvetica Neue LT Pro 75 Bold', undefined],
  ] as const)('%o: %s is set in %s, weight %s', (facts, name, fontFamily, fontWeight) => {
    expect(table(facts)[name]).toMatchObject({ fontFamily });
    // Checked separately, so that a missing key passes as well as one that is undefined.
    expect(table(facts)[name].fontWeight).toBe(fontWeight);
  });

  // 11 sizes in 18 styles make 198 names. Others, such as `body`, may be in the table too.
  it('has every size in every style', () => {
    const sizes = [10, 20, 30, 40, 50, 60, 65, 70, 80, 90, 100];
    const suffixes = [
      '',
      'T',
      'L',
      'R',
      'M',
      'BO',
      'H',
      'BL',
      'DR',
      'DB',
      'DXB',
      'TR',
      'TM',
      'TI',
      'TB',
      'TXB',
      'TBI',
      'TXBI',
    ];
    const names = sizes.flatMap((size) => suffixes.map((suffix) => `text${size}${suffix}`));
    expect(Object.keys(table())).toEqual(expect.arrayContaining(names));
  });

  // The step lies between 11.1 and 11.2, so the minor version counts; '17' shows that a version
  // without one works too.
  it('uses the medium weight of the iOS version', () => {
    const medium = (osVersion: string) => fontWeights({ ...phone, osVersion }).MEDIUM;
    expect([medium('11.1'), medium('11.2'), medium('17')]).toEqual(['500', '600', '600']);
  });
});
