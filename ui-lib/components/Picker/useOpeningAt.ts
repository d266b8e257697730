import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

export const ROW_HEIGHT = 56;

function center(list: FlatList | null, index: number) {
  if (index > 0) list?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
}

/** Makes a list open with the row at this index in the middle. All rows must have the same height. */
export function useOpeningAt(rowIndex: number) {
  const ref = useRef<FlatList>(null);
  const positionedList = useRef<FlatList>(null);
  const isOpen = useRef(false);

  // The list renders before it opens, and the selection can still change until then.
  useEffect(() => {
    if (!isOpen.current) center(ref.current, rowIndex);
  }, [rowIndex]);

  return {
    setOpen(isNowOpen: boolean) {
      isOpen.current = isNowOpen;
    },
    listProps: {
      ref,
      getItemLayout: (_: unknown, index: number) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index }),
      onLayout() {
        if (positionedList.current === ref.current) return;
        positionedList.current = ref.current;
        center(ref.current, rowIndex);
      },
    },
  };
}
