/** Returns the usable part of a value, or undefined if there is none. */
export type Reader<T> = (value: unknown) => T | undefined;

/** What the readers return, by field. */
export type ValuesOf<Readers extends Record<string, Reader<unknown>>> = {
  [Field in keyof Readers]: ReturnType<Readers[Field]>;
};

export const ofType =
  <T>(type: 'string' | 'number' | 'boolean'): Reader<T> =>
  (value) =>
    typeof value === type ? (value as T) : undefined;

export const text = ofType<string>('string');
export const number = ofType<number>('number');
export const flag = ofType<boolean>('boolean');

export const props: Reader<Record<string, unknown>> = (value) =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Record<string, unknown>) : undefined;

export const listOf =
  <T>(read: Reader<T>): Reader<T[]> =>
  (value) =>
    Array.isArray(value) ? value.map(read).filter((item) => item !== undefined) : undefined;

export const texts: Reader<readonly string[]> = listOf(text);

export const mapOf =
  <T>(read: Reader<T>): Reader<Record<string, T>> =>
  (value) => {
    const entries = Object.entries(props(value) ?? {}).map(([key, item]) => [key, read(item)]);
    return props(value) && Object.fromEntries(entries.filter(([, item]) => item !== undefined));
  };

/** Requires a reader for every field of the type. Keeps unknown fields unchecked: the engine doesn't read them. */
export const recordOf =
  <T extends object>(readers: { [Field in keyof T]-?: Reader<T[Field]> }, needed?: keyof T): Reader<T> =>
  (value) => {
    if (!props(value)) return undefined;
    const record = { ...(value as T) };
    for (const field of Object.keys(readers) as (keyof T)[]) {
      const usable = readers[field](record[field]);
      if (usable === undefined) delete record[field];
      else record[field] = usable;
    }
    return needed && !record[needed] ? undefined : record;
  };
