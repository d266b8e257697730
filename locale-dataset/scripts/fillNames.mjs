/**
 * Adds missing names of countries, languages and currencies to the files in `names/`, for example after a new code was
 * added to `names/en.json`. Existing names stay as they are. Prints what it added or could not find: check that by hand.
 *
 *     npm install --no-save cldr-localenames-full@48.2.0 cldr-numbers-full@48.2.0
 *     node locale-dataset/scripts/fillNames.mjs
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

const require = createRequire(import.meta.url);
const folder = new URL('../names/', import.meta.url);
const readNames = (file) => JSON.parse(readFileSync(new URL(file, folder), 'utf8'));

const countries = readFileSync(new URL('../data/countries.ts', import.meta.url), 'utf8');
const shortKeys = Object.fromEntries([...countries.matchAll(/'(\w{3})', '(\w{2})'/g)].map(([, ...keys]) => keys));

/** "zh" is traditional Chinese here. */
const cldrLocaleOf = (language) => (language === 'zh' ? 'zh-Hant' : language);

function sourcesOf(locale) {
  const cldr = (path) => require(`${path.replace('*', `main/${locale}`)}.json`).main[locale];
  const { territories } = cldr('cldr-localenames-full/*/territories').localeDisplayNames;
  const { languages } = cldr('cldr-localenames-full/*/languages').localeDisplayNames;
  const { currencies } = cldr('cldr-numbers-full/*/currencies').numbers;
  return {
    'locale-dataset.countries': (code) => territories[shortKeys[code]],
    'locale-dataset.languages': (code) => languages[code],
    'locale-dataset.currencies': (code) => currencies[code]?.displayName,
  };
}

const english = readNames('en.json');

for (const file of readdirSync(folder).filter((name) => name.endsWith('.json') && name !== 'en.json')) {
  const locale = cldrLocaleOf(file.replace('.json', ''));
  const names = readNames(file);
  for (const [family, nameOf] of Object.entries(sourcesOf(locale))) {
    for (const code of Object.keys(english.texts[family]).filter((key) => !(key in names.texts[family]))) {
      const name = nameOf(code);
      console.log(file, family, code, name ?? 'not found');
      if (name) names.texts[family][code] = name.charAt(0).toLocaleUpperCase(locale) + name.slice(1);
    }
  }
  writeFileSync(new URL(file, folder), `${JSON.stringify(names, null, 2)}\n`);
}
