export { createI18n, type I18n, type Strings, type TextKey, type TextParams, tablesIn } from './createI18n.ts';
export { Formatters, MONTHS, WEEKDAYS } from './formatters.ts';
export type { Locale } from './languages.ts';
export { loadStrings } from './locale.ts';
export { localizedName } from './localizedName.ts';
