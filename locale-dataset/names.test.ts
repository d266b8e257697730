/*
 * Checks the name files against English, against a list of fixed texts and against the records
 * that refer to them. Most tests flatten the JSON files with textsOf and compare plain key-to-text
 * objects; one goes through the registries, to cover loading and switching locales.
 */
import { expect, test, vi } from 'vitest';
import { createLocaleDatasetI18n, LocaleDataset, localeDatasetI18n } from './index.ts';
import fixedTexts from './names.fixed.json';
import { type LanguageNames, textsOf } from './texts.ts';

const files = import.meta.glob<LanguageNames>('./names/*.json', { eager: true, import: 'default' });
/**
 * Lays a language over English, so a text it lacks falls back to the English one.
 */
const textsIn = (language: string) => ({
  ...textsOf(files['./names/en.json']!),
  ...textsOf(files[`./names/${language}.json`]!),
});
/**
 * Cuts "./names/nb.json" down to "nb".
 */
const languages = Object.keys(files).map((file) => file.slice('./names/'.length, -'.json'.length));

test.each(languages)('%s has valid texts, and no keys that English lacks', (language) => {
  const texts = Object.entries(textsIn(language));
  // Overriding a key keeps its place, while a key that English lacks is appended and makes the
  // lists differ.
  expect(texts.map(([key]) => key)).toEqual(Object.keys(textsIn('en')));
  // Braces would be taken for placeholders. The other characters don't belong in a name.
  expect(texts.filter(([, text]) => /^$|[{}%$<>&\t\n]/.test(text))).toEqual([]);
});

const reason = 'Other apps and their tests rely on these names word for word';

test.each(Object.entries(fixedTexts))('%s keeps the texts that must not change', (language, families) => {
  // Joins family and code into the flat keys that textsIn uses.
  const fixed = Object.entries(families).flatMap(([family, texts]) =>
    Object.entries(texts).map(([code, text]) => [`${family}.${code}`, text]),
  );
  expect(textsIn(language), reason).toMatchObject(Object.fromEntries(fixed));
});

test('the registries read the table of the selected locale', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // Only the other registry is initialised and switched, yet this one must follow: they share the
  // selected locale, not their loaded tables.
  const zones = createLocaleDatasetI18n();
  await localeDatasetI18n.__init('en');
  const read = async (locale: string) => {
    await localeDatasetI18n.__setLocale(locale);
    return [localeDatasetI18n.i18n('locale-dataset.countries.DEU'), zones.i18n('locale-dataset.timezones.Europe/Rome')];
  };
  expect(await read('nb')).toEqual(['Tyskland', '(GMT + 01: 00) Roma']);
  // Hebrew shows the English texts here.
  expect(await read('he')).toEqual(['Germany', '(GMT+01:00) Rome']);
  expect(await read('ar')).toEqual(['ألمانيا', '(GMT + 01: 00) روما']);
  // A key without a text comes back unchanged.
  expect(zones.i18n('Europe/Rome')).toBe('Europe/Rome');
});

test('every record has a name', () => {
  const texts = textsIn('en');
  const countries = LocaleDataset.getAllCountries();
  const named = [
    ...countries,
    ...countries.flatMap(({ subdivisions }) => (subdivisions ? [subdivisions, ...subdivisions.list] : [])),
    ...LocaleDataset.getAllCurrencies(),
    ...LocaleDataset.getAllLocales(),
    ...LocaleDataset.getAllTimezones(),
    ...LocaleDataset.getAllSupportedLanguages(),
  ];
  // Catches missing and empty texts alike, and a failure lists the records concerned.
  expect(named.filter(({ displayName }) => !texts[displayName])).toEqual([]);
});
