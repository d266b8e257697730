import type { Device } from '../device/device.ts';
import type { Insets } from './InsetsContext.ts';
import type { Options } from './types.ts';

export const barHeights = {
  android: { top: 56, tabs: 56 },
  ios: { top: 44, tabs: 49 },
};

const white = '#ffffff';

export interface Frame {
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

export function frameOf(
  { topBar = {}, statusBar = {}, layout = {}, bottomTabs = {} }: Options,
  { os, insets }: Pick<Device, 'os' | 'insets'>,
  hasTabs: boolean,
): Frame {
  const { visible = true, drawBehind = false, background } = topBar;
  const barTakesRoom = visible && !drawBehind;
  // On iOS the status bar is part of the top bar. On Android it is separate.
  const inOneWithBar = os === 'ios' && drawBehind;
  const statusTakesRoom = !statusBar.drawBehind && !inOneWithBar;
  const screenColor = layout.backgroundColor ?? white;
  const barColor = barTakesRoom ? (background?.color ?? white) : screenColor;
  const { backgroundColor = statusTakesRoom ? barColor : 'transparent' } = statusBar;
  const statusColor = inOneWithBar ? 'transparent' : backgroundColor;

  let top = 0;
  if (barTakesRoom) top = insets.top + barHeights[os].top;
  else if (statusTakesRoom) top = insets.top;
  const tabsTakeRoom = hasTabs && bottomTabs.visible !== false && !bottomTabs.drawBehind;
  return {
    top,
    bottom: tabsTakeRoom ? barHeights[os].tabs + insets.bottom : 0,
    insets: { ...insets, top: top ? 0 : insets.top, bottom: tabsTakeRoom ? 0 : insets.bottom },
    statusColor,
    pageColor: statusColor === 'transparent' ? screenColor : statusColor,
  };
}
