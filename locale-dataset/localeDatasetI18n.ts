import { createI18n, type Strings } from '@vop/localization';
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

const TABLES = {
  en: table(async () => ({ default: en })),
  es: table(() => import('./names/es.json')),
  cs: table(() => import('./names/cs.json')),
  da: table(() => import('./names/da.json')),
  de: table(() => import('./names/de.json')),
  fi: table(() => import('./names/fi.json')),
  fr: table(() => import('./names/fr.json')),
  it: table(() => import('./names/it.json')),
  hi: table(() => import('./names/hi.json')),
  ja: table(() => import('./names/ja.json')),
  ko: table(() => import('./names/ko.json')),
  nl: table(() => import('./names/nl.json')),
  no: table(() => import('./names/no.json')),
  pl: table(() => import('./names/pl.json')),
  pt: table(() => import('./names/pt.json')),
  ru: table(() => import('./names/ru.json')),
  sv: table(() => import('./names/sv.json')),
  th: table(() => import('./names/th.json')),
  tr: table(() => import('./names/tr.json')),
  zh: table(() => import('./names/zh.json')),
  ar: table(() => import('./names/ar.json')),
};

/** A registry of the dataset's names, for a caller that loads tables apart from `localeDatasetI18n`. */
export const createLocaleDatasetI18n = () => createI18n(TABLES);

/** Turns display keys into names of the selected locale. */
export const localeDatasetI18n = createLocaleDatasetI18n();
