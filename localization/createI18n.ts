import type { TextParams } from './formatICU.ts';
import { formatText, isICUMessage, loadICUFormatter } from './formatText.ts';
import { type Locale, tableKeyOf } from './languages.ts';
import { getLanguagesList, getLanguagesListItemLabel, type LanguagesListItem } from './languagesList.ts';
import {
  addRegistry,
  getLocale,
  getLocaleWhenReady,
  getSelectedLocale,
  initLocale,
  LOCALES,
  setLocale,
} from './locale.ts';

export type { TextParams };

/** A locale's texts by key. */
export type Strings<Key extends string = string> = Readonly<Record<Key, string>>;

/** Loads a file whose default export is a table. */
type StringsFile<Key extends string> = () => Promise<{ default: Strings<Key> }>;

type StringsSource<Key extends string = string> = Strings<Key> | StringsFile<Key>;

/** The English table defines the keys of the texts. */
type StringsByLocale<Key extends string> = { readonly en: StringsSource<Key> } & {
  readonly [tableKey: string]: StringsSource<NoInfer<Key>>;
};

export type TextKey<Registry> = Registry extends I18n<infer Key> ? Key : never;

export interface I18n<Key extends string> {
  i18n: (key: Key, params?: TextParams, isICU?: boolean) => string;
  icui18n: (key: Key, params?: TextParams) => string;
  /** Returns the text under the current locale's table key, or else the one under "default". */
  getLocalized(texts: Strings, params?: TextParams, isICU?: boolean): string;
  getLocale(): Locale;
  getLocaleWhenReady(): Promise<Locale>;
  getTransformedLocale(locale?: string): string;
  getLanguagesList(): Record<Locale, LanguagesListItem>;
  getLanguagesListItemLabel(item: LanguagesListItem): string;
  hash(key: string): string;
  whiteListedLocalesArray: Locale[];
  __init(deviceLocale?: string): Promise<Locale>;
  __setLocale(locale: string): Promise<void>;
}

const ownText = (texts: Strings, key: string): string | undefined =>
  Object.hasOwn(texts, key) ? texts[key] : undefined;

function hash(key: string): string {
  if (!key) return key;
  let code = 0;
  for (let i = 0; i < key.length; i++) code = (Math.imul(code, 31) + key.charCodeAt(i)) | 0;
  return Math.abs(code).toString(36);
}

/** Turns the files of a folder into tables by key: "./en.ts" becomes "en". */
export const tablesIn = <Key extends string>(files: Record<string, StringsFile<Key>>) =>
  Object.fromEntries(
    Object.entries(files).map(([file, load]) => [file.replace(/^.*\/|\.\w+$/g, ''), load]),
  ) as unknown as StringsByLocale<Key>;

/**
 * Creates a package's string registry. The package declares it in one file, next to a table file for each language:
 *
 *     // strings/index.ts; en.ts contains `export default { CANCEL: 'Cancel', HELLO: 'Hello {{name}}' };`
 *     export const loginI18n = createI18n(tablesIn(import.meta.glob<typeof import('./en.ts')>('./??.ts')));
 *
 * A language without a table uses the English one.
 *
 * Look texts up with `loginI18n.i18n('HELLO', { name })` when you need them, never while a module loads: the tables are
 * only fetched when the app starts. Tests that show texts wait for `loadStrings()` instead.
 */
export function createI18n<Key extends string = never>(stringsByLocale?: StringsByLocale<Key>): I18n<Key> {
  const sources: Readonly<Record<string, StringsSource>> = stringsByLocale ?? {};
  const loadedLocales = new Map<string, Strings>();

  async function load(tableKey: string): Promise<void> {
    if (loadedLocales.has(tableKey)) return;
    const source = Object.hasOwn(sources, tableKey) ? sources[tableKey] : sources.en;
    if (typeof source === 'object') console.warn('String tables should be given as generators');
    const table = typeof source === 'function' ? (await source()).default : (source ?? {});
    if (Object.values(table).some(isICUMessage)) await loadICUFormatter();
    loadedLocales.set(tableKey, table);
  }

  function lookUp(key: string, tableKey: string): string {
    const table = loadedLocales.get(tableKey);
    if (table) return ownText(table, key) || ownText(table, hash(key)) || key;
    console.warn(`Text "${key}" was requested before the "${tableKey}" strings were loaded`);
    load(tableKey).catch(console.error);
    return key;
  }

  addRegistry(load);

  const registry: I18n<Key> = {
    i18n(key, params, isICU) {
      const tableKey = tableKeyOf(getLocale());
      return formatText(lookUp(key, tableKey), tableKey, params, isICU);
    },
    icui18n: (key, params) => registry.i18n(key, params, true),
    getLocalized(texts, params, isICU) {
      const text = ownText(texts, tableKeyOf(getLocale())) ?? ownText(texts, 'default') ?? '';
      return formatText(text, getSelectedLocale(), params, isICU);
    },
    getLocale,
    getLocaleWhenReady,
    getTransformedLocale: (locale = getLocale()) => tableKeyOf(locale),
    getLanguagesList,
    getLanguagesListItemLabel,
    hash,
    whiteListedLocalesArray: [...LOCALES],
    __init: initLocale,
    __setLocale: setLocale,
  };
  return registry;
}
