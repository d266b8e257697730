import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import { Colors, Typography } from '../foundation/tokens.ts';
import { Image, type ImageSource } from './Image.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';

/** Height of a button, and the room beside its label. */
const SIZES = {
  xSmall: { height: 28, padding: 10 },
  small: { height: 32, padding: 14 },
  medium: { height: 40, padding: 18 },
  large: { height: 48, padding: 24 },
};

export type ButtonSize = keyof typeof SIZES;

export type ButtonProps = WithModifiers<
  TouchableOpacityProps & {
    label?: string;
    labelStyle?: StyleProp<TextStyle>;
    /** The label's colour, and the icon's. */
    color?: string | null;
    size?: ButtonSize;
    iconSource?: ImageSource;
    /** `tintColor` null leaves the picture its own colours. */
    iconStyle?: StyleProp<Omit<ImageStyle, 'tintColor'> & { tintColor?: string | null }>;
    link?: boolean;
    linkColor?: string | null;
    outline?: boolean;
    outlineColor?: string | null;
    outlineWidth?: number;
    disabledBackgroundColor?: string | null;
    /** Makes the pressed fill out of the fill, where `activeBackgroundColor` gives none. */
    getActiveBackgroundColor?(background: string | undefined, props: any): string | null | undefined;
    borderRadius?: number;
    noMinWidth?: boolean;
    /** A circle of the button's height. */
    round?: boolean;
    /** A bar across the screen. The preset draws it, as it does the next three. */
    fullWidth?: boolean;
    useSafeArea?: boolean;
    enableShadow?: boolean;
    premium?: boolean;
    /** Not read in a browser. */
    animateLayout?: boolean;
    /** Drawn after the label. */
    children?: ReactNode;
  }
>;

function ButtonView(props: ButtonProps) {
  const { margins, paddings, layout, background, color: modifierColor, typography, rest } = resolveModifiers(props);
  const {
    label,
    labelStyle,
    color,
    size = 'large',
    iconSource,
    iconStyle,
    link,
    linkColor,
    outline,
    outlineColor,
    outlineWidth = 1,
    disabledBackgroundColor,
    getActiveBackgroundColor,
    borderRadius,
    noMinWidth,
    round,
    fullWidth,
    useCustomTheme: _,
    backgroundColor,
    activeBackgroundColor,
    disabled,
    onPress,
    throttleTime = 300,
    style,
    children,
    ...touchable
  } = rest;
  const { height, padding } = SIZES[size];
  const filled = !link && !outline;

  let fill: string | undefined;
  if (filled) {
    fill = disabled ? (disabledBackgroundColor ?? Colors.grey50) : (backgroundColor ?? background ?? Colors.primary);
  }
  const line = (disabled ? undefined : outlineColor) ?? (disabled ? Colors.grey60 : Colors.primary);
  const labelColor =
    disabled && !filled
      ? Colors.grey50
      : (color ?? modifierColor ?? (filled ? Colors.white : ((link ? linkColor : outlineColor) ?? Colors.primary)));
  const { tintColor = labelColor, ...iconBox } = StyleSheet.flatten(iconStyle) ?? {};

  const iconOnly = iconSource !== undefined && !label && !children;
  const box: ViewStyle = link
    ? {}
    : {
        // Two lines of a long label need more; a bar across the screen has just the room for them.
        minHeight: height,
        paddingVertical: fullWidth || iconOnly ? 0 : 4,
        paddingHorizontal: round ? 0 : iconOnly ? (height - Number(iconBox.width ?? 24)) / 2 : padding,
        minWidth: noMinWidth || iconOnly || round ? undefined : 2 * height,
        width: round ? height : undefined,
        alignSelf: round ? 'center' : undefined,
        borderRadius: borderRadius ?? (fullWidth ? 0 : height / 2),
      };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...touchable}
      disabled={disabled}
      onPress={onPress && ((_props, event) => onPress(props, event))}
      throttleTime={throttleTime}
      backgroundColor={fill}
      activeBackgroundColor={activeBackgroundColor ?? getActiveBackgroundColor?.(fill, props)}
      style={[
        styles.button,
        layout,
        box,
        outline && { borderWidth: outlineWidth, borderColor: line },
        paddings,
        margins,
        style,
      ]}
    >
      {iconSource !== undefined && (
        <Image source={iconSource} tintColor={tintColor} style={[label ? styles.icon : undefined, iconBox]} />
      )}
      {label ? (
        <Text
          numberOfLines={2}
          color={labelColor}
          style={[
            size === 'large' ? Typography.bodyBold : Typography.bodySmallBold,
            labelStyle,
            typography,
            styles.label,
          ]}
        >
          {label}
        </Text>
      ) : null}
      {children}
    </TouchableOpacity>
  );
}
ButtonView.displayName = 'Button';
ButtonView.sizes = { xSmall: 'xSmall', small: 'small', medium: 'medium', large: 'large' } as const;

export const Button = asBaseComponent(ButtonView);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexShrink: 1, maxWidth: '100%' },
  icon: { marginEnd: 8 },
  label: { flexShrink: 1, textAlign: 'center' },
});
