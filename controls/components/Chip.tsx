/*
 * Draws a pill with an optional icon, label, badge, second icon and dismiss icon, in that order.
 * ChipView resolves the modifiers, builds background, style and children once as `box`, and puts
 * that into either a touchable or a plain view. Both press handlers are wrapped so that they
 * receive the chip's own props instead of those of the inner touchable.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Assets } from '../foundation/Assets.ts';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import { BorderRadiuses, Colors, Spacings, Typography } from '../foundation/tokens.ts';
import { Badge, type BadgeProps } from './Badge.tsx';
import { Image, type ImageProps, type ImageSource } from './Image.tsx';
import { Text } from './Text.tsx';
import { type PressHandler, TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

export type ChipProps = WithModifiers<
  TouchableOpacityProps & {
    label?: string;
    labelStyle?: StyleProp<TextStyle>;
    /** The minimum width and height. */
    size?: number | { width: number; height: number };
    iconSource?: ImageSource;
    rightIconSource?: ImageSource;
    /** This and `iconProps` apply to both icons. */
    iconStyle?: ImageProps['style'];
    iconProps?: ImageProps;
    badgeProps?: BadgeProps;
    /** Shows the badge as a number without a background. */
    useCounter?: boolean;
    /** Adds an icon at the end that can be pressed. The rest of the chip then can't. */
    onDismiss?: PressHandler;
    dismissIcon?: ImageSource;
    dismissIconStyle?: ImageProps['style'];
    /** Describes the icon for screen readers, which read it after the chip's label. */
    dismissLabel?: string;
    containerStyle?: StyleProp<ViewStyle>;
  }
>;

function ChipView(props: ChipProps) {
  const { margins, paddings, background, rest } = resolveModifiers(props);
  // The props that only a touchable understands are picked out by name, so that the plain view
  // doesn't receive them. The touchable branch below puts them back.
  const {
    label,
    labelStyle,
    size = 28,
    iconSource,
    rightIconSource,
    iconStyle,
    iconProps,
    badgeProps,
    useCounter,
    onPress,
    onDismiss,
    dismissIcon = Assets.icons.x,
    dismissIconStyle,
    dismissLabel = 'Dismiss',
    backgroundColor,
    activeBackgroundColor,
    activeOpacity,
    disabled,
    throttleTime,
    useCustomTheme: _,
    style,
    containerStyle,
    ...view
  } = rest;
  // A single number counts for both directions: 28 gives a minimum of 28 by 28. These are only
  // minimums, so longer content still widens the chip.
  const { width: minWidth, height: minHeight } = typeof size === 'number' ? { width: size, height: size } : size;
  // The label has the wide margin at its end only if nothing follows it. Before a badge or an
  // icon, it gets the narrow one.
  const endsWithLabel = !badgeProps && rightIconSource === undefined && !onDismiss;
  // `backgroundColor` wins over the background modifier. With neither, there is no fill to
  // contrast with, so the text color stays undefined and the label and dismiss icon keep their
  // defaults.
  const fill = backgroundColor ?? background;
  const textColor = fill ? Colors.getReadable(fill, Colors.grey10, Colors.white) : undefined;
  // Shared by both branches, so a pressable chip looks the same as a plain one. In the style,
  // later entries win, with `containerStyle` last. The transparent background for `useCounter`
  // comes after `badgeProps` and so overrides a background given there.
  const box = {
    backgroundColor: fill,
    style: [styles.chip, { minWidth, minHeight, borderColor: Colors.grey50 }, paddings, margins, style, containerStyle],
    children: (
      <>
        {iconSource !== undefined && (
          <Image {...iconProps} source={iconSource} style={[styles.icon, { marginStart: Spacings.s2 }, iconStyle]} />
        )}
        {label ? (
          <Text
            numberOfLines={1}
            color={textColor}
            style={[
              Typography.subtext,
              styles.label,
              {
                marginStart: iconSource === undefined ? Spacings.s3 : Spacings.s1,
                marginEnd: endsWithLabel ? Spacings.s3 : Spacings.s1,
              },
              labelStyle,
            ]}
          >
            {label}
          </Text>
        ) : null}
        {badgeProps && (
          <Badge size="small" {...badgeProps} {...(useCounter && { backgroundColor: Colors.rgba(Colors.white, 0) })} />
        )}
        {rightIconSource !== undefined && (
          <Image {...iconProps} source={rightIconSource} style={[styles.icon, { marginEnd: Spacings.s2 }, iconStyle]} />
        )}
        {onDismiss && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={label ? `${label}, ${dismissLabel}` : dismissLabel}
            disabled={disabled}
            onPress={(_props, event) => onDismiss(props, event)}
            style={{ marginEnd: Spacings.s2 }}
          >
            <Image source={dismissIcon} tintColor={textColor} style={[styles.icon, dismissIconStyle]} />
          </TouchableOpacity>
        )}
      </>
    ),
  };
  // A button inside another button is invalid in browsers, so `onDismiss` turns off the outer
  // press even if `onPress` is set. The plain view gets a role when it has an accessibility label,
  // because a label on an element without a role may be ignored. The role comes before the
  // caller's props, so they can replace it.
  return onPress && !onDismiss ? (
    <TouchableOpacity
      accessibilityRole="button"
      {...view}
      {...{ activeBackgroundColor, activeOpacity, disabled, throttleTime }}
      {...box}
      onPress={(_props, event) => onPress(props, event)}
    />
  ) : (
    <View {...(view.accessibilityLabel && { role: 'img' })} {...view} {...box} hitSlop={undefined} />
  );
}
ChipView.displayName = 'Chip';

export const Chip = asBaseComponent(ChipView);

/**
 * Only the label is set to shrink. Together with the maximum width, this shortens a long label to
 * fit its single line, instead of letting the chip grow wider than its parent.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    borderWidth: 1,
    borderRadius: BorderRadiuses.br100,
  },
  icon: { width: 16, height: 16 },
  label: { flexShrink: 1, textAlign: 'center' },
});
