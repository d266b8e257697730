import { Assets } from '@vop/controls';
import { getAllCountries, localeDatasetI18n } from '@vop/locale-dataset';
import { invert, keyBy, mapValues, once } from 'es-toolkit';
import { registerFlags } from '../../../assets/flags.ts';

const { i18n } = localeDatasetI18n;

const flagOf = (code: string) => Assets.icons.flags[code];

/** Every country by its alpha-2 code, with its name in the locale that is selected at the first call. */
export const getList = once(() => {
  const countries = getAllCountries();
  registerFlags(countries);
  const items = countries.map(({ key, shortKey, displayName, dialCode }) => ({
    id: shortKey,
    code: key,
    label: i18n(displayName),
    dialCode,
    value: shortKey,
    get icon() {
      return flagOf(key);
    },
  }));
  return keyBy(items, (item) => item.value);
});

export type CountryItem = ReturnType<typeof getList>[string];

/** The dataset's own records with all names translated, by position. */
export const getListWithSubdivisions = once(() => {
  const countries = getAllCountries();
  registerFlags(countries);
  const translated = <T extends { displayName: string }>(record: T): T => ({
    ...record,
    displayName: i18n(record.displayName),
  });
  return Object.fromEntries(
    countries.map(({ subdivisions, ...country }, index) => [
      index,
      {
        ...translated(country),
        ...(subdivisions && {
          subdivisions: { ...translated(subdivisions), list: subdivisions.list.map(translated) },
        }),
        get icon() {
          return flagOf(country.key);
        },
      },
    ]),
  );
});

/** Alpha-2 codes to alpha-3 codes. */
export const getIdsMapByAlpha2 = once((): Record<string, string> => mapValues(getList(), (item) => item.code));
/** Alpha-3 codes to alpha-2 codes. */
export const getIdsMapByAlpha3 = once((): Record<string, string> => invert(getIdsMapByAlpha2()));

export const isAlpha2 = (code: unknown): code is string => typeof code === 'string' && code.length === 2;
export const isAlpha3 = (code: unknown): code is string => typeof code === 'string' && code.length === 3;

export const getItemLabel = ({ label, value }: { label: string; value: string }) => `${label} (${value})`;
