import { Colors, ThemeManager, type ThemeProps, type ThemeScope } from '@vop/controls';
import { memoize } from 'es-toolkit';

/** The theme id of the dark theme; every other id is a business's. */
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

/** As a business's colour may be pale: white text can be read on this one, and this one on white. */
const getReadable = memoize((color: string) => Colors.getReadable(Colors.white, color));

/**
 * The colour of a component's accent. For a component that does not ask for the business's colour, or has none in
 * scope, it is `fallback`; `unthemed` replaces that for those that do not ask. Both may be `null`, for no colour.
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
  /** Changes when, and only when, the theme's colours do. */
  getThemeHash: (themeId?: string): string => (themeId === DARK ? DARK : getPrimaryColorById(themeId)),
};
