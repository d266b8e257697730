import { useRef } from 'react';
import type { FlatList } from 'react-native';

export const ROW_HEIGHT = 56;

/** For a list of rows of one height, which opens with the row of this place in its middle. */
export function useOpeningAt(place: number) {
  const ref = useRef<FlatList>(null);
  const placed = useRef<FlatList>(null);
  return {
    ref,
    getItemLayout: (_: unknown, index: number) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index }),
    onLayout() {
      if (placed.current === ref.current) return;
      placed.current = ref.current;
      if (place > 0) ref.current?.scrollToIndex({ index: place, viewPosition: 0.5, animated: false });
    },
  };
}
