/*
 * Derives colours for the library's own components from the theme of the business. The preset
 * functions take the caller's props and the theme scope, mostly resolve one theme colour through
 * `ThemeService`, and get the other shades by tinting or contrast. Chip colours are worked out in
 * a helper, because they depend on whether the chips stand on white.
 */
import { Colors, contrastColor, type ThemeScope } from '@vop/controls';
import { ThemeService } from '../../services/ThemeService.ts';
import type { Presets, PropsOf } from './preset.ts';

/**
 * Taken off the service once, so both functions run without `ThemeService` as `this`.
 */
const { getPrimaryColor, getThemeColor } = ThemeService;

/**
 * On white, an unselected chip is white with a grey outline; on any other background it is filled
 * with the theme colour and has white text. A selected chip is white with a theme-coloured label
 * in both cases.
 */
function chipItemProps(props: PropsOf['FilterChips'], scope: ThemeScope) {
  const theme = getThemeColor(props, scope);
  const { white, grey20, grey30, grey60 } = Colors;
  const isOnWhite = Colors.areEqual(props.backgroundColor, white);
  return {
    backgroundColor: isOnWhite ? white : theme,
    selectedBackgroundColor: white,
    outlineColor: isOnWhite ? grey60 : Colors.rgba(white, 0.5),
    selectedOutlineColor: contrastColor(isOnWhite ? theme : white),
    labelColor: isOnWhite ? grey20 : white,
    selectedLabelColor: theme,
    counterColor: isOnWhite ? grey30 : Colors.getReadable(theme, Colors.rgba(white, 0.7)),
    selectedCounterColor: Colors.getReadable(white, Colors.getColorTint(theme, 40)),
  };
}

export const libraryComponentPresets: Presets = {
  defaults: {
    AvatarStrip: (props, scope) => ({ lastAvatarOverlayColor: getThemeColor(props, scope) }),
    CollapsingHeader: (props, scope) => ({
      diagonalColor: props.useCustomTheme ? getPrimaryColor(scope) : Colors.primary,
    }),
    DurationPicker: (props, scope) => ({
      color: getThemeColor(props, scope, Colors.default),
      floatingPlaceholder: false,
    }),
    // Uses the same test for white as `chipItemProps`. Change both together, or the chips get
    // colours meant for another background.
    FilterChips: (props, scope) => {
      const background = Colors.areEqual(props.backgroundColor, Colors.white)
        ? Colors.white
        : getThemeColor(props, scope);
      return { backgroundColor: background, gradientColor: background };
    },
    Label: (props, scope) => {
      const theme = getThemeColor(props, scope);
      // Without `useCustomTheme` this returns the falsy flag itself, which means that there are no
      // defaults to add.
      return (
        props.useCustomTheme && {
          backgroundColor: Colors.getColorTint(theme, 80),
          color: Colors.getColorTint(theme, 10),
        }
      );
    },
    Loader: (props, scope) => {
      const theme = getThemeColor(props, scope);
      return { color: [props.overlay ? theme : Colors.getColorTint(theme, 50), Colors.getColorTint(theme, 70)] };
    },
  },
  forced: {
    // Forced, so that it merges with the caller's `chipItemProps`, which would replace a default completely.
    FilterChips: (props, scope) => ({
      chipItemProps: { ...chipItemProps(props, scope), ...props.chipItemProps },
    }),
  },
};
