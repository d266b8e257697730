import { Picker as ToolkitPicker } from '@vop/controls';
import { type ReactNode, useMemo } from 'react';
import { type PickerType, useTypedList } from './typedLists/typedLists.ts';

interface TypedRecord {
  value: string;
}

/** What all typed lists have in common. */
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

/** A picker's items: those of its typed list, or else its children. */
export function useTypedItems({ type, listFilter, children }: Given) {
  const { list, load } = useTypedList(type) as { list?: TypedList; load(): void };
  const records = useMemo(() => list?.getList(), [list]);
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
    /** For the control, which draws them. */
    children: type ? typedItems : children,
    /** Of the typed list, by value. */
    records,
    labelOf: (record: TypedRecord) => list?.getItemLabel(record),
    load,
  };
}
