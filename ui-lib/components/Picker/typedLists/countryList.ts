/*
 * Builds the country records and code maps from the locale dataset, each on first use and then
 * cached. Names and flags stay getters, because a cached plain value would keep the language of
 * the first call.
 */
import { Assets } from '@vop/controls';
import { getAllCountries, localeDatasetI18n } from '@vop/locale-dataset';
import { invert, keyBy, once } from 'es-toolkit';
import { registerFlags } from '../../../assets/flags.ts';

const { i18n } = localeDatasetI18n;

const flagOf = (code: string) => Assets.icons.flags[code];

/** All countries by alpha-2 code. */
export const getList = once(() => {
  const countries = getAllCountries();
  // The `icon` getters below find their images in what this registers.
  registerFlags(countries);
  const items = countries.map(({ key, shortKey, displayName, dialCode }) => ({
    id: shortKey,
    code: key,
    get label() {
      return i18n(displayName);
    },
    dialCode,
    value: shortKey,
    get icon() {
      return flagOf(key);
    },
  }));
  return keyBy(items, (item) => item.value);
});

export type CountryItem = ReturnType<typeof getList>[string];

/**
 * Changes the record in place. It must run once per record, since a second run would take the
 * translated name for the key.
 */
const withTranslatedName = <T extends { displayName: string }>(record: T): T => {
  // Read before the getter replaces it. Reading it inside the getter would call the getter again
  // without end.
  const key = record.displayName;
  return Object.defineProperty(record, 'displayName', { get: () => i18n(key) });
};

/** The dataset's records with translated names, by index. */
export const getListWithSubdivisions = once(() => {
  const countries = getAllCountries();
  registerFlags(countries);
  for (const country of countries) {
    withTranslatedName(country);
    if (!country.subdivisions) continue;
    // The subdivisions have a name of their own besides those of the entries in `list`.
    withTranslatedName(country.subdivisions).list.forEach(withTranslatedName);
  }
  // `enumerable` is needed because `defineProperty` otherwise hides `icon` from spreads and
  // `Object.keys`.
  return Object.fromEntries(
    countries.map((country, index) => [
      index,
      Object.defineProperty(country, 'icon', { enumerable: true, get: () => flagOf(country.key) }),
    ]),
  );
});

/** Maps alpha-2 to alpha-3 codes. */
export const getIdsMapByAlpha2 = once(
  (): Record<string, string> => Object.fromEntries(getAllCountries().map(({ shortKey, key }) => [shortKey, key])),
);
/** Maps alpha-3 to alpha-2 codes. */
export const getIdsMapByAlpha3 = once((): Record<string, string> => invert(getIdsMapByAlpha2()));

/**
 * Checks the length and not whether the country exists, so "zz" passes too.
 */
export const isAlpha2 = (code: unknown): code is string => typeof code === 'string' && code.length === 2;
export const isAlpha3 = (code: unknown): code is string => typeof code === 'string' && code.length === 3;

/**
 * For example, "France" and "FR" give "France (FR)".
 */
export const getItemLabel = ({ label, value }: { label: string; value: string }) => `${label} (${value})`;

/** Countries can also be found by dial code. */
export const getSearchText = ({ dialCode }: { dialCode?: string }) => dialCode;
