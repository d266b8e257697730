import type { formatICU as FormatICU, TextParams } from './formatICU.ts';

const PLACEHOLDER = /\{\{[^{}]+\}\}/g;

/** Any braces other than "{{name}}" mean that the text is an ICU message. */
export const isICUMessage = (text: string): boolean => /[{}]/.test(text.replace(PLACEHOLDER, ''));

let formatICU: typeof FormatICU | undefined;

/** The formatter is large, so it is loaded together with the first table that contains an ICU message. */
export async function loadICUFormatter(): Promise<void> {
  ({ formatICU } = await import('./formatICU.ts'));
}

export function formatText(text: string, locale: string | undefined, params: TextParams = {}, isICU = false): string {
  if (isICUMessage(text) || (isICU && !text.includes('{{'))) return formatICU?.(text, locale, params) ?? text;
  // A function, because `replaceAll` would expand "$&" in a string.
  return Object.entries(params).reduce(
    (filled, [name, value]) => filled.replaceAll(`{{${name}}}`, () => String(value)),
    text,
  );
}
