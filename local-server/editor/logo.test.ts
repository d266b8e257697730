/*
 * Draws real names in every combination of font and layout and measures the result, then checks
 * the contrast of each color set. This catches changes to sizes or gaps that push a logo off
 * center or too close to the edge.
 */
import { Resvg } from '@resvg/resvg-js';
import { getContrast } from '@vop/controls/color';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { layouts } from './design.ts';
import { fonts } from './fonts.ts';
import { icons } from './icons.ts';
import { keysOf } from './keysOf.ts';
import { letterName } from './lettering/lettering.ts';
import { logoElement } from './logo.ts';
import { colorSets } from './options.ts';

/**
 * For "K", the fixed maximum font size is the limit. The long name tests line breaks, and the
 * Hebrew one puts the icon on the right in a row.
 */
const names = ['K', 'Harbor Street Bakery', 'WILLIAM WEST', 'קפה בירושלים', 'The Old Riverside Furniture & Upholstery'];

it.each(names)('is centered and fits into the picture: %s', async (name) => {
  const lettering = await letterName(name, 'en');
  if ('missing' in lettering) throw new Error(`No font has ${lettering.missing}`);
  for (const font of keysOf(fonts)) {
    for (const layout of layouts) {
      const design = { name, language: 'en', icon: 'gem', font, colors: colorSets.coral, layout } as const;
      // Without a background, because its rectangle would fill the picture and hide the logo's own
      // bounds.
      const picture = renderToStaticMarkup(logoElement({ design, lettering, icon: icons.gem }, null));
      const box = new Resvg(picture).getBBox()!;
      const [left, right] = [box.x, 1200 - box.x - box.width];
      const [top, bottom] = [box.y, 800 - box.y - box.height];
      const place = `${font} ${layout}: ${[left, right, top, bottom].map(Math.round)}`;
      expect(Math.min(left, right), place).toBeGreaterThan(40);
      expect(Math.min(top, bottom), place).toBeGreaterThan(40);
      // Compares only left and right, because the badge is deliberately moved up.
      expect(Math.abs(left - right), place).toBeLessThan(60);
    }
  }
});

it.each(Object.entries(colorSets))('is readable in %s', (_, { ink, accent, paper }) => {
  expect(getContrast(ink, paper)).toBeGreaterThan(7);
  expect(getContrast(accent, paper)).toBeGreaterThan(3);
});
