import { Constants } from '@vop/controls';

const SIDE = 48;

/** The frame of a right top-bar button in the window. Positions start at 1, from the outer edge. */
export function getTopBarButtonFrame(position: number) {
  const { isIOS, isRTL, screenWidth, statusBarHeight, topBarHeight } = Constants;
  const gap = isIOS ? 9 : 0;
  const inset = isIOS ? 6 : 1;
  const distance = inset + (SIDE + gap) * (position - 1);
  return {
    x: isRTL ? distance : screenWidth - distance - SIDE,
    y: statusBarHeight + (topBarHeight - SIDE) / 2,
    width: SIDE,
    height: SIDE,
  };
}
