/** A key of `localeDatasetI18n`. Records hold these instead of names. */
export type DisplayKey = string;

export interface Country {
  /** ISO 3166-1 alpha-3, "KOS" for Kosovo. */
  key: string;
  /** ISO 3166-1 alpha-2, "XK" for Kosovo. */
  shortKey: string;
  displayName: DisplayKey;
  /** The family name is written before the given name. */
  reverseNameOrder?: true;
  subdivisions?: CountrySubdivisions;
  /** Names of the sales tax by language. "en" is always included. */
  properties?: { taxName: Record<string, string> };
  addressPattern?: string;
  dialCode?: string;
}

export type SubdivisionType = 'state' | 'region' | 'province';

export interface CountrySubdivisions {
  type: SubdivisionType;
  displayName: DisplayKey;
  list: Subdivision[];
}

/** A subdivision, currency, locale, time zone or language. */
export interface NamedRecord {
  key: string;
  displayName: DisplayKey;
}

export type Subdivision = NamedRecord;

export const ADDRESS_FIELDS = [
  'country',
  'subdivision',
  'addressLine1',
  'addressLine2',
  'city',
  'zipCode',
  'firstName',
  'lastName',
  'company',
  'phone',
] as const;

export type AddressField = (typeof ADDRESS_FIELDS)[number];
export type Address = Partial<Record<AddressField, string>>;

/** A made-up address for previews. */
export interface DemoAddress {
  /** The country's alpha-3 code. */
  key: string;
  address: Address;
}
