import { getCountryCallingCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js/max';

export { getCountries } from 'libphonenumber-js/max';

const DEFAULT_COUNTRY = 'US';

/** What the input holds. */
export interface PhoneNumber {
  /** Alpha-2. */
  country: string;
  /** As typed, without the country's dial code. */
  local: string;
  /** With the dial code; in international form once it is valid. */
  full: string;
  isValid: boolean;
  /** It was given without the dial code. */
  isCompleted?: boolean;
}

export const getDialCode = (country: string) =>
  isSupportedCountry(country) ? `+${getCountryCallingCode(country)}` : '';

/** A country whose numbers are known. */
export const toCountry = (code = '') => (isSupportedCountry(code) ? code : DEFAULT_COUNTRY);

const without = (start: string, text: string) => (text.startsWith(start) ? text.slice(start.length) : text);

/** Reads a valid number that begins with its dial code. */
function parse(text: string) {
  const parsed = parsePhoneNumberFromString(text);
  return parsed?.isValid() ? parsed : undefined;
}

/** "0049" is what one dials for "+49". */
const withPlus = (text: string) => text.trim().replace(/^00/, '+');

function takenApart({ number, country: own }: NonNullable<ReturnType<typeof parse>>, country: string): PhoneNumber {
  const known = own ?? country;
  return { country: known, local: without(getDialCode(known), number), full: number, isValid: true };
}

/** The rest of a number in a country. */
export function completeNumber(local: string, country: string): PhoneNumber {
  const typed = withPlus(local);
  const full = typed.startsWith('+') ? typed : getDialCode(country) + local;
  const parsed = parse(full);
  return { country, local, full: parsed?.number ?? full, isValid: parsed !== undefined };
}

/** What somebody has typed or pasted, with or without a dial code. */
export function readTyped(text: string, country: string): PhoneNumber {
  if (text === '') return { country, local: '', full: '', isValid: true };
  const parsed = parse(withPlus(text));
  return parsed ? takenApart(parsed, country) : completeNumber(text, country);
}

/** A number from elsewhere, which tells its country itself if it can. */
export function readGiven(text: string, country: string): PhoneNumber {
  if (text === '') return readTyped(text, country);
  const local = without(getDialCode(country), text);
  const whole = parse(local);
  if (whole) return takenApart(whole, country);
  const completed = parse(getDialCode(country) + local);
  return completed ? { ...takenApart(completed, country), isCompleted: true } : completeNumber(local, country);
}
