import { device, screens, type TabSelectedEvent } from '@vop/platform';
import { onTearDown } from '../base/tearDown.ts';
import type { TabDescriptor } from '../modules/tabs.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../telemetry/analytics/engineEvents.ts';

/** Knows the current tab, and logs each change. */
export class TabSelectionListener {
  private tabs: TabDescriptor[] = [];
  private currentTabIndex = 0;
  isRegistered = false;

  constructor(private readonly services: { bi: Pick<EngineBI, 'log' | 'captureBreadcrumb'> }) {}

  /** Call this whenever the tabs are shown, because modules may offer more of them after a sign-in. */
  register(tabs: TabDescriptor[]) {
    if (!Array.isArray(tabs)) throw new Error('TabSelectionListener expects an Array');
    this.tabs = tabs;
    if (this.isRegistered) return;
    this.isRegistered = true;
    const subscription = screens.onTabSelected(this.onTabSelection);
    onTearDown(() => subscription.remove());
  }

  getCurrentTabId(): string | undefined {
    if (!this.isRegistered) throw new Error('Trying to get current tab before tabs have been registered');
    return this.tabs[this.currentTabIndex]?.id;
  }

  private onTabSelection = ({ selectedIndex, previousIndex }: TabSelectedEvent) => {
    if (selectedIndex === previousIndex) {
      const stackId = this.tabs[selectedIndex]?.id;
      // Fails if the tabs have been replaced in the meantime.
      if (device.os === 'android' && stackId) screens.popToRoot(stackId).catch(() => {});
      return;
    }
    const currentTab = this.tabs[previousIndex]?.biLabel;
    const targetTab = this.tabs[selectedIndex]?.biLabel;
    engineEvents.tabSelected(this.services.bi, targetTab, currentTab);
    this.services.bi.captureBreadcrumb(`Switching tab from ${currentTab} to ${targetTab}`);
    this.currentTabIndex = selectedIndex;
  };
}
