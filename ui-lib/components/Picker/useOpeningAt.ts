import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

export const ROW_HEIGHT = 56;

/** For a list of rows of one height, which opens with the row of this place in its middle. */
export function useOpeningAt(place: number) {
  const ref = useRef<FlatList>(null);
  const placed = useRef<FlatList>(null);
  const isOpen = useRef(false);

  function scroll() {
    if (place > 0) ref.current?.scrollToIndex({ index: place, viewPosition: 0.5, animated: false });
  }
  // The list is drawn before it opens, and another row may be chosen until then.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new place counts.
  useEffect(() => {
    if (!isOpen.current) scroll();
  }, [place]);

  return {
    setOpen(isNowOpen: boolean) {
      isOpen.current = isNowOpen;
    },
    listProps: {
      ref,
      getItemLayout: (_: unknown, index: number) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index }),
      onLayout() {
        if (placed.current === ref.current) return;
        placed.current = ref.current;
        scroll();
      },
    },
  };
}
