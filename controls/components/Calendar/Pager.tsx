import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { Constants } from '../../foundation/Constants.ts';
import { readingOffset, type ScrollEvent, useSettledPage } from '../../foundation/horizontalScroll.ts';
import { View } from '../View.tsx';

interface PagerProps {
  /** The current page's key. */
  page: string;
  /** Called when the user has turned to the previous (-1) or next (1) page. */
  onTurn(by: number): void;
  /** Renders the page at this distance from the current one. */
  renderPage(by: number): { key: string; content: ReactNode };
}

/** An endless row of pages. Renders only the current one and its neighbors. */
export function Pager({ page, onTurn, renderPage }: PagerProps) {
  const scroll = useRef<ScrollView>(null);
  // A good guess for the first render. The real width follows.
  const [width, setWidth] = useState(Constants.screenWidth);
  const settledPage = useSettledPage(width);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new page has to be centered.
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
