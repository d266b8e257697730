/** Names of the sales tax by language, and the countries that use them. */
const TAX_NAMES: readonly (readonly [names: Record<string, string>, countries: string])[] = [
  [{ en: 'VAT', ar: 'ضريبة' }, 'ARE BHR EGY IRQ KWT LBN'],
  [{ en: 'VAT', es: 'IVA' }, 'ARG BOL CHL COL ECU GTM MEX NIC'],
  [{ en: 'GST' }, 'AUS MYS'],
  [{ en: 'VAT', de: 'USt' }, 'AUT'],
  [{ en: 'VAT', bg: 'ДДС' }, 'BGR'],
  [{ en: 'Taxes', pt: 'IPI / ICMS / ISS' }, 'BRA'],
  [{ en: 'GST/HST' }, 'CAN'],
  [{ en: 'VAT', de: 'MwSt' }, 'CHE'],
  [{ en: 'VAT', zh: '增值税' }, 'CHN'],
  [{ en: 'VAT', es: 'IGV' }, 'CRI'],
  [{ en: 'VAT', cs: 'DPH' }, 'CZE'],
  [{ en: 'VAT', de: 'MwSt.' }, 'DEU'],
  [{ en: 'VAT', da: 'Moms' }, 'DNK'],
  [{ en: 'VAT', fi: 'ALV' }, 'FIN'],
  [{ en: 'VAT', fr: 'TVA' }, 'FRA'],
  [{ en: 'VAT' }, 'GBR'],
  [{ en: 'VAT', el: 'ΦΠΑ' }, 'GRC'],
  [{ en: 'VAT', hu: 'ÁFA' }, 'HUN'],
  [{ en: 'VAT', id: 'PPN' }, 'IDN'],
  [{ en: 'Taxes' }, 'IND'],
  [{ en: 'VAT', he: 'מע״מ' }, 'ISR'],
  [{ en: 'VAT', it: 'IVA' }, 'ITA'],
  [{ en: 'GST', ar: 'ضريبة' }, 'JOR'],
  [{ en: 'JCT', ja: '消費税' }, 'JPN'],
  [{ en: 'VAT', ko: '부가세' }, 'KOR'],
  [{ en: 'VAT', lt: 'TVA' }, 'LUX'],
  [{ en: 'VAT', nl: 'BTW' }, 'NLD'],
];

/**
 * Turns each group into one entry per country, so "AUS MYS" gives two. Both entries point to the
 * same names object, which is why countryRecord copies it before handing it out; otherwise a
 * change to Australia's record would show up in Malaysia's. For a country that isn't listed, `get`
 * returns undefined and the record has no `properties`.
 */
export const taxNames: ReadonlyMap<string, Record<string, string>> = new Map(
  TAX_NAMES.flatMap(([names, countries]) => countries.split(' ').map((country) => [country, names])),
);
