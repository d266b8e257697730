import { ADDRESS_FIELDS, type Address, type AddressField } from './data/types.ts';

const PLACEHOLDER = /\{\{([^}]+)\}\}/g;

const isAddressField = (name: string): name is AddressField => (ADDRESS_FIELDS as readonly string[]).includes(name);

/** Fills the part of a line between two commas. Returns an empty list if the address has none of its fields. */
function fillSegment(segment: string, address: Address): string[] {
  if (segment === '') return [''];
  const filled = segment.replace(PLACEHOLDER, (token, name) => (isAddressField(name) ? (address[name] ?? '') : token));
  return filled === segment.replace(PLACEHOLDER, '') ? [] : [filled];
}

/** Fills a country's pattern. Missing fields leave no commas behind. Only the first and last line can remain empty. */
export function formatAddress(pattern: string, address: Address): string {
  return pattern
    .split('\n')
    .map((line) =>
      line
        .split(',')
        .flatMap((segment) => fillSegment(segment, address))
        .join(','),
    )
    .join('\n')
    .replace(/\n\s*/g, '\n');
}
