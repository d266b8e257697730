import { useState } from 'react';

export interface ListEntry<Item> {
  key: string;
  item: Item;
  /** Its place in the caller's list; of one that is leaving, the last it had. */
  index: number;
  isLeaving: boolean;
  /** It came to a list that was already shown. */
  isNew: boolean;
}

/** Keys out of texts, of which some may be the same. */
export function toUniqueKeys(texts: readonly string[]): string[] {
  const counts = new Map<string, number>();
  return texts.map((text) => {
    const count = counts.get(text) ?? 0;
    counts.set(text, count + 1);
    return count === 0 ? text : `${text}\n${count}`;
  });
}

/** The current entries, and those that are gone behind the neighbour they had. */
function merge<Item>(before: readonly ListEntry<Item>[], current: readonly ListEntry<Item>[]): ListEntry<Item>[] {
  const known = new Set(before.map(({ key }) => key));
  const merged = current.map((entry) => ({ ...entry, isNew: !known.has(entry.key) }));
  let place = 0;
  for (const entry of before) {
    const index = merged.findIndex(({ key }) => key === entry.key);
    if (index < 0) merged.splice(place, 0, { ...entry, isLeaving: true });
    place = (index < 0 ? place : index) + 1;
  }
  return merged;
}

/**
 * A list whose items can be seen to go: one that the caller has taken out stays among the entries, as leaving, until
 * `forget` is called with its key.
 */
export function useLeavingItems<Item>(items: readonly Item[], getText: (item: Item, index: number) => string) {
  const enter = () => {
    const keys = toUniqueKeys(items.map(getText));
    return items.map((item, index) => ({ key: keys[index]!, item, index, isLeaving: false, isNew: false }));
  };
  const [entries, setEntries] = useState<ListEntry<Item>[]>(enter);
  const [shown, setShown] = useState(items);
  if (items !== shown) {
    setShown(items);
    setEntries(merge(entries, enter()));
  }
  const forget = (gone: string) =>
    setEntries((latest) => latest.filter(({ key, isLeaving }) => !isLeaving || key !== gone));
  return { entries, forget };
}
