/*
 * Turns an ICU message and its parameters into text, keeping angle-bracket tags as literal
 * characters; if the message is malformed or lacks a parameter, it logs the error and returns the
 * raw message.
 */
import { IntlMessageFormat } from 'intl-messageformat';
import { languageTagOf } from './languages.ts';

export type TextParams = Readonly<Record<string, string | number>>;

export function formatICU(message: string, locale: string | undefined, params: TextParams): string {
  try {
    return String(
      new IntlMessageFormat(message, locale && languageTagOf(locale), undefined, { ignoreTag: true }).format(params),
    );
  } catch (error) {
    console.error(`Cannot format "${message}"`, error);
    return message;
  }
}
