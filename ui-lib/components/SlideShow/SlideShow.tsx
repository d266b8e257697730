/*
 * Shows its children as pages of a carousel, with a footer and an optional overlay floating above
 * them. A press goes through `goTo`, which notes the action in a ref and asks the carousel to
 * move. The carousel answers through `changePage`, which stores the new page, reports it with the
 * noted action and resets the note. Swipes note nothing, and so count as scrolling. Going forward
 * from the last page calls `onEndReached` instead of moving.
 */
import {
  Assets,
  asBaseComponent,
  Button,
  type ButtonProps,
  Carousel,
  type CarouselHandle,
  Colors,
  Constants,
  PageControl,
  Spacings,
  ThemeContext,
  type ThemeProps,
  View,
} from '@vop/controls';
import { Children, type ReactNode, useContext, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';

/** How the user tried to go past the last page. */
const ReachEndOriginType = { Scroll: 'scroll', Press: 'press' } as const;
type ReachEndOrigin = (typeof ReachEndOriginType)[keyof typeof ReachEndOriginType];

/** What turned the page. The typo in the second name has to stay, because apps use the value. */
const actionType = {
  CarouselScroll: 'CarouselScroll',
  PageConstrol: 'PageConstrol',
  NextButton: 'NextButton',
  MainButton: 'MainButton',
  SecondaryButton: 'SecondaryButton',
} as const;
type Action = (typeof actionType)[keyof typeof actionType];

/**
 * Here `onPress` receives the action that caused the call, not the argument that a `Button` would
 * pass.
 */
type SlideShowButtonProps = Omit<ButtonProps, 'onPress'> & { onPress?(action: Action): void };

export interface SlideShowProps extends ThemeProps {
  /** Each child is a page. */
  children?: ReactNode;
  backgroundColor?: string;
  /** The URL of a picture behind the pages. */
  backgroundImage?: string;
  /** Shown on top of the pages. */
  overlayView?: ReactNode;
  /** Centers the buttons, and hides the dots. */
  centerFooter?: boolean;
  mainButton?: SlideShowButtonProps;
  /** Only shown with `centerFooter`. */
  secondaryButton?: SlideShowButtonProps;
  /** Called by the round button that replaces a missing `mainButton`. */
  onNextPress?(action: Action): void;
  /**
   * Pages count from 0. Swipes are reported too, not only presses.
   */
  onPageChanged?(page: number, info: { previousPage: number; actionType: Action }): void;
  onEndReached?(origin: ReachEndOrigin): void;
  /**
   * Both `null` and a missing value fall back to the theme's color.
   */
  pageControlColor?: string | null;
  pageControlInactiveColor?: string;
  testID?: string;
}

function SlideShowView(props: SlideShowProps) {
  const { children, backgroundColor, backgroundImage, overlayView, centerFooter, testID } = props;
  const { mainButton, secondaryButton, pageControlInactiveColor = Colors.grey60 } = props;
  // The default callbacks only log, so the calls below need no check for a missing one.
  const { onPageChanged = () => console.log('UILIB SlideShow onPageChanged default') } = props;
  const { onEndReached = () => console.log('UILIB SlideShow onEndReached default') } = props;
  const scope = useContext(ThemeContext);
  // Only counts the initial pages.
  const [pageCount] = useState(() => Children.toArray(children).length);
  // Computed once, on the first render. Later changes to the theme props or the scope don't
  // recolor the dots.
  const [themeColor] = useState(() => ThemeService.getThemeColor(props, scope));
  const [currentPage, setCurrentPage] = useState(0);
  const carousel = useRef<CarouselHandle>(null);
  // Carries the action from the press to the carousel's answer. A ref does this without another
  // render, and `CarouselScroll` is its resting value.
  const lastAction = useRef<Action>(actionType.CarouselScroll);
  // Turns "show" into "show.mainButton", for example. Without a `testID`, the parts get none
  // either.
  const testIDOf = (part: string) => testID && `${testID}.${part}`;

  // The action must be noted before the carousel moves, because `changePage` reads it when the
  // carousel answers.
  function goTo(page: number, action: Action) {
    lastAction.current = action;
    carousel.current?.goToPage(page);
  }
  // `currentPage` still holds the old page after the setter, which only affects the next render,
  // so it can serve as `previousPage`. The reset comes after the report, or each press would be
  // reported as a scroll.
  function changePage(page: number) {
    setCurrentPage(page);
    onPageChanged(page, { previousPage: currentPage, actionType: lastAction.current });
    lastAction.current = actionType.CarouselScroll;
  }
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
    // With three pages of 300, the content is 900 wide. At rest on the last page, 300 + 600 is not
    // past the end, but 300 + 610 is. The sign of the offset doesn't matter.
    const isPastEnd = layoutMeasurement.width + Math.abs(contentOffset.x) > contentSize.width;
    // iOS lets a scroll view bounce beyond its content, which is what this check relies on.
    if (Constants.isIOS && isPastEnd) onEndReached(ReachEndOriginType.Scroll);
  }
  // With three pages, pages 0 and 1 move forward and page 2 reports the end. With a single page or
  // none, the first press already does.
  function move(action: Action) {
    if (currentPage < pageCount - 1) goTo(currentPage + 1, action);
    else onEndReached(ReachEndOriginType.Press);
  }

  // The overrides follow the spread, so a `testID` given in `mainButton` is replaced. The app's
  // `onPress` runs first, and then the page turns.
  const main = mainButton && {
    ...mainButton,
    testID: testIDOf('mainButton'),
    onPress() {
      mainButton.onPress?.(actionType.MainButton);
      move(actionType.MainButton);
    },
  };
  // The secondary button needs a label to appear, and only calls its handler, without turning a
  // page. "box-none" lets touches beside the buttons reach the pages underneath.
  const centeredFooter = (
    <View center pointerEvents="box-none" style={styles.footer}>
      {main && <Button {...main} />}
      {secondaryButton?.label ? (
        <Button
          {...secondaryButton}
          testID={testIDOf('secondaryButton')}
          onPress={() => secondaryButton.onPress?.(actionType.SecondaryButton)}
          style={[main && styles.belowMain, secondaryButton.style]}
        />
      ) : null}
    </View>
  );
  // A `mainButton` with neither label nor icon is replaced by the round button too. Presses then
  // call `onNextPress`, and not the handler in `mainButton`.
  const footer = (
    <View row centerV spread pointerEvents="box-none" style={[styles.footer, styles.footerWithDots]}>
      <PageControl
        numOfPages={pageCount}
        currentPage={currentPage}
        color={props.pageControlColor ?? themeColor}
        inactiveColor={pageControlInactiveColor}
        size={8}
        spacing={10}
        growCurrent
        onDotPress={(page) => goTo(page, actionType.PageConstrol)}
        testID={testIDOf('pageControll')}
      />
      {main && (main.label || main.iconSource !== undefined) ? (
        <Button {...main} style={[styles.atEnd, main.style]} />
      ) : (
        <Button
          round
          size="medium"
          iconSource={Constants.isIOS ? Assets.icons.general.chevronRight : Assets.icons.general.next}
          iconStyle={{ transform: [{ scaleX: Constants.isRTL ? -1 : 1 }] }}
          color={Colors.white}
          backgroundColor={Colors.primary}
          accessibilityLabel={uiI18n.i18n('SlideShow.NEXT')}
          testID={testIDOf('nextButton')}
          onPress={() => {
            props.onNextPress?.(actionType.NextButton);
            move(actionType.NextButton);
          }}
          style={styles.atEnd}
        />
      )}
    </View>
  );

  // Later siblings are drawn on top: first the picture, then the pages, the overlay and the
  // footer. The picture lies outside the safe area's view, so it also covers the area behind a
  // notch.
  return (
    <View flex testID={testID} style={{ backgroundColor }}>
      {backgroundImage ? (
        <Image source={{ uri: backgroundImage }} resizeMode="cover" style={styles.background} />
      ) : null}
      <View flex useSafeArea>
        {/* Absolutely positioned children ignore the safe area's padding, so they need a view inside it. */}
        <View flex>
          <Carousel ref={carousel} onChangePage={changePage} onScroll={onScroll} containerStyle={styles.carousel}>
            {children}
          </Carousel>
          <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
            {overlayView}
          </View>
          {centerFooter ? centeredFooter : footer}
        </View>
      </View>
    </View>
  );
}
SlideShowView.displayName = 'SlideShow';
SlideShowView.ReachEndOriginType = ReachEndOriginType;
SlideShowView.actionType = actionType;

/** A full-screen carousel with buttons, for introductions. */
export const SlideShow = asBaseComponent(SlideShowView);

/**
 * The footer is positioned absolutely, so it takes no height from the pages. `start` and `end`
 * swap sides in right-to-left layouts.
 */
const styles = createStyles(() => ({
  background: { position: 'absolute', width: '100%', height: '100%' },
  carousel: { flex: 1 },
  footer: { position: 'absolute', bottom: Spacings.s8, start: 0, end: 0 },
  footerWithDots: { paddingStart: 40, gap: Spacings.s4 },
  atEnd: { marginEnd: 28 },
  belowMain: { marginTop: 20 },
}));
