import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { type ResolvedModifiers, resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import { readableOnPage } from '../foundation/readableOnPage.ts';
import { Colors, Typography } from '../foundation/tokens.ts';
import { Image, type ImageSource } from './Image.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';

/** Height of a button, the room beside its label, and the least room for the label itself. */
const SIZES = {
  xSmall: { height: 28, padding: 10, leastLabel: 36 },
  small: { height: 32, padding: 14, leastLabel: 36 },
  medium: { height: 40, padding: 18, leastLabel: 44 },
  large: { height: 48, padding: 24, leastLabel: 48 },
};

export type ButtonSize = keyof typeof SIZES;

export type ButtonProps = WithModifiers<
  TouchableOpacityProps & {
    label?: string;
    labelStyle?: StyleProp<TextStyle>;
    /** The colour of the label and the icon, used exactly as given. */
    color?: string | null;
    size?: ButtonSize;
    iconSource?: ImageSource;
    /** `tintColor` null leaves the picture its own colours. */
    iconStyle?: StyleProp<Omit<ImageStyle, 'tintColor'> & { tintColor?: string | null }>;
    link?: boolean;
    /** Darkened if it is unreadable on white, like `outlineColor`. On other backgrounds, pass `color` as well. */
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

/** Of the fill, the line around it, and the label with its icon. */
function getColors({ rest: button, background, color }: ResolvedModifiers<ButtonProps>) {
  const { disabled, link, outline } = button;
  if (!link && !outline) {
    const own = button.color ?? color;
    if (disabled) return { fill: button.disabledBackgroundColor ?? Colors.grey50, label: own ?? Colors.white };
    const fill = button.backgroundColor ?? background ?? Colors.primary;
    return { fill, label: own ?? Colors.getReadable(fill, Colors.white, Colors.grey10) };
  }
  if (disabled) return { line: Colors.grey60, label: Colors.grey50 };
  const accent = (link ? button.linkColor : button.outlineColor) ?? Colors.primary;
  const own = button.color ?? color;
  const ink = own ? accent : readableOnPage(accent);
  return { line: ink, label: own ?? ink };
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
  // Two lines of a long label need more height; a bar across the screen has just the room for them.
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
        outline && { borderWidth: outlineWidth, borderColor: colors.line },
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
          color={colors.label}
          style={[
            fullWidth || size === 'large' ? Typography.bodyBold : Typography.bodySmallBold,
            labelStyle,
            typography,
            styles.label,
            !hasOwnWidth && { minWidth: SIZES[size].leastLabel },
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
  // Gives way to its neighbours in a row, but not so far that a word would break.
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexShrink: 1, minWidth: 'auto' },
  withinParent: { maxWidth: '100%' },
  icon: { marginEnd: 8 },
  label: { flexShrink: 1, textAlign: 'center' },
});
