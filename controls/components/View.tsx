import type { Ref } from 'react';
import { type ViewProps as NativeProps, View as NativeView, StyleSheet } from 'react-native';
import { actionKeys } from '../foundation/keyboard.ts';
import { resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import { SafeArea } from '../foundation/SafeArea.tsx';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { useThemeProps } from '../foundation/useThemeProps.ts';

export type ViewProps = WithModifiers<
  NativeProps &
    ThemeProps & {
      ref?: Ref<NativeView>;
      backgroundColor?: string | null;
      /** Used by theme presets: fills the view with this tint of the theme's color. */
      colorTint?: number;
      /** Keeps the content within the safe area, unless a view around it already does. */
      useSafeArea?: boolean;
      /** Hides the view and its content from screen readers. */
      inaccessible?: boolean;
    }
>;

export function View(props: ViewProps) {
  const { margins, paddings, layout, background, rest } = resolveModifiers(useThemeProps(View, props));
  const { backgroundColor, useSafeArea, inaccessible, style, ...native } = rest;
  const hidden =
    inaccessible ||
    native.accessibilityElementsHidden ||
    native.importantForAccessibility === 'no-hide-descendants' ||
    native['aria-hidden'];
  const Container = useSafeArea ? SafeArea : NativeView;
  return (
    <Container
      {...actionKeys(native)}
      {...native}
      aria-hidden={hidden}
      style={StyleSheet.flatten([layout, paddings, margins, { backgroundColor: backgroundColor ?? background }, style])}
    />
  );
}
View.displayName = 'View';
