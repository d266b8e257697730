import { Constants } from '@vop/controls';

/**
 * Returns the width that fits between a tablet's side margins. Undefined on phones, where calendars fill the screen.
 */
export function getCalendarWidth(horizontal?: boolean): number | undefined {
  if (!Constants.isTablet) return undefined;
  const { isLandscape, screenHeight, screenWidth } = Constants;
  const width = horizontal && isLandscape ? screenHeight : screenWidth;
  return width - 2 * Constants.getTabletMargins();
}
