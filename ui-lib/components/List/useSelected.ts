/*
 * Keeps an item's selection in local state, so that a press shows without waiting for the caller.
 * A changed `selected` prop overwrites that state, and so does each new props object if the item
 * has a checkbox.
 */
import { useState } from 'react';
import type { ListItemProps } from './listItemProps.ts';

/** Whether the item is selected. Presses change it until the caller passes a new value. */
export function useSelected(item: ListItemProps) {
  const { selected: selectedProp, checkbox, onSelected } = item;
  const [selected, setSelected] = useState(selectedProp ?? checkbox?.value ?? false);
  const [previousItem, setPreviousItem] = useState(item);
  const hasPropChanged = Boolean(selectedProp) !== Boolean(previousItem.selected);
  if (item !== previousItem && (hasPropChanged || checkbox)) {
    // Remembering the item makes the condition false in the render that these setters trigger,
    // which ends the cycle.
    setPreviousItem(item);
    setSelected((hasPropChanged ? selectedProp : checkbox?.value) ?? false);
  }

  function toggleSelected() {
    setSelected(!selected);
    onSelected?.(!selected, item);
    if (!checkbox?.disabled) checkbox?.onValueChange?.(!selected, item);
  }
  return [selected, toggleSelected] as const;
}
