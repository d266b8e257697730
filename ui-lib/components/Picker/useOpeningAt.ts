import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

export const ROW_HEIGHT = 56;

/** Makes a list open with the row at this index in the middle. All rows must have the same height. */
export function useOpeningAt(rowIndex: number) {
  const ref = useRef<FlatList>(null);
  const positionedList = useRef<FlatList>(null);
  const isOpen = useRef(false);

  function scroll() {
    if (rowIndex > 0) ref.current?.scrollToIndex({ index: rowIndex, viewPosition: 0.5, animated: false });
  }
  // The list renders before it opens, and the selection can still change until then.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new index matters.
  useEffect(() => {
    if (!isOpen.current) scroll();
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
        scroll();
      },
    },
  };
}
