import type { Strings } from '@vop/localization';
import { countryCodes } from './data/countries.ts';
import { localeCodes } from './data/locales.ts';
import { offsets } from './data/timezones.ts';
import en from './names/en.json';

type Title = 'Region' | 'State' | 'Province' | 'Oblast';

/** How a locale's label combines the language, the language's own name for itself, and the region. */
interface LocaleForm {
  /** Follows the language. "NATIVE" stands for the language's own name for itself. */
  native: string;
  /** The separator before the region. */
  region: string;
  /** Exceptions to the usual names, by language, region or locale. */
  languages: Strings;
  natives?: Strings;
  regions: Strings;
  /** Labels that don't follow the pattern. */
  labels?: Strings;
}

/** One language's file in `names/`. Missing names are shown in English. */
export interface LanguageNames {
  /** Words for a country's subdivisions, in singular and plural. */
  titles: Record<Title | `${Title}s`, string>;
  timezones: {
    /** The start of a label, with "HH" and "MM" for the offset from GMT. The place follows. */
    east: string;
    west: string;
    places: Strings;
    /** Labels that don't follow the pattern. */
    labels?: Strings;
  };
  locales: LocaleForm | Pick<LocaleForm, 'labels'>;
  /** Names by key prefix and code. */
  texts: Readonly<Record<string, Strings>>;
}

const COUNTRIES_WITH_TITLES =
  'ARE ARG AUS AUT BEL BHS BRA CAF CAN CHE CHL CHN CIV COL CRI CZE DEU DNK DOM ESP FIN FRA GBR GRC HRV HUN IND IRL ' +
  'ISL ITA JPN KOR MEX MHL MYS NLD NOR NZL PAK PER PHL POL PRT PRY RUS SGP SLB SVK SVN SWE SWZ THA TUR TWN UKR URY ' +
  'USA ZAF';
const OTHER_TITLES: Readonly<Record<string, Title>> = {
  CAN: 'Province',
  DEU: 'State',
  RUS: 'Oblast',
  UKR: 'Oblast',
  USA: 'State',
};

const countryOfRegion = new Map(countryCodes.map(([key, shortKey]) => [shortKey.toLowerCase(), key]));

function zoneLabel({ timezones }: LanguageNames, zone: string, offset: string): string {
  const places: Strings = en.timezones.places;
  const start = offset.startsWith('-') ? timezones.west : timezones.east;
  return (
    timezones.labels?.[zone] ??
    start.replace('HH', offset.slice(1, 3)).replace('MM', offset.slice(4)) + (timezones.places[zone] ?? places[zone])
  );
}

function localeLabel({ locales: form, texts }: { locales: LocaleForm; texts: LanguageNames['texts'] }, locale: string) {
  const whole = form.labels?.[locale];
  if (whole) return whole;
  const [language, region] = [locale.slice(0, 2), locale.slice(3)];
  const natives: Strings = en.locales.natives;
  const native = form.natives?.[locale] ?? form.natives?.[language] ?? natives[locale] ?? natives[language];
  const languageName =
    form.languages[locale] ?? form.languages[language] ?? texts['locale-dataset.languages']?.[language];
  const named = native ? languageName + form.native.replace('NATIVE', native) : `${languageName}`;
  if (!region) return named;
  const country = texts['locale-dataset.countries']?.[countryOfRegion.get(region) ?? ''];
  return named + (native ? form.region : ' - ') + (form.regions[locale] ?? form.regions[region] ?? country?.trim());
}

export function textsOf(names: LanguageNames): Strings {
  const texts: Record<string, string> = {};
  for (const country of COUNTRIES_WITH_TITLES.split(' ')) {
    const title = OTHER_TITLES[country] ?? 'Region';
    texts[`locale-dataset.statesTitles.${country}`] = names.titles[title];
    texts[`locale-dataset.statesTitles.plural.${country}`] = names.titles[`${title}s`];
  }
  for (const [zone, offset] of offsets) texts[`locale-dataset.timezones.${zone}`] = zoneLabel(names, zone, offset);
  const { locales } = names;
  const source = 'native' in locales ? { ...names, locales } : en;
  for (const locale of localeCodes) {
    texts[`locale-dataset.locales.${locale}`] = locales.labels?.[locale] ?? localeLabel(source, locale);
  }
  for (const [family, english] of Object.entries<Strings>(en.texts)) {
    const own = names.texts[family];
    for (const code of Object.keys(english)) texts[`${family}.${code}`] = own?.[code] ?? english[code] ?? '';
  }
  return texts;
}
