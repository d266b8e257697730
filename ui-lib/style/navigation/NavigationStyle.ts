/*
 * Builds options for bars that depart from the default styles, such as a transparent bar or one
 * with a search button, and passes the default styles on in the same object. Text and button
 * colors follow from how dark the background is, which may be a theme's bar or the color of a
 * business. The functions return new options on each call and keep no state.
 */
import { Assets, Colors, Constants } from '@vop/controls';
import type { Options, TopBarButton } from '@vop/platform';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { getIconBackgroundOptions } from './commonStyle.ts';
import { getDefaultNavigationStyle, getScreenNavigationStyle } from './defaultOptions.ts';
import { NavigationConstants, StatusBarStyle } from './NavigationConstants.ts';

const { LOADER, SEARCH } = NavigationConstants.buttonsIds;

/**
 * Reads the background from the screen style of the same theme, so the icon's circle fits the bar
 * it is on: grey20 on a dark bar, grey70 on a light one. The disabled color is the same at 60%
 * opacity.
 */
export function getIconBackgroundOptionsStyle(themeId?: string, isDarkTheme?: boolean) {
  const { background } = getScreenNavigationStyle(themeId, isDarkTheme).topBar;
  const color = Colors.isDark(background?.color) ? Colors.grey20 : Colors.grey70;
  return getIconBackgroundOptions(color, Colors.rgba(color, 0.6));
}

/** Whether buttons are light. If `style` is the id of a business, that depends on the business's color. */
function isLightStyle(style: string) {
  // The two style names are handled before the lookup, so the strings 'light' and 'dark' are never
  // taken for the id of a business.
  if (style === StatusBarStyle.LIGHT || style === StatusBarStyle.DARK) return style === StatusBarStyle.LIGHT;
  return Colors.isDark(ThemeService.getPrimaryColorById(style));
}

export const NavigationStyle = {
  getDefaultNavigationStyle,
  getScreenNavigationStyle,
  getIconBackgroundOptionsStyle,
  /** A spinner that replaces a right button. */
  getRightButtonLoader: (themeId?: string, isDarkTheme?: boolean): TopBarButton => ({
    id: LOADER,
    component: { name: NavigationConstants.componentsNames.LOADER_BUTTON, passProps: { themeId, isDarkTheme } },
    enabled: false,
    testID: LOADER,
  }),
  // Because `drawBehind` is true, `isTopBarTransparent` also counts a bar with these options as
  // transparent.
  getSearchNavigationStyle: (): Options => ({
    topBar: {
      drawBehind: true,
      translucent: true,
      rightButtons: [
        {
          id: SEARCH,
          enabled: true,
          icon: Assets.icons.navigation.search,
          testID: SEARCH,
          accessibilityLabel: uiI18n.i18n('SearchBox.DEFAULT_PLACEHOLDER'),
        },
      ],
    },
  }),
  /** For a bar on top of the content. `style` is "light", "dark", or the id of the business whose color is below. */
  getTransparentNavigationStyle(style: string = StatusBarStyle.LIGHT): Options {
    const isLight = isLightStyle(style);
    // Buttons, back button and title share this color, so one decision keeps the whole bar
    // readable on the content below.
    const color = isLight ? Colors.white : Colors.default;
    const disabledColor = Colors.rgba(color, 0.6);
    // The status bar is black here, and on Android its style stays light whatever the buttons look
    // like. The style 'dark' therefore gives dark buttons with a light status bar on Android, but
    // with a dark one on iOS.
    return {
      topBar: {
        leftButtonColor: color,
        leftButtonDisabledColor: disabledColor,
        rightButtonColor: color,
        rightButtonDisabledColor: disabledColor,
        animateLeftButtons: true,
        animateRightButtons: true,
        backButton: { color },
        title: { color },
        background: { color: 'transparent', translucent: true },
        drawBehind: true,
        noBorder: true,
        elevation: 0,
      },
      statusBar: {
        style: isLight || Constants.isAndroid ? StatusBarStyle.LIGHT : StatusBarStyle.DARK,
        backgroundColor: Colors.black,
      },
    };
  },
  /** Touches outside the card reach the screen below. */
  getInAppNotificationNavigationStyle: (): Options => ({
    layout: { componentBackgroundColor: 'transparent', backgroundColor: 'transparent' },
    overlay: { interceptTouchOutside: false },
  }),
};
