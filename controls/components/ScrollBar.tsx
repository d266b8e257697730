/*
 * Wraps a horizontal scroll view and lays a fade over each edge that hides more content. Scroll,
 * content size and layout events each update one number in the state, and these three numbers
 * decide which fades are shown. The caller's handlers for the same events run right after. Offsets
 * are kept in reading direction, so the same comparisons work in right-to-left languages.
 */
import { type ComponentType, type ReactNode, type Ref, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Constants } from '../foundation/Constants.ts';
import { gradient } from '../foundation/gradient.ts';
import { readingOffset, type ScrollEvent } from '../foundation/horizontalScroll.ts';
import { Colors } from '../foundation/tokens.ts';
import { useHandle } from '../foundation/useHandle.ts';
import { View, type ViewProps } from './View.tsx';

export interface ScrollBarHandle {
  /** `x` starts at the right in right-to-left languages. */
  scrollTo(to: { x: number; animated?: boolean }): void;
}

export interface ScrollBarProps<Item = any>
  extends Pick<
    ScrollViewProps,
    'scrollEnabled' | 'contentContainerStyle' | 'onContentSizeChange' | 'onLayout' | 'testID'
  > {
  /**
   * Gets a handle with `scrollTo` only, not the scroll view itself.
   */
  ref?: Ref<ScrollBarHandle>;
  /** Items for `renderItem`. By default, renders the children. */
  data?: readonly Item[];
  /**
   * Needs `data` too. If either is missing, the children are rendered instead.
   */
  renderItem?(info: { item: Item; index: number }): ReactNode;
  /**
   * Without it, the index is the key, so items that move don't keep their state.
   */
  keyExtractor?(item: Item, index: number): string;
  onScroll?(event: ScrollEvent): void;
  /** The component around the scroll view. Defaults to a plain view. */
  containerView?: ComponentType<ViewProps>;
  containerProps?: ViewProps;
  height?: number;
  style?: StyleProp<ViewStyle>;
  /** The color that an edge fades to while there is more content. */
  gradientColor?: string;
  /**
   * Distance of each fade from its edge, 0 by default.
   */
  gradientMargins?: number;
  children?: ReactNode;
}

const FADE_WIDTH = 40;

/**
 * Lies on top of the content, so it must let touches through to the buttons below.
 */
function Fade({ side, color, margin = 0 }: { side: 'start' | 'end'; color: string; margin?: number }) {
  // The solid color must be at the outer edge. Left to right, the end gives `true === false`, so
  // it fades to the right, and the start gives `false === false`, so it fades to the left. Right
  // to left, both flip, as do the `start` and `end` positions.
  const leftwards = (side === 'end') === Constants.isRTL;
  return (
    <View
      pointerEvents="none"
      style={[
        styles.fade,
        { [side]: margin },
        gradient(leftwards ? 'to left' : 'to right', [Colors.rgba(color, 0), color]),
      ]}
    />
  );
}

/** A horizontal scroll view whose edges fade out while there is more content. */
function ScrollBarView(props: ScrollBarProps) {
  // The container needs a capitalized name, because JSX takes lowercase tags for built-in
  // elements.
  const { data, renderItem, keyExtractor, containerView: Container = View, gradientColor = Colors.white } = props;
  const scroll = useRef<ScrollView>(null);
  // All three numbers start at 0, so no edge fades before the first measurement. With a content of
  // 600 and a width of 360, the end fades at offset 0, since 360 < 599, and stops at 239, since
  // 599 is not less than 599. The tolerance of 1 absorbs fractional offsets at both edges.
  const [offset, setOffset] = useState(0);
  const [content, setContent] = useState(0);
  const [width, setWidth] = useState(0);

  useHandle(props.ref, {
    // Converts the reading offset back to the scroll view's own. Does nothing while the scroll
    // view isn't mounted.
    scrollTo: ({ x, animated }) => scroll.current?.scrollTo({ x: readingOffset(x), animated }),
  });

  return (
    <Container {...props.containerProps} style={[styles.container, { height: props.height }, props.style]}>
      <ScrollView
        ref={scroll}
        horizontal
        testID={props.testID}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        scrollEnabled={props.scrollEnabled}
        contentContainerStyle={props.contentContainerStyle}
        scrollEventThrottle={16}
        onScroll={(event) => {
          setOffset(readingOffset(event.nativeEvent.contentOffset.x));
          // The caller gets the original event, so its `x` isn't converted to a reading offset.
          props.onScroll?.(event);
        }}
        onContentSizeChange={(contentWidth, contentHeight) => {
          setContent(contentWidth);
          props.onContentSizeChange?.(contentWidth, contentHeight);
        }}
        onLayout={(event) => {
          // The width of the visible part, not of the content.
          setWidth(event.nativeEvent.layout.width);
          props.onLayout?.(event);
        }}
      >
        {data && renderItem
          ? data.map((item, index) => (
              <View key={keyExtractor?.(item, index) ?? index}>{renderItem({ item, index })}</View>
            ))
          : props.children}
      </ScrollView>
      {offset > 1 && <Fade side="start" color={gradientColor} margin={props.gradientMargins} />}
      {offset + width < content - 1 && <Fade side="end" color={gradientColor} margin={props.gradientMargins} />}
    </Container>
  );
}
ScrollBarView.displayName = 'ScrollBar';
// Lets other code take the width of the fades into account, for example when it scrolls an item
// clear of them.
ScrollBarView.fadeWidth = FADE_WIDTH;

export const ScrollBar = asBaseComponent(ScrollBarView);

/**
 * `top` and `bottom` stretch the fades over the container's full height, whatever `height` is.
 */
const styles = StyleSheet.create({
  container: { flexDirection: 'row' },
  fade: { position: 'absolute', top: 0, bottom: 0, width: FADE_WIDTH },
});
