/*
 * Draws a dot, a short label or an icon in one rounded box. Modifiers are resolved first, then
 * size, text and colors are derived from what is left, and both the pressable and the plain
 * version share the resulting box props.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { contrastColor } from '../foundation/contrast.ts';
import { resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import { Colors, Typography } from '../foundation/tokens.ts';
import { Image, type ImageSource } from './Image.tsx';
import { Text, type TextProps } from './Text.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

/**
 * Height of each size. Half of it becomes the corner radius, so a square badge is a circle.
 */
const SIZES = { pimpleSmall: 6, pimpleBig: 10, small: 16, default: 20, large: 24 };

export type BadgeSize = keyof typeof SIZES;

export type BadgeProps = WithModifiers<
  TouchableOpacityProps & {
    /** The "pimple" sizes are plain dots. */
    size?: BadgeSize;
    label?: string | number;
    labelStyle?: TextProps['style'];
    /** The maximum number of digits: with 2, 100 becomes "99+". */
    labelFormatterLimit?: number;
    /**
     * Takes precedence over the label, which isn't drawn next to it.
     */
    icon?: ImageSource;
    containerStyle?: StyleProp<ViewStyle>;
  }
>;

/**
 * Shortens only labels made of digits alone: with 2 digits, 99 stays and 100 becomes "99+", while
 * "New" is untouched. A label of 0 is kept as "0", and a missing one gives an empty text. A limit
 * of 0 or none turns shortening off.
 */
function format(label: string | number | undefined, digits: number | undefined): string {
  const text = String(label ?? '');
  return digits && /^\d+$/.test(text) && text.length > digits ? `${'9'.repeat(digits)}+` : text;
}

function BadgeView(props: BadgeProps) {
  // Everything not picked out below goes on to the view. useCustomTheme is taken out so that it
  // doesn't end up there.
  const { margins, background, rest } = resolveModifiers(props);
  const {
    size = 'default',
    label,
    labelStyle,
    labelFormatterLimit,
    icon,
    backgroundColor,
    useCustomTheme: _,
    containerStyle,
    style,
    onPress,
    ...touchable
  } = rest;
  const side = SIZES[size];
  // Dots drop their label, even if one is given.
  const text = size.startsWith('pimple') ? '' : format(label, labelFormatterLimit);
  // A badge with an icon has no background by default.
  const fill = backgroundColor ?? background ?? (icon === undefined ? Colors.red30 : undefined);
  const foreground = Colors.getReadable(fill, Colors.white, Colors.grey10);
  // On a fill the icon leaves a margin: 20 * 0.7 gives 14. Without a fill it takes the full side.
  const iconSide = fill ? Math.round(side * 0.7) : side;
  // One character keeps the badge a circle. Longer text lets it grow from that width, with a
  // quarter of the side as padding: 5 on each end at size 20. Later styles win, so the caller's
  // can override the measures.
  const box = {
    style: [
      styles.badge,
      { height: side, borderRadius: side / 2 },
      text.length > 1 ? { minWidth: side, paddingHorizontal: side / 4 } : { width: side },
      margins,
      style,
      containerStyle,
    ],
    backgroundColor: text || icon !== undefined ? fill : contrastColor(fill),
    children:
      icon !== undefined ? (
        <Image source={icon} tintColor={fill ? foreground : undefined} style={{ width: iconSide, height: iconSide }} />
      ) : text ? (
        <Text
          numberOfLines={1}
          color={foreground}
          style={[Typography.subtextBold, { fontSize: side > 16 ? 12 : 10, lineHeight: side }, labelStyle]}
        >
          {text}
        </Text>
      ) : null,
  };
  // The box comes after the caller's props, so its style, color and children win, whereas the role
  // comes before them and can be replaced. The handler receives the badge's own props, not those
  // of the touchable.
  return onPress ? (
    <TouchableOpacity
      accessibilityRole="button"
      {...touchable}
      {...box}
      onPress={(_props, event) => onPress(props, event)}
    />
  ) : (
    <View {...touchable} {...box} hitSlop={undefined} />
  );
}
BadgeView.displayName = 'Badge';

export const Badge = asBaseComponent(BadgeView);

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
});
