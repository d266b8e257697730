/*
 * Checks event data and throws an error with the given message when a rule is broken; otherwise
 * the functions return nothing.
 */
import type { BiEvent } from './BiEvent.ts';

type Fields = Partial<BiEvent>;

export function defined(value: unknown, message = 'BI Module: target was undefined'): void {
  if (value === undefined) throw new Error(message);
}

export function missingField(
  event: Fields,
  field: string,
  message = `BI Module: ${field} field was missing from event data`,
): void {
  if (event[field] === undefined) throw new Error(message);
}

export function restrictedFields(event: Fields, names: readonly string[], message: string): void {
  // Only truthy values count as present, so 0, '' and null pass.
  if (names.some((name) => event[name])) throw new Error(message);
}

export function validSource(sources: Record<string, string>, { src }: Fields, message: string): void {
  // A missing source passes. The own-property check rejects inherited names such as 'toString'.
  if (src && !(Object.hasOwn(sources, src) && sources[src])) throw new Error(message);
}
