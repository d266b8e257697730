import { asBaseComponent, useLeavingItems } from '@vop/controls';
import { isEqual } from 'es-toolkit';
import { useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import { SelectionBoxItem, type SelectionItem } from './SelectionBoxItem.tsx';

const types = { avatar: 'avatar', thumbnail: 'thumbnail' } as const;

export interface SelectionBoxProps<Item extends SelectionItem = SelectionItem> {
  items: readonly Item[];
  type?: (typeof types)[keyof typeof types];
  /** Of each avatar or thumbnail. */
  size?: number;
  /** Tells the items apart; by default their titles and pictures do. */
  keyExtractor?(item: Item, index: number): string;
  /** The user has removed an item; the caller passes the remaining ones back. */
  onItemRemove?(remaining: Item[], removed: Item): void;
}

const PICTURE = ['title', 'name', 'label', 'imageId', 'imageSource', 'source', 'uri'];
const contentOf = (item: SelectionItem) => JSON.stringify(item, PICTURE);

function SelectionBoxView({
  items,
  type = 'avatar',
  size = 60,
  keyExtractor = contentOf,
  onItemRemove,
}: SelectionBoxProps) {
  const { entries, forget } = useLeavingItems(items, keyExtractor);
  // Of several that are removed at once, the caller's list still holds the first when the next has gone.
  const removed = useRef<SelectionItem[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list is the caller's answer.
  useEffect(() => {
    removed.current = [];
  }, [items]);

  function remove(item: SelectionItem) {
    removed.current.push(item);
    const remaining = items.filter((one) => !removed.current.some((other) => isEqual(one, other)));
    onItemRemove?.(remaining, item);
  }

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      {entries.map(({ key, item, isLeaving }) => (
        <SelectionBoxItem
          key={key}
          {...{ type, item, size, isLeaving }}
          onGone={() => forget(key)}
          onRemoved={() => remove(item)}
        />
      ))}
    </ScrollView>
  );
}
SelectionBoxView.displayName = 'SelectionBox';
SelectionBoxView.types = types;

/** What has been chosen, in one line from which it can be taken out again. */
export const SelectionBox = asBaseComponent(SelectionBoxView, { pure: true });
