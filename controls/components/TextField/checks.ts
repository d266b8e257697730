/** A built-in check, or a function that returns whether the text is valid. */
export type Check = 'required' | 'email' | 'number' | ((text: string) => boolean);

export const isEmail = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text.trim());

const BUILT_IN: Record<Extract<Check, string>, (text: string) => boolean> = {
  required: (text) => text !== '',
  email: isEmail,
  number: (text) => /^-?\d+([.,]\d+)?$/.test(text),
};

const toList = <T>(value: T | readonly T[] | undefined): readonly T[] =>
  value === undefined ? [] : Array.isArray(value) ? value : [value as T];

export interface Checks {
  validate?: Check | readonly Check[];
  /** A message for the first check, or a list with one for each. */
  validationMessage?: string | readonly (string | undefined)[];
}

export const isRequired = ({ validate }: Checks) => toList(validate).includes('required');

/** Returns undefined if the text is valid. An empty text only fails "required". */
export function firstFailure(text: string, { validate, validationMessage }: Checks) {
  const index = toList(validate).findIndex((check) => {
    if (text === '' && check !== 'required') return false;
    return !(typeof check === 'function' ? check : BUILT_IN[check])(text);
  });
  return index < 0 ? undefined : { message: toList(validationMessage)[index] };
}

/** Adds an asterisk for required fields. */
export const requiredPlaceholder = (text: string, markRequired?: boolean) =>
  markRequired && text ? `${text} *` : text;
