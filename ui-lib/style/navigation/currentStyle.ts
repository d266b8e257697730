import { getModalNavigationStyle, getScreenNavigationStyle } from './defaultOptions.ts';
import { VopNavigation } from './VopNavigation.ts';

/** Of the top bar for which a component is being made. A modal that opens later does not change the bar beneath it. */
export const getCurrentNavigationStyle = (
  themeId?: string,
  isDarkTheme?: boolean,
  isInModal = VopNavigation.getModalsCounter() > 0,
) => (isInModal ? getModalNavigationStyle : getScreenNavigationStyle)(themeId, isDarkTheme);
