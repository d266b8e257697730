/*
 * Builds the records that the dataset hands out, combining code tables with display keys made of a
 * family prefix and a code. Nothing is cached, so each call yields fresh objects.
 */
import { addressPatterns } from './data/addressPatterns.ts';
import type { CountryCodes } from './data/countries.ts';
import { subdivisionCodes } from './data/subdivisions.ts';
import { taxNames } from './data/taxNames.ts';
import type { Country, CountrySubdivisions, NamedRecord } from './data/types.ts';

/** Names that were added later have key prefixes of their own. */
function familyOfSubdivision(country: string, code: string): string {
  // Compares as text: "212" sorts before "300", "301" after it.
  if (country === 'SVN' && code >= '300') return 'local-dataset.states';
  if (country === 'PAK' && (code === 'GB' || code === 'KP')) return 'locale-dataset.state';
  return 'locale-dataset.states';
}

/**
 * The type also gives the heading's key: "region" becomes "locale-dataset.subdivisions.REGION".
 * Countries without an entry get undefined.
 */
function subdivisionsOf(country: string): CountrySubdivisions | undefined {
  const entry = subdivisionCodes[country];
  if (!entry) return undefined;
  const [type, codes] = entry;
  return {
    type,
    displayName: `locale-dataset.subdivisions.${type.toUpperCase()}`,
    list: codes
      .split(' ')
      .map((key) => ({ key, displayName: `${familyOfSubdivision(country, key)}.${country}.${key}` })),
  };
}

/** Returns a new record for each call, since callers may change it. */
export function countryRecord([key, shortKey, dialCode]: CountryCodes): Country {
  const subdivisions = subdivisionsOf(key);
  const taxName = taxNames.get(key);
  const addressPattern = addressPatterns.get(key);
  // Spreading undefined, false or an empty string adds nothing, so optional properties are absent
  // rather than undefined.
  return {
    key,
    shortKey,
    displayName: `locale-dataset.countries.${key}`,
    ...((key === 'JPN' || key === 'KOR') && { reverseNameOrder: true }),
    ...(subdivisions && { subdivisions }),
    ...(taxName && { properties: { taxName: { ...taxName } } }),
    ...(addressPattern && { addressPattern }),
    ...(dialCode && { dialCode }),
  };
}

/**
 * Keeps the order of `keys` and matches them exactly, including case; an unknown key gives null.
 */
export function namedRecords(family: string, keys: readonly string[]) {
  const recordOf = (key: string): NamedRecord => ({ key, displayName: `${family}.${key}` });
  return {
    getAll: () => keys.map(recordOf),
    getByKey: (key: string) => (keys.includes(key) ? recordOf(key) : null),
  };
}
