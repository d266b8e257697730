/*
 * Lays out a full page from a picture or animation, a text block, buttons and a disclaimer. The
 * pieces are put together once as `content` and then placed in one of two frames: a scroll view on
 * phones in landscape, otherwise a plain view that fills the page. Flags derived from the props,
 * the device and its orientation decide on centering, spacing and insets, and both the pieces and
 * the frame depend on them. The image, text and button components receive the whole props object,
 * with single props replaced where the page needs its own value.
 */
import { Constants, Spacings, Typography, useInsets, View } from '@vop/controls';
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { useOrientation } from '../../style/dimensions.ts';
import { createStyles } from '../../style/tokens.ts';
import { LottieAnimation, type LottieAnimationProps } from '../LottieAnimation/LottieAnimation.tsx';
import { StateActions, type StateActionsProps } from './StateActions.tsx';
import { StateContent, type StateContentProps } from './StateContent.tsx';
import { StateImage, type StateImageProps } from './StateImage.tsx';

/**
 * `style` is left out of the content's props because here it belongs to the page. The content gets
 * `contentStyle` in its place.
 */
export type StateScreenProps = Partial<StateImageProps> &
  Omit<StateContentProps, 'style'> &
  StateActionsProps & {
    /** Fills the upper part of the page with the picture. */
    withCoverImage?: boolean;
    /**
     * Has no effect without `withCoverImage`. On a page that doesn't scroll, the cover's
     * `maxHeight` still applies, so '80%' ends up as 70%.
     */
    coverImageHeight?: ViewStyle['height'];
    animation?: LottieAnimationProps;
    contentStyle?: StyleProp<ViewStyle>;
    /** Shown at the bottom of the page. */
    disclaimer?: ReactNode;
    /** Aligns the content with the top instead of centering it. */
    alignTop?: boolean;
    style?: StyleProp<ViewStyle>;
    /** Shown below the buttons. */
    children?: ReactNode;
  };

/** A full page for a state: empty, done or failed. */
export function StateScreen(props: StateScreenProps) {
  const { imageSource, animation, titleStyle, contentStyle, withCoverImage = false, alignTop, disclaimer } = props;
  const { coverImageHeight = Constants.isTablet ? '60%' : '50%', backgroundColor, style, testID, children } = props;
  const hasPicture = imageSource != null;
  // In landscape, the page doesn't fit on phones.
  const isScrolling = useOrientation() === 'landscape' && !Constants.isTablet;
  // Centering needs a page of fixed height without a cover, so it is off as soon as the page
  // scrolls.
  const isCentered = !isScrolling && !withCoverImage && !alignTop;
  const { top, bottom, left, right } = useInsets();

  // On a centered page with a disclaimer, the empty view above and the disclaimer below both grow
  // from a basis of 0. If the page is 800 high and the content 300, each gets 250 and the content
  // sits in the middle. A disclaimer that needs 300 leaves only 200 above.
  const content = (
    <>
      {alignTop && <View style={styles.topSpace} />}
      {isCentered && disclaimer && <View style={styles.space} />}
      {hasPicture && (
        <View
          style={
            withCoverImage
              ? [
                  styles.cover,
                  { height: coverImageHeight },
                  isScrolling && { flexShrink: 0, marginLeft: -left, marginRight: -right },
                ]
              : styles.picture
          }
        >
          <StateImage {...props} imageSource={imageSource} />
        </View>
      )}
      {animation && <LottieAnimation {...animation} style={styles.animation} />}
      <View style={withCoverImage && styles.rest}>
        <StateContent
          {...props}
          titleStyle={[!hasPicture && !animation && Typography.bodyBold, titleStyle]}
          style={contentStyle}
        />
        <StateActions {...props} />
      </View>
      {children}
      {disclaimer && (
        <View
          style={[
            styles.disclaimer,
            isCentered && styles.space,
            withCoverImage && !isScrolling && { paddingBottom: bottom },
          ]}
        >
          {disclaimer}
        </View>
      )}
    </>
  );

  // The insets become padding inside the scroll view. A cover has to reach the edges, so the top
  // padding is 0 and negative margins cancel the side padding: with a left inset of 44, the
  // padding of 44 and the margin of -44 add up to 0.
  if (isScrolling) {
    return (
      <ScrollView
        testID={testID}
        showsVerticalScrollIndicator={false}
        style={[style, { backgroundColor }]}
        contentContainerStyle={[
          styles.scrolled,
          { paddingTop: withCoverImage ? 0 : top, paddingBottom: bottom, paddingLeft: left, paddingRight: right },
        ]}
      >
        {content}
      </ScrollView>
    );
  }
  // With a cover, the safe area is off so that the picture can reach the top edge. The disclaimer
  // then adds the bottom inset itself.
  return (
    <View
      flex
      centerH
      centerV={isCentered}
      useSafeArea={!withCoverImage}
      testID={testID}
      style={[style, { backgroundColor }]}
    >
      {content}
    </View>
  );
}
StateScreen.displayName = 'StateScreen';
StateScreen.Image = StateImage;
StateScreen.Content = StateContent;
StateScreen.Actions = StateActions;

const styles = createStyles(() => ({
  topSpace: { height: Spacings.s10 },
  picture: { flexShrink: 1 },
  cover: { alignSelf: 'stretch', flexShrink: 1, maxHeight: '70%', justifyContent: 'flex-end', overflow: 'hidden' },
  animation: { alignSelf: 'center' },
  rest: { flexGrow: 1 },
  scrolled: { flexGrow: 1 },
  disclaimer: { marginTop: 'auto', alignSelf: 'stretch' },
  // Above the content and around the disclaimer, this centers the content on the page. If there is too little room for
  // that, the disclaimer pushes it up.
  space: { flexGrow: 1, flexBasis: 0, minHeight: 'auto', justifyContent: 'flex-end' },
}));
