import type { Texts } from './en.ts';

/** A language's own chunk is fetched when it is chosen. */
const tables = import.meta.glob<{ default: Texts }>('./??.ts');

/** The name of a language's file. */
export const tableOf = (code: string) => (code === 'nb' ? 'no' : code);

/** Two letters each, as browsers name them. */
export const languages = ['nb', ...Object.keys(tables).map((file) => file.slice(2, 4))];

/** The language that the page speaks. */
export let language = 'en';

let texts: Texts;

/** Chooses the language of a locale, if the page speaks it. */
export async function loadTexts(locale: string): Promise<void> {
  const code = locale.slice(0, 2).toLowerCase();
  language = languages.includes(code) ? code : 'en';
  texts = (await tables[`./${tableOf(language)}.ts`]!()).default;
}

export const direction = () => (['he', 'ar'].includes(language) ? 'rtl' : 'ltr');

/** A text with its {{placeholders}} filled. */
export const text = (key: keyof Texts, values: Record<string, string | number> = {}): string =>
  texts[key].replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name]));
