/*
 * Chooses the default options for a screen from the command that shows it and from whether a modal
 * is open. The request is reduced to a theme id, which the functions of defaultOptions.ts turn
 * into colors. The number of modals is read from the platform on each call, so the same request
 * can give a different style later.
 */
import { type Options, screens } from '@vop/platform';
import { getModalNavigationStyle, getModalScreenNavigationStyle, getScreenNavigationStyle } from './defaultOptions.ts';
import { NavigationConstants } from './NavigationConstants.ts';

const { PUSH, SET_ROOT, SET_STACK_ROOT, SHOW_MODAL } = NavigationConstants.commands;

interface StyleRequest {
  businessId?: string;
  /** Ignores the business's colors. */
  ignoreTheme?: boolean;
  command?: string;
  isDarkTheme?: boolean;
}

const isInModal = () => screens.modalCount() > 0;

export const VopNavigation = {
  /** The number of open modals. */
  getModalsCounter: () => screens.modalCount(),
  /** The options for a screen that `command` is about to show. */
  getNavigationThemeStyle(request: StyleRequest = {}, defaultCommand?: string): Options {
    // A command in the request wins over `defaultCommand`.
    const { command = defaultCommand, isDarkTheme } = request;
    const themeId = request.ignoreTheme ? 'none' : request.businessId;
    switch (command) {
      case PUSH:
        return (isInModal() ? getModalScreenNavigationStyle : getScreenNavigationStyle)(themeId, isDarkTheme);
      // Within a modal, the new root is a first screen again, so it gets the neutral left button
      // that pushed screens don't have.
      case SET_STACK_ROOT:
        return (isInModal() ? getModalNavigationStyle : getScreenNavigationStyle)(themeId, isDarkTheme);
      case SHOW_MODAL:
        return getModalNavigationStyle(themeId, isDarkTheme);
      case SET_ROOT:
        // Without a business there is nothing to style. With `ignoreTheme` the id is 'none', which
        // isn't empty, so the root still gets a full style.
        return themeId ? getScreenNavigationStyle(themeId, isDarkTheme) : {};
      default:
        return {};
    }
  },
};
