/*
 * Describes currencies by name, symbol, symbol position and number of decimals. `currencies` is
 * built on import from the code list and the two tables of exceptions. `getList` copies it by code
 * for the picker, and `getCurrencyList` copies it into an array in another order. The names are
 * getters in the table but plain strings in the copies, so a copy keeps the language in which it
 * was made.
 */
import { getCurrencyName } from '../../../strings/currencyNames.ts';

interface Currency {
  /** Number of digits after the decimal point. */
  decimals: number;
  label: string;
  /**
   * The code itself where `SYMBOLS` has no entry.
   */
  symbol: string;
  /** The symbol comes after the amount. */
  after?: true;
}

/** In the order in which the picker shows them. */
const CODES = (
  'AUD BRL CAD DKK EUR HKD JPY MYR NOK NZD PLN GBP SEK CHF THB USD INR UZS VEF ILS ZAR MXN RUB UAH CLP TWD ISK CZK ' +
  'HUF PHP SGD TRY COP ARS KRW PEN UYU PYG BOB PAB CRC IDR NGN OMR KES BGN TOP AED VND SBD GHS AFN DZD AMD AWG AZN ' +
  'BSD BHD BBD BYR BZD BMD BND BIF CVE KYD GHC XOF XAF XPF KMF BAM NIO HRK GMD DJF STD DOP XCD EGP ETB FKP FJD CDF ' +
  'GIP HTG GNF GYD JMD JOD PGK LAK KWD MWK ZMK AOA MMK GEL LBP ALL HNL SLL ROL LRD LYD SZL LSL MKD MGA TMM MUR MZM ' +
  'MDL MAD MZN ERN NAD NPR ANG BTN MRO PKR MOP BWP QAR GTQ KHR RON MVR RWF SHP SAR RSD SCR KGS SOS TJS LKR SRD BDT ' +
  'WST TZS KZT TTD TND TMT UGX VUV YER CNY IQD'
).split(' ');

/** The same codes in the order of `getCurrencyList`. */
export const order = (
  'AFN DZD ARS AMD AWG AUD AZN BSD BHD BBD BYR BZD BMD BOB BRL GBP BND BGN BIF XOF XAF XPF CAD CVE KYD GHC CLP COP ' +
  'KMF BAM NIO CRC HRK CZK GMD DKK DJF STD DOP XCD EGP ETB EUR FKP FJD CDF GHS GIP HTG GNF GYD HKD HUF ISK INR IDR ' +
  'ILS IQD JMD JPY JOD KES PGK LAK KWD MWK ZMK AOA MMK GEL LBP ALL HNL SLL ROL LRD LYD SZL LSL MKD MGA MYR TMM MUR ' +
  'MZM MXN MDL MAD MZN ERN NAD NPR ANG TWD NZD BTN NGN NOK OMR MRO PKR PAB PYG MOP PEN PHP PLN BWP QAR GTQ KHR RON ' +
  'MVR RUB RWF SHP SAR RSD SCR SGD SBD KGS SOS TJS ZAR KRW LKR SRD SEK CHF BDT WST TZS KZT THB TOP TTD TND TRY TMT ' +
  'UGX UAH AED USD UYU UZS VUV VEF VND YER CNY'
).split(' ');

/**
 * Exceptions to the default of two decimals.
 */
const DECIMALS: Readonly<Record<string, number>> = { JPY: 0, CLP: 0, ISK: 0, KRW: 0, PYG: 0, VND: 0, OMR: 3 };

/** All other currencies show their code after the amount. */
const SYMBOLS: Readonly<Record<string, Pick<Currency, 'symbol' | 'after'>>> = {
  AUD: { symbol: 'A$' },
  BRL: { symbol: 'R$' },
  CAD: { symbol: 'C$' },
  DKK: { symbol: 'kr.', after: true },
  EUR: { symbol: '€' },
  HKD: { symbol: 'HK$' },
  JPY: { symbol: '¥' },
  MYR: { symbol: 'RM' },
  NOK: { symbol: 'kr', after: true },
  NZD: { symbol: 'NZ$' },
  PLN: { symbol: 'zł', after: true },
  GBP: { symbol: '£' },
  SEK: { symbol: 'kr', after: true },
  CHF: { symbol: 'Fr.' },
  THB: { symbol: '฿' },
  USD: { symbol: '$' },
  INR: { symbol: 'Rs' },
  VEF: { symbol: 'Bs' },
  ILS: { symbol: '₪' },
  ZAR: { symbol: 'R' },
  MXN: { symbol: 'Mex$' },
  RUB: { symbol: 'руб', after: true },
  UAH: { symbol: 'грн', after: true },
  TWD: { symbol: 'NT$' },
  ISK: { symbol: 'Íkr', after: true },
  CZK: { symbol: 'Kč', after: true },
  HUF: { symbol: 'Ft', after: true },
  PHP: { symbol: '₱', after: true },
  SGD: { symbol: 'S$' },
  TRY: { symbol: '₺', after: true },
  COP: { symbol: 'Col$' },
  KRW: { symbol: '₩' },
  PEN: { symbol: 'S/.' },
  UYU: { symbol: '$U' },
  PYG: { symbol: '₲', after: true },
  BOB: { symbol: 'Bs.', after: true },
  PAB: { symbol: 'B/.' },
  CRC: { symbol: '₡' },
  IDR: { symbol: 'Rp' },
  NGN: { symbol: '₦' },
  OMR: { symbol: 'ر.ع.' },
  KES: { symbol: 'KSh' },
  BGN: { symbol: 'лв.' },
  TOP: { symbol: 'T$' },
  AED: { symbol: 'د.إ' },
  VND: { symbol: '₫' },
  SBD: { symbol: 'SI$' },
  GHS: { symbol: 'GH₵' },
};

/**
 * "JPY" gets 0 decimals and "¥" before the amount. "UZS" is in neither table, so it gets 2
 * decimals and its code after the amount. The default is applied with `??`, because `||` would
 * turn the 0 of "JPY" into 2. Letter codes keep their insertion order as object keys, so the
 * picker's order survives.
 */
export const currencies: Readonly<Record<string, Currency>> = Object.fromEntries(
  CODES.map((code) => [
    code,
    {
      decimals: DECIMALS[code] ?? 2,
      // A getter, because the table is created on import, when the names may not have loaded yet.
      get label() {
        return getCurrencyName(code);
      },
      ...(SYMBOLS[code] ?? { symbol: code, after: true }),
    },
  ]),
);

/**
 * The spread reads the `label` getter and stores its result. The list is therefore made anew on
 * each call, and caching it would freeze the language.
 */
export const getList = () =>
  Object.fromEntries(Object.entries(currencies).map(([value, currency]) => [value, { ...currency, value }]));

/**
 * Each code here must also be in `CODES`. Spreading a missing entry adds nothing, which would
 * leave an object with just `code`.
 */
export const getCurrencyList = () => order.map((code) => ({ ...currencies[code], code }));

/**
 * For example, "Euro" and "EUR" give "Euro (EUR)".
 */
export const getItemLabel = ({ label, value }: { label: string; value: string }) => `${label} (${value})`;
