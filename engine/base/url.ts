import { encodeFields } from '@vop/platform';

export type Query = Record<string, string | number | boolean | undefined>;

/** The address with the query's entries, encoded; entries without a value are left out. */
export function withQuery(address: string, query: Query): string {
  const encoded = encodeFields(query);
  return encoded ? `${address}?${encoded}` : address;
}

/** An id as one segment of a path: whatever it holds, it leads to no other path. */
export function pathSegment(id: string): string {
  if (id === '' || id === '.' || id === '..') throw new Error(`"${id}" cannot stand in a path`);
  return encodeURIComponent(id);
}
