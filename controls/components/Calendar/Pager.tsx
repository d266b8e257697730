import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { Constants } from '../../foundation/Constants.ts';
import { readingOffset, type ScrollEvent, useSettledPage } from '../../foundation/horizontalScroll.ts';
import { View } from '../View.tsx';

interface PagerProps {
  /** Names the page that is shown. */
  page: string;
  /** The page before it (-1) or after it (1) has been brought into view. */
  onTurn(by: number): void;
  /** Draws the page at a distance from the one that is shown, and names it. */
  renderPage(by: number): { key: string; content: ReactNode };
}

/** Pages without end, turned with the thumb. Only the neighbours of the one that is shown are there. */
export function Pager({ page, onTurn, renderPage }: PagerProps) {
  const scroll = useRef<ScrollView>(null);
  // Mostly right, and drawn at once; the true width follows.
  const [width, setWidth] = useState(Constants.screenWidth);
  const settledPage = useSettledPage(width);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new page takes the middle.
  useLayoutEffect(() => {
    scroll.current?.scrollTo({ x: readingOffset(width), animated: false });
  }, [page, width]);

  function onScroll(event: ScrollEvent) {
    const settled = settledPage(event);
    if (settled !== undefined && settled !== 1) onTurn(settled - 1);
  }

  return (
    <ScrollView
      ref={scroll}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
    >
      {[-1, 0, 1].map((by) => {
        const { key, content } = renderPage(by);
        return (
          <View key={key} inaccessible={by !== 0} {...{ inert: by !== 0 }} style={{ width }}>
            {content}
          </View>
        );
      })}
    </ScrollView>
  );
}
