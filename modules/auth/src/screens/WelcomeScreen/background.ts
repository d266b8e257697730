/*
 * Translates the welcome screen's style into separate values for drawing. A colour is either plain
 * or a gradient and an image either full-screen or anchored, so at most one value of each pair is
 * set.
 */
import type { ImageStyle, ViewStyle } from 'react-native';
import type { AnchoredImage, AuthConfig, Gradient } from '../../config/AuthConfig.ts';

type WelcomeStyle = AuthConfig['welcomeScreen']['style'];

/**
 * Applies when the opacity is undefined: a configured 0 stays 0.
 */
const DEFAULT_OPACITY = 0.6;

/**
 * The null check comes before `in`, which throws on null.
 */
const isGradient = (value: unknown): value is Gradient =>
  typeof value === 'object' && value !== null && 'colors' in value;
/**
 * Without an image `typeof` gives 'undefined', so `in` is not reached.
 */
const isAnchored = (image: WelcomeStyle['backgroundImage']): image is AnchoredImage =>
  typeof image === 'object' && 'source' in image;

export const isBackgroundOpacityGradient = isGradient;

function anchor({ source, resizeConfig, anchoring }: AnchoredImage) {
  const container: ViewStyle = { flex: 1, justifyContent: anchoring?.verticalAlignmet ?? 'flex-end' };
  // `resizeConfig` is spread in the middle: it can replace `position`, but not `alignSelf`.
  const image: ImageStyle = {
    position: 'absolute',
    ...resizeConfig,
    alignSelf: anchoring?.horizontalAlignment ?? 'flex-end',
  };
  return { backgroundImageSource: source, style: { container, image } };
}

/** What lies behind the welcome screen, out of the many forms in which an app can say it. */
export function resolveWelcomeBackground(style: WelcomeStyle = {}) {
  const { backgroundColor, backgroundImage, backgroundImageOverlayOpacity = DEFAULT_OPACITY } = style;
  return {
    containerColor: isGradient(backgroundColor) ? undefined : backgroundColor,
    gradientConfig: isGradient(backgroundColor) ? backgroundColor : undefined,
    fullScreenImageSource: isAnchored(backgroundImage) ? undefined : backgroundImage,
    anchorImageConfig: isAnchored(backgroundImage) ? anchor(backgroundImage) : undefined,
    backgroundImageOverlayOpacity,
  };
}
