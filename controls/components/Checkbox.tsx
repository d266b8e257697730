/*
 * Draws a square box and an optional label inside one touchable row, so pressing the label toggles
 * as well. It keeps no state: a press only calls `onValueChange` with the opposite of `value`. One
 * fill color sets the border, the background when checked and, unless `iconColor` is given, the
 * contrast color of the checkmark.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { BorderRadiuses, Colors } from '../foundation/tokens.ts';
import checkmark from '../pictures/checkmark.svg';
import { Image } from './Image.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

/**
 * Callers can't pass `onPress`, because the row uses it to turn a press into `onValueChange`.
 */
export type CheckboxProps = Omit<TouchableOpacityProps, 'onPress'> & {
  value?: boolean;
  onValueChange?(value: boolean): void;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  color?: string | null;
  iconColor?: string | null;
  /** Only used by theme presets: a white checkbox for dark backgrounds. */
  lightTheme?: boolean;
  /** The style of the square box. */
  style?: StyleProp<ViewStyle>;
  /** The style of the row that contains the box and the label. */
  containerStyle?: StyleProp<ViewStyle>;
};

/** Always shows `value`, so the caller has to update it. */
function CheckboxView(props: CheckboxProps) {
  // The two theme props are picked out here so that they don't reach the touchable with the rest.
  const {
    value = false,
    onValueChange,
    label,
    labelStyle,
    disabled,
    color,
    iconColor,
    backgroundColor,
    useCustomTheme: _,
    lightTheme: _light,
    style,
    containerStyle,
    ...touchable
  } = props;
  // Disabled wins over a custom color. `color` may be null as well as undefined, and both fall
  // back to the primary color.
  const fill = disabled ? Colors.grey50 : (color ?? Colors.primary);
  const textColor = disabled ? Colors.white : Colors.getReadable(fill, Colors.white, Colors.grey10);
  // The caller's props can replace the role and the checked state, but `disabled`, `onPress` and
  // `style` come after them and stay under the checkbox's control.
  return (
    <TouchableOpacity
      role="checkbox"
      aria-checked={value}
      {...touchable}
      disabled={disabled}
      onPress={() => onValueChange?.(!value)}
      style={[styles.row, containerStyle]}
    >
      <View
        style={[
          styles.box,
          { borderColor: fill, backgroundColor: value ? fill : (backgroundColor ?? undefined) },
          style,
        ]}
      >
        {value && <Image source={checkmark} tintColor={iconColor ?? textColor} style={styles.icon} />}
      </View>
      {label ? <Text style={[styles.label, labelStyle]}>{label}</Text> : null}
    </TouchableOpacity>
  );
}
CheckboxView.displayName = 'Checkbox';

export const Checkbox = asBaseComponent(CheckboxView);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: {
    width: 24,
    height: 24,
    borderWidth: 2,
    borderRadius: BorderRadiuses.br10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 18, height: 18 },
  label: { flexShrink: 1, marginStart: 12 },
});
