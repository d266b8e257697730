import { useState } from 'react';
import type { ListItemProps } from './listItemProps.ts';

/** Whether the item is selected: as its caller says at each update, and as presses change it in between. */
export function useSelected(item: ListItemProps) {
  const { selected: wanted, checkbox, onSelected } = item;
  const [selected, setSelected] = useState(wanted ?? checkbox?.value ?? false);
  const [known, setKnown] = useState(item);
  const isWantedAnew = Boolean(wanted) !== Boolean(known.selected);
  if (item !== known && (isWantedAnew || checkbox)) {
    setKnown(item);
    setSelected((isWantedAnew ? wanted : checkbox?.value) ?? false);
  }

  function toggleSelected() {
    setSelected(!selected);
    onSelected?.(!selected, item);
    if (!checkbox?.disabled) checkbox?.onValueChange?.(!selected, item);
  }
  return [selected, toggleSelected] as const;
}
