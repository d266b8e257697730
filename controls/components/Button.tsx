import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { contrastBorder, keepColors } from '../foundation/contrast.ts';
import { type ResolvedModifiers, resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import { readableOnPage } from '../foundation/readableOnPage.ts';
import { Colors, Typography } from '../foundation/tokens.ts';
import { Image, type ImageSource } from './Image.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';

/** `padding` is the space on each side of the label. */
const SIZES = {
  xSmall: { height: 28, padding: 10, minLabelWidth: 36 },
  small: { height: 32, padding: 14, minLabelWidth: 36 },
  medium: { height: 40, padding: 18, minLabelWidth: 44 },
  large: { height: 48, padding: 24, minLabelWidth: 48 },
};

export type ButtonSize = keyof typeof SIZES;

export type ButtonProps = WithModifiers<
  TouchableOpacityProps & {
    label?: string;
    labelStyle?: StyleProp<TextStyle>;
    /** The color of the label and the icon, used exactly as given. */
    color?: string | null;
    size?: ButtonSize;
    iconSource?: ImageSource;
    /** Pass null as `tintColor` to keep the icon's own colors. */
    iconStyle?: StyleProp<Omit<ImageStyle, 'tintColor'> & { tintColor?: string | null }>;
    link?: boolean;
    /** Darkened if it isn't readable on white, like `outlineColor`. On other backgrounds, pass `color`, too. */
    linkColor?: string | null;
    outline?: boolean;
    outlineColor?: string | null;
    outlineWidth?: number;
    disabledBackgroundColor?: string | null;
    /** Returns the background color while pressed. Not called if there is an `activeBackgroundColor`. */
    getActiveBackgroundColor?(background: string | undefined, props: any): string | null | undefined;
    borderRadius?: number;
    noMinWidth?: boolean;
    /** Makes the button a circle. */
    round?: boolean;
    /** Makes the button a bar across the screen. The theme preset styles it, and handles the next three props. */
    fullWidth?: boolean;
    useSafeArea?: boolean;
    enableShadow?: boolean;
    premium?: boolean;
    /** Has no effect in browsers. */
    animateLayout?: boolean;
    /** Shown after the label. */
    children?: ReactNode;
  }
>;

function getColors({ rest: button, background, color }: ResolvedModifiers<ButtonProps>) {
  const { disabled, link, outline } = button;
  const own = button.color ?? color;
  if (!link && !outline) {
    if (disabled) return { fill: button.disabledBackgroundColor ?? Colors.grey50, label: own ?? Colors.white };
    const fill = button.backgroundColor ?? background ?? Colors.primary;
    return { fill, label: own ?? Colors.getReadable(fill, Colors.white, Colors.grey10) };
  }
  if (disabled) return { line: Colors.grey60, label: Colors.grey50 };
  const given = (link ? button.linkColor : button.outlineColor) ?? Colors.primary;
  const accent = own ? given : readableOnPage(given);
  return { line: accent, label: own ?? accent };
}

function getBox(button: ButtonProps, iconWidth: number): ViewStyle {
  const { size = 'large', link, round, fullWidth, borderRadius } = button;
  if (link) return {};
  const { height, padding } = SIZES[size];
  const box = { minHeight: height, borderRadius: borderRadius ?? (fullWidth ? 0 : height / 2) };
  if (round) return { ...box, width: height, alignSelf: 'center' };
  if (button.iconSource !== undefined && !button.label && !button.children) {
    return { ...box, paddingHorizontal: (height - iconWidth) / 2 };
  }
  // The vertical padding is for labels with two lines. Bars are high enough without it.
  return { ...box, paddingHorizontal: padding, paddingVertical: fullWidth ? 0 : 4 };
}

function ButtonView(props: ButtonProps) {
  const resolved = resolveModifiers(props);
  const { margins, paddings, layout, typography, rest } = resolved;
  const {
    label,
    labelStyle,
    size = 'large',
    iconSource,
    iconStyle,
    link,
    outline,
    outlineWidth = 1,
    getActiveBackgroundColor,
    noMinWidth,
    round,
    fullWidth,
    useCustomTheme: _,
    activeBackgroundColor,
    disabled,
    onPress,
    throttleTime = 300,
    style,
    children,
    ...touchable
  } = rest;
  const colors = getColors(resolved);
  const { tintColor = colors.label, ...iconBox } = StyleSheet.flatten(iconStyle) ?? {};
  const hasOwnWidth = link || noMinWidth || round || iconSource !== undefined;

  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...touchable}
      disabled={disabled}
      onPress={onPress && ((_props, event) => onPress(props, event))}
      throttleTime={throttleTime}
      backgroundColor={colors.fill}
      activeBackgroundColor={activeBackgroundColor ?? getActiveBackgroundColor?.(colors.fill, props)}
      style={[
        styles.button,
        !fullWidth && styles.withinParent,
        layout,
        getBox(rest, Number(iconBox.width ?? 24)),
        colors.fill && colors.fill !== 'transparent' && contrastBorder,
        outline && { borderWidth: outlineWidth, borderColor: colors.line },
        paddings,
        margins,
        // Contrast themes would remove the fill behind the spinner, which may be white.
        touchable['aria-busy'] && keepColors,
        style,
      ]}
    >
      {iconSource !== undefined && (
        <Image source={iconSource} tintColor={tintColor} style={[label ? styles.icon : undefined, iconBox]} />
      )}
      {label ? (
        <Text
          numberOfLines={2}
          color={colors.label}
          style={[
            fullWidth || size === 'large' ? Typography.bodyBold : Typography.bodySmallBold,
            labelStyle,
            typography,
            styles.label,
            !hasOwnWidth && { minWidth: SIZES[size].minLabelWidth },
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
  // In a row, the button shrinks to make room for others, but not so much that a word would break.
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexShrink: 1, minWidth: 'auto' },
  withinParent: { maxWidth: '100%' },
  icon: { marginEnd: 8 },
  label: { flexShrink: 1, textAlign: 'center' },
});
