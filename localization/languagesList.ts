import type { Locale } from './languages.ts';
import { getLocale, LOCALES } from './locale.ts';
import { localizedName } from './localizedName.ts';

export interface LanguagesListItem {
  /** The language's name in the locale that was selected when the list was created. */
  label: string;
  /** The language's own name for itself. */
  source: string;
}

let languagesList: Record<Locale, LanguagesListItem> | undefined;

export function getLanguagesList(): Record<Locale, LanguagesListItem> {
  languagesList ??= Object.fromEntries(
    LOCALES.map((code) => [
      code,
      { label: localizedName('language', code, getLocale()), source: localizedName('language', code, code) },
    ]),
  ) as Record<Locale, LanguagesListItem>;
  return languagesList;
}

export const getLanguagesListItemLabel = ({ label, source }: LanguagesListItem): string => `${label} - (${source})`;
