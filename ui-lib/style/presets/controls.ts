import { Assets, BorderRadiuses, Colors, Constants, Shadows, Spacings, Typography } from '@vop/controls';
import { device } from '@vop/platform';
import { StyleSheet } from 'react-native';
import { HapticService } from '../../services/HapticService.ts';
import { ImageService } from '../../services/ImageService.ts';
import { pressReporter } from '../../services/pressReporter.ts';
import { ThemeService } from '../../services/ThemeService.ts';
import { getDefaultNavigationStyle } from '../navigation/defaultOptions.ts';
import { keepLast, type Presets, type Props, type Scope } from './preset.ts';

const { getThemeColor, shouldUseDarkTheme } = ThemeService;

/** Without a business's colour these stay unpainted. */
const themeColorOrNone = (props: Props, scope: Scope) => getThemeColor(props, scope, undefined, null);

const pageControl = () => ({
  size: 6,
  spacing: Spacings.s2,
  color: Colors.grey20,
  inactiveColor: Colors.grey50,
  limitShownPages: true,
});

function checkbox({ lightTheme, ...props }: Props, scope: Scope) {
  const theme = getThemeColor(props, scope);
  return lightTheme
    ? { color: Colors.white, backgroundColor: Colors.rgba(Colors.grey10, 0.3), iconColor: theme, throttleTime: 0 }
    : { color: theme, throttleTime: 0 };
}

/** GIFs show square corners on Android, which the colour covers. */
function gifOverlayColor({ source, borderRadius, style }: Props) {
  if (!Constants.isAndroid || ImageService.getImageFileExtension({ source }) !== 'gif') return undefined;
  return borderRadius || StyleSheet.flatten(style)?.borderRadius ? Colors.white : undefined;
}

function text(props: Props, scope: Scope) {
  const isDark = shouldUseDarkTheme(props, scope);
  return { grey10: !isDark, white: isDark, color: themeColorOrNone(props, scope), body: true, allowFontScaling: false };
}

function view(props: Props, scope: Scope) {
  const theme = themeColorOrNone(props, scope);
  return theme && { backgroundColor: props.colorTint ? Colors.getColorTint(theme, props.colorTint) : theme };
}

const withHaptic = keepLast((onValueChange?: (value: unknown) => void) => (value: unknown) => {
  HapticService.triggerHaptic(HapticService.HapticType.impactMedium);
  onValueChange?.(value);
});

const withPressReport = keepLast(
  (onPress: ((...args: unknown[]) => void) | undefined, nativeID: string) =>
    (...args: unknown[]) => {
      pressReporter.report(nativeID, 'press');
      onPress?.(...args);
    },
);

/** Too slow for animations of the native driver. */
const isIphone5 = () => ['iPhone5,1', 'iPhone5,2'].includes(device.model);

/** The item's colour is written into its record: it keeps the one that it was first shown in. */
function drawer(props: Props, scope: Scope) {
  const theme = getThemeColor(props, scope);
  const colors = [20, 30, 40].map((level) => Colors.getColorTint(theme, level));
  props.rightItems?.forEach((item: Props, index: number) => {
    item.background ??= colors[index] ?? colors[1];
  });
  if (props.leftItem) props.leftItem.background ??= theme;
  return {
    useNativeAnimations: !isIphone5(),
    leftItem: props.leftItem,
    rightItems: props.rightItems,
    itemsTextStyle: Typography.bodyBold,
  };
}

export const controlPresets: Presets = {
  defaults: {
    Badge: (props: Props, scope: Scope) => ({
      backgroundColor: props.useCustomTheme && props.icon ? getThemeColor(props, scope) : undefined,
      labelFormatterLimit: 2,
    }),
    Card: (props: Props, scope: Scope) => ({
      elevation: 3,
      borderRadius: BorderRadiuses.br40,
      activeOpacity: props.enableBlur && Constants.isIOS ? 0.85 : 1,
      activeBackgroundColor: Colors.grey80,
      selectionOptions: { color: getThemeColor(props, scope) },
      borderColor: Colors.grey60,
      borderWidth: 1,
    }),
    Carousel: () => ({ pageControlProps: pageControl() }),
    PageControl: pageControl,
    Checkbox: checkbox,
    Chip: () => ({
      size: 28,
      dismissIcon: Assets.icons.general.x,
      dismissIconStyle: { height: 17, width: 17 },
      labelStyle: Typography.subtext,
    }),
    Drawer: drawer,
    FeatureHighlight: { titleNumberOfLines: 3, messageNumberOfLines: 5 },
    Hint: () => ({
      color: Colors.hint,
      containerWidth: Constants.screenWidth - (Constants.isTablet ? 2 * Constants.getTabletMargins() : 0),
      messageStyle: Typography.bodyBold,
    }),
    Image: (props: Props, scope: Scope) => ({
      assetGroup: 'icons.general',
      overlayColor: gifOverlayColor(props),
      tintColor: getThemeColor(props, scope, undefined, shouldUseDarkTheme(props, scope) ? Colors.white : null),
      sourceTransformer: ImageService.getImageSource,
      errorSource: Assets.illustrations.placeholderMissingImage,
    }),
    Modal: () => ({ supportedOrientations: getDefaultNavigationStyle().layout.orientation }),
    RadioButton: (props: Props, scope: Scope) => ({ color: getThemeColor(props, scope), throttleTime: 0 }),
    SegmentedControl: () => ({
      activeColor: Colors.white,
      activeBackgroundColor: Colors.grey10,
      outlineColor: Colors.grey20,
    }),
    Slider: (props: Props, scope: Scope) => {
      const theme = getThemeColor(props, scope);
      return { minimumTrackTintColor: theme, thumbTintColor: theme };
    },
    Switch: (props: Props, scope: Scope) => ({
      onColor: getThemeColor(props, scope),
      offColor: Colors.grey40,
      throttleTime: 0,
    }),
    Text: text,
    TouchableOpacity: (props: Props, scope: Scope) => ({
      activeOpacity: 0.6,
      backgroundColor: themeColorOrNone(props, scope),
    }),
    View: view,
  },
  forced: {
    Card: ({ containerStyle }: Props) => ({ containerStyle: [Shadows.sh10.bottom, containerStyle] }),
    Checkbox: ({ lightTheme, disabled, style, labelStyle }: Props) => ({
      style: lightTheme ? [Shadows.sh10.top, Shadows.sh10.bottom, style] : style,
      labelStyle: [{ color: disabled ? Colors.grey50 : Colors.grey10 }, labelStyle],
    }),
    FeatureHighlight: ({ confirmButtonProps }: Props) => ({
      confirmButtonProps: { ...confirmButtonProps, labelStyle: Typography.bodySmallBold },
    }),
    Switch: ({ onValueChange }: Props) => ({ onValueChange: withHaptic(onValueChange) }),
    TouchableOpacity: ({ onPress, nativeID = 'undefinedNativeId' }: Props) => ({
      onPress: withPressReport(onPress, nativeID),
    }),
  },
};
