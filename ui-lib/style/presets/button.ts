/*
 * Supplies the default look of `Button`. The theme's color feeds the background, the outline and
 * links, and a full-width button then replaces part of that preset with a white bar. The color
 * while pressed is handed over as a function, because it depends on the button's background.
 */
import { Colors, Constants, Shadows, type ThemeScope } from '@vop/controls';
import type { ViewStyle } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import type { Presets, PropsOf } from './preset.ts';

const HEIGHT = 48;

/**
 * The first match decides. Links and buttons with only an icon get no pressed background, and
 * outlined buttons get a tint of their outline. White gets a fixed grey, and other backgrounds get
 * a tint of themselves.
 */
function getActiveBackgroundColor(background: string | undefined, props: PropsOf['Button']) {
  if (props.link || (props.iconSource && !props.label)) return undefined;
  if (props.outline) return Colors.getColorTint(props.outlineColor, 70);
  return Colors.areEqual(background, Colors.white) ? Colors.grey70 : Colors.getColorTint(background, 20);
}

/** A bar across the screen, including a tablet's side margins. */
function fullWidthStyle({ useSafeArea, enableShadow }: PropsOf['Button']): ViewStyle[] {
  // Stays 0 unless iOS, `useSafeArea` and an inset come together. With an inset of 34, the bar is
  // 48 + 34 = 82 high and has a bottom padding of 34, which leaves the label its 48.
  const bottom = (Constants.isIOS && useSafeArea && Constants.getSafeAreaInsets().bottom) || 0;
  // Later styles win, so the height with the inset replaces the plain one. On a tablet, the
  // negative `start` moves the bar back over the margin, and its width then covers the screen.
  return [
    { height: HEIGHT },
    ...(bottom > 0 ? [{ height: HEIGHT + bottom, paddingBottom: bottom }] : []),
    ...(enableShadow
      ? [{ borderTopWidth: 1, borderColor: Colors.grey60, ...Shadows.sh10.top, elevation: 0 } satisfies ViewStyle]
      : []),
    ...(Constants.isTablet ? [{ width: Constants.screenWidth, start: -Constants.getTabletMargins() }] : []),
  ];
}

function button(props: PropsOf['Button'], scope: ThemeScope) {
  const theme = ThemeService.getThemeColor(props, scope);
  const outlineColor = ThemeService.shouldUseDarkTheme(props, scope) ? Colors.white : theme;
  // A premium button ignores the theme's color. If the theme has the primary color, no explicit
  // background is set.
  const preset = {
    activeOpacity: 0.8,
    outlineWidth: 1,
    getActiveBackgroundColor,
    'bg-primary': true,
    backgroundColor: props.premium ? Colors.premium30 : Colors.areEqual(theme, Colors.primary) ? undefined : theme,
    outlineColor: props.outline ? outlineColor : undefined,
    linkColor: theme,
  };
  if (!props.fullWidth) return preset;
  // These values come after the spread and win, so even a premium button is white at full width.
  return {
    ...preset,
    primary: true,
    color: props.disabled ? Colors.grey50 : ThemeService.getThemeColor(props, scope, null),
    backgroundColor: Colors.white,
    disabledBackgroundColor: Colors.white,
    style: fullWidthStyle(props),
  };
}

export const buttonPresets: Presets = { defaults: { Button: button } };
