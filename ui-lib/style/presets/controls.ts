/*
 * Supplies the default and forced props of the basic controls. Presets that depend on the theme
 * are functions of the caller's props and a theme scope, and they get their colors from
 * `ThemeService`. Translated strings and screen sizes are also read inside functions, so they are
 * current on each call. The forced presets take what the caller passed and combine it with
 * shadows, label styles, haptics or press reports.
 */
import {
  Assets,
  BorderRadiuses,
  Colors,
  Constants,
  type PressHandler,
  Shadows,
  Spacings,
  type ThemeProps,
  type ThemeScope,
  Typography,
} from '@vop/controls';
import { device } from '@vop/platform';
import { StyleSheet } from 'react-native';
import { isLineIcon, isWhite } from '../../assets/icons.ts';
import { HapticService } from '../../services/HapticService.ts';
import { ImageService } from '../../services/ImageService.ts';
import { pressReporter } from '../../services/pressReporter.ts';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { getDefaultNavigationStyle } from '../navigation/defaultOptions.ts';
import { keepLast, type Presets, type PropsOf } from './preset.ts';

/**
 * Both functions are called without the service object, so they must not rely on `this`.
 */
const { getThemeColor, shouldUseDarkTheme } = ThemeService;

/** The default `assetGroup` of images. */
const ICONS = 'icons.general';

/** Returns null if the component doesn't use the theme. */
const themeColorOrNone = (props: ThemeProps, scope: ThemeScope) => getThemeColor(props, scope, undefined, null);

/**
 * Shared by `PageControl` and `Carousel`, so that their page indicators look the same.
 */
const pageControl = () => ({
  size: 6,
  spacing: Spacings.s2,
  color: Colors.grey20,
  inactiveColor: Colors.grey50,
  limitShownPages: true,
});

/**
 * `lightTheme` is taken out of the props before the theme is looked up. With it, the theme's color
 * moves from `color` to `iconColor`, on a half-transparent background.
 */
function checkbox({ lightTheme, ...props }: PropsOf['Checkbox'], scope: ThemeScope) {
  const theme = getThemeColor(props, scope);
  return lightTheme
    ? { color: Colors.white, backgroundColor: Colors.rgba(Colors.grey10, 0.3), iconColor: theme, throttleTime: 0 }
    : { color: theme, throttleTime: 0 };
}

/** Android can't round the corners of GIFs, so this color covers them. */
function gifOverlayColor({ source, borderRadius, style }: PropsOf['Image']) {
  // Looks only at `source`, so an image given by `assetName` gets no overlay. The radius may be a
  // prop or part of the style, which can be a nested list and is therefore flattened first. A
  // radius of 0 counts as none.
  if (!Constants.isAndroid || ImageService.getImageFileExtension({ source }) !== 'gif') return undefined;
  return borderRadius || StyleSheet.flatten(style)?.borderRadius ? Colors.white : undefined;
}

/**
 * The tint of an image that doesn't use the theme. An `assetName` wins over `source`. The dark
 * theme is checked before the kind of picture, so there every picture turns white. Otherwise line
 * icons become grey10, and null leaves other pictures, such as photos, in their own colors.
 */
function plainTint(props: PropsOf['Image'], scope: ThemeScope) {
  const { assetName, assetGroup = ICONS, source } = props;
  const picture = assetName ? Assets.getAsset(assetName, assetGroup) : source;
  if (shouldUseDarkTheme(props, scope) || isWhite(picture)) return Colors.white;
  return isLineIcon(picture) ? Colors.grey10 : null;
}

/**
 * Exactly one of `grey10` and `white` is true, depending on the dark theme. `color` is null unless
 * the text uses the theme.
 */
function text(props: PropsOf['Text'], scope: ThemeScope) {
  const isDark = shouldUseDarkTheme(props, scope);
  return { grey10: !isDark, white: isDark, color: themeColorOrNone(props, scope), body: true, allowFontScaling: false };
}

/**
 * Without a theme color there is no preset, so a plain view gets no background from here. With
 * `colorTint`, the background is that tint of the theme's color.
 */
function view(props: PropsOf['View'], scope: ThemeScope) {
  const theme = themeColorOrNone(props, scope);
  return theme && { backgroundColor: props.colorTint ? Colors.getColorTint(theme, props.colorTint) : theme };
}

/**
 * The haptic comes before the callback, and also when there is none.
 */
const withHaptic = keepLast((onValueChange: PropsOf['Switch']['onValueChange']) => (value: boolean) => {
  HapticService.triggerHaptic(HapticService.HapticType.impactMedium);
  onValueChange?.(value);
});

const withPressReport = keepLast(
  (onPress: PressHandler | undefined, nativeID: string): PressHandler =>
    (...args) => {
      // Reports first, so the press is recorded even if the handler throws or is missing.
      pressReporter.report(nativeID, 'press');
      onPress?.(...args);
    },
);

/** Too slow for animations of the native driver. */
const isIphone5 = () => ['iPhone5,1', 'iPhone5,2'].includes(device.model);

