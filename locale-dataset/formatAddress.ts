import { ADDRESS_FIELDS, type Address, type AddressField } from './data/types.ts';

const PLACEHOLDER = /\{\{([^}]+)\}\}/g;

const isAddressField = (name: string): name is AddressField => (ADDRESS_FIELDS as readonly string[]).includes(name);

/** The part of a line between two commas, or nothing when the address has none of its fields. */
function fillSegment(segment: string, address: Address): string[] {
  if (segment === '') return [''];
  const filled = segment.replace(PLACEHOLDER, (token, name) => (isAddressField(name) ? (address[name] ?? '') : token));
  return filled === segment.replace(PLACEHOLDER, '') ? [] : [filled];
}

/** Fills a country's pattern; what is missing takes its comma, its mark and its empty line with it. */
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
