import { Resvg } from '@resvg/resvg-js';
import { zipSync } from 'fflate';
import { renderToStaticMarkup } from 'react-dom/server';
import type { LogoDesign } from './design.ts';
import { fontFiles } from './fontFiles.ts';
import { type IconNode, logoElement } from './logo.ts';

const pngWidth = 2000;

/** The own fonts have all these letters. For others those of the system help out, which take a while to load. */
const isCommon = /^[ -\u017f]*$/;

/** The drawing with its letters as shapes, so that it looks the same wherever it is opened. */
function outline(design: LogoDesign, icon: IconNode[], ground?: null) {
  const font = { fontFiles: Object.values(fontFiles), loadSystemFonts: !isCommon.test(design.name) };
  return new Resvg(renderToStaticMarkup(logoElement(design, icon, ground)), { font }).toString();
}

const toPng = (svg: string) =>
  new Uint8Array(
    new Resvg(svg, { fitTo: { mode: 'width', value: pngWidth }, font: { loadSystemFonts: false } }).render().asPng(),
  );

export const logoPng = (design: LogoDesign, icon: IconNode[]) => toPng(outline(design, icon));

export function logoZip(design: LogoDesign, icon: IconNode[]) {
  const svg = outline(design, icon);
  return zipSync({
    'logo.svg': new TextEncoder().encode(svg),
    'logo.png': toPng(svg),
    'logo-transparent.png': toPng(outline(design, icon, null)),
  });
}

/** A file name made of letters, digits and hyphens alone. */
export function fileName({ name }: LogoDesign, type: string) {
  const plain = name.normalize('NFKD').replace(/\p{M}/gu, '');
  return [...(plain.match(/[a-z0-9]+/gi) ?? []), 'logo'].join('-') + type;
}
