/*
 * Checks the translation tables of the modules, the engine's navigation, the UI library and the
 * logo editor's page against their English tables. The globs load tables and registries eagerly,
 * and each folder with an `en.ts` becomes one test that gathers the faults of all languages before
 * it fails. Further tests switch the language and compare what the registries return with the
 * tables, and look for duplicate names of periods.
 */
import { createI18n, type I18n, type Strings } from '@vop/localization';
import { beforeAll, expect, test, vi } from 'vitest';
import fixedTexts from './texts.fixed.json';

const tables = import.meta.glob<Strings>(
  ['../{engine/navigation,modules/*,ui-lib}/strings/??.ts', '../local-server/editor/page/texts/??.ts'],
  { eager: true, import: 'default' },
);
const registries = import.meta.glob<Record<string, I18n<string>>>(
  ['../engine/navigation/strings/coreI18n.ts', '../{modules/*,ui-lib}/strings/index.ts'],
  { eager: true },
);

const { whiteListedLocalesArray: locales, getTransformedLocale, __init, __setLocale } = createI18n();
const folders = Object.keys(tables)
  .filter((file) => file.endsWith('/en.ts'))
  .map((file) => file.slice('../'.length, -'/en.ts'.length));
/**
 * Undefined if the folder has no table for the locale. Spreading that adds nothing, so the absent
 * texts are reported as missing instead of crashing the test.
 */
const fileOf = (folder: string, locale: string) => tables[`../${folder}/${getTransformedLocale(locale)}.ts`];
/** Includes the texts that both sign-in modules share. */
const tableOf = (folder: string, locale: string): Strings => ({
  ...(/^modules\/(auth|login)\//.test(folder) && fileOf('modules/sign-in-kit/strings', locale)),
  ...fileOf(folder, locale),
});

/**
 * Texts that must not change, because other apps and their tests rely on them word for word. By folder and key: one
 * text for all languages, or one for each list of languages.
 */
const fixed: Record<string, Record<string, string | Record<string, string>>> = fixedTexts;

function fixedText(folder: string, key: string, locale: string) {
  const texts = fixed[folder]?.[key];
  // A plain string applies to all languages, and undefined means that the text is free. Only an
  // object needs the search by language, which also gives undefined if no list contains the code.
  if (typeof texts !== 'object') return texts;
  return Object.entries(texts).find(([codes]) => codes.split(' ').includes(getTransformedLocale(locale)))?.[1];
}

/** Languages that use several scripts, or a script with another name in regular expressions. */
const scripts: Record<string, string[]> = { Jpan: ['Hira', 'Kana', 'Hani'], Kore: ['Hang'], Hans: ['Hani'] };

/** Matches a language's characters. Undefined for the Latin script. */
function lettersOf(locale: string): RegExp | undefined {
  // `maximize` adds the likely script to a bare language code: `ja` becomes Jpan, which gives the
  // class of Hira, Kana and Hani. A script without an entry in `scripts` stands for itself.
  const { script = '' } = new Intl.Locale(locale).maximize();
  const parts = (scripts[script] ?? [script]).map((part) => `\\p{Script=${part}}`);
  return script === 'Latn' ? undefined : new RegExp(`[${parts.join('')}]`, 'u');
}

/** Texts that are the same in every language. */
const names = /^(OK|SNS|Sigil Forge|Plazo by Vop|\S+@\S+)$/;

const PLACEHOLDER = /\{\{\w+\}\}/g;
/**
 * Sorted, because a translation may put placeholders in another order. Repeated ones still count,
 * so using one twice instead of once is a fault.
 */
const placeholders = (text: string) => (text.match(PLACEHOLDER) ?? []).sort();

function faultOf(folder: string, locale: string, key: string, english: string): string | undefined {
  const text = tableOf(folder, locale)[key];
  if (!text?.trim()) return 'is missing';
  const required = fixedText(folder, key, locale);
  // A fixed text is compared in full and skips the checks below.
  if (required !== undefined)
    return text === required ? undefined : `must be "${required}": other apps and their tests rely on it word for word`;
  if (String(placeholders(text)) !== String(placeholders(english)))
    return 'has other placeholders than the English one';
  // Placeholders are taken out first, since their own braces would count as markup. Line breaks
  // are allowed.
  if (/[\t\r<>{}]/.test(text.replace(PLACEHOLDER, ''))) return 'is not plain text';
  const own = lettersOf(locale);
  // Only a text with Latin letters and none of the language's own counts as English, so a product
  // name within a translated sentence passes.
  if (own && /\p{Script=Latin}/u.test(text) && !own.test(text) && !names.test(text))
    return `is left in English: ${text}`;
}

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await __init('en');
});

test.each(folders)('%s has every text in every language', (folder) => {
  const english = tableOf(folder, 'en');
  const faults = locales.flatMap((locale) => [
    ...Object.keys(tableOf(folder, locale))
      .filter((key) => !(key in english))
      .map((key) => `${locale} ${key} is unknown`),
    ...Object.entries(english).flatMap(([key, text]) => {
      const fault = faultOf(folder, locale, key, text);
      return fault ? [`${locale} ${key} ${fault}`] : [];
    }),
  ]);
  expect(faults).toEqual([]);
});

test.each(Object.keys(registries))('%s uses the table of each language', async (file) => {
  const registry = Object.values(registries[file]!)[0]!;
  const folder = file.slice('../'.length, file.lastIndexOf('/'));
  // One language after the other, because the registries follow a single current locale.
  for (const locale of locales) {
    await __setLocale(locale);
    for (const [key, text] of Object.entries(tableOf(folder, locale))) expect(registry.i18n(key)).toBe(text);
  }
});

test('the periods of a duration have different names in each language', () => {
  const names = locales.map((locale) =>
    Object.entries(tableOf('ui-lib/strings', locale)).flatMap(([key, text]) => (/\.PERIOD_/.test(key) ? [text] : [])),
  );
  // A set drops duplicates: if two of four periods share a name, its size is 3 and the test fails.
  expect(names.map((own) => new Set(own).size)).toEqual(locales.map(() => 4));
});
