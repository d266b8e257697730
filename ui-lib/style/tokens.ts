import { Constants, loadTokens } from '@vop/controls';
import { device } from '@vop/platform';
import type { ImageStyle, StyleSheet, TextStyle, ViewStyle } from 'react-native';
import { uiI18n } from '../strings/index.ts';
import { type Palette, PaletteColors } from './colors.ts';
import { shadows } from './shadows.ts';
import { buildSpacings, type SpacingScale } from './spacings.ts';
import { buildTypography, type TypographyTable } from './typography.ts';

type ShadowTable = typeof shadows;

declare module '@vop/controls' {
  interface ColorTokens extends Palette {}
  interface TypographyTokens extends TypographyTable {}
  interface SpacingTokens extends SpacingScale {}
  interface ShadowTokens extends ShadowTable {}
}

let loads = 0;

function currentTypography() {
  const { isIOS, isSmallScreen, isTablet } = Constants;
  const { fontScale, osVersion } = device;
  return buildTypography({ isIOS, isSmallScreen, isTablet, fontScale, osVersion, locale: uiI18n.getLocale() });
}

/** Puts the library's values into the holders `Colors`, `Typography`, `Spacings` and `Shadows`. */
export function loadStyleTokens() {
  loadTokens({ colors: PaletteColors, typography: currentTypography(), spacings: buildSpacings(), shadows });
  loads++;
}

/** Some languages need another typeface, and the language is known only after the tokens are first needed. */
export function reloadTypography() {
  loadTokens({ typography: currentTypography() });
  loads++;
}

type NamedStyles<T> = StyleSheet.NamedStyles<T> | Record<string, ViewStyle | TextStyle | ImageStyle>;

/**
 * A component's styles, made from the tokens when one is first read and again after the tokens have changed. A plain
 * `StyleSheet.create` would read them while its module loads, when there are none yet.
 *
 *     const styles = createStyles(() => ({ title: { ...Typography.heading, marginTop: Spacings.s2 } }));
 *     <Text style={styles.title} />
 */
export function createStyles<T extends NamedStyles<T>>(build: () => T & NamedStyles<any>): T {
  let styles: T;
  let builtAt = -1;
  return new Proxy({} as T, {
    get(_, name) {
      if (builtAt !== loads) {
        styles = build();
        builtAt = loads;
      }
      return styles[name as keyof T];
    },
  });
}
