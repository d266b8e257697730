import { useState } from 'react';

export interface ListEntry<Item> {
  key: string;
  item: Item;
  /** The index in the caller's list. Leaving items keep their last one. */
  index: number;
  isLeaving: boolean;
  /** Whether the latest change to the list added the item. */
  isNew: boolean;
}

/** Creates unique keys from texts that may repeat. */
export function toUniqueKeys(texts: readonly string[]): string[] {
  const counts = new Map<string, number>();
  return texts.map((text) => {
    const count = counts.get(text) ?? 0;
    counts.set(text, count + 1);
    return count === 0 ? text : `${text}\n${count}`;
  });
}

/** Returns the current entries plus the removed ones, each after its previous neighbor. */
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

/** For animating removed items: they stay in the list with `isLeaving` until `forget` is called with their key. */
export function useLeavingItems<Item>(items: readonly Item[], getText: (item: Item, index: number) => string) {
  const createEntries = () => {
    const keys = toUniqueKeys(items.map(getText));
    return items.map((item, index) => ({ key: keys[index]!, item, index, isLeaving: false, isNew: false }));
  };
  const [entries, setEntries] = useState<ListEntry<Item>[]>(createEntries);
  const [shown, setShown] = useState(items);
  if (items !== shown) {
    setShown(items);
    setEntries(merge(entries, createEntries()));
  }
  const forget = (removedKey: string) =>
    setEntries((latest) => latest.filter(({ key, isLeaving }) => !isLeaving || key !== removedKey));
  return { entries, forget };
}
