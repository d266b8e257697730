import {
  asBaseComponent,
  Carousel,
  type CarouselHandle,
  elementsOf,
  type ThemeProps,
  useChosenValue,
  View,
} from '@vop/controls';
import { Children, cloneElement, type ReactElement, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { TabInBarProps } from '../TabBar/TabBarItem.tsx';
import { TabControllerBar, type TabControllerBarProps } from './TabControllerBar.tsx';

export interface TabControllerProps extends ThemeProps {
  /** If undefined, the controller starts with the first tab that has a page and remembers the user's choice. */
  selectedIndex?: number;
  /** Called when the user presses another tab or swipes to its page. */
  onChangeIndex?(index: number): void;
  /** Lets the user swipe between pages. */
  asCarousel?: boolean;
  /** The maximum width of a page. */
  carouselPageWidth?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** A `TabController.TabBar`, then one page for each of its tabs without `ignore`. */
  children?: ReactNode;
}

function TabControllerView(props: TabControllerProps) {
  const { onChangeIndex, asCarousel, carouselPageWidth, style, testID, children } = props;
  const [bar, ...pages] = Children.toArray(children) as [ReactElement<TabControllerBarProps>?, ...ReactNode[]];
  const tabs = elementsOf<TabInBarProps>(bar?.props.children);
  const tabsWithPage = tabs.map((_, index) => index).filter((index) => !tabs[index]?.props.ignore);

  const first = tabsWithPage[0] ?? 0;
  const [chosen = first, setChosen] = useChosenValue(props.selectedIndex);
  const [count, setCount] = useState(tabs.length);
  if (tabs.length !== count) {
    setCount(tabs.length);
    if (tabs.length < count) setChosen(first);
  }
  const current = chosen < tabs.length ? chosen : first;
  const page = tabsWithPage.indexOf(current);

  function select(index: number) {
    if (index === current) return;
    setChosen(index);
    onChangeIndex?.(index);
  }

  const carousel = useRef<CarouselHandle>(null);
  const [carouselPage, setCarouselPage] = useState(page);
  useLayoutEffect(() => {
    if (carouselPage === page || page < 0) return;
    setCarouselPage(page);
    // Not animated, otherwise the carousel would report every page that it passes.
    carousel.current?.goToPage(page, false);
  }, [page, carouselPage]);

  const panels = pages.map((content, index) => {
    const isHidden = index !== page;
    const tab = tabs[tabsWithPage[index] ?? -1]?.props;
    return (
      <View
        // biome-ignore lint/suspicious/noArrayIndexKey: pages are identified by their position.
        key={index}
        role="tabpanel"
        accessibilityLabel={tab?.accessibilityLabel ?? tab?.label}
        // Hidden pages stay mounted, so that they keep what the user has typed.
        {...{ inert: isHidden }}
        style={[styles.fill, isHidden && !asCarousel && styles.hidden]}
      >
        {content}
      </View>
    );
  });
  return (
    <View testID={testID} style={[styles.fill, style]}>
      {bar &&
        cloneElement(bar, {
          selectedIndex: current,
          onChangeIndex(index) {
            select(index);
            bar.props.onChangeIndex?.(index);
          },
        })}
      {asCarousel ? (
        <Carousel
          ref={carousel}
          initialPage={page}
          onChangePage={(reached) => {
            setCarouselPage(reached);
            select(tabsWithPage[reached] ?? reached);
          }}
          style={[styles.fill, { maxWidth: carouselPageWidth }]}
        >
          {panels}
        </Carousel>
      ) : (
        panels
      )}
    </View>
  );
}
TabControllerView.displayName = 'TabController';
TabControllerView.TabBar = TabControllerBar;

/** A tab bar and its pages. */
export const TabController = asBaseComponent(TabControllerView);

const styles = StyleSheet.create({
  fill: { flexGrow: 1, flexShrink: 1 },
  hidden: { display: 'none' },
});
