/*
 * Holds the checks for form fields, each returning a boolean. The URL pattern is assembled from
 * smaller pieces of regular expression source, and non-text input is turned into a string before a
 * pattern is tried.
 */
import { isEmail } from '@vop/controls';

/** Whether the value is missing or an empty string, list or object. */
export const isEmptyValue = (value: unknown): boolean =>
  value === undefined ||
  value === null ||
  ((typeof value === 'string' || typeof value === 'object') && Object.keys(value).length === 0);

const letter = 'a-z\\u00a1-\\uffff';
/**
 * A hyphen is allowed inside a label but not at either end.
 */
const label = `[${letter}\\d](?:[${letter}\\d-]*[${letter}\\d])?`;
const hostName = `(?:${label}\\.)+[${letter}]{2,}\\.?`;

const privateNetworks = '(?:10|127|169\\.254|192\\.168|172\\.(?:1[6-9]|2\\d|3[01]))\\.';
const number = '(?:\\d{1,2}|1\\d\\d|2[0-4]\\d|25[0-5])';
const firstNumber = '(?:[1-9]\\d?|1\\d\\d|2[01]\\d|22[0-3])';
const lastNumber = '(?:[1-9]\\d?|1\\d\\d|2[0-4]\\d|25[0-4])';
const publicIp = `(?!${privateNetworks})${firstNumber}\\.${number}\\.${number}\\.${lastNumber}`;

const patterns = {
  url: new RegExp(`^(?:https?|ftp)://(?:\\S+@)?(?:${publicIp}|${hostName})(?::\\d{2,5})?(?:[/?#]\\S*)?$`, 'i'),
  number: /^-?(?:\d*|\d+[.,]\d+)$/,
  price: /^\d{1,9}(?:\.\d{1,2})?$/,
};

export const Validators = {
  required: (value: unknown) => !isEmptyValue(value),
  email: (text: string) => isEmail(text),
  url: (value: unknown) => patterns.url.test(String(value)),
  // An empty string and a lone '-' pass.
  number: (value: unknown) => patterns.number.test(String(value)),
  price: (value: unknown) => patterns.price.test(String(value)),
};
