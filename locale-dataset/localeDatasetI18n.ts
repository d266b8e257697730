import { createI18n, type Strings, tablesIn } from '@vop/localization';
import en from './names/en.json';
import { type LanguageNames, textsOf } from './texts.ts';

const tables = new Map<LanguageNames, Strings>();

/** A language's table, put together once for all registries. */
const table = (load: () => Promise<{ default: LanguageNames }>) => async () => {
  const { default: names } = await load();
  const strings = tables.get(names) ?? textsOf(names);
  tables.set(names, strings);
  return { default: strings };
};

const files = {
  // The records read their codes from it, so that it is there already.
  './names/en.json': async () => ({ default: en }),
  ...import.meta.glob<{ default: LanguageNames }>(['./names/*.json', '!./names/en.json']),
};

/** A registry of the dataset's names, for a caller that loads tables apart from `localeDatasetI18n`. */
export const createLocaleDatasetI18n = () =>
  createI18n(tablesIn(Object.fromEntries(Object.entries(files).map(([file, load]) => [file, table(load)]))));

/** Turns display keys into names of the selected locale. */
export const localeDatasetI18n = createLocaleDatasetI18n();
