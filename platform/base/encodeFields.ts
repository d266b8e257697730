export type Fields = Record<string, string | number | boolean | null | undefined>;

/** Encodes fields as a query string or form body. Omits undefined ones. */
export const encodeFields = (fields: Fields): string =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
