/*
 * Shows pages side by side in a paging scroll view and keeps the current page in state. Scroll
 * events go through `useSettledPage`, and only a settled place can change the page, which calls
 * `onChangePage` and restarts the autoplay timer. A looping carousel has one extra page at each
 * end, so places in the scroll view are one higher than page numbers, and settling on a copy jumps
 * to the real page without animation. Until the width is measured, nothing scrolls and `goToPage`
 * only changes the state.
 */
import { Children, type ReactNode, type Ref, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { readingOffset, type ScrollEvent, useSettledPage } from '../../foundation/horizontalScroll.ts';
import { Colors, Typography } from '../../foundation/tokens.ts';
import { useHandle } from '../../foundation/useHandle.ts';
import { useLatest } from '../../foundation/useLatest.ts';
import { PageControl, type PageControlProps } from '../PageControl.tsx';
import { Text } from '../Text.tsx';
import { View } from '../View.tsx';

export interface CarouselHandle {
  /**
   * Pages count from zero. Once laid out, a looping carousel also takes the page count itself,
   * which scrolls forward onto the copy of the first page.
   */
  goToPage(page: number, animated?: boolean): void;
}

export interface CarouselProps {
  ref?: Ref<CarouselHandle>;
  initialPage?: number;
  onChangePage?(page: number): void;
  onScroll?(event: ScrollEvent): void;
  autoplay?: boolean;
  autoplayInterval?: number;
  /** Continues with the first page after the last one. */
  loop?: boolean;
  /** Shows dots below the pages. */
  showPageControl?: boolean;
  pageControlProps?: Partial<PageControlProps>;
  /** Shows "2/5" in a corner. */
  showCounter?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /** Each child is a page. */
  children?: ReactNode;
}

/** Looping carousels have a copy of the last page before the first, and of the first after the last. */
function Copy({ children }: { children: ReactNode }) {
  // The copy repeats content that is already on a real page, so `inert` marks it as closed to
  // focus and clicks.
  return (
    <View inaccessible {...{ inert: true }} style={styles.fill}>
      {children}
    </View>
  );
}

function CarouselView(props: CarouselProps) {
  const { ref, initialPage = 0, autoplay, autoplayInterval = 4000, showPageControl, showCounter, testID } = props;
  const pages = Children.toArray(props.children);
  const count = pages.length;
  // A single page has no neighbor to continue with, so it gets no copies even if `loop` is set.
  const loop = Boolean(props.loop) && count > 1;
  const copies = loop ? 1 : 0;

  // The scroll view may report the end of a scroll to an earlier render's `onScroll`.
  const latest = useLatest(props);
  const scroll = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const settledPage = useSettledPage(width);
  const [page, setPage] = useState(initialPage);

  /** `place` includes the copies. */
  const scrollTo = (place: number, animated: boolean) =>
    scroll.current?.scrollTo({ x: readingOffset(place * width), animated });

  function goToPage(target: number, animated = true) {
    if (width > 0) scrollTo(target + copies, animated);
    // Not laid out yet. The first layout scrolls there.
    else setPage(target);
  }
  useHandle(ref, { goToPage });

  // Offsets depend on the width, so a new width needs a new scroll to stay on the same page: place
  // 2 lies at 600 when pages are 300 wide, but at 720 when they are 360. As an effect event, this
  // reads the current page without making the effect run on page changes.
  const restorePage = useEffectEvent(() => goToPage(page, false));
  useLayoutEffect(() => {
    if (width > 0) restorePage();
  }, [width]);

  // Without looping, autoplay rests on the last page. With looping, it goes one past it: from page
  // 2 of three, it asks for page 3, the copy of the first page, so the movement continues forward
  // instead of running back through all pages.
  const advance = useEffectEvent((from: number) => {
    if (loop || from < count - 1) goToPage(from + 1);
  });
  // A layout effect, so that the timer never advances from the previous page.
  useLayoutEffect(() => {
    if (!autoplay || width === 0) return;
    // `page` is a dependency of this effect, so a page reached by hand also gets a full interval
    // before the next advance.
    const timer = setInterval(() => advance(page), autoplayInterval);
    return () => clearInterval(timer);
  }, [autoplay, autoplayInterval, width, page]);

  function onScroll(event: ScrollEvent) {
    latest.current.onScroll?.(event);
    const settled = settledPage(event);
    if (settled === undefined) return;
    // Turns a place into a page. With three looping pages, the places run from 0 to 4: place 0
    // gives (0 - 1 + 3) % 3 = 2, the last page, and place 4 gives (4 - 1 + 3) % 3 = 0, the first.
    // Adding `count` keeps the left side from being negative, as % would keep the sign.
    const reached = (settled - copies + count) % count;
    // The two differ only on a copy. The jump isn't animated because the copy and the real page
    // look the same.
    if (reached !== settled - copies) goToPage(reached, false);
    // If the jump from a copy settles again, it is on a page that was already reported, so this
    // stops a second report.
    if (reached === page) return;
    setPage(reached);
    latest.current.onChangePage?.(reached);
  }

  const first = pages[0];
  const last = pages[count - 1];
  const content = loop ? [<Copy key="before">{last}</Copy>, ...pages, <Copy key="after">{first}</Copy>] : pages;
  return (
    <View testID={testID} style={[props.style, props.containerStyle]}>
      <ScrollView
        ref={scroll}
        horizontal
        tabIndex={0}
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onLayout={(event: LayoutChangeEvent) => setWidth(event.nativeEvent.layout.width)}
      >
        {content.map((child, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the order never changes.
          <View key={index} style={{ width }}>
            {child}
          </View>
        ))}
      </ScrollView>
      {showCounter && count > 0 && (
        <View style={styles.counter}>
          <Text color={Colors.white} style={Typography.subtextBold}>{`${page + 1}/${count}`}</Text>
        </View>
      )}
      {showPageControl && (
        <PageControl mt-s3 {...props.pageControlProps} numOfPages={count} currentPage={page} onDotPress={goToPage} />
      )}
    </View>
  );
}
CarouselView.displayName = 'Carousel';

export const Carousel = asBaseComponent(CarouselView);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  counter: {
    position: 'absolute',
    top: 12,
    end: 12,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: 'rgba(0, 0, 0, 0.65)',
  },
});
