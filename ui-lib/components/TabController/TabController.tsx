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
  /** Another tab was pressed, or its page swiped to. */
  onChangeIndex?(index: number): void;
  /** The pages lie side by side and can be swiped. */
  asCarousel?: boolean;
  /** They get no wider than this, nor than the place they stand in. */
  carouselPageWidth?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** A `TabController.TabBar`, then a page for each of its tabs but those that are `ignore`. */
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
    // At once: on its way past other pages the carousel would report them.
    carousel.current?.goToPage(page, false);
  }, [page, carouselPage]);

  const panels = pages.map((content, index) => {
    const isHidden = index !== page;
    const tab = tabs[tabsWithPage[index] ?? -1]?.props;
    return (
      <View
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place.
        key={index}
        role="tabpanel"
        accessibilityLabel={tab?.accessibilityLabel ?? tab?.label}
        // What was typed into a hidden page stays, since it is still there.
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

/** Tabs with a page each. */
export const TabController = asBaseComponent(TabControllerView);

const styles = StyleSheet.create({
  fill: { flexGrow: 1, flexShrink: 1 },
  hidden: { display: 'none' },
});
