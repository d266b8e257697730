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
import { cloneElement, type ReactNode, useEffect, useRef, useState } from 'react';
import type { LayoutRectangle, StyleProp, ViewStyle } from 'react-native';
import { TabletView, type TabletViewProps } from '../../style/TabletView.tsx';
import { createStyles } from '../../style/tokens.ts';
import { TabBarItem, type TabInBarProps } from './TabBarItem.tsx';

export interface TabBarProps extends ThemeProps {
  /** Each a `TabBar.Item`. */
  children?: ReactNode;
  selectedIndex?: number;
  /** A pressed tab only stays selected if the caller updates `selectedIndex`. */
  isControlled?: boolean;
  /** Another tab was pressed, or the same one again; not one that is `ignore`. */
  onChangeIndex?(index: number): void;
  /** Any tab was pressed. */
  onTabSelected?(index: number): void;
  /** The visible strip gets no wider than this, nor than the place it stands in. */
  containerWidth?: number;
  /** The strip scrolls only with more tabs than this. */
  minTabsForScroll?: number;
  /** Scrolls the selected tab to the middle, not just into view. */
  centerSelected?: boolean;
  height?: number;
  /** On a tablet, reaches over the side margins of the page. */
  useTabletWide?: boolean;
  enableShadow?: boolean;
  style?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  darkTheme?: boolean;
}

const WithinMargins = (props: TabletViewProps) => <TabletView {...props} fullWidth={false} />;

function TabBarView(props: TabBarProps) {
  const { selectedIndex = 0, containerWidth, minTabsForScroll, height = 48, indicatorStyle, darkTheme } = props;
  const { useTabletWide = Constants.isTablet, enableShadow, centerSelected, isControlled, style } = props;
  const tabs = elementsOf<TabInBarProps>(props.children);
  const count = tabs.length;
  const latest = useLatest(props);

  const [current, setCurrent] = useState(selectedIndex);
  const [known, setKnown] = useState({ selectedIndex, count });
  const select = (index: number) => {
    if (!tabs[index]?.props.ignore) setCurrent(index);
  };
  if (known.selectedIndex !== selectedIndex || known.count !== count) {
    setKnown({ selectedIndex, count });
    if (known.selectedIndex !== selectedIndex) select(selectedIndex);
    if (count < known.count) select(isControlled ? selectedIndex : 0);
  }

  const strip = useRef<ScrollBarHandle>(null);
  const offset = useRef(0);
  const places = useRef<(LayoutRectangle | undefined)[]>([]);
  const [stripWidth, setStripWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const overflows = stripWidth > 0 && contentWidth > stripWidth;
  const [isScrollable, setScrollable] = useState(false);
  if (overflows && count > (minTabsForScroll || 1) && !isScrollable) setScrollable(true);

  const bringIntoView = useLatest((animated: boolean) => {
    const place = places.current[current];
    if (!place || !overflows) return;
    const start = Constants.isRTL ? contentWidth - place.x - place.width : place.x;
    const room = stripWidth - place.width;
    // Beside the fade of an edge, not under it.
    const { fadeWidth } = ScrollBar;
    const wanted = centerSelected
      ? start - room / 2
      : Math.min(start - fadeWidth, Math.max(offset.current, start + fadeWidth - room));
    const target = clamp(wanted, 0, contentWidth - stripWidth);
    if (target === offset.current) return;
    // The strip tells its new place only with the next frame, and another tab can be selected before.
    offset.current = target;
    strip.current?.scrollTo({ x: target, animated });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another tab is brought into view.
  useEffect(() => bringIntoView.current(true), [current]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: so is the present one once there is anything to scroll.
  useEffect(() => bringIntoView.current(false), [isScrollable]);

  function press(index: number, { ignore, onPress }: TabInBarProps) {
    select(index);
    // The selection is seen before a caller begins what may take long.
    setTimeout(() => {
      if (!ignore) latest.current.onChangeIndex?.(index);
      latest.current.onTabSelected?.(index);
      onPress?.();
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
          offset.current = readingOffset(nativeEvent.contentOffset.x);
        }}
      >
        <View role="tablist" style={[styles.row, { height, backgroundColor }]}>
          {tabs.map((tab, index) =>
            cloneElement(tab, {
              selected: index === current && !tab.props.ignore && count > 1,
              indicatorStyle,
              darkTheme,
              accessibilityLabel: `${tab.props.accessibilityLabel ?? tab.props.label ?? ''} ${index + 1} out of ${count}`,
              onPress: () => press(index, tab.props),
              onLayout: ({ nativeEvent }) => {
                places.current[index] = nativeEvent.layout;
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

/** Tabs with which a screen switches between its views. */
export const TabBar = asBaseComponent(TabBarView);

const styles = createStyles(() => ({
  container: { zIndex: 100 },
  asHighAsContent: { height: undefined },
  content: { minWidth: '100%' },
  row: { flexGrow: 1, flexDirection: 'row' },
}));
