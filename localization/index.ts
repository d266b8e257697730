export { createI18n, type I18n, type Strings, type TextKey, type TextParams } from './createI18n.ts';
export { Formatters, MONTHS, WEEKDAYS } from './formatters.ts';
export type { Locale } from './locale.ts';
export { loadStrings } from './locale.ts';
