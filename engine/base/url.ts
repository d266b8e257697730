import { encodeFields } from '@vop/platform';

export type Query = Record<string, string | number | boolean | undefined>;

/** Adds an encoded query string. Omits entries without a value. */
export function withQuery(url: string, query: Query): string {
  const encoded = encodeFields(query);
  return encoded ? `${url}?${encoded}` : url;
}

/** Encodes an id as a single path segment, so that it can't change the rest of the path. */
export function pathSegment(id: string): string {
  if (id === '' || id === '.' || id === '..') throw new Error(`"${id}" can't be used in a path`);
  return encodeURIComponent(id);
}
