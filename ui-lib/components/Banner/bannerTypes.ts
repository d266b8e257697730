/*
 * Defines the banner's message types and press actions, and turns a message type into colors.
 * `getBannerColors` is the way in: it takes a palette from the table, or derives one from a custom
 * color, and then adapts the button color to the background. The palettes are functions, so
 * `Colors` is read at each call and not when the module loads.
 */
import { Colors } from '@vop/controls';

export const BannerMessageType = {
  MINOR: 'minor',
  MEDIUM: 'medium',
  MAJOR: 'major',
  CRITICAL: 'critical',
  PREMIUM: 'premium',
  FORKO: 'forko',
  STAMO: 'stamo',
  /** @deprecated Use `MAJOR`. */
  WARNING: 'warning',
  /** @deprecated Use `CRITICAL`. */
  ERROR: 'error',
} as const;
/**
 * The union of the values above, so a plain `'major'` is accepted as well as the constant.
 */
export type BannerMessageType = (typeof BannerMessageType)[keyof typeof BannerMessageType];

/** The part of the banner that was pressed. */
export const BannerActionType = {
  DISMISS: 'dismiss',
  NEXT: 'next',
  BUTTON_PRESS: 'buttonPress',
  BANNER: 'banner',
} as const;
export type BannerActionType = (typeof BannerActionType)[keyof typeof BannerActionType];

export interface BannerColors {
  background: string;
  /**
   * Fills the action button, or colors its text if it is a link.
   */
  button: string;
  /**
   * Tints the icon and the chevron.
   */
  icon: string;
}

const medium = (): BannerColors => ({
  background: Colors.getColorTint(Colors.primary, 80),
  button: Colors.primary,
  icon: Colors.getColorTint(Colors.primary, 30),
});
const major = (): BannerColors => ({ background: Colors.yellow70, button: Colors.yellow30, icon: Colors.yellow10 });
const critical = (): BannerColors => ({ background: Colors.red80, button: Colors.red30, icon: Colors.red20 });
/**
 * Looks the colors up by name: `premium` reads `premium80` and `premium30`. A new plan needs both
 * shades in `Colors`.
 */
const planColors = (plan: 'premium' | 'forko' | 'stamo') => (): BannerColors => ({
  background: Colors[`${plan}80`],
  button: Colors[`${plan}30`],
  icon: Colors[`${plan}30`],
});

/**
 * The `Record` type makes a message type without a palette a compile error.
 */
const byType: Record<BannerMessageType, (themeColor: string) => BannerColors> = {
  minor: (themeColor) => ({ background: Colors.grey70, button: themeColor, icon: Colors.grey20 }),
  medium,
  major,
  critical,
  premium: planColors('premium'),
  forko: planColors('forko'),
  stamo: planColors('stamo'),
  warning: major,
  error: critical,
};

/**
 * A non-empty `color` wins over the message type. Without either, or with a type that isn't in the
 * table, the result is the `medium` palette.
 */
export function getBannerColors(messageType: BannerMessageType | undefined, color: string | undefined, theme: string) {
  const colors = color
    ? { background: Colors.getColorTint(color, 80), button: color, icon: color }
    : (byType[messageType ?? BannerMessageType.MEDIUM] ?? medium)(theme);
  // Done last so that it covers custom colors too. The icon color is left as it was chosen.
  return { ...colors, button: Colors.getReadable(colors.background, colors.button) };
}
