import { Constants } from '@vop/controls';

/** The width of a calendar within the side margins of a tablet; phones need none. */
export function getCalendarWidth(horizontal?: boolean): number | undefined {
  if (!Constants.isTablet) return undefined;
  const { isLandscape, screenHeight, screenWidth } = Constants;
  const width = horizontal && isLandscape ? screenHeight : screenWidth;
  return width - 2 * Constants.getTabletMargins();
}
