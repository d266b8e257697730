/*
 * Builds the top bar and status bar options that screens start from. The styles all go through
 * `barOptions`, which spreads four colors over a complete set of options. The exported functions
 * choose those colors by theme, and the modal style then replaces one of them. Nothing is cached
 * here, so each call asks the theme service again.
 */
import { Colors, Typography } from '@vop/controls';
import type { Options } from '@vop/platform';
import { ThemeService } from '../../services/ThemeService.ts';
import { StatusBarStyle } from './NavigationConstants.ts';

type TopBar = NonNullable<Options['topBar']>;
type Color = { color: string };

/** The options that every default style sets. Custom parts of the bar read them to match its colors. */
export interface BarOptions extends Options {
  topBar: TopBar & { title: Color; subtitle: Color; rightButtonColor: string };
}

/**
 * `buttons` colors the back button and the buttons on both sides, and at 40% opacity the disabled
 * ones. The status bar contrasts with the background: a dark background gets the light style.
 */
function barOptions(background: string, text: string, secondary: string, buttons: string): BarOptions {
  const disabled = Colors.rgba(buttons, 0.4);
  return {
    topBar: {
      background: { color: background },
      title: { color: text, fontFamily: Typography.bodyBold.fontFamily },
      subtitle: { color: secondary },
      backButton: { color: buttons },
      leftButtonColor: buttons,
      leftButtonDisabledColor: disabled,
      rightButtonColor: buttons,
      rightButtonDisabledColor: disabled,
    },
    statusBar: {
      style: Colors.isDark(background) ? StatusBarStyle.LIGHT : StatusBarStyle.DARK,
      backgroundColor: background,
    },
  };
}

/**
 * Doesn't depend on a theme. The `Modal` preset in controls.ts also takes its supported
 * orientations from this layout.
 */
export function getDefaultNavigationStyle() {
  const { topBar, statusBar } = barOptions(Colors.white, Colors.grey10, Colors.grey30, Colors.default);
  return {
    topBar: { ...topBar, elevation: 2 },
    statusBar,
    layout: { backgroundColor: Colors.white, orientation: ['portrait', 'landscape'] as ('portrait' | 'landscape')[] },
  };
}

export function getScreenNavigationStyle(themeId?: string, isDarkTheme?: boolean): BarOptions {
  // The dark theme wins over a business: with the id 'b1' and `isDarkTheme`, buttons are white and
  // the color of 'b1' isn't looked up. In the light theme only the buttons take the theme's color,
  // while the bar stays white.
  if (isDarkTheme || themeId === 'dark') return barOptions(Colors.grey10, Colors.white, Colors.grey60, Colors.white);
  return barOptions(
    Colors.white,
    Colors.grey10,
    Colors.grey30,
    ThemeService.getThemeColor({ useCustomTheme: true }, { themeId }),
  );
}

/** For a modal's first screen. Its close button always has the neutral color. */
export function getModalNavigationStyle(themeId?: string, isDarkTheme?: boolean): BarOptions {
  // The title's color is grey10, or white in the dark theme, so the close button contrasts with
  // either bar. The right buttons keep the theme's color.
  const options = getScreenNavigationStyle(themeId, isDarkTheme);
  return { ...options, topBar: { ...options.topBar, leftButtonColor: options.topBar.title.color } };
}

/** For screens that are pushed within a modal. */
export const getModalScreenNavigationStyle = getScreenNavigationStyle;
