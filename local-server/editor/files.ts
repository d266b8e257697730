import { Resvg } from '@resvg/resvg-js';
import { zipSync } from 'fflate';
import { renderToStaticMarkup } from 'react-dom/server';
import type { LogoDesign } from './design.ts';
import { type LogoParts, logoElement } from './logo.ts';

const pngWidth = 2000;

const toSvg = (parts: LogoParts, ground?: null) => renderToStaticMarkup(logoElement(parts, ground));

const toPng = (svg: string) =>
  new Uint8Array(
    new Resvg(svg, { fitTo: { mode: 'width', value: pngWidth }, font: { loadSystemFonts: false } }).render().asPng(),
  );

export const logoPng = (parts: LogoParts) => toPng(toSvg(parts));

export function logoZip(parts: LogoParts) {
  const svg = toSvg(parts);
  const transparentSvg = toSvg(parts, null);
  return zipSync({
    'logo.svg': new TextEncoder().encode(svg),
    'logo-transparent.svg': new TextEncoder().encode(transparentSvg),
    'logo.png': toPng(svg),
    'logo-transparent.png': toPng(transparentSvg),
  });
}

/** A file name made of letters, digits and hyphens alone. */
export function fileName({ name }: LogoDesign, type: string) {
  const plain = name.normalize('NFKD').replace(/\p{M}/gu, '');
  return [...(plain.match(/[a-z0-9]+/gi) ?? []), 'logo'].join('-') + type;
}
