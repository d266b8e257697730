import type { Locale } from './languages.ts';
import { getLocale, LOCALES } from './locale.ts';

export interface LanguagesListItem {
  /** The language's name in the locale that was selected when the list was created. */
  label: string;
  /** The language's own name for itself. */
  source: string;
}

let languagesList: Record<Locale, LanguagesListItem> | undefined;

const languageName = (language: Locale, locale: Locale): string => {
  const name = new Intl.DisplayNames(locale, { type: 'language' }).of(language) ?? language;
  return name.charAt(0).toLocaleUpperCase(locale) + name.slice(1);
};

export function getLanguagesList(): Record<Locale, LanguagesListItem> {
  languagesList ??= Object.fromEntries(
    LOCALES.map((code) => [code, { label: languageName(code, getLocale()), source: languageName(code, code) }]),
  ) as Record<Locale, LanguagesListItem>;
  return languagesList;
}

export const getLanguagesListItemLabel = ({ label, source }: LanguagesListItem): string => `${label} - (${source})`;
