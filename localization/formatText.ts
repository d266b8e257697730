import type { formatICU as FormatICU, TextParams } from './formatICU.ts';

const PLACEHOLDER = /\{\{[^{}]+\}\}/g;

/** Braces other than those of "{{name}}" make a text an ICU message. */
export const isICUMessage = (text: string): boolean => /[{}]/.test(text.replace(PLACEHOLDER, ''));

let formatICU: typeof FormatICU | undefined;

/** The formatter is large, so it comes with the first table that holds an ICU message. */
export async function loadICUFormatter(): Promise<void> {
  ({ formatICU } = await import('./formatICU.ts'));
}

export function formatText(text: string, locale: string | undefined, params: TextParams = {}, isICU = false): string {
  if (isICUMessage(text) || (isICU && !text.includes('{{'))) return formatICU?.(text, locale, params) ?? text;
  // The replacement is a function because a value may hold "$&", which would else be expanded.
  return Object.entries(params).reduce(
    (filled, [name, value]) => filled.replaceAll(`{{${name}}}`, () => String(value)),
    text,
  );
}
