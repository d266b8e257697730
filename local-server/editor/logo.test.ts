import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';
import { getContrast } from '@vop/controls/color';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { type Layout, layouts } from './design.ts';
import { fontFiles } from './fontFiles.ts';
import { type Font, fonts } from './fonts.ts';
import { type IconNode, logoElement } from './logo.ts';
import { colorSets } from './options.ts';

const library: Record<string, IconNode[]> = createRequire(import.meta.url)('lucide-static/icon-nodes.json');
const font = { fontFiles: Object.values(fontFiles), loadSystemFonts: false };
const names = ['K', 'Harbor Street Bakery', 'WILLIAM WEST', 'קפה בירושלים', 'The Old Riverside Furniture & Upholstery'];

it.each(names)('stands in the middle of the picture, whole: %s', (name) => {
  for (const key of Object.keys(fonts) as Font[]) {
    for (const layout of Object.keys(layouts) as Layout[]) {
      const design = { name, icon: 'gem', font: key, colors: colorSets.coral, layout };
      const box = new Resvg(renderToStaticMarkup(logoElement(design, library.gem!, null)), { font }).getBBox()!;
      const [left, right] = [box.x, 1200 - box.x - box.width];
      const [top, bottom] = [box.y, 800 - box.y - box.height];
      const place = `${key} ${layout}: ${[left, right, top, bottom].map(Math.round)}`;
      expect(Math.min(left, right), place).toBeGreaterThan(40);
      expect(Math.min(top, bottom), place).toBeGreaterThan(40);
      expect(Math.abs(left - right), place).toBeLessThan(60);
    }
  }
});

it.each(Object.entries(colorSets))('can be read in %s', (_, { ink, accent, paper }) => {
  expect(getContrast(ink, paper)).toBeGreaterThan(7);
  expect(getContrast(accent, paper)).toBeGreaterThan(3);
});
