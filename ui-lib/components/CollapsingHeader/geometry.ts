import { Constants } from '@vop/controls';

export interface HeaderShape {
  /** The least height of what folds away. */
  headerHeight?: number;
  /** Degrees by which the lower edge of the picture slopes; 0 for a flat edge. */
  angle?: number;
  /** Height of a band below the picture, in the colour of the content. */
  headerContentHeight?: number;
  /** Height of the bar that stays. */
  stickyHeaderHeight?: number;
  /** Room between the header and the content. */
  contentOffset?: number;
  /** The header reaches under the top bar. */
  drawBehindTopBar?: boolean;
  /** The header reaches under the top bar and the status bar. */
  drawBehind?: boolean;
}

export const DEFAULT_ANGLE = -10;

function getTopBarHeight({ drawBehindTopBar, drawBehind }: HeaderShape) {
  if (!drawBehindTopBar && !drawBehind) return 0;
  return Constants.topBarHeight + (Constants.isIOS || drawBehind ? Constants.statusBarHeight : 0);
}

export function getGeometry(shape: HeaderShape, width: number) {
  const { headerHeight = 180, angle = DEFAULT_ANGLE, headerContentHeight = 0 } = shape;
  const { stickyHeaderHeight = 0, contentOffset = 0 } = shape;
  const topBarHeight = getTopBarHeight(shape);
  const rise = Math.tan((Math.abs(angle) * Math.PI) / 180) * width;
  const collapsingHeight = Math.max(headerHeight, Math.ceil(rise)) + headerContentHeight;
  const height = collapsingHeight + stickyHeaderHeight + topBarHeight;
  return {
    /** What folds away. */
    collapsingHeight,
    stickyHeaderHeight,
    /** The whole header, open. */
    height,
    /** Reaches a little under the sloping edge. */
    pictureHeight:
      collapsingHeight + topBarHeight - headerContentHeight + (angle === 0 ? 0 : Constants.isIOS ? 30 : 38),
    childPaddingTop: height + contentOffset,
  };
}

export type Geometry = ReturnType<typeof getGeometry>;
