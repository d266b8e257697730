import { useCallback, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Enables scrolling only if the content is taller than the scroll view. */
export function useScrollEnabler() {
  const [content, setContent] = useState(0);
  const [view, setView] = useState(0);
  return {
    scrollEnabled: content > Math.ceil(view),
    onContentSizeChange: useCallback((_width: number, height: number) => setContent(Math.floor(height)), []),
    onLayout: useCallback((event: LayoutChangeEvent) => setView(event.nativeEvent.layout.height), []),
  };
}

/** Tells whether a scroll view has reached its end. */
export function useScrollReached() {
  const [isScrollAtEnd, setAtEnd] = useState(false);
  const onScroll = useCallback((event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { layoutMeasurement, contentOffset, contentSize } = event.nativeEvent;
    setAtEnd(layoutMeasurement.height + contentOffset.y >= contentSize.height - 1);
  }, []);
  return { onScroll, isScrollAtEnd };
}
