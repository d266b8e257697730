/*
 * Decides between the tabs and the login root, and carries an incoming activity, such as a link or
 * a tapped notification, into whichever is shown. `showRoot` first stores the business colors and
 * then sets the root, and errors from that second step end in the error screen, whose refresh runs
 * it again. For the tabs, the activity's business has to be resolved before the stacks are built,
 * and the selection listener follows once the tabs are up.
 */
import { ThemeManager } from '@vop/ui-lib';
import type { IncomingActivity } from '../modules/links.ts';
import type { ModuleManager } from '../modules/ModuleManager.ts';
import type { ModuleRegistry } from '../modules/ModuleRegistry.ts';
import { getBusinesses, isLoggedIn } from '../state/document/documentReaders.ts';
import type { HubKitState } from '../state/document/HubKitState.ts';
import type { VisitorModeUtils } from '../state/server/VisitorModeUtils.ts';
import { PushNotificationActivity } from './activities/Activity.ts';
import type { Navigator } from './Navigator.ts';
import type { TabSelectionListener } from './TabSelectionListener.ts';
import { createTabStacks } from './tabStacks.ts';

interface Services {
  navigator: Pick<Navigator, 'setRootIsSetOnce' | 'showErrorScreen' | 'startLoginRoot' | 'startTabbedApp'>;
  moduleManager: Pick<ModuleManager, 'getTabs'>;
  moduleRegistry: Pick<ModuleRegistry, '__notifyListeners'>;
  tabSelectionListener: Pick<TabSelectionListener, 'register'>;
  visitorModeUtils: Pick<VisitorModeUtils, 'isVisitorModeEnabled'>;
  /** Finds the business for a link that has a placeholder for it. Resolves with false if there is none. */
  resolveBusiness(activity: IncomingActivity): Promise<boolean>;
}

/** Shows the tabs if the user may see them, otherwise the login root. */
export class RootChooser {
  constructor(private readonly services: Services) {}

  showRoot = async (state: HubKitState, activity?: IncomingActivity): Promise<void> => {
    // Runs outside the `try` of `setRoot`, so an error here rejects `showRoot` and shows no error
    // screen.
    rememberThemes(state);
    await this.setRoot(state, activity);
  };

  /** Shows an error screen if this fails, because the previous user's screens must not stay visible. */
  private async setRoot(state: HubKitState, activity?: IncomingActivity): Promise<void> {
    const { navigator, visitorModeUtils } = this.services;
    try {
      // Comes first, so the flag is set even if showing the root fails.
      navigator.setRootIsSetOnce();
      if (isLoggedIn(state) || visitorModeUtils.isVisitorModeEnabled()) await this.showTabs(activity);
      else await this.showLogin(activity);
    } catch (error) {
      console.warn('ERROR SETTING THE ROOT:', error);
      // Retries with the same state and activity, but doesn't store the themes again. Another
      // failure leads to a new error screen.
      await navigator.showErrorScreen(`Error setting the root: ${error}`, () => this.setRoot(state, activity));
    }
  }

  private async showTabs(activity?: IncomingActivity) {
    const { moduleManager, moduleRegistry, navigator, resolveBusiness, tabSelectionListener } = this.services;
    const tabs = moduleManager.getTabs();
    if (tabs.length === 0) throw new Error('No module offers a tab for this app');
    // If no business is found, the tabs still open, just without the activity's screens.
    const isResolved = activity && (await resolveBusiness(activity));
    const { stacks, currentIndex } = createTabStacks(tabs, isResolved ? activity : undefined);
    await navigator.startTabbedApp(stacks, currentIndex);
    // Waits for the tabs, so a failed start doesn't register them.
    tabSelectionListener.register(tabs);
    moduleRegistry.__notifyListeners('core.appModeChangedWithMainTabsShown');
  }

  private async showLogin(activity?: IncomingActivity) {
    // Other activities reach the login screen only through their screens and link.
    const notification = activity instanceof PushNotificationActivity ? activity.notification : undefined;
    await this.services.navigator.startLoginRoot(activity?.screens, activity?.link, notification);
  }
}

/** Stores each business's color, which the UI library uses for the business's screens. */
function rememberThemes(state: HubKitState) {
  const themes = getBusinesses(state).map(({ businessId, primaryColor }) => [businessId, { primaryColor }]);
  // New entries win over stored ones with the same id, and themes of businesses missing from this
  // state are kept. Stored A and B with a new B give the old A and the new B.
  ThemeManager.setItem('themes', { ...(ThemeManager.getItem('themes') as object), ...Object.fromEntries(themes) });
}
