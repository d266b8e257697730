import { Resvg } from '@resvg/resvg-js';
import { deburr } from 'es-toolkit';
import { zipSync } from 'fflate';
import { renderToStaticMarkup } from 'react-dom/server';
import type { LogoDesign } from './design.ts';
import { type LogoParts, logoElement } from './logo.ts';

const pngWidth = 2000;

const toSvg = (parts: LogoParts, background?: null) => renderToStaticMarkup(logoElement(parts, background));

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

/** Letters of any script and digits, including the invisible joiners that some scripts need. */
const word = /[\p{L}\p{M}\p{N}\u200c\u200d]+/gu;

/** Makes the browser save the file under the logo's name. Old browsers need a plain ASCII name. */
export function asDownload({ name }: LogoDesign, type: string) {
  const fileName = (words: string[] | null) => [...(words ?? []), 'logo'].join('-') + type;
  const plain = fileName(deburr(name).match(/[a-z0-9]+/gi));
  return `attachment; filename="${plain}"; filename*=UTF-8''${encodeURIComponent(fileName(name.match(word)))}`;
}
