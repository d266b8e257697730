import { createI18n, type Strings, tablesIn } from '@vop/localization';
import en from './names/en.json';
import { type LanguageNames, textsOf } from './texts.ts';

const tables = new Map<LanguageNames, Strings>();

/** Loads a language's names as a string table. */
const table = (load: () => Promise<{ default: LanguageNames }>) => async () => {
  const { default: names } = await load();
  const strings = tables.get(names) ?? textsOf(names);
  tables.set(names, strings);
  return { default: strings };
};

const files = {
  // Already loaded: the records read their codes from it.
  './names/en.json': async () => ({ default: en }),
  ...import.meta.glob<{ default: LanguageNames }>(['./names/*.json', '!./names/en.json']),
};

/** Each registry has its own cache of loaded languages. */
export const createLocaleDatasetI18n = () =>
  createI18n(tablesIn(Object.fromEntries(Object.entries(files).map(([file, load]) => [file, table(load)]))));

/** Translates display keys into the selected locale. */
export const localeDatasetI18n = createLocaleDatasetI18n();
