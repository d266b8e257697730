import type { Texts } from './en.ts';

/** A language's own chunk is fetched when it is chosen. */
const tables = import.meta.glob<{ default: Texts }>('./??.ts');

/** An app that shows the page names its phone's language on the frame. */
const code = (window.frameElement?.getAttribute('lang') || navigator.language).slice(0, 2).toLowerCase();
const fileOf = (language: string) => `./${language === 'nb' ? 'no' : language}.ts`;

/** The device's, if the page speaks it. */
export const language = fileOf(code) in tables ? code : 'en';

let texts: Texts;

export async function loadTexts(): Promise<void> {
  texts = (await tables[fileOf(language)]!()).default;
}

/** A text with its {{placeholders}} filled. */
export const text = (key: keyof Texts, values: Record<string, string | number> = {}): string =>
  texts[key].replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name]));
