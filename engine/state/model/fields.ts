import { isEqual } from 'es-toolkit';

type Fields<Name extends string> = { readonly [Field in Name]?: unknown };

export const namesOf = <Name extends string>(fields: Record<Name, unknown>) => Object.keys(fields) as Name[];

/** Copies all named fields. Fields that `source` lacks become undefined. */
export function copyFields<Name extends string>(names: readonly Name[], source: Fields<Name>, target: object) {
  for (const name of names) (target as Record<string, unknown>)[name] = source[name];
}

export const haveEqualFields = <Name extends string>(names: readonly Name[], one: Fields<Name>, other: Fields<Name>) =>
  names.every((name) => isEqual(one[name], other[name]));

interface Comparable {
  __isEqual(other?: unknown): boolean;
}

/** Whether both records have the same ids with equal objects. */
export function compare(one: Readonly<Record<string, Comparable>>, other: Readonly<Record<string, Comparable>>) {
  const ids = Object.keys(one);
  return (
    ids.length === Object.keys(other).length &&
    ids.every((id) => Object.hasOwn(other, id) && one[id]?.__isEqual(other[id]))
  );
}
