import {
  AnimatedFlatList,
  AnimatedSectionList,
  Colors,
  Constants,
  Shadows,
  type ThemeProps,
  useAnimatedTo,
  useLatest,
  useScrollPause,
  useThemeProps,
} from '@vop/controls';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useLayoutEffect, useMemo, useState } from 'react';
import {
  Animated,
  Easing,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useScreenWidth } from '../../style/dimensions.ts';
import { TabletView } from '../../style/TabletView.tsx';
import { AgendaList } from '../Calendars/toolkitViews.tsx';
import { asCollapsingHeaderChild } from './asCollapsingHeaderChild.tsx';
import { CollapsingHeaderContext, type CollapsingHeaderScope } from './CollapsingHeaderContext.ts';
import { CollapsingMask } from './CollapsingMask.tsx';
import { FoldContext, MovingLayer } from './Folding.tsx';
import { DEFAULT_ANGLE, getGeometry, type HeaderShape } from './geometry.ts';
import { HeaderFold } from './HeaderFold.ts';
import { HeaderImage, type HeaderPictureProps } from './HeaderImage.tsx';
import { HeaderOverlay, type HeaderOverlayProps } from './HeaderOverlay.tsx';

const states = { OPEN: 'open', COLLAPSED: 'collapsed' } as const;
export type CollapsingHeaderState = (typeof states)[keyof typeof states];

export interface CollapsingHeaderHandle {
  /** Scrolls until the header is collapsed. */
  collapse(): void;
  /** Opens or collapses a half-open header. */
  autoCollapse(): void;
}

export interface CollapsingHeaderProps
  extends HeaderShape,
    HeaderPictureProps,
    Pick<HeaderOverlayProps, 'renderHeaderContent'>,
    ThemeProps {
  ref?: Ref<CollapsingHeaderHandle>;
  /** `CollapsingHeader.ScrollView`, `FlatList`, `SectionList` or `AgendaList`. */
  children?: ReactNode;
  /** The child whose scrolling moves the header. By default, the one that was added or scrolled last. */
  currentChildId?: string;
  /** Fills the lower part of the header. */
  backgroundColor?: string;
  /** The color behind the picture. If the caller sets it, it also shades the picture's upper edge. */
  diagonalColor?: string;
  /** Shades the lower part of the header instead of filling it. */
  useDiagonalGradient?: boolean;
  /** Keeps the content of `renderHeaderContent` in place while the header moves. True by default. */
  useFixedHeaderContent?: boolean;
  /** A bar that stays visible when the header is collapsed. Requires `stickyHeaderHeight`. */
  stickyHeader?: ReactNode;
  enableStickyShadow?: boolean;
  /** Makes the content scroll in front of the header and its sticky bar. */
  contentBeforeHeader?: boolean;
  contentBottomPadding?: number;
  collapsingChildContainerStyle?: StyleProp<ViewStyle>;
  /** Animates the header open when it appears. */
  animateEntrance?: boolean;
  /** For a header that is narrower than the screen. Ignored once the device has been rotated. */
  containerWidth?: number;
  /** On iOS, offsets start at the negative header height. */
  onScroll?(offset: number, previous: number): void;
  onChangeState?(state: CollapsingHeaderState, isCollapsed: boolean): void;
  testID?: string;
}

/** The height of one line of text. */
const MIN_ROW_HEIGHT = 24;

/** Makes lists render a few rows at a time, so that the header doesn't wait for them. */
const LIST_DEFAULTS = {
  /** A screenful. Lists in hidden tabs render no more rows than this, and must look complete when the tab opens. */
  get initialNumToRender() {
    return Math.ceil(Constants.screenHeight / MIN_ROW_HEIGHT);
  },
  windowSize: 5,
  maxToRenderPerBatch: 4,
};
const ENTRANCE = { duration: 1000, easing: Easing.bezier(0.77, 0, 0.175, 1) };

function useWidth(containerWidth: number | undefined) {
  const screenWidth = useScreenWidth();
  const [firstWidth] = useState(screenWidth);
  return (screenWidth === firstWidth && containerWidth) || screenWidth;
}

