/*
 * Shows a row of tabs, keeps track of the selected one and scrolls it into view when the tabs
 * don't fit. `TabBarView` clones its tabs to give them their state and handlers, so a press on a
 * tab comes back to `press`, which selects first and calls the caller's handlers later. A change
 * of `selectedIndex` or of the number of tabs is picked up during render. Scrolling relies on
 * widths and positions that arrive through layout events, so it does nothing until these are
 * known.
 */
import {
  asBaseComponent,
  Colors,
  Constants,
  elementsOf,
  readingOffset,
  ScrollBar,
  type ScrollBarHandle,
  Shadows,
  type ThemeProps,
  useInsets,
  useLatest,
  View,
} from '@vop/controls';
import { clamp } from 'es-toolkit';
import { cloneElement, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutRectangle, StyleProp, ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { TabletView, type TabletViewProps } from '../../style/TabletView.tsx';
import { createStyles } from '../../style/tokens.ts';
import { TabBarItem, type TabInBarProps } from './TabBarItem.tsx';

export interface TabBarProps extends ThemeProps {
  /** `TabBar.Item`s. */
  children?: ReactNode;
  /**
   * Defaults to 0. The bar reacts when this changes: passing the same index again doesn't undo a
   * press, unless `isControlled` is set.
   */
  selectedIndex?: number;
  /** A pressed tab only stays selected if the caller updates `selectedIndex`. */
  isControlled?: boolean;
  /** Called on every press, even on the selected tab, but not for tabs with `ignore`. */
  onChangeIndex?(index: number): void;
  /** Called on every press, including tabs with `ignore`. */
  onTabSelected?(index: number): void;
  /** The maximum width of the visible part. */
  containerWidth?: number;
  /** The bar only scrolls if it has more tabs than this. */
  minTabsForScroll?: number;
  /** Scrolls the selected tab to the middle instead of just into view. */
  centerSelected?: boolean;
  height?: number;
  /** Extends over the page's side margins on tablets. */
  useTabletWide?: boolean;
  enableShadow?: boolean;
  style?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  darkTheme?: boolean;
}

/**
 * Defined outside the component so that it stays the same component between renders. A new
 * function each time would make React remount what it contains.
 */
const WithinMargins = (props: TabletViewProps) => <TabletView {...props} fullWidth={false} />;

function TabBarView(props: TabBarProps) {
  const { selectedIndex = 0, containerWidth, minTabsForScroll, height = 48, indicatorStyle, darkTheme } = props;
  const { useTabletWide = Constants.isTablet, enableShadow, centerSelected, isControlled, style } = props;
  const tabs = elementsOf<TabInBarProps>(props.children);
  const count = tabs.length;
  // Lets the delayed part of `press` read the props of the latest render instead of those at the
  // time of the press.
  const latest = useLatest(props);

  // May start at a tab with `ignore`. In that case, no tab is marked until another one is
  // selected.
  const [current, setCurrent] = useState(selectedIndex);
  const [previous, setPrevious] = useState({ selectedIndex, count });
  const select = (index: number) => {
    if (!tabs[index]?.props.ignore) setCurrent(index);
  };
  // Compares with the previous render, so a press survives renders in which neither value has
  // changed. If tabs are removed, the index may point past the end: going from three tabs to two
  // selects the first one, or `selectedIndex` if the bar is controlled. This check comes last, so
  // it wins if both values change.
  if (previous.selectedIndex !== selectedIndex || previous.count !== count) {
    setPrevious({ selectedIndex, count });
    if (previous.selectedIndex !== selectedIndex) select(selectedIndex);
    if (count < previous.count) select(isControlled ? selectedIndex : 0);
  }

  const strip = useRef<ScrollBarHandle>(null);
  // The scroll position, counted from the side where reading starts. It is a ref because scrolling
  // needn't render the bar again.
  const offset = useRef(0);
  const tabLayouts = useRef<(LayoutRectangle | undefined)[]>([]);
  const [stripWidth, setStripWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const overflows = stripWidth > 0 && contentWidth > stripWidth;
  // Stays true once set, even if the tabs fit again later. `minTabsForScroll` falls back to 1, so
  // a single wide tab doesn't make the bar scroll.
  const [isScrollable, setScrollable] = useState(false);
  if (overflows && count > (minTabsForScroll || 1) && !isScrollable) setScrollable(true);

  // Take a strip of 300, content of 600, a tab at 280 with a width of 100, and a fade of 20. From
  // offset 0, the target is 280 + 20 - 200 = 100, which puts the tab at 180 to 280, just before
  // the fade. With `centerSelected`, it is 280 - 100 = 180, which leaves 100 on both sides.
  const bringIntoView = useEffectEvent((index: number, animated: boolean) => {
    const tabLayout = tabLayouts.current[index];
    if (!tabLayout || !overflows) return;
    // `x` counts from the left, but offsets count from the reading side. In right-to-left content
    // of 600, a tab at 500 with a width of 100 is the first one and starts at 0.
    const start = Constants.isRTL ? contentWidth - tabLayout.x - tabLayout.width : tabLayout.x;
    const freeWidth = stripWidth - tabLayout.width;
    // Keeps the tab clear of the fading edges.
    const { fadeWidth } = ScrollBar;
    // The inner bound scrolls forward until the tab's end is clear, the outer one back until its
    // start is clear. A tab that is clear already leaves the offset as it is. If a tab is too wide
    // for both, its start wins.
    const wantedOffset = centerSelected
      ? start - freeWidth / 2
      : Math.min(start - fadeWidth, Math.max(offset.current, start + fadeWidth - freeWidth));
    // The first and last tab can't keep the fade's distance, because there is nothing more to
    // scroll to.
    const target = clamp(wantedOffset, 0, contentWidth - stripWidth);
    if (target === offset.current) return;
    // The scroll event only arrives with the next frame. Another tab may be selected before that.
    offset.current = target;
    strip.current?.scrollTo({ x: target, animated });
  });
  useEffect(() => bringIntoView(current, true), [current]);
  // On mount, the effect above finds no measurements and does nothing. This one catches up when
  // the bar becomes scrollable, without animation, so that it seems to start there.
  const startAtSelected = useEffectEvent(() => bringIntoView(current, false));
  useEffect(() => {
    if (isScrollable) startAtSelected();
  }, [isScrollable]);

  function press(index: number, { ignore, onPress }: TabInBarProps) {
    select(index);
    // Lets the selection render first, because the caller's handlers may be slow.
    setTimeout(() => {
      if (!ignore) latest.current.onChangeIndex?.(index);
      latest.current.onTabSelected?.(index);
      onPress?.();
      // Comes after the handlers. If they have changed `selectedIndex`, the comparison during
      // render selects the new tab. If not, this goes back to the old one.
      if (isControlled) setCurrent(latest.current.selectedIndex ?? 0);
    });
  }

  const { left, right } = useInsets();
  const Container = useTabletWide ? TabletView : View;
  const backgroundColor = darkTheme ? Colors.grey10 : Colors.white;
  return (
    <Container
      style={[
        styles.container,
        enableShadow && [{ backgroundColor }, Shadows.sh10.bottom],
        style,
        styles.asHighAsContent,
      ]}
    >
      <ScrollBar
        ref={strip}
        height={height}
        style={{ maxWidth: containerWidth || undefined, marginLeft: left, marginRight: right }}
        containerView={useTabletWide ? WithinMargins : undefined}
        gradientColor={backgroundColor}
        gradientMargins={useTabletWide ? Constants.getTabletMargins() : 0}
        scrollEnabled={isScrollable}
        contentContainerStyle={styles.content}
        onLayout={({ nativeEvent }) => setStripWidth(nativeEvent.layout.width)}
        onContentSizeChange={setContentWidth}
        onScroll={({ nativeEvent }) => {
          // Follows the user's own scrolling, so that `bringIntoView` starts from the real
          // position.
          offset.current = readingOffset(nativeEvent.contentOffset.x);
        }}
      >
        <View role="tablist" style={[styles.row, { height, backgroundColor }]}>
          {tabs.map((tab, index) =>
            cloneElement(tab, {
              selected: index === current && !tab.props.ignore && count > 1,
              indicatorStyle,
              darkTheme,
              accessibilityLabel: uiI18n.i18n('TabBar.ACCESSIBILITY_LABEL', {
                label: tab.props.accessibilityLabel ?? tab.props.label ?? '',
                index: index + 1,
                count,
              }),
              // Replaces the tab's own `onPress`, which `press` therefore takes from the original
              // props and calls itself.
              onPress: () => press(index, tab.props),
              onLayout: ({ nativeEvent }) => {
                tabLayouts.current[index] = nativeEvent.layout;
              },
            }),
          )}
        </View>
      </ScrollBar>
    </Container>
  );
}
TabBarView.displayName = 'TabBar';
TabBarView.Item = TabBarItem;
TabBarView.modes = { FIT: 'FIT', SCROLL: 'SCROLL' } as const;

/** Tabs that switch between a screen's views. */
export const TabBar = asBaseComponent(TabBarView);

/**
 * `asHighAsContent` comes last in the container's styles, so it cancels a height from `style`. The
 * content's minimum width lets a few tabs spread over the whole bar.
 */
const styles = createStyles(() => ({
  container: { zIndex: 100 },
  asHighAsContent: { height: undefined },
  content: { minWidth: '100%' },
  row: { flexGrow: 1, flexDirection: 'row' },
}));
