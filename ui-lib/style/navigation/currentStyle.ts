import { getModalNavigationStyle, getScreenNavigationStyle } from './defaultOptions.ts';
import { VopNavigation } from './VopNavigation.ts';

/** The style of the current top bar. Read it once per component: modals that open later don't change the bar below. */
export const getCurrentNavigationStyle = (
  themeId?: string,
  isDarkTheme?: boolean,
  isInModal = VopNavigation.getModalsCounter() > 0,
) => (isInModal ? getModalNavigationStyle : getScreenNavigationStyle)(themeId, isDarkTheme);
