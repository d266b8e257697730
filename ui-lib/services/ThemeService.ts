import { Colors, ThemeManager, type ThemeProps, type ThemeScope } from '@vop/controls';
import { memoize } from 'es-toolkit';

/** The id of the dark theme. All other theme ids are business ids. */
const DARK = 'dark';

declare module '@vop/controls' {
  interface ThemeProps {
    useDarkTheme?: boolean;
  }
}

type BusinessThemes = Record<string, { primaryColor?: string } | undefined>;

function businessColor(themeId: string | undefined): string | undefined {
  const themes = ThemeManager.getItem('themes') as BusinessThemes | undefined;
  return themeId !== undefined && themes && Object.hasOwn(themes, themeId) ? themes[themeId]?.primaryColor : undefined;
}

/** Darkens a business's color until it has enough contrast with white, as text and as background. */
const getReadable = memoize((color: string) => Colors.getReadable(Colors.white, color));

/**
 * A component's accent color. `fallback` replaces the color of a missing theme. Components that don't use a theme get
 * `unthemed`, or `fallback` if it isn't given. Both may be null, for no color.
 */
function getThemeColor(props: ThemeProps, scope: ThemeScope): string;
function getThemeColor<F extends string | null>(props: ThemeProps, scope: ThemeScope, fallback: F): string | F;
function getThemeColor<U extends string | null>(
  props: ThemeProps,
  scope: ThemeScope,
  fallback: undefined,
  unthemed: U,
): string | U;
function getThemeColor(
  props: ThemeProps,
  scope: ThemeScope,
  fallback: string | null = Colors.primary,
  unthemed = fallback,
): string | null {
  if (!props.useCustomTheme) return unthemed;
  const color = businessColor(scope.themeId);
  return color === undefined ? fallback : getReadable(color);
}

const getPrimaryColorById = (themeId?: string): string => businessColor(themeId) ?? Colors.primary;

export const ThemeService = {
  getThemeColor,
  shouldUseDarkTheme: ({ useDarkTheme }: ThemeProps, scope: ThemeScope): boolean =>
    useDarkTheme ?? scope.themeId === DARK,
  getPrimaryColor: (scope: ThemeScope): string => getPrimaryColorById(scope.themeId),
  getPrimaryColorById,
  /** Changes whenever the theme's colors change. */
  getThemeHash: (themeId?: string): string => (themeId === DARK ? DARK : getPrimaryColorById(themeId)),
};
