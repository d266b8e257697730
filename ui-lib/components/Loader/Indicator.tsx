/*
 * Draws a loader of a given pixel size: a Lottie animation, with an optional line of text below
 * it. The size picks both the animation file and the text style, while the type decides between an
 * endless loop and a ring that follows `progress`. The animation and label are built once and then
 * placed in one of two wrappers, with or without a white circle.
 */
import { Assets, Colors, Constants, extractAccessibilityProps, Text, Typography, View } from '@vop/controls';
import { omitBy } from 'es-toolkit';
import type { StyleProp, TextStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { LottieAnimation, type LottieAnimationProps } from '../LottieAnimation/LottieAnimation.tsx';

/** A spinner, or a ring that shows the progress. */
export const LoaderType = { INDETERMINATE: 'indeterminate', PROGRESS: 'progress' } as const;
export type LoaderType = (typeof LoaderType)[keyof typeof LoaderType];

export type IndicatorProps = Omit<LottieAnimationProps, 'source' | 'ref' | 'width' | 'height'> & {
  pixels: number;
  type: LoaderType;
  /** Draws a white circle behind the animation. */
  showBackground?: boolean;
  /** One line of text below the animation. */
  message?: string;
  labelStyle?: StyleProp<TextStyle>;
};

/** Smaller animations have relatively thicker lines. */
function templateFor(pixels: number, isProgress: boolean) {
  // 24 pixels still count as small and 40 as medium, while 48 and more use the template without a
  // suffix. So 40 with progress gives `loaderProgressMedium`.
  const size = pixels <= 24 ? 'Small' : pixels < 48 ? 'Medium' : '';
  return Assets.animations[`loader${isProgress ? 'Progress' : 'Pending'}${size}`];
}

function twoColors(color: IndicatorProps['color']) {
  if (!color) return undefined;
  // A single color, as a string or a one-element array, is paired with `dark60`. Without a color
  // the result is undefined rather than a pair.
  const [main, second] = typeof color === 'string' ? [color] : color;
  return [main, second || Colors.dark60];
}

export function Indicator(props: IndicatorProps) {
  const { pixels, type, progress, color, showBackground, message, labelStyle, testID, ...others } = props;
  const isProgress = type === LoaderType.PROGRESS;
  const accessibility = extractAccessibilityProps(others);

  // A spinner gets a fixed progress of 1, whatever the caller passes. Accessibility props are left
  // out here, so that they don't end up on the animation inside the wrapper.
  const animation = (
    <LottieAnimation
      source={templateFor(pixels, isProgress)}
      loop={!isProgress}
      progress={isProgress ? progress : 1}
      color={twoColors(color)}
      {...omitBy(others, (_, name) => name in accessibility)}
      testID={testID && `${testID}.animation`}
      width={pixels}
      height={pixels}
    />
  );
  // The limit is exclusive: a loader of 40 pixels has the normal text, one of 24 the small text.
  const label = message ? (
    <Text numberOfLines={1} style={[pixels < 40 ? styles.smallMessage : styles.message, labelStyle]}>
      {message}
    </Text>
  ) : null;

  if (showBackground) {
    return (
      <View flex center testID={testID}>
        <View center style={[styles.circle, { width: pixels + 12, height: pixels + 12 }]}>
          {animation}
        </View>
        {label}
      </View>
    );
  }
  // The caller's accessibility props come last, so an explicit label wins over the message. An
  // empty message falls back to the translated label.
  return (
    <View
      center
      testID={testID}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={message || uiI18n.i18n('Loader.ACCESSIBILITY_LABEL')}
      {...accessibility}
    >
      {animation}
      {label}
    </View>
  );
}

const styles = createStyles(() => ({
  circle: {
    borderRadius: 999,
    backgroundColor: Colors.white,
    shadowColor: Colors.dark10,
    shadowOpacity: 0.3,
    shadowRadius: 1,
    shadowOffset: { width: 0, height: 0 },
    elevation: 2,
  },
  message: { ...Typography.body, color: Colors.dark10, marginTop: Constants.isIOS ? 18 : 16 },
  smallMessage: { ...Typography.bodySmall, color: Colors.dark10, marginTop: 12 },
}));
