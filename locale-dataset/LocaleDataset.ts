/*
 * Answers lookups of countries, subdivisions, currencies, locales, time zones, languages and demo
 * addresses, and formats addresses. Country records are built from code tuples on each call, and
 * the simpler kinds come from namedRecords, so callers own what they get. Records carry display
 * keys, not names; translating them is left to localeDatasetI18n. A lookup that finds nothing
 * returns null.
 */
import { addressPatterns } from './data/addressPatterns.ts';
import { type CountryCodes, countryCodes } from './data/countries.ts';
import { demoAddresses } from './data/demoAddresses.ts';
import { localeCodes } from './data/locales.ts';
import { offsets } from './data/timezones.ts';
import type { Address, Country, DemoAddress, Subdivision } from './data/types.ts';
import { formatAddress } from './formatAddress.ts';
import { localeDatasetI18n } from './localeDatasetI18n.ts';
import en from './names/en.json';
import { countryRecord, namedRecords } from './records.ts';

/**
 * Alpha-3 codes, as they are compared with the first element of each country tuple.
 */
const FORBIDDEN_COUNTRY_KEYS = ['IRN', 'CUB', 'SYR', 'PRK'];

/**
 * The English names double as the list of currencies: adding a name there adds a record here.
 */
const currencies = namedRecords('locale-dataset.currencies', Object.keys(en.texts['locale-dataset.currencies']));
const locales = namedRecords('locale-dataset.locales', localeCodes);
const timezones = namedRecords('locale-dataset.timezones', [...offsets.keys()]);
const languages = namedRecords('locale-dataset.languages', localeDatasetI18n.whiteListedLocalesArray);

/**
 * Filters the tuples before building records, and keeps their order. Without an argument, all
 * countries are returned.
 */
export const getAllCountries = ({ filterForbiddenCountries = false } = {}): Country[] =>
  countryCodes.filter(([key]) => !filterForbiddenCountries || !FORBIDDEN_COUNTRY_KEYS.includes(key)).map(countryRecord);

/**
 * Searches the plain codes and builds a record only for the first match, so a lookup doesn't
 * create every country.
 */
function findCountry(matches: (codes: CountryCodes) => boolean): Country | null {
  const codes = countryCodes.find(matches);
  return codes ? countryRecord(codes) : null;
}

export const getCountryByKey = (key: string) => findCountry((codes) => codes[0] === key);
export const getCountryByShortKey = (shortKey: string) => findCountry((codes) => codes[1] === shortKey);

/**
 * An unknown country, a country without subdivisions and an unknown code all end in null. Codes
 * are compared as text, so "1" doesn't match "01".
 */
export const getStateByKey = (countryKey: string, key: string): Subdivision | null =>
  getCountryByKey(countryKey)?.subdivisions?.list.find((subdivision) => subdivision.key === key) ?? null;

export const getAllCurrencies = currencies.getAll;
export const getCurrencyByKey = currencies.getByKey;

export const getAllLocales = locales.getAll;
/**
 * The locale codes are stored in lower case, so lowering the argument makes this lookup ignore
 * case: "EN-GB" finds "en-gb".
 */
export const getLocaleByKey = (key: string) => locales.getByKey(key.toLowerCase());

export const getAllTimezones = timezones.getAll;
export const getTimezoneByKey = timezones.getByKey;

/**
 * Copies both the entry and its address, because the array is shared by all callers. The lookup
 * below searches these copies and so protects the data too.
 */
export const getDemoAddresses = (): DemoAddress[] =>
  demoAddresses.map(({ key, address }) => ({ key, address: { ...address } }));
export const getDemoAddressByKey = (key: string) => getDemoAddresses().find((demo) => demo.key === key) ?? null;

export const getAllSupportedLanguages = languages.getAll;

/** Uses the US format for countries without a pattern of their own. */
const getFormattedAddress = (address: Address, countryKey = 'USA'): string =>
  formatAddress(addressPatterns.get(countryKey) ?? addressPatterns.get('USA') ?? '', address);

/**
 * Countries with their regions, currencies and time zones. `localeDatasetI18n` translates the records' display keys.
 */
export const LocaleDataset = {
  getAllCountries,
  getCountryByKey,
  getCountryByShortKey,
  getStateByKey,
  getAllCurrencies,
  getCurrencyByKey,
  getAllLocales,
  getLocaleByKey,
  getAllTimezones,
  getTimezoneByKey,
  getFormattedAddress,
  getDemoAddresses,
  getDemoAddressByKey,
  getAllSupportedLanguages,
};