/** A screen header that collapses as the user scrolls. */
export function CollapsingHeader(given: CollapsingHeaderProps) {
  const props = useThemeProps<CollapsingHeaderProps>(CollapsingHeader, given);
  const { angle = DEFAULT_ANGLE, backgroundColor = Colors.white, contentOffset = 0, contentBottomPadding } = props;
  const { contentBeforeHeader = false, useFixedHeaderContent = true, enableStickyShadow = true } = props;
  const { currentChildId, stickyHeader, collapsingChildContainerStyle: containerStyle, testID } = props;
  const geometry = getGeometry(props, useWidth(props.containerWidth));
  const { collapsingHeight, stickyHeaderHeight } = geometry;

  // With a screen reader, the header never collapses. The content scrolls below it.
  const [isFlat] = useState(() => Constants.accessibility.isScreenReaderEnabled);
  const childPaddingTop = isFlat ? 0 : geometry.childPaddingTop;

  const latest = useLatest({ ...props, firstOffset: Constants.isIOS ? -childPaddingTop : 0 });
  const isAfterPause = useScrollPause();
  const [fold] = useState(
    () =>
      new HeaderFold({
        height: collapsingHeight,
        chosenId: currentChildId,
        entrance: props.animateEntrance ? 1 : 0,
        isAfterPause,
        onScroll(offset, previous) {
          const { onScroll, firstOffset } = latest.current;
          onScroll?.(offset + firstOffset, previous + firstOffset);
        },
        onChangeState: (isCollapsed) =>
          latest.current.onChangeState?.(isCollapsed ? states.COLLAPSED : states.OPEN, isCollapsed),
      }),
  );
  useImperativeHandle(props.ref, () => fold, [fold]);
  useLayoutEffect(() => fold.setHeight(collapsingHeight), [fold, collapsingHeight]);
  useLayoutEffect(() => fold.choose(currentChildId), [fold, currentChildId]);

  const entrance = useAnimatedTo(0, ENTRANCE, props.animateEntrance ? 1 : 0);
  useEffect(() => {
    const listener = entrance.addListener(({ value }) => fold.setEntrance(value));
    return () => entrance.removeListener(listener);
  }, [entrance, fold]);

  const scope = useMemo<CollapsingHeaderScope>(
    () => ({
      onCollapsingChildMount: (child) => fold.add(child),
      onChildScroll: isFlat ? undefined : (id, event) => fold.scroll(id, event),
      getScrollPosition: () => fold.offset,
      headerHeight: collapsingHeight,
      childPaddingTop,
      contentOffset,
      contentBottomPadding,
      containerStyle,
    }),
    [fold, isFlat, collapsingHeight, childPaddingTop, contentOffset, contentBottomPadding, containerStyle],
  );

  const followFinger = ({ nativeEvent }: GestureResponderEvent) => fold.touch(nativeEvent.touches.length > 0);
  const overlay = (
    <HeaderOverlay
      renderHeaderContent={props.renderHeaderContent}
      stickyHeaderHeight={stickyHeaderHeight}
      testID={testID}
    />
  );
  return (
    <FoldContext value={fold}>
      <View style={styles.screen}>
        <TabletView
          testID={testID && `${testID}.container`}
          pointerEvents="box-none"
          style={[{ height: geometry.height }, !isFlat && styles.header, !contentBeforeHeader && styles.inFront]}
        >
          <MovingLayer pointerEvents="none" style={{ backgroundColor: props.diagonalColor }} />
          <HeaderImage
            headerImage={props.headerImage}
            headerImageProps={props.headerImageProps}
            transitionTime={props.transitionTime}
            geometry={geometry}
            color={given.diagonalColor}
            testID={testID}
          />
          <MovingLayer
            pointerEvents="box-none"
            style={stickyHeader && enableStickyShadow ? Shadows.sh10.bottom : undefined}
          >
            <CollapsingMask
              height={collapsingHeight}
              headerContentHeight={props.headerContentHeight}
              angle={angle}
              backgroundColor={props.useDiagonalGradient ? undefined : backgroundColor}
            />
            {!useFixedHeaderContent && overlay}
            {stickyHeader && (
              <TabletView fullWidth={false} style={{ backgroundColor }}>
                {stickyHeader}
              </TabletView>
            )}
          </MovingLayer>
          {useFixedHeaderContent && overlay}
        </TabletView>
        <CollapsingHeaderContext value={scope}>
          <View
            testID={testID && `${testID}.children`}
            onTouchStart={followFinger}
            onTouchEnd={followFinger}
            onTouchCancel={followFinger}
            style={isFlat ? styles.screen : StyleSheet.absoluteFill}
          >
            {props.children}
          </View>
        </CollapsingHeaderContext>
      </View>
    </FoldContext>
  );
}
CollapsingHeader.displayName = 'CollapsingHeader';
CollapsingHeader.states = states;
CollapsingHeader.ScrollView = asCollapsingHeaderChild(Animated.ScrollView);
CollapsingHeader.FlatList = asCollapsingHeaderChild(AnimatedFlatList, LIST_DEFAULTS);
CollapsingHeader.SectionList = asCollapsingHeaderChild(AnimatedSectionList, LIST_DEFAULTS);
CollapsingHeader.AgendaList = asCollapsingHeaderChild(AgendaList);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { position: 'absolute', top: 0, start: 0, end: 0 },
  inFront: { zIndex: 1 },
});
