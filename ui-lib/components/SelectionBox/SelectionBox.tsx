import { asBaseComponent, useLeavingItems } from '@vop/controls';
import { isEqual } from 'es-toolkit';
import { useLayoutEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import { SelectionBoxItem, type SelectionItem } from './SelectionBoxItem.tsx';

const types = { avatar: 'avatar', thumbnail: 'thumbnail' } as const;

export interface SelectionBoxProps<Item extends SelectionItem = SelectionItem> {
  items: readonly Item[];
  type?: (typeof types)[keyof typeof types];
  /** The size of each avatar or thumbnail. */
  size?: number;
  /** By default the key consists of the title and the picture. */
  keyExtractor?(item: Item, index: number): string;
  /** Called when the user removes an item. Pass the remaining ones back. */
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
  // If several items are removed quickly, the caller's list may still contain the first when the next one is gone.
  const remaining = useRef(items);
  useLayoutEffect(() => {
    remaining.current = items;
  }, [items]);

  function remove(item: SelectionItem) {
    const others = remaining.current.filter((other) => !isEqual(other, item));
    remaining.current = others;
    onItemRemove?.(others, item);
  }

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      {entries.map(({ key, item, isLeaving }) => (
        <SelectionBoxItem
          key={key}
          {...{ type, item, size, isLeaving }}
          onExited={() => forget(key)}
          onRemoved={() => remove(item)}
        />
      ))}
    </ScrollView>
  );
}
SelectionBoxView.displayName = 'SelectionBox';
SelectionBoxView.types = types;

/** A row of selected items that the user can remove. */
export const SelectionBox = asBaseComponent(SelectionBoxView, { pure: true });
