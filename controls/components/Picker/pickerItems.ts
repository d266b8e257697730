import { Children, isValidElement, type ReactNode } from 'react';
import { matchesSearch } from '../../foundation/matchesSearch.ts';

export type PickerValue = string | number;

export interface PickerItemRecord {
  value: PickerValue;
  label: string;
  /** The search also matches this text. */
  searchText?: string;
  /** Passed to the picker's `renderItem`. */
  listItemProps?: object;
}

/** A selected item. Only needs a label if it isn't one of the picker's own. */
export interface PickerSelectedRecord {
  value?: unknown;
  label?: string;
}

type Entry = PickerValue | PickerSelectedRecord;
/** With `migrate`, an item's value, otherwise the whole item. In mode "MULTI", a list of them. */
export type PickerSelection = Entry | readonly Entry[] | null;

/** Only describes an item. The picker renders it. */
export function PickerItem(_props: PickerItemRecord) {
  return null;
}
PickerItem.displayName = 'Picker.Item';

export function itemsOf(children: ReactNode): PickerItemRecord[] {
  const items: PickerItemRecord[] = [];
  Children.forEach(children, (child) => {
    if (isValidElement<PickerItemRecord>(child)) items.push(child.props);
  });
  return items;
}

const entriesOf = (selection: PickerSelection | undefined): readonly Entry[] => {
  if (selection === undefined || selection === null || selection === '') return [];
  return Array.isArray(selection) ? selection : [selection as Entry];
};

/** Converts the selection to items: the picker's own if they match, otherwise what the caller passed. */
export function recordsOf(selection: PickerSelection | undefined, items: readonly PickerItemRecord[]) {
  return entriesOf(selection).map((entry): PickerSelectedRecord => {
    const isRecord = typeof entry === 'object';
    const value = isRecord ? entry.value : entry;
    return items.find((item) => item.value === value) ?? (isRecord ? entry : { value });
  });
}

/** Adds the item, or removes it if it is selected. */
export function toggleItem(records: readonly PickerSelectedRecord[], item: PickerItemRecord): PickerSelectedRecord[] {
  const others = records.filter((record) => record.value !== item.value);
  return others.length < records.length ? others : [...records, item];
}

export function filterItems(items: readonly PickerItemRecord[], search: string) {
  if (!search) return items;
  return items.filter(
    ({ label, searchText = '' }) => matchesSearch(label, search) || matchesSearch(searchText, search),
  );
}
