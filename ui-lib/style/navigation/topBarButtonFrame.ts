import { Constants } from '@vop/controls';

const SIDE = 48;

/** Where the n-th top-bar button stands, counted from 1 at the right edge of the screen. */
export function getTopBarButtonFrame(position: number) {
  const { isIOS, screenWidth, statusBarHeight } = Constants;
  const gap = isIOS ? 9 : 0;
  const inset = isIOS ? 6 : 1;
  return {
    x: screenWidth - (SIDE * position + gap * (position - 1) + inset),
    y: isIOS ? statusBarHeight - 3 : 4,
    width: SIDE,
    height: SIDE,
  };
}
