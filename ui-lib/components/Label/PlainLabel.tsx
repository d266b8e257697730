/*
 * Draws a pill with optional avatar, icon, text and dismiss button, or just a logo if the preset
 * belongs to an app. Props pass through the theme first, then custom colors are compared with the
 * presets. An app preset ends the render early; otherwise `getColors` supplies the colors and
 * `getMetrics` the paddings. Custom colors that match a preset are drawn in that preset's colors
 * and logged as a warning.
 */
import {
  Assets,
  BorderRadiuses,
  Colors,
  type ImageSource,
  Spacings,
  Text,
  type ThemeProps,
  TouchableOpacity,
  Typography,
  useThemeProps,
} from '@vop/controls';
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { Image } from '../Image/Image.tsx';
import {
  type AppLabelStyle,
  appLabelStyles,
  getColors,
  inferPreset,
  type LabelPreset,
  presets,
  presetWarning,
} from './labelPresets.ts';

/** Heights in points on a regular phone. */
export enum LabelSize {
  /**
   * The values are used as numbers too: a label without text is a circle of 20 or 24 points.
   */
  SMALL = 20,
  LARGE = 24,
}

export interface PlainLabelProps extends ThemeProps {
  text?: string;
  size?: LabelSize;
  /**
   * Takes precedence over `color` and `backgroundColor` unless `useCustomTheme` is set. App
   * presets such as `commons` replace the whole content with a logo, and `premium` brings its own
   * text.
   */
  preset?: LabelPreset;
  /** Text color. Presets have their own. */
  color?: string;
  backgroundColor?: string;
  /**
   * Left out for the premium preset, and when there is a dismiss button but no text.
   */
  icon?: ImageSource;
  /**
   * Falls back to the resolved text color, as `dismissColor` does.
   */
  iconColor?: string;
  /** Renders a picture of this size before the text. */
  renderAvatar?(size: number, margins: ViewStyle): ReactNode;
  /** Adds a dismiss button. */
  onDismiss?(): void;
  dismissColor?: string;
  textStyle?: StyleProp<TextStyle>;
  accessible?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** `edge` is the space between the text and the pill's ends, `gap` the space between avatar and text. */
const getMetrics = (size: LabelSize) =>
  size === LabelSize.SMALL
    ? { height: Spacings.s5, borderRadius: BorderRadiuses.br10, edge: 6, beforeIcon: 2, avatar: 16, gap: Spacings.s1 }
    : {
        height: Spacings.s6,
        borderRadius: BorderRadiuses.br20,
        edge: Spacings.s2,
        beforeIcon: Spacings.s1,
        avatar: 20,
        gap: 6,
      };

interface AppLabelProps {
  appStyle: AppLabelStyle;
  style: PlainLabelProps['style'];
}

/**
 * Splits the app's style: `logo` and `tintColor` go to the image, the rest (background, width,
 * border) to the box. The border color is set for each app but shows only where there is a
 * `borderWidth`. The caller's `style` comes last and wins.
 */
function AppLabel({ appStyle, style }: AppLabelProps) {
  const { logo, tintColor, ...box } = appStyle;
  return (
    <View style={StyleSheet.flatten([styles.pill, styles.appLabel, { borderColor: Colors.grey10, ...box }, style])}>
      <Image source={logo} tintColor={tintColor} resizeMode="contain" style={styles.logo} />
    </View>
  );
}

/** `Label` without avatar support, so that `Avatar` can use it without a circular import. */
export function PlainLabel(props: PlainLabelProps) {
  const themed = useThemeProps<PlainLabelProps>(PlainLabel, props);
  const { size = LabelSize.LARGE, preset, onDismiss, useCustomTheme, testID } = themed;

  // Stays undefined with an explicit preset or a custom theme, so neither causes a warning.
  // Otherwise green70 with green20 gives `success`, and the label is drawn in green80 with
  // green10.
  const inferred = preset || useCustomTheme ? undefined : inferPreset(themed);
  const warning = inferred && presetWarning(inferred, themed.backgroundColor);
  // The dependency is a string and is compared by value, so rendering again with the same colors
  // doesn't repeat the warning.
  useEffect(() => {
    if (warning) console.warn(warning);
  }, [warning]);

  // This return has to stay below the hooks, or their number would change when `preset` switches
  // between an app and a color preset. Color presets have no entry in `appLabelStyles`, so the
  // optional call gives undefined and rendering goes on.
  const appStyle = preset && appLabelStyles[preset]?.();
  if (appStyle) return <AppLabel appStyle={appStyle} style={themed.style} />;

  // The premium label has a fixed, translated text and drops both the caller's icon and avatar.
  const isPremium = props.preset === presets.PREMIUM;
  const text = isPremium ? uiI18n.i18n('Label.PREMIUM') : props.text;
  const renderAvatar = isPremium ? undefined : themed.renderAvatar;
  const icon = isPremium || (onDismiss && !text) ? undefined : themed.icon;
  const { color, backgroundColor } = useCustomTheme ? themed : getColors(preset ?? inferred, themed);
  // What remains in `metrics` is the avatar's size.
  const { height, borderRadius, edge, beforeIcon, gap, ...metrics } = getMetrics(size);
  // An avatar brings its own start margin of 2, so the padding before it is 0, unless an icon is
  // there too and sets 2 in a small label. Without text the box is a circle, which an avatar with
  // margins of 2 fills exactly: 16 + 2 + 2 = 20 or 20 + 2 + 2 = 24.
  const box: ViewStyle = text
    ? { height, borderRadius, paddingEnd: edge, paddingStart: icon ? beforeIcon : renderAvatar ? 0 : edge }
    : { height: size, width: size, borderRadius: BorderRadiuses.br100 };

  return (
    <View testID={testID} style={StyleSheet.flatten([styles.pill, box, { backgroundColor }, themed.style])}>
      {renderAvatar?.(metrics.avatar, { marginStart: 2, marginEnd: text ? gap : 2 })}
      {icon && (
        <Image source={icon} tintColor={themed.iconColor ?? color} style={[styles.icon, text && styles.iconGap]} />
      )}
      {text ? (
        <Text
          numberOfLines={1}
          accessible={themed.accessible}
          testID={testID && `${testID}.text`}
          style={[styles.text, Typography.subtextBold, { color }, themed.textStyle]}
        >
          {text}
        </Text>
      ) : null}
      {onDismiss && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={uiI18n.i18n('Label.DISMISS')}
          testID={testID && `${testID}.dismiss`}
          onPress={() => onDismiss()}
          style={text && styles.dismissGap}
        >
          <Image source={Assets.icons.general.xSmall} tintColor={themed.dismissColor ?? color} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/** Theme presets refer to it by this name. */
PlainLabel.displayName = 'Label';
PlainLabel.defaultProps = { size: LabelSize.LARGE } as Partial<PlainLabelProps>;

/**
 * `flexShrink` and `maxWidth` let a long text be cut to one line inside the pill instead of
 * widening it past its parent. The logo's width follows the app's own: 80% of 88 is 70.4.
 */
const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexShrink: 1, maxWidth: '100%' },
  text: { flexShrink: 1 },
  appLabel: { height: 24, borderRadius: BorderRadiuses.br20 },
  logo: { width: '80%', height: 12 },
  icon: { width: 16, height: 16 },
  iconGap: { marginEnd: 2 },
  dismissGap: { paddingStart: 6 },
});
