/*
 * Draws a ring, a dot inside it when selected, and an optional label, all within one touchable.
 * `useRadio` works out the selection from the surrounding group or from `selected`, and returns
 * the touchable's props, including the role and the press handler. The component takes out the
 * props that it uses for drawing and spreads the rest.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { contrastColor } from '../foundation/contrast.ts';
import { Colors } from '../foundation/tokens.ts';
import { type RadioProps, useRadio } from './RadioGroup.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

export type RadioButtonProps = TouchableOpacityProps &
  RadioProps & {
    label?: string;
    color?: string | null;
    /**
     * Applied after the row's own style, so it can override it.
     */
    containerStyle?: StyleProp<ViewStyle>;
  };

function RadioButtonView(props: RadioButtonProps) {
  const { isSelected, radio } = useRadio(props);
  const { label, color, useCustomTheme: _, containerStyle, ...touchable } = radio;
  // Being disabled wins over a custom color. `null` falls back to the primary color, just like
  // undefined.
  const accentColor = props.disabled ? Colors.grey50 : (color ?? Colors.primary);
  return (
    <TouchableOpacity {...touchable} style={[styles.row, containerStyle]}>
      <View style={[styles.ring, { borderColor: accentColor }]}>
        {isSelected && <View style={[styles.dot, { backgroundColor: contrastColor(accentColor) }]} />}
      </View>
      {label ? (
        <Text color={props.disabled ? Colors.grey50 : undefined} style={styles.label}>
          {label}
        </Text>
      ) : null}
    </TouchableOpacity>
  );
}
RadioButtonView.displayName = 'RadioButton';

export const RadioButton = asBaseComponent(RadioButtonView);

/**
 * The 2 wide border leaves 20 of the ring's 24 inside, so the centered dot of 12 has a gap of 4 on
 * each side.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  ring: { width: 24, height: 24, borderRadius: 12, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 12, height: 12, borderRadius: 6 },
  label: { flexShrink: 1, marginStart: 12 },
});
