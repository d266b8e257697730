/*
 * Supplies a picker's items and the means to label them. For a built-in list, it turns the records
 * into toolkit items, and there are none until the names have loaded.
 */
import { Picker as ToolkitPicker } from '@vop/controls';
import { type ReactNode, useMemo } from 'react';
import { type PickerType, useTypedList } from './typedLists/typedLists.ts';

interface TypedRecord {
  value: string;
}

/**
 * What each list module must export. `getSearchText` adds words to search by.
 */
interface TypedList {
  getList(): Readonly<Record<string, TypedRecord>>;
  getItemLabel(item: TypedRecord): string;
  getSearchText?(item: TypedRecord): string | undefined;
}

interface Given {
  type?: PickerType;
  listFilter?: readonly string[];
  children?: ReactNode;
}

/** A picker's items: its children, or those of a built-in list. */
export function useTypedItems({ type, listFilter, children }: Given) {
  const { list, load } = useTypedList(type) as { list?: TypedList; load(): void };
  const records = useMemo(() => list?.getList(), [list]);
  // A string compares by content, so an equal array created inline doesn't rebuild the items on
  // each render. "US" and "CA" become "US,CA" and are split again below. An empty array counts as
  // no filter.
  const filter = listFilter?.join() ?? '';
  const typedItems = useMemo(() => {
    const wanted = filter && new Set(filter.split(','));
    return Object.values(records ?? {})
      .filter(({ value }) => !wanted || wanted.has(value))
      .map((record) => (
        <ToolkitPicker.Item
          key={record.value}
          value={record.value}
          label={list?.getItemLabel(record) ?? ''}
          searchText={list?.getSearchText?.(record)}
        />
      ));
  }, [list, records, filter]);
  return {
    /** To be rendered by the control. */
    children: type ? typedItems : children,
    /** The built-in list's records by value. */
    records,
    labelOf: (record: TypedRecord) => list?.getItemLabel(record),
    load,
  };
}
