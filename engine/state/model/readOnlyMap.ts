/**
 * What others see of a record by id: they can read and list it, not write it. `onMissing` hears of every id that is
 * asked for and not there.
 */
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
