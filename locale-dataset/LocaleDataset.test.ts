/*
 * Checks the dataset through its public object: lookups by key, the content and order of country
 * records, and address formatting. Expected addresses are written on one line with "|" for each
 * line break, which the tests replace before comparing. Several tests also pin behaviour that
 * callers can rely on, such as null for unknown keys and records that are theirs to change.
 */
import { expect, test } from 'vitest';
import { LocaleDataset } from './index.ts';

/**
 * Taking the functions off the object works because none of them uses `this`.
 */
const { getAllCountries, getCountryByKey, getFormattedAddress } = LocaleDataset;

// A row without `key` expects null. Lookups are case-sensitive except for locales, where "EN-GB"
// finds "en-gb". Alpha-2 and alpha-3 codes aren't interchangeable: "XK" finds Kosovo by short key,
// "KOS" doesn't.
test.each([
  { lookUp: 'getCountryByKey', of: ['DEU'], key: 'DEU' },
  { lookUp: 'getCountryByKey', of: ['deu'] },
  { lookUp: 'getCountryByShortKey', of: ['XK'], key: 'KOS' },
  { lookUp: 'getCountryByShortKey', of: ['KOS'] },
  { lookUp: 'getStateByKey', of: ['DEU', 'BY'], key: 'BY' },
  { lookUp: 'getStateByKey', of: ['AUT', '01'] },
  { lookUp: 'getStateByKey', of: ['FIN', '1'] },
  { lookUp: 'getStateByKey', of: ['XXX', '1'] },
  { lookUp: 'getCurrencyByKey', of: ['EUR'], key: 'EUR' },
  { lookUp: 'getLocaleByKey', of: ['EN-GB'], key: 'en-gb' },
  { lookUp: 'getTimezoneByKey', of: ['Asia/Katmandu'], key: 'Asia/Katmandu' },
  { lookUp: 'getTimezoneByKey', of: ['asia/katmandu'] },
  { lookUp: 'getDemoAddressByKey', of: ['USA'], key: 'USA' },
] as const)('$lookUp finds $key for $of', ({ lookUp, of: [first, second = ''], ...found }) => {
  const record = LocaleDataset[lookUp](first, second);
  if ('key' in found) expect(record).toMatchObject({ key: found.key });
  else expect(record).toBeNull();
});

test('returns a country with all its data', () => {
  expect(getCountryByKey('JPN')).toMatchObject({
    key: 'JPN',
    shortKey: 'JP',
    displayName: 'locale-dataset.countries.JPN',
    reverseNameOrder: true,
    subdivisions: { type: 'region', displayName: 'locale-dataset.subdivisions.REGION' },
    properties: { taxName: { en: 'JCT', ja: '消費税' } },
    dialCode: '+81',
  });
  // The list keeps the dataset's own order, which isn't sorted by code.
  expect(getCountryByKey('CYP')?.subdivisions?.list.map(({ key }) => key)).toEqual([
    '04',
    '06',
    '03',
    '01',
    '02',
    '05',
  ]);
  // An unknown dial code leaves the property out altogether, instead of setting it to undefined.
  expect(getCountryByKey('IRQ')).not.toHaveProperty('dialCode');
});

test('lists the countries in a fixed order, optionally without the forbidden ones', () => {
  const all = getAllCountries().map(({ key }) => key);
  // The order isn't alphabetical: AGO comes before AFG. Sorting the data would fail here.
  expect(all.slice(0, 3)).toEqual(['ABW', 'AGO', 'AFG']);
  expect(all).toHaveLength(250);
  const forbidden = ['IRN', 'CUB', 'SYR', 'PRK'];
  expect(getAllCountries({ filterForbiddenCountries: true }).map(({ key }) => key)).toEqual(
    all.filter((key) => !forbidden.includes(key)),
  );
});

test('changing a returned record doesn’t change the dataset', () => {
  const country = getCountryByKey('DEU')!;
  country.displayName = 'Deutschland';
  // Emptying the nested list shows that the copy goes deeper than the top level; the next lookup
  // still has 16 entries.
  country.subdivisions!.list.length = 0;
  expect(getCountryByKey('DEU')).toMatchObject({
    displayName: 'locale-dataset.countries.DEU',
    subdivisions: { list: { length: 16 } },
  });
});

