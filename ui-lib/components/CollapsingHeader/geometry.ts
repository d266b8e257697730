import { Constants } from '@vop/controls';

export interface HeaderShape {
  /** The minimum height of the part that collapses. */
  headerHeight?: number;
  /** The slope of the picture's lower edge in degrees. */
  angle?: number;
  /** The height of a band below the picture, in the color of the content. */
  headerContentHeight?: number;
  /** The height of the bar that stays visible. */
  stickyHeaderHeight?: number;
  /** The space between the header and the content. */
  contentOffset?: number;
  /** Extends the header under the top bar. */
  drawBehindTopBar?: boolean;
  /** Extends the header under the top bar and the status bar. */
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
    /** The height of the part that collapses. */
    collapsingHeight,
    stickyHeaderHeight,
    /** The height of the open header. */
    height,
    /** A little higher than needed, to cover the sloping edge. */
    pictureHeight:
      collapsingHeight + topBarHeight - headerContentHeight + (angle === 0 ? 0 : Constants.isIOS ? 30 : 38),
    childPaddingTop: height + contentOffset,
  };
}

export type Geometry = ReturnType<typeof getGeometry>;
