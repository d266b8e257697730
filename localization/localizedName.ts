import { languageTagOf } from './languages.ts';

/** Returns a language's or currency's name in the locale, with a capital letter, or its code if it has none. */
export function localizedName(type: 'language' | 'currency', code: string, locale: string): string {
  const tag = languageTagOf(locale);
  const name = new Intl.DisplayNames(tag, { type }).of(code) ?? code;
  return name.charAt(0).toLocaleUpperCase(tag) + name.slice(1);
}
