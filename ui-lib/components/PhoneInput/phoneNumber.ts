import { getCountryCallingCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js/max';

export { getCountries } from 'libphonenumber-js/max';

const DEFAULT_COUNTRY = 'US';

export interface PhoneNumber {
  /** Alpha-2. */
  country: string;
  /** As typed, without the country's dial code. */
  local: string;
  /** With the dial code. In international format once it is valid. */
  full: string;
  isValid: boolean;
  /** Whether the caller passed it without a dial code. */
  isCompleted?: boolean;
}

export const getDialCode = (country: string) =>
  isSupportedCountry(country) ? `+${getCountryCallingCode(country)}` : '';

/** Replaces countries without phone numbers with the default country. */
export const toCountry = (code = '') => (isSupportedCountry(code) ? code : DEFAULT_COUNTRY);

const removePrefix = (start: string, text: string) => (text.startsWith(start) ? text.slice(start.length) : text);

/** Parses a number that starts with its dial code. Returns undefined if it is invalid. */
function parse(text: string) {
  const parsed = parsePhoneNumberFromString(text);
  return parsed?.isValid() ? parsed : undefined;
}

/** "0049" means the same as "+49". */
const withPlus = (text: string) => text.trim().replace(/^00/, '+');

function splitNumber({ number, country: own }: NonNullable<ReturnType<typeof parse>>, country: string): PhoneNumber {
  const ownCountry = own ?? country;
  return { country: ownCountry, local: removePrefix(getDialCode(ownCountry), number), full: number, isValid: true };
}

/** Adds the country's dial code, unless the number already has one. */
export function completeNumber(local: string, country: string): PhoneNumber {
  const typed = withPlus(local);
  const full = typed.startsWith('+') ? typed : getDialCode(country) + local;
  const parsed = parse(full);
  return { country, local, full: parsed?.number ?? full, isValid: parsed !== undefined };
}

/** Parses what the user has typed or pasted, with or without a dial code. */
export function readTyped(text: string, country: string): PhoneNumber {
  if (text === '') return { country, local: '', full: '', isValid: true };
  const parsed = parse(withPlus(text));
  return parsed ? splitNumber(parsed, country) : completeNumber(text, country);
}

/** Parses a number from the caller. Its dial code, if it has one, overrides the country. */
export function readGiven(text: string, country: string): PhoneNumber {
  if (text === '') return readTyped(text, country);
  const local = removePrefix(getDialCode(country), text);
  const whole = parse(local);
  if (whole) return splitNumber(whole, country);
  const completed = parse(getDialCode(country) + local);
  return completed ? { ...splitNumber(completed, country), isCompleted: true } : completeNumber(local, country);
}
