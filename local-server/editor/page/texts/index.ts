import { languages as appLanguages, isRightToLeft, tableKeyOf } from '@vop/localization/languages';
import { tieLoneLetters } from '@vop/platform/lineBreaks';
import english, { type Texts } from './en.ts';

/** Each of the other languages is a chunk of its own. */
const tables = import.meta.glob<{ default: Texts }>(['./??.ts', '!./en.ts']);

const fileOf = (code: string) => `./${tableKeyOf(code)}.ts`;

/** Two letters each, as browsers name them. Some say "no" where others, and the app, say "nb". */
export const languages = [...Object.keys(appLanguages), 'no'].filter((code) => code === 'en' || fileOf(code) in tables);

/** The language that the page speaks. */
export let language = 'en';

let texts: Texts;

/** Chooses the language of a locale, if the page speaks it. */
export async function loadTexts(locale: string): Promise<void> {
  const code = locale.slice(0, 2).toLowerCase();
  language = languages.includes(code) ? code : 'en';
  // A text that the language lacks is shown in English.
  texts = { ...english, ...(await tables[fileOf(language)]?.())?.default };
}

export const direction = () => (isRightToLeft(language) ? 'rtl' : 'ltr');

/** A text with its {{placeholders}} filled, as it is to be drawn. */
export const text = (key: keyof Texts, values: Record<string, string | number> = {}): string =>
  tieLoneLetters(texts[key], language).replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name]));
