import { useEffect, useEffectEvent, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { ScrollBarHandle } from './ScrollBar.tsx';

interface Options {
  itemsCount: number;
  selectedIndex: number;
  /** The space before the first item. */
  outerSpacing?: number;
  /** The space between items. */
  innerSpacing?: number;
}

/** Scrolls the selected item of a horizontal scroll view to the middle, or as close as possible. */
export function useScrollToItem({ itemsCount, selectedIndex, outerSpacing = 0, innerSpacing = 0 }: Options) {
  const scrollRef = useRef<ScrollBarHandle>(null);
  const widths = useRef<number[]>([]);
  const width = useRef(0);
  const contentWidth = useRef(0);

  function scroll(index = selectedIndex, animated = false) {
    const before = widths.current.slice(0, index);
    const own = index < itemsCount && widths.current[index];
    const isMeasured = Object.keys(before).length === before.length && width.current && contentWidth.current;
    if (!own || !isMeasured) return;
    const start = before.reduce((sum, item) => sum + item + innerSpacing, outerSpacing);
    const x = Math.min(start + own / 2 - width.current / 2, contentWidth.current - width.current);
    scrollRef.current?.scrollTo({ x: Math.max(x, 0), animated });
  }

  // Only animates when the selection changes. When the items themselves move, the selected one keeps its position.
  const followSelection = useEffectEvent((index: number) => scroll(index, true));
  useEffect(() => followSelection(selectedIndex), [selectedIndex]);

  return {
    scrollRef,
    onLayout(event: LayoutChangeEvent) {
      width.current = event.nativeEvent.layout.width;
      scroll();
    },
    onContentSizeChange(newWidth: number) {
      contentWidth.current = newWidth;
      scroll();
    },
    onItemLayout(event: LayoutChangeEvent, index: number) {
      widths.current[index] = event.nativeEvent.layout.width;
      scroll();
    },
  };
}
