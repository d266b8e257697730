/*
 * Compares two sets of item props so that a row can skip rendering when nothing relevant has
 * changed. Most props are compared by identity, and the listed ones by their entries, one level
 * deep.
 */
import type { ListItemProps } from './listItemProps.ts';

/** Callers create these objects on every render, so compare their contents. */
const COMPARED_BY_CONTENT = new Set<string>([
  'agendaTimeBlock',
  'avatar',
  'button',
  'checkbox',
  'label',
  'radioButton',
  'thumbnail',
  'titleProps',
  'toggle',
] satisfies (keyof ListItemProps)[]);

type Comparison = (a: unknown, b: unknown, key: string) => boolean;

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

function haveSameEntries(a: unknown, b: unknown, isSame: Comparison): boolean {
  if (!isRecord(a) || !isRecord(b)) return Object.is(a, b);
  const keys = Object.keys(a);
  // The key check matters when counts are equal: { a: undefined } and { b: 1 } would otherwise
  // match, since both give undefined for a. An array of newly created button objects still counts
  // as changed.
  return keys.length === Object.keys(b).length && keys.every((key) => key in b && isSame(a[key], b[key], key));
}

/** Whether the item would look the same. */
export const isSameItem = (before: ListItemProps, after: ListItemProps) =>
  haveSameEntries(before, after, (a, b, key) =>
    COMPARED_BY_CONTENT.has(key) ? haveSameEntries(a, b, Object.is) : Object.is(a, b),
  );
