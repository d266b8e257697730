import type { Device } from '../device/device.ts';
import type { Insets } from './InsetsContext.ts';
import type { Options } from './types.ts';

export const barHeights = {
  android: { top: 56, tabs: 56 },
  ios: { top: 44, tabs: 49 },
};

const white = '#ffffff';

/** The room that the bars around a screen take, and their colors. */
export interface Bars {
  /** The distance of the content from the top of the screen. `bottom` is the one from the bottom. */
  top: number;
  bottom: number;
  /** The insets that the content still has to avoid. */
  insets: Insets;
  /** The color behind the system's status bar. */
  statusColor: string;
  /** The color for the browser's own bars. */
  pageColor: string;
}

export function barsOf(
  { topBar = {}, statusBar = {}, layout = {}, bottomTabs = {} }: Options,
  { os, insets }: Pick<Device, 'os' | 'insets'>,
  hasTabs: boolean,
): Bars {
  const { visible = true, drawBehind = false, background } = topBar;
  const barTakesSpace = visible && !drawBehind;
  // On iOS the status bar is part of the top bar. On Android it is separate.
  const isPartOfBar = os === 'ios' && drawBehind;
  const statusTakesSpace = !statusBar.drawBehind && !isPartOfBar;
  const screenColor = layout.backgroundColor ?? white;
  const barColor = barTakesSpace ? (background?.color ?? white) : screenColor;
  const { backgroundColor = statusTakesSpace ? barColor : 'transparent' } = statusBar;
  const statusColor = isPartOfBar ? 'transparent' : backgroundColor;

  let top = 0;
  if (barTakesSpace) top = insets.top + barHeights[os].top;
  else if (statusTakesSpace) top = insets.top;
  const tabsTakeSpace = hasTabs && bottomTabs.visible !== false && !bottomTabs.drawBehind;
  return {
    top,
    bottom: tabsTakeSpace ? barHeights[os].tabs + insets.bottom : 0,
    insets: { ...insets, top: top ? 0 : insets.top, bottom: tabsTakeSpace ? 0 : insets.bottom },
    statusColor,
    pageColor: statusColor === 'transparent' ? screenColor : statusColor,
  };
}
