import { screens } from '@vop/platform';

/** When there is nothing left to go back to, the back button opens the first tab. From there it leaves the app. */
export class BottomTabsBackHandler {
  private subscriptions: { remove(): void }[] = [];

  register(currentTabIndex: number) {
    let current = currentTabIndex;
    this.subscriptions = [
      screens.onTabSelected(({ selectedIndex }) => {
        current = selectedIndex;
      }),
      screens.onBackAtRoot(() => {
        if (current === 0) return false;
        current = 0;
        screens.mergeOptions('BottomTabs', { bottomTabs: { selectedIndex: 0 } });
        return true;
      }),
    ];
  }

  unregister = () => {
    for (const subscription of this.subscriptions) subscription.remove();
    this.subscriptions = [];
  };
}
