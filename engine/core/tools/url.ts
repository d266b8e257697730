export type Query = Record<string, string | number | boolean | undefined>;

/** The address with the query's entries, encoded; entries without a value are left out. */
export function withQuery(address: string, query: Query): string {
  const entries = Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`);
  return entries.length > 0 ? `${address}?${entries.join('&')}` : address;
}

/** An id as one segment of a path: whatever it holds, it leads to no other path. */
export function pathSegment(id: string): string {
  if (id === '' || id === '.' || id === '..') throw new Error(`"${id}" cannot stand in a path`);
  return encodeURIComponent(id);
}
