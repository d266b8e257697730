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

let version = 0;

function currentTypography() {
  const { isIOS, isSmallScreen, isTablet } = Constants;
  const { fontScale, osVersion } = device;
  return buildTypography({ isIOS, isSmallScreen, isTablet, fontScale, osVersion, locale: uiI18n.getLocale() });
}

/** Fills `Colors`, `Typography`, `Spacings` and `Shadows` with the library's values. */
export function loadStyleTokens() {
  loadTokens({ colors: PaletteColors, typography: currentTypography(), spacings: buildSpacings(), shadows });
  version++;
}

/** Some languages need another font, and the language isn't known yet when the tokens are first loaded. */
export function reloadTypography() {
  loadTokens({ typography: currentTypography() });
  version++;
}

type NamedStyles<T> = StyleSheet.NamedStyles<T> | Record<string, ViewStyle | TextStyle | ImageStyle>;

/**
 * Creates styles from tokens when they are first read, and again after the tokens have changed. `StyleSheet.create`
 * would read the tokens while the module loads, before they are filled.
 *
 *     const styles = createStyles(() => ({ title: { ...Typography.heading, marginTop: Spacings.s2 } }));
 *     <Text style={styles.title} />
 */
export function createStyles<T extends NamedStyles<T>>(build: () => T & NamedStyles<any>): T {
  let styles: T;
  let builtVersion = -1;
  return new Proxy({} as T, {
    get(_, name) {
      if (builtVersion !== version) {
        styles = build();
        builtVersion = version;
      }
      return styles[name as keyof T];
    },
  });
}
