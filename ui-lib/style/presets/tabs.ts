/*
 * Styles tab bars, their items and the wizard from the theme colour, the dark flag and the kind of
 * device. The shared pieces, such as label styles, borders and tablet widths, are functions rather
 * than constants, because tokens and screen size have to be read when a preset runs and not while
 * the module loads. Plain values are defaults; bar styles that have to be joined with the caller's
 * own are forced and append the caller's style last.
 */
import {
  Assets,
  Colors,
  Constants,
  contrastColor,
  Shadows,
  Spacings,
  type ThemeScope,
  Typography,
} from '@vop/controls';
import { ThemeService } from '../../services/ThemeService.ts';
import { keepLast, type Presets, type PropsOf } from './preset.ts';

const { getThemeColor } = ThemeService;

const labelStyle = () => ({ ...Typography.bodySmall, letterSpacing: 0 });
const selectedLabelStyle = () => ({ ...Typography.bodySmallBold, letterSpacing: Constants.isIOS ? 0 : -0.1 });
/**
 * The dark variant takes its contrast from white instead of the theme colour, since the selected
 * label is white there.
 */
const indicatorStyle = (theme: string, isDark = false) => [
  { backgroundColor: contrastColor(isDark ? Colors.white : theme) },
  { borderRadius: 5 },
];
const barStyle = () => ({ borderBottomWidth: 1, borderColor: Colors.grey60 });

/** Extends the background to the edges of the screen, but keeps the content within the side margins. */
const fullTabletWidth = () => {
  // With a screen of 820 and margins of 60, the view is 820 wide, starts at -60 and pads 60 on
  // both sides, which leaves 700 for the content.
  const margin = Constants.getTabletMargins();
  return { width: Constants.screenWidth, marginStart: -margin, paddingHorizontal: margin };
};
const contentWidth = () => Constants.screenWidth - 2 * Constants.getTabletMargins();

/**
 * Cached so that renders with an unchanged theme and flag get identical style objects. There is
 * only one entry, so bars with different themes on one screen replace each other's.
 */
const tabBarColors = keepLast((theme: string, isDark: boolean | undefined) => ({
  indicatorStyle: indicatorStyle(theme, isDark),
  labelColor: isDark ? Colors.white : Colors.grey10,
  selectedLabelColor: isDark ? Colors.white : theme,
  labelStyle: labelStyle(),
  selectedLabelStyle: selectedLabelStyle(),
  activeBackgroundColor: isDark ? Colors.grey20 : Colors.getColorTint(theme, 80),
  backgroundColor: isDark ? Colors.grey10 : undefined,
  shadowStyle: { ...Shadows.sh10.bottom, ...(isDark && { shadowColor: Colors.black }) },
}));

function tabControllerBar(
  { darkTheme, enableShadow, containerStyle, ...props }: PropsOf['TabController.TabBar'],
  scope: ThemeScope,
) {
  // Later styles win: the dark border colour has to follow `barStyle()`, and the caller's style
  // comes last, so it can still override the rest. The colours spread in below have no such way
  // out, as forced presets beat the caller's props.
  return {
    containerStyle: [
      Constants.isTablet && { ...fullTabletWidth(), backgroundColor: darkTheme ? Colors.grey10 : Colors.white },
      barStyle(),
      darkTheme && { borderColor: Colors.grey20 },
      enableShadow && Shadows.sh10.bottom,
      containerStyle,
    ],
    containerWidth: Constants.isTablet ? contentWidth() : undefined,
    ...tabBarColors(getThemeColor(props, scope), darkTheme),
    centerSelected: true,
  };
}

function tabBarItem({ darkTheme, ignore, ...props }: PropsOf['TabBar.Item'], scope: ThemeScope) {
  const theme = getThemeColor(props, scope);
  // `ignore` goes before the dark theme: such a tab shows the theme colour even on a dark bar.
  const labelColor = ignore ? theme : darkTheme ? Colors.white : Colors.grey10;
  return {
    labelStyle: { color: labelColor, ...labelStyle() },
    selectedLabelStyle: { color: darkTheme ? Colors.white : theme, ...selectedLabelStyle() },
    activeBackgroundColor: darkTheme ? Colors.grey20 : Colors.getColorTint(theme, 80),
    backgroundColor: darkTheme ? Colors.grey10 : undefined,
  };
}

/**
 * The caller's `containerStyle` isn't merged here, because this is a default and not a forced
 * preset.
 */
function wizard(props: PropsOf['Wizard'], scope: ThemeScope) {
  const active = Colors.getColorTint(getThemeColor(props, scope), 30);
  // Zero on phones, so the padding below is just `s5` there. On tablets that padding replaces the
  // one from `fullTabletWidth`, so it must include the margin again: 60 + 24 = 84 in portrait with
  // the tablet spacings.
  const margin = Constants.isTablet ? Constants.getTabletMargins() : 0;
  return {
    containerStyle: {
      ...(Constants.isTablet && fullTabletWidth()),
      paddingVertical: Spacings.s3,
      paddingHorizontal: Spacings.s5 + margin,
      ...Shadows.sh10.bottom,
      borderBottomWidth: 1,
      borderBottomColor: Colors.grey60,
    },
    activeConfig: { color: active, circleColor: active },
  };
}

/**
 * The default applies to undefined only. 'completed' is the enabled look plus a checkmark, while
 * 'disabled' is the one state without the `enabled` flag.
 */
function stepStyle(state: PropsOf['Wizard.Step']['state'] = 'enabled') {
  const { error, grey30, grey50, grey60 } = Colors;
  const { checkmarkSmall, exclamationSmall } = Assets.icons.general;
  const enabled = { color: grey30, circleColor: grey60, enabled: true };
  return {
    enabled,
    disabled: { color: grey50, circleColor: grey60 },
    error: { color: error, icon: exclamationSmall, enabled: true },
    skipped: { color: error, enabled: true },
    completed: { ...enabled, icon: checkmarkSmall },
  }[state];
}

export const tabPresets: Presets = {
  defaults: {
    // Gives false on phones or without a carousel, and thus adds nothing.
    TabController: ({ asCarousel }) => Constants.isTablet && asCarousel && { carouselPageWidth: contentWidth() },
    'TabController.TabBar': { enableShadow: true },
    // `darkTheme` is taken out first, so the theme colour is resolved from the remaining props.
    TabBar: ({ darkTheme, ...props }, scope) => ({
      indicatorStyle: indicatorStyle(getThemeColor(props, scope), darkTheme),
      enableShadow: true,
      height: Constants.isTablet ? 52 : undefined,
    }),
    'TabBar.Item': tabBarItem,
    Wizard: wizard,
    'Wizard.Step': ({ state }) => ({
      ...stepStyle(state),
      circleSize: Constants.isTablet ? Spacings.s7 : Spacings.s6,
      labelStyle: { ...Typography.bodySmallBold, marginHorizontal: Spacings.s2, color: Colors.grey20 },
      indexLabelStyle: Typography.subtextBold,
      connectorStyle: { borderColor: Colors.grey60 },
    }),
  },
  forced: {
    'TabController.TabBar': tabControllerBar,
    // Forced in order to keep the bottom border when the caller passes a `style`, which still wins
    // where both set the same key.
    TabBar: ({ style }) => ({ style: [barStyle(), style] }),
  },
};