/** Writes the colors into the caller's items, so that they keep their first color even if the theme changes. */
function drawer(props: PropsOf['Drawer'], scope: ThemeScope) {
  const theme = getThemeColor(props, scope);
  // The first three right items get the tints 20, 30 and 40. For a fourth item, `colors[3]` is
  // undefined, so it falls back to `colors[1]`, the tint 30, and so do later ones. The left item
  // gets the theme's color itself. `??=` skips items that have a background, including one from an
  // earlier call.
  const colors = [20, 30, 40].map((level) => Colors.getColorTint(theme, level));
  props.rightItems?.forEach((item: { background?: string }, index: number) => {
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
    // Also draws progress bars.
    AnimatedScanner: (props, scope) => ({
      backgroundColor: getThemeColor(props, scope),
      accessibilityLabel: uiI18n.i18n('Loader.ACCESSIBILITY_LABEL'),
    }),
    // The theme's color needs both `useCustomTheme` and an icon. Otherwise the background stays
    // undefined.
    Badge: (props, scope) => ({
      backgroundColor: props.useCustomTheme && props.icon ? getThemeColor(props, scope) : undefined,
      labelFormatterLimit: 2,
    }),
    // An opacity of 1 means that pressing doesn't fade the card, and only the grey80 background
    // shows the press. A blurred card on iOS fades to 0.85 as well.
    Card: (props, scope) => ({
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
    // A function, because the label has to be translated when the chip is drawn.
    Chip: () => ({
      size: 28,
      dismissIcon: Assets.icons.general.x,
      dismissIconStyle: { height: 17, width: 17 },
      dismissLabel: uiI18n.i18n('Picker.DIALOG_DISMISS_LABEL'),
      labelStyle: Typography.subtext,
    }),
    Drawer: drawer,
    FeatureHighlight: { titleNumberOfLines: 3, messageNumberOfLines: 5 },
    // On a tablet the hint leaves out both side margins: a screen of 800 with margins of 40 gives
    // 800 - 2 * 40 = 720. On a phone it has the full width.
    Hint: () => ({
      color: Colors.hint,
      containerWidth: Constants.screenWidth - (Constants.isTablet ? 2 * Constants.getTabletMargins() : 0),
      messageStyle: Typography.bodyBold,
    }),
    // The last argument of `getThemeColor` is the fallback for images that don't use the theme, so
    // `plainTint` decides only for those.
    Image: (props, scope) => ({
      assetGroup: ICONS,
      overlayColor: gifOverlayColor(props),
      tintColor: getThemeColor(props, scope, undefined, plainTint(props, scope)),
      sourceTransformer: ImageService.getImageSource,
      errorSource: Assets.illustrations.placeholderMissingImage,
    }),
    // Takes the orientations from the navigation style, so that modals rotate the same way as
    // screens.
    Modal: () => ({ supportedOrientations: getDefaultNavigationStyle().layout.orientation }),
    // A throttle time of 0 lets quick repeated presses through, as for `Checkbox` and `Switch`.
    RadioButton: (props, scope) => ({ color: getThemeColor(props, scope), throttleTime: 0 }),
    SegmentedControl: () => ({
      activeColor: Colors.white,
      activeBackgroundColor: Colors.grey10,
      outlineColor: Colors.grey20,
    }),
    // The filled part of the track and the thumb share one color, so they look like one piece.
    Slider: (props, scope) => {
      const theme = getThemeColor(props, scope);
      return { minimumTrackTintColor: theme, thumbTintColor: theme };
    },
    Switch: (props, scope) => ({
      onColor: getThemeColor(props, scope),
      offColor: Colors.grey40,
      throttleTime: 0,
    }),
    Text: text,
    // Has no background unless the component uses the theme.
    TouchableOpacity: (props, scope) => ({
      activeOpacity: 0.6,
      backgroundColor: themeColorOrNone(props, scope),
    }),
    View: view,
  },
  forced: {
    // The shadow comes first in the list, so the caller's style can still override it.
    Card: ({ containerStyle }) => ({ containerStyle: [Shadows.sh10.bottom, containerStyle] }),
    // The caller's styles come last and win. A `labelStyle` with a color therefore also replaces
    // the grey of a disabled label.
    Checkbox: ({ lightTheme, disabled, style, labelStyle }) => ({
      style: lightTheme ? [Shadows.sh10.top, Shadows.sh10.bottom, style] : style,
      labelStyle: [{ color: disabled ? Colors.grey50 : Colors.grey10 }, labelStyle],
    }),
    // Keeps the caller's button props except `labelStyle`, which is replaced.
    FeatureHighlight: ({ confirmButtonProps }) => ({
      confirmButtonProps: { ...confirmButtonProps, labelStyle: Typography.bodySmallBold },
    }),
    // Wraps the caller's callback here and not in the defaults, where passing a callback would
    // drop the haptic.
    Switch: ({ onValueChange }) => ({ onValueChange: withHaptic(onValueChange) }),
    // Touchables without a `nativeID` are reported too, but they share one id and can't be told
    // apart in the reports.
    TouchableOpacity: ({ onPress, nativeID = 'undefinedNativeId' }) => ({
      onPress: withPressReport(onPress, nativeID),
    }),
  },
};
