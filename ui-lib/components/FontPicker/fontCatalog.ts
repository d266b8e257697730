/*
 * Holds the table of fonts that the picker can offer, and turns it into records. Each font has a
 * picture of its name, so the list can show it before the font itself is loaded. Fonts with a
 * `file` also get what a download needs: URL, full name and extension. The records are built anew
 * on each call, so changing one leaves the table as it is.
 */
import { serviceHosts } from '../../services/serviceHosts.ts';
import arial from './assets/fontImages/arial/arial@3x.png';
import bernier from './assets/fontImages/bernier/bernier@3x.png';
import cervo from './assets/fontImages/cervo/cervo@3x.png';
import comicSans from './assets/fontImages/comicSans/comicSans@3x.png';
import courierNew from './assets/fontImages/courierNew/courierNew@3x.png';
import futuraPt from './assets/fontImages/futuraPt/futuraPt@3x.png';
import georgia from './assets/fontImages/georgia/georgia@3x.png';
import hagin from './assets/fontImages/hagin/hagin@3x.png';
import helveticaNeue45Light from './assets/fontImages/helvetica/helveticaNeue45Light/helveticaNeue45Light@3x.png';
import helveticaNeue65Medium from './assets/fontImages/helvetica/helveticaNeue65Medium/helveticaNeue65Medium@3x.png';
import intro from './assets/fontImages/intro/intro@3x.png';
import notoSerif from './assets/fontImages/notoSerif/notoSerif@3x.png';
import openSans from './assets/fontImages/openSans/openSans@3x.png';
import philosopher from './assets/fontImages/philosopher/philosopher@3x.png';
import proximaNova from './assets/fontImages/proximaNova/proximaNova@3x.png';
import raleway from './assets/fontImages/raleway/raleway@3x.png';
import robotoSlab from './assets/fontImages/robotoSlab/robotoSlab@3x.png';
import rubik from './assets/fontImages/rubik/rubik@3x.png';
import sensei from './assets/fontImages/sensei/sensei@3x.png';
import trebuchetMs from './assets/fontImages/trebuchetMs/trebuchetMs@3x.png';
import verdana from './assets/fontImages/verdana/verdana@3x.png';

/**
 * `uri`, `fullName` and `extension` are set together or not at all.
 */
export interface Font {
  /**
   * The key in the catalog. `includeFonts` and the picker's `value` refer to it.
   */
  value: string;
  /**
   * The text that the search looks through and that screen readers announce.
   */
  label: string;
  /** A picture of the font's name, set in the font. */
  image: number;
  /** The font file's URL, if the font needs to be downloaded. */
  uri?: string;
  /** The font family name of a downloaded font. */
  fullName?: string;
  /**
   * Without the dot.
   */
  extension?: string;
}

interface Entry {
  /** Defaults to the key. */
  label?: string;
  /**
   * React Native represents a bundled image by a number.
   */
  image: number;
  /**
   * `name` is the file's name on the server, without extension and not yet encoded. It can differ
   * from `fullName`, as in "Courier New" and "CourierNewPSMT".
   */
  file?: [name: string, fullName: string, extension: 'ttf' | 'otf'];
}

/**
 * The picker lists the fonts in the order of this table, so put a new one in its alphabetical
 * place. Callers pass the keys as values, so renaming a key breaks them.
 */
const catalog: Readonly<Record<string, Entry>> = {
  Arial: { image: arial, file: ['Arial', 'ArialMT', 'ttf'] },
  Bernier: { image: bernier },
  Cervo: { image: cervo },
  ComicSans: { image: comicSans, file: ['Comic Sans MS', 'ComicSansMS', 'ttf'] },
  CourierNew: { image: courierNew, file: ['Courier New', 'CourierNewPSMT', 'ttf'] },
  FuturaPt: { image: futuraPt },
  Georgia: { image: georgia, file: ['Georgia', 'Georgia', 'ttf'] },
  Hagin: { image: hagin },
  HelveticaNeue45Light: {
    image: helveticaNeue45Light,
    file: ['Helvetica Neue LT Pro 45 Light', 'HelveticaNeueLTPro-Lt', 'otf'],
  },
  HelveticaNeue65Medium: {
    image: helveticaNeue65Medium,
    file: ['Helvetica Neue LT Pro 65 Medium', 'HelveticaNeueLTPro-Md', 'otf'],
  },
  Intro: { image: intro },
  NotoSerif: { image: notoSerif },
  OpenSans: { image: openSans },
  Philosopher: { image: philosopher },
  ProximaNova: { image: proximaNova },
  Raleway: { image: raleway },
  RobotoSlab: { image: robotoSlab },
  Rubik: { image: rubik },
  Sensei: { image: sensei },
  TrebuchetMs: { label: 'TrebuchetMS', image: trebuchetMs, file: ['Trebuchet MS', 'TrebuchetMS', 'ttf'] },
  Verdana: { image: verdana, file: ['Verdana', 'Verdana', 'ttf'] },
};

/**
 * Needs both slashes, since it is joined directly between the host and the file name.
 */
const folder = '/unpkg-semver/vop-hub-kit-assets/assets/fonts/';

/** Returns all fonts by key, as a new record that the caller may change. */
export const getList = (): Record<string, Font> =>
  Object.fromEntries(
    Object.entries(catalog).map(([value, { label = value, image, file }]) => {
      // Without a label the key is used: `Rubik` gets the label "Rubik", while `TrebuchetMs` has
      // its own.
      const font: Font = { value, label, image };
      if (file) {
        const [name, fullName, extension] = file;
        // Only the name is encoded, because encoding the whole path would turn its slashes into
        // %2F. "Comic Sans MS" with "ttf" ends in `Comic%20Sans%20MS.ttf`.
        const uri = `${serviceHosts.content}${folder}${encodeURIComponent(name)}.${extension}`;
        Object.assign(font, { uri, fullName, extension });
      }
      return [value, font];
    }),
  );
