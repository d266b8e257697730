/*
 * Lays out a list of colors as swatches in wrapping rows and lets the user choose one through a
 * radio group. The value is first matched to an entry of `colors`, because a swatch stands in the
 * group under its own color string. A choice travels back through the group to `onValueChange`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors } from '../foundation/tokens.ts';
import { ColorSwatch } from './ColorSwatch.tsx';
import { RadioGroup } from './RadioGroup.tsx';
import { View } from './View.tsx';

export interface ColorPaletteProps extends ThemeProps {
  /**
   * Must not hold the same string twice, since the string is the React key of its swatch.
   */
  colors: readonly string[];
  /**
   * Left out, the group gets undefined; a color that matches no entry becomes null, so the two
   * cases stay distinct.
   */
  value?: string;
  onValueChange?(color: string): void;
  /** The maximum width. */
  containerWidth?: number;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Shown after the last color. */
  children?: ReactNode;
}

function ColorPaletteView(props: ColorPaletteProps) {
  const { colors, value, onValueChange, containerWidth, accessibilityLabel, style, testID, children } = props;
  return (
    <View testID={testID} style={[styles.rows, { maxWidth: containerWidth }, style]}>
      <RadioGroup
        accessibilityLabel={accessibilityLabel}
        value={value === undefined ? undefined : (colors.find((color) => Colors.areEqual(color, value)) ?? null)}
        onValueChange={onValueChange}
        style={styles.group}
      >
        {colors.map((color) => (
          <ColorSwatch key={color} color={color} />
        ))}
      </RadioGroup>
      {children}
    </View>
  );
}
ColorPaletteView.displayName = 'ColorPalette';

/** Rows of colors to choose from. */
export const ColorPalette = asBaseComponent(ColorPaletteView);

const styles = StyleSheet.create({
  rows: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  // Puts the colors and the children in the same rows.
  group: { display: 'contents' },
});
