/**
 * Creates pictures of the font picker's font names, each set in its own font, or in a similar free font if it isn't
 * free. Fonts that the local server offers for download use the same files.
 *
 *     npm install --no-save @expo-google-fonts/{jost,montserrat,noto-serif,pathway-gothic-one,permanent-marker}@0.4 \
 *       @expo-google-fonts/{philosopher,raleway,righteous,roboto-slab}@0.4
 *     node local-server/scripts/drawFontPictures.mjs
 */

import { mkdirSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

/**
 * An ES module has no `require` of its own. This one loads the JSON list and also finds the font
 * files inside their packages.
 */
const require = createRequire(import.meta.url);
const { Resvg } = require('@resvg/resvg-js');
const offeredFonts = require('../services/offeredFonts.json');

/** Pixels per point. */
const SCALE = 3;
/**
 * In points, so at a scale of 3 a picture is 84 pixels high.
 */
const HEIGHT = 28;

const file = (name, font, weight = '400Regular') => `@expo-google-fonts/${name}/${weight}/${font}_${weight}.ttf`;

/**
 * Each key yields both the text in the picture and the name of its folder and file, so renaming a
 * key moves the picture.
 */
const fonts = {
  Arial: offeredFonts['Arial.ttf'],
  Bernier: file('oswald', 'Oswald', '600SemiBold'),
  Cervo: file('pathway-gothic-one', 'PathwayGothicOne'),
  ComicSans: offeredFonts['Comic Sans MS.ttf'],
  CourierNew: offeredFonts['Courier New.ttf'],
  FuturaPt: file('jost', 'Jost'),
  Georgia: offeredFonts['Georgia.ttf'],
  Hagin: file('righteous', 'Righteous'),
  HelveticaNeue45Light: offeredFonts['Helvetica Neue LT Pro 45 Light.otf'],
  HelveticaNeue65Medium: offeredFonts['Helvetica Neue LT Pro 65 Medium.otf'],
  Intro: file('outfit', 'Outfit', '700Bold'),
  NotoSerif: file('noto-serif', 'NotoSerif'),
  OpenSans: file('open-sans', 'OpenSans'),
  Philosopher: file('philosopher', 'Philosopher'),
  ProximaNova: file('montserrat', 'Montserrat'),
  Raleway: file('raleway', 'Raleway'),
  RobotoSlab: file('roboto-slab', 'RobotoSlab'),
  Rubik: file('rubik', 'Rubik'),
  Sensei: file('permanent-marker', 'PermanentMarker'),
  TrebuchetMs: offeredFonts['Trebuchet MS.ttf'],
  Verdana: offeredFonts['Verdana.ttf'],
};

/** "HelveticaNeue45Light" becomes "Helvetica Neue 45 Light", "FuturaPt" "Futura PT". */
const words = (key) =>
  key.replace(/(?<=[a-z])(?=[A-Z\d])|(?<=\d)(?=[A-Z])/g, ' ').replace(/ \w\w$/, (initials) => initials.toUpperCase());

/**
 * The text goes into the SVG unescaped, which works because the keys consist of letters and
 * digits. With system fonts off, the given file is the only one loaded.
 */
function draw(text, fontFile, width) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${HEIGHT}"><text y="20" font-size="18">${text}</text></svg>`;
  return new Resvg(svg, {
    fitTo: { mode: 'zoom', value: SCALE },
    font: { fontFiles: [require.resolve(fontFile)], loadSystemFonts: false },
  });
}

for (const [key, fontFile] of Object.entries(fonts)) {
  const text = words(key);
  // The first drawing, 400 points wide, only measures the text. The second ends at the text's
  // right edge, rounded up so that nothing is cut off: an x of 1.2 and a width of 80.5 make 82
  // points, or 246 pixels.
  const { x, width } = draw(text, fontFile, 400).getBBox();
  const name = key[0].toLowerCase() + key.slice(1);
  const folder = new URL(
    `../../ui-lib/components/FontPicker/assets/fontImages/${name.startsWith('helvetica') ? 'helvetica/' : ''}${name}/`,
    import.meta.url,
  );
  mkdirSync(folder, { recursive: true });
  writeFileSync(
    new URL(`${name}@${SCALE}x.png`, folder),
    draw(text, fontFile, Math.ceil(x + width))
      .render()
      .asPng(),
  );
}
