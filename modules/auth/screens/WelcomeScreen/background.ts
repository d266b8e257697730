/*
 * Turns the configured background into separate options for a plain color, a gradient, a
 * full-screen image and an anchored image, and picks text colors that stand out from a plain
 * surface.
 */
import type { AnchoredImage, AuthConfig, Gradient } from '@vop/sign-in-kit';
import { Colors } from '@vop/ui-lib';
import type { ImageStyle, ViewStyle } from 'react-native';

type WelcomeStyle = AuthConfig['welcomeScreen']['style'];

const DEFAULT_OPACITY = 0.6;

/**
 * `typeof null` is also `object`, so null is excluded before `in`, which would throw on it.
 */
export const isGradient = (value: unknown): value is Gradient =>
  typeof value === 'object' && value !== null && 'colors' in value;
const isAnchored = (image: WelcomeStyle['backgroundImage']): image is AnchoredImage =>
  typeof image === 'object' && 'source' in image;

/**
 * `resizeConfig` can replace the position and the width, but not `alignSelf`, which is set after
 * it.
 */
function anchor({ source, resizeConfig, anchoring }: AnchoredImage) {
  const container: ViewStyle = { flex: 1, justifyContent: anchoring?.verticalAlignmet ?? 'flex-end' };
  const image: ImageStyle = {
    position: 'absolute',
    // The picture's own width would override `aspectRatio`.
    width: 'auto',
    ...resizeConfig,
    alignSelf: anchoring?.horizontalAlignment ?? 'flex-end',
  };
  return { backgroundImageSource: source, style: { container, image } };
}

/** Converts the background options of an app's configuration to what the screen renders. */
export function resolveWelcomeBackground(style: WelcomeStyle = {}) {
  // The default only replaces undefined, so a configured opacity of 0 stays 0.
  const { backgroundColor, backgroundImage, backgroundImageOverlayOpacity = DEFAULT_OPACITY } = style;
  return {
    containerColor: isGradient(backgroundColor) ? undefined : backgroundColor,
    gradientConfig: isGradient(backgroundColor) ? backgroundColor : undefined,
    fullScreenImageSource: isAnchored(backgroundImage) ? undefined : backgroundImage,
    anchorImageConfig: isAnchored(backgroundImage) ? anchor(backgroundImage) : undefined,
    backgroundImageOverlayOpacity,
  };
}

/** Returns a darker color if the given one isn't readable on the surface. */
export function readableOn(surface: WelcomeStyle['backgroundColor'], color?: string): string | undefined {
  // Gradients and missing surfaces offer no single color to compare with.
  if (!color || typeof surface !== 'string') return color;
  // The candidates run from the color itself over its tint to grey. White on `#5DB57D` ends at
  // `grey10`.
  return Colors.getReadable(surface, color, Colors.getColorTint(color, 20), Colors.grey10);
}
