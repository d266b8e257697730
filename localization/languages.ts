interface Language {
  /** The name of its tables, where that is not its code. */
  table?: string;
  isRightToLeft?: true;
  /** What the browser is told, where the code leaves the characters open. */
  pageLanguage?: string;
}

/** The languages that a person can choose, by the code that a phone has for them. A new one is a line here and its tables. */
const list = {
  en: {},
  fr: {},
  ko: {},
  nl: {},
  es: {},
  it: {},
  ru: {},
  cs: {},
  da: {},
  de: {},
  ja: {},
  nb: { table: 'no' },
  pl: {},
  pt: {},
  hi: {},
  tr: {},
  sv: {},
  he: { isRightToLeft: true },
  uk: {},
  lt: {},
  zh: { pageLanguage: 'zh-Hant' },
  th: {},
  ar: { isRightToLeft: true },
} satisfies Record<string, Language>;

export type Locale = keyof typeof list;

export const languages: Readonly<Record<Locale, Language>> = list;

export const isLocale = (code: string): code is Locale => Object.hasOwn(languages, code);

/** The code of the table that serves a locale. */
export const tableKeyOf = (locale: string): string => (isLocale(locale) && languages[locale].table) || locale;

export const isRightToLeft = (locale: string): boolean => isLocale(locale) && Boolean(languages[locale].isRightToLeft);
