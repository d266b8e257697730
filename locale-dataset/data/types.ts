/** A text's key in the string registry; records hold such keys in place of names. */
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
  /** The sales tax's name by language; "en" is always there. */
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

/** What has a code and a name and nothing else: a subdivision, a currency, a locale, a time zone, a language. */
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

/** A made-up address for previews, in the form of its country. */
export interface DemoAddress {
  /** The country's key. */
  key: string;
  address: Address;
}
