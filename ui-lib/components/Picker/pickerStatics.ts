/*
 * Collects what `Picker` exposes as statics. The lists are getters, so each is built when it is
 * read and not on import.
 */
import { PickerType, typedLists } from './typedLists/typedLists.ts';

const { country, currency, language, timezone } = typedLists;

export const pickerStatics = {
  types: PickerType,
  get countries() {
    return country.getList();
  },
  // Keyed by index, unlike `countries`, which is keyed by alpha-2 code.
  get countriesWithSubdivisions() {
    return country.getListWithSubdivisions();
  },
  get currencies() {
    return currency.getList();
  },
  get languages() {
    return language.getList();
  },
  get timezones() {
    return timezone.getList();
  },
  // "USA" becomes "US", while "US" and values that aren't three-letter strings come back
  // unchanged.
  getAlpha2CountryValue: (code: unknown) => (country.isAlpha3(code) ? country.getIdsMapByAlpha3()[code] : code),
  getAlpha3CountryValue: (code: unknown) => (country.isAlpha2(code) ? country.getIdsMapByAlpha2()[code] : code),
};
