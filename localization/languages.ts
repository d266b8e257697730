interface Language {
  /** The name of its tables, if that isn't the code. */
  table?: string;
  isRightToLeft?: true;
  /** Its language tag, if the code alone doesn't say which script to use. */
  tag?: string;
}

/** The languages that users can choose, by the code that phones report. To add one, add a line here and its tables. */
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
  zh: { tag: 'zh-Hant' },
  th: {},
  ar: { isRightToLeft: true },
} satisfies Record<string, Language>;

export type Locale = keyof typeof list;

export const languages: Readonly<Record<Locale, Language>> = list;

export const isLocale = (code: string): code is Locale => Object.hasOwn(languages, code);

export const tableKeyOf = (locale: string): string => (isLocale(locale) && languages[locale].table) || locale;

/** For the page, `Intl` and libraries. Servers and storage expect the locale itself. */
export const languageTagOf = (locale: string): string => (isLocale(locale) && languages[locale].tag) || locale;

export const isRightToLeft = (locale: string): boolean => isLocale(locale) && Boolean(languages[locale].isRightToLeft);
