import { Children, isValidElement, type ReactNode } from 'react';
import { matchesSearch } from '../../foundation/matchesSearch.ts';

export type PickerValue = string | number;

/** One thing to choose. */
export interface PickerItemRecord {
  value: PickerValue;
  label: string;
  /** By this the search finds it, too. */
  searchText?: string;
  /** Comes back to the picker's `renderItem`. */
  listItemProps?: object;
}

/** What a picker may be given as chosen, beside one of its items: anything with a label. */
export interface PickerSelectedRecord {
  value?: unknown;
  label?: string;
}

type Entry = PickerValue | PickerSelectedRecord;
/** Item values with `migrate`, else records; a list of them with `mode` "MULTI". */
export type PickerSelection = Entry | readonly Entry[] | null;

/** Says what there is to choose; the picker draws it. */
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

/** What is chosen, as records: the items where there are such, else what the caller gave. */
export function recordsOf(selection: PickerSelection | undefined, items: readonly PickerItemRecord[]) {
  return entriesOf(selection).map((entry): PickerSelectedRecord => {
    const isRecord = typeof entry === 'object';
    const value = isRecord ? entry.value : entry;
    return items.find((item) => item.value === value) ?? (isRecord ? entry : { value });
  });
}

/** Adds the item, or takes it away. */
export function toggled(records: readonly PickerSelectedRecord[], item: PickerItemRecord): PickerSelectedRecord[] {
  const others = records.filter((record) => record.value !== item.value);
  return others.length < records.length ? others : [...records, item];
}

export function matching(items: readonly PickerItemRecord[], search: string) {
  if (!search) return items;
  return items.filter(
    ({ label, searchText = '' }) => matchesSearch(label, search) || matchesSearch(searchText, search),
  );
}
