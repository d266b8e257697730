/*
 * Holds the label's presets and decides which colors a label gets. `inferPreset` looks for a
 * preset that resembles custom colors, `getColors` turns the preset or the custom colors into the
 * final pair, and `presetWarning` words the advice to use the preset. Presets of apps are kept
 * apart in `appLabelStyles`, because they describe a logo and a box rather than a text color.
 * Colors are read inside functions, at the time of the call, so tokens loaded after the import
 * still count.
 */
import { Assets, Colors, type ColorTokens } from '@vop/controls';

export const presets = {
  GENERAL: 'general',
  PRIMARY: 'primary',
  SUCCESS: 'success',
  CRITICAL: 'critical',
  MAJOR: 'major',
  LIGHT: 'light',
  PREMIUM: 'premium',
  COMMONS: 'commons',
  STEWARD: 'steward',
  WORKOUT: 'workout',
  EATERIES: 'eateries',
} as const;

export type LabelPreset = (typeof presets)[keyof typeof presets];

export interface LabelColors {
  color?: string;
  backgroundColor?: string;
}

const tokens = (...names: (keyof ColorTokens)[]) => names.map((name) => Colors[name]);
/**
 * Tints are computed from the current primary color, so a theme that changes it changes the
 * matches too.
 */
const primaryTints = (...levels: number[]) => levels.map((level) => Colors.getColorTint(Colors.primary, level));

/**
 * App presets have no entry here; `getColors` would give them the colors of `general`.
 */
const presetColors: Partial<Record<LabelPreset, () => LabelColors>> = {
  general: () => ({ color: Colors.grey20, backgroundColor: Colors.grey70 }),
  primary: () => ({
    color: Colors.getColorTint(Colors.primary, 30),
    backgroundColor: Colors.getColorTint(Colors.primary, 80),
  }),
  success: () => ({ color: Colors.green10, backgroundColor: Colors.green80 }),
  critical: () => ({ color: Colors.red10, backgroundColor: Colors.red80 }),
  major: () => ({ color: Colors.orange10, backgroundColor: Colors.orange80 }),
  light: () => ({ color: Colors.grey20, backgroundColor: Colors.white }),
  premium: () => ({ color: Colors.white, backgroundColor: Colors.premium30 }),
};

/** Maps custom colors to the preset that looks the same. */
const presetsByColors = (): [LabelPreset, backgrounds: string[], texts: string[]][] => [
  ['primary', primaryTints(80, 70), primaryTints(10, 20, 30)],
  ['success', tokens('green80', 'green70'), tokens('green10', 'green20', 'green30')],
  ['critical', tokens('red80', 'red70'), tokens('red10', 'red20', 'red30')],
  ['major', tokens('orange80', 'orange70'), tokens('orange10', 'orange20', 'orange30')],
  ['general', tokens('grey80', 'grey70', 'grey60'), tokens('grey10', 'grey20')],
];

/**
 * `Colors.areEqual` does the comparison, not `===`, so a match doesn't depend on how the color is
 * written.
 */
const includes = (list: string[], color: string) => list.some((one) => Colors.areEqual(one, color));

/**
 * Both colors are needed, and both must belong to the same preset: green80 with red10 matches
 * nothing. `light` and `premium` aren't in the table, so they are never inferred.
 */
export function inferPreset({ color, backgroundColor }: LabelColors): LabelPreset | undefined {
  if (!color || !backgroundColor) return undefined;
  return presetsByColors().find(
    ([, backgrounds, texts]) => includes(backgrounds, backgroundColor) && includes(texts, color),
  )?.[0];
}

/** The warning for custom colors that match a preset. */
export function presetWarning(preset: LabelPreset, backgroundColor: LabelColors['backgroundColor']): string {
  // Finds the token's name by exact value. A color that is no token, such as a computed tint,
  // leaves the name blank.
  const [token = ''] = Object.entries(Colors).find(([, value]) => value === backgroundColor) ?? [];
  // Upper-casing works because each key of `presets` is its value in capitals, as in `SUCCESS:
  // 'success'`.
  return `Please avoid sending color or backgroundColor to label. For ${token} use 'preset={Label.presets.${preset.toUpperCase()}}' instead.`;
}

/**
 * Custom colors count only without a preset. A background alone gets white text, and a text color
 * alone leaves the background undefined. With neither color nor preset the label looks like
 * `general`.
 */
export function getColors(preset: LabelPreset | undefined, { color, backgroundColor }: LabelColors): LabelColors {
  if (!preset && (color || backgroundColor)) return { color: color ?? Colors.white, backgroundColor };
  return (presetColors[preset ?? 'general'] ?? presetColors.general!)();
}

/**
 * Apart from `logo` and `tintColor`, the fields are applied to the box as styles, so a new field
 * here must be a valid view style or be taken out in `AppLabel`.
 */
export interface AppLabelStyle {
  backgroundColor: string;
  logo: number;
  tintColor?: string;
  width: number;
  borderWidth?: number;
}

/** Presets for the family's apps, with their logos. */
export const appLabelStyles: Partial<Record<LabelPreset, () => AppLabelStyle>> = {
  commons: () => ({
    backgroundColor: Colors.primary,
    logo: Assets.logos.plazoByVopXSmall,
    tintColor: Colors.white,
    width: 88,
  }),
  // The one white box among the apps, hence its border. It sets no tint for the logo.
  steward: () => ({ backgroundColor: Colors.white, logo: Assets.logos.vopXSmall, width: 40, borderWidth: 1 }),
  workout: () => ({
    backgroundColor: Colors.stamo30,
    logo: Assets.logos.stamoByVopXSmall,
    tintColor: Colors.white,
    width: 64,
  }),
  eateries: () => ({
    backgroundColor: Colors.forko30,
    logo: Assets.logos.forkoByVopXSmall,
    tintColor: Colors.white,
    width: 70,
  }),
};
