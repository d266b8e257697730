import { languages as appLanguages, isRightToLeft, languageTagOf, tableKeyOf } from '@vop/localization/languages';
import { tieLoneLetters } from '@vop/platform/lineBreaks';
import english from './en.ts';

/** Each of the other languages is a separate chunk. */
const tables = import.meta.glob<{ default: typeof english }>(['./??.ts', '!./en.ts']);

const fileOf = (code: string) => `./${tableKeyOf(code)}.ts`;

/** Two-letter codes, as browsers send them. For Norwegian, some browsers send "no" instead of "nb". */
export const languages = [...Object.keys(appLanguages), 'no'].filter((code) => code === 'en' || fileOf(code) in tables);

export let language = 'en';

let texts: typeof english;

/** Switches to the locale's language, or to English if the page doesn't support it. */
export async function loadTexts(locale: string): Promise<void> {
  const code = locale.slice(0, 2).toLowerCase();
  language = languages.includes(code) ? code : 'en';
  // Missing texts are shown in English.
  texts = { ...english, ...(await tables[fileOf(language)]?.())?.default };
}

export const languageTag = () => languageTagOf(language);

export const direction = () => (isRightToLeft(language) ? 'rtl' : 'ltr');

/** Returns a text with its {{placeholders}} replaced. */
export const text = (key: keyof typeof english, values: Record<string, string | number> = {}): string =>
  tieLoneLetters(texts[key], language).replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name]));
