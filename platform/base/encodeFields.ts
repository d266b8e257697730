export type Fields = Record<string, string | number | boolean | null | undefined>;

/** Writes fields as a query, or as the body of a form. Those without a value are left out. */
export const encodeFields = (fields: Fields): string =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