/**
 * Each value hints at its field, so a swapped or lost field is visible in the formatted text.
 */
const address = {
  company: 'Company',
  firstName: 'First',
  lastName: 'Last',
  phone: 'Phone',
  addressLine1: 'Line1',
  addressLine2: 'Line2',
  zipCode: 'Zip',
  city: 'City',
  subdivision: 'State',
  country: 'Country',
};

// Each row covers the countries that share a format. "XXX" has no pattern and gets the US one. The
// space after "Zip" in the Brazilian row survives because only whitespace after a line break is
// removed, which also closes the blank line in the Korean pattern.
test.each([
  ['AUT', 'Company|First Last|Phone|Line1, Line2|Zip City, State|Country'],
  ['BRA', 'First Last|Company|Line1, Line2|City, State Zip |Country|Phone'],
  ['CHE DEU', 'Company|First Last|Phone|Line1, Line2|Zip City|Country'],
  ['CHN', 'Company|FirstLast|Line1Line2ZipCityCountry|Phone'],
  ['CRI', 'First Last|Company|Line1, Line2|City, State|Zip|Country'],
  ['CZE', 'Company|First Last|Line1, Line2|Zip, City|Country|Phone'],
  ['DNK FIN NLD', 'First Last|Company|Line1, Line2|Zip City|Country|Phone'],
  ['EGY IRQ', 'First Last|Company|Line1,|Line2|City,|Zip|Country|Phone'],
  ['ESP', 'First Last|Company|Line1, Line2 Zip|City, State|Country'],
  ['FRA', 'Company|First Last|Line1|Zip, City|Country|Phone'],
  ['GBR', 'First Last|Company|Line1, Line2|City, State|Zip|Country|Phone'],
  ['GRC', 'First Last|Company|Line1, Line2|Zip City, State|Country|Phone'],
  ['HUN', 'Last First|Company|Phone|Line1, Line2|Zip City, State|Country'],
  ['ISR', 'First Last|Company|Line1, Line2|City, Zip|Country|Phone'],
  ['ITA', 'First Last|Company|Line1, Line2|Zip City State|Country|Phone'],
  ['JPN', 'Company|Last First|Country, 〒Zip|StateCityLine1|Line2|Phone'],
  ['KOR', 'Country|State City Line1|Line2|Zip|Company|Last First|Phone'],
  ['USA ABW XXX', 'First Last|Company|Line1, Line2|City, State Zip|Country|Phone'],
])('formats an address for %s', (countries, expected) => {
  for (const country of countries.split(' ')) {
    // The second argument of expect names the country in the failure message, as one row can cover
    // several.
    expect(getFormattedAddress(address, country), country).toBe(expected.replaceAll('|', '\n'));
  }
});

// An empty first line stays as a leading break (DEU), and an empty last one as a trailing break
// (EGY). In ESP, the segment after the dropped comma starts with a space, which goes together with
// the line break before it.
test.each([
  { country: 'DEU', without: { company: '', phone: '', addressLine2: '' }, text: '|First Last|Line1|Zip City|Country' },
  { country: 'EGY', without: { addressLine1: '', phone: '' }, text: 'First Last|Company|Line2|City,|Zip|Country|' },
  { country: 'ESP', without: { addressLine1: '' }, text: 'First Last|Company|Line2 Zip|City, State|Country' },
])('leaves out missing fields in $country', ({ country, without, text }) => {
  expect(getFormattedAddress({ ...address, ...without }, country)).toBe(text.replaceAll('|', '\n'));
});

test('doesn’t expand placeholders within an address', () => {
  // Inserted values aren't scanned again, and "$&" stays literal because the replacement comes
  // from a function. The three empty lines before the city shrink to one break.
  expect(getFormattedAddress({ city: '{{phone}}, $&', phone: '1' })).toBe('\n{{phone}}, $&\n1');
  // All six lines of the US pattern are empty, and their five breaks collapse into one.
  expect(getFormattedAddress({})).toBe('\n');
});
