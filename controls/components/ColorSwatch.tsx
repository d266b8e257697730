/*
 * Draws a color as a round patch that behaves as a radio button, with an optional label beside it.
 * The props pass through `useRadio`, which tells whether the swatch is selected and returns the
 * props to draw with.
 */
import { StyleSheet } from 'react-native';
import { toHex } from '../foundation/anyColor.ts';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { contrastColor, keepColors } from '../foundation/contrast.ts';
import { Colors } from '../foundation/tokens.ts';
import checkmark from '../pictures/checkmark.svg';
import { Image } from './Image.tsx';
import type { RadioButtonProps } from './RadioButton.tsx';
import { useRadio } from './RadioGroup.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

/**
 * Shared with the color picker, whose add button has to match the swatches.
 */
export const SWATCH_SIZE = 40;

export type ColorSwatchProps = Omit<RadioButtonProps, 'color'> & {
  /** Also the default for `value`. */
  color: string;
};

function ColorSwatchView(props: ColorSwatchProps) {
  // Without a `value`, the color string itself identifies the swatch in its group. `ColorPalette`
  // relies on this when it gives the group an entry of its list.
  const { isSelected, radio } = useRadio({ ...props, value: props.value ?? props.color });
  // Takes out what must not reach the touchable. The rest is spread after the default
  // accessibility label, so a label among these props replaces it.
  const { color, label, useCustomTheme: _, containerStyle, ...touchable } = radio;
  // Without a label, a swatch for '#2f5d50' gets the accessible name '#2F5D50'.
  const code = toHex(color);
  return (
    <TouchableOpacity
      accessibilityLabel={label ?? code.toUpperCase()}
      {...touchable}
      style={[styles.row, props.disabled && styles.disabled, containerStyle]}
    >
      <View style={[styles.patch, { backgroundColor: color }]}>
        {isSelected && <Image source={checkmark} tintColor={Colors.getReadable(code, Colors.white, Colors.grey10)} />}
      </View>
      {label ? <Text style={styles.label}>{label}</Text> : null}
    </TouchableOpacity>
  );
}
ColorSwatchView.displayName = 'ColorSwatch';

/** A selectable color. Behaves like a radio button. */
export const ColorSwatch = asBaseComponent(ColorSwatchView);

/**
 * `flexShrink` lets a long label wrap beside the patch instead of running out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  disabled: { opacity: 0.4 },
  patch: {
    width: SWATCH_SIZE,
    height: SWATCH_SIZE,
    borderRadius: SWATCH_SIZE / 2,
    // An outline, so that white is visible on a white page.
    borderWidth: 1,
    borderColor: contrastColor('rgba(0, 0, 0, 0.25)'),
    alignItems: 'center',
    justifyContent: 'center',
    ...keepColors,
  },
  label: { flexShrink: 1, marginStart: 12 },
});
