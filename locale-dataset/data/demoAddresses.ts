/*
 * Holds sample addresses for three countries, which getDemoAddresses copies before handing them
 * out.
 */
import type { DemoAddress } from './types.ts';

/**
 * `key` is the alpha-3 code for lookups, whereas `address.country` is text to print, such as
 * "Deutschland". Fields may be left out: without addressLine2, formatting also drops the comma
 * before it.
 */
export const demoAddresses: DemoAddress[] = [
  {
    key: 'USA',
    address: {
      firstName: 'Jane',
      lastName: 'Miller',
      company: 'Miller Bakery',
      addressLine1: '12 Maple Street',
      city: 'Springfield',
      subdivision: 'IL',
      zipCode: '62701',
      country: 'USA',
      phone: '+1 217 555 0123',
    },
  },
  {
    key: 'GBR',
    address: {
      firstName: 'Oliver',
      lastName: 'Wright',
      company: 'Wright & Sons',
      addressLine1: '4 Mill Lane',
      city: 'Bristol',
      zipCode: 'BS1 4DJ',
      country: 'United Kingdom',
      phone: '+44 117 496 0123',
    },
  },
  {
    key: 'DEU',
    address: {
      firstName: 'Anna',
      lastName: 'Schneider',
      company: 'Schneider Floristik',
      addressLine1: 'Lindenstraße 8',
      city: 'Köln',
      zipCode: '50674',
      country: 'Deutschland',
      phone: '+49 221 4710 123',
    },
  },
];
