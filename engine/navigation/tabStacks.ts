import type { IncomingActivity } from '../modules/links.ts';
import type { TabDescriptor } from '../modules/tabs.ts';

export interface TabEntry {
  screen: string;
  passProps?: Record<string, unknown>;
}

/** A tab's descriptor, followed by the screens that an activity opens on top of it. */
export type TabStack = [TabDescriptor, ...TabEntry[]];

/**
 * Creates a stack for each tab. The activity's screens go to its own tab, or to the first one if it doesn't name any.
 */
export function createTabStacks(tabs: TabDescriptor[], activity?: IncomingActivity) {
  const stacks = tabs.map((tab): TabStack => [tab]);
  if (!activity) return { stacks, currentIndex: 0 };

  const { screens = [], tab } = activity;
  const tabIndex = tab ? tabs.findIndex(({ id }) => id === tab.id) : 0;
  if (screens.length === 0 || tabIndex < 0) {
    const noScreen = screens.length === 0 ? ' no matching screen found' : '';
    const noTab = tabIndex < 0 ? ' no matching tab found' : '';
    console.warn(`Trying to start with screen for incoming activity:${noScreen}${noTab}`);
  }
  const currentIndex = Math.max(tabIndex, 0);
  stacks[currentIndex]?.push(...screens.map(({ id, props }) => ({ screen: id, passProps: props })));
  return { stacks, currentIndex };
}
