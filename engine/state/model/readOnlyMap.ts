/** A read-only view of a record. Calls `onMissing` when an unknown id is read. */
export function readOnlyMap<T>(
  entries: Record<string, T>,
  onMissing?: (id: string) => void,
): Readonly<Record<string, T>> {
  const refuse = () => false;
  return new Proxy(entries, {
    get(target, id) {
      if (typeof id === 'symbol') return undefined;
      if (Object.hasOwn(target, id)) return target[id];
      onMissing?.(id);
      return undefined;
    },
    set: refuse,
    defineProperty: refuse,
    deleteProperty: refuse,
  });
}
