/*
 * Carries an activity from its arrival to the visible screens, updating the engine state on the
 * way. At app start it sets the root through a state update; while the app runs it updates the
 * state and then drives the navigator itself. Both ways refresh from the server first if a
 * signed-in user's business is unknown. Activities that need a sign-in are put aside in the shared
 * pending object, and a modal that calls for a warning delays the navigation until the user
 * agrees.
 */
import { Alert, layout, screens } from '@vop/platform';
import type { IncomingActivity, StackScreen } from '../../modules/links.ts';
import type { ModuleManager } from '../../modules/ModuleManager.ts';
import type { TabDescriptor } from '../../modules/tabs.ts';
import { getBusiness } from '../../state/document/documentReaders.ts';
import type { StateManager } from '../../state/manager/StateManager.ts';
import { StateUpdateRequest } from '../../state/manager/StateUpdateRequest.ts';
import type { State } from '../../state/model/State.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import type { Navigator } from '../Navigator.ts';
import type { ScreenVisibilityListener } from '../ScreenVisibilityListener.ts';
import { coreI18n } from '../strings/coreI18n.ts';
import { type PendingActivity, PushNotificationActivity } from './Activity.ts';

interface Services {
  stateManager: Pick<StateManager, 'updateState' | 'getCurrentState'>;
  navigator: Pick<
    Navigator,
    | 'showInAppNotification'
    | 'dismissInAppNotification'
    | 'pushToLoginRoot'
    | 'dismissModals'
    | 'setTabStackChildren'
    | 'switchToTab'
  >;
  screenVisibilityListener: Pick<ScreenVisibilityListener, 'shouldPresentModalDismissingWarning'>;
  moduleManager: Pick<ModuleManager, 'getTabs'>;
  engineState: Pick<State, 'user'>;
  pendingActivity: PendingActivity;
  bi: Pick<EngineBI, 'captureBreadcrumb'>;
}

/** Updates the state for an activity and then shows its screens. */
export class ActivityLauncher {
  constructor(private readonly services: Services) {}

  /** Shows a card for a notification that arrives while the app is open. Tapping the card opens the notification. */
  async showInAppNotification(activity: PushNotificationActivity, onPress?: () => void) {
    const { navigator } = this.services;
    // Waits for the card's id, which the navigator only delivers through a promise. The constant
    // is assigned below, so this must not run before showInAppNotification has returned.
    const dismiss = async () => navigator.dismissInAppNotification(await card);
    const open = async () => {
      onPress?.();
      await dismiss();
      await this.updateAndHandleActivity(activity);
    };
    const card = navigator.showInAppNotification({
      title: activity.title,
      message: activity.body,
      autoDismiss: 3000,
      // The card expects a plain callback, so a failure is logged here instead of becoming an
      // unhandled rejection.
      onPress: () => void open().catch(console.error),
      onDismiss: () => void dismiss().catch(console.error),
    });
    // Lets the caller notice if the card couldn't be shown.
    await card;
  }

  async updateAndStartWithScreen(activity: IncomingActivity) {
    this.captureBreadcrumb('Starting with activity', activity);
    await this.applyPushParameters(activity, true);
  }

  async startWithoutActivity() {
    // Resolves without waiting for the update, whose failure is only logged.
    this.updateInBackground(new StateUpdateRequest().forceSetRoot().forceServerRefresh());
  }

  /**
   * A missing business adds the server refresh to the awaited update. At app start with a known
   * business, the first request sets the root from what is there, and a second one refreshes in
   * the background. While the app runs, a known business needs just one request without the
   * server.
   */
  async applyPushParameters(activity: IncomingActivity, setRoot = false) {
    const { engineState, stateManager } = this.services;
    const { metaSiteId } = activity;
    // The server only has state for signed-in users.
    const isBusinessMissing =
      engineState.user.isLoggedIn && !!metaSiteId && !getBusiness(stateManager.getCurrentState(), metaSiteId);
    const request = new StateUpdateRequest().withActivity(activity);
    if (setRoot) request.forceSetRoot();
    if (isBusinessMissing) request.forceServerRefresh();
    await stateManager.updateState(request);
    if (setRoot && !isBusinessMissing) this.updateInBackground(new StateUpdateRequest().forceServerRefresh());
  }

  /** Refreshes the state if the activity's business is unknown. Resolves with true if it did. */
  async updateStateIfNeeded(activity: IncomingActivity): Promise<boolean> {
    // This is also true for signed-out users and for activities without a business, so neither
    // causes a refresh here.
    if (activity.isValidMetaSiteId) return false;
    await this.services.stateManager.updateState(new StateUpdateRequest().withActivity(activity).forceServerRefresh());
    return true;
  }

  async pushAndUpdate(activity: IncomingActivity, componentId: string) {
    const isUpdated = await this.updateStateIfNeeded(activity);
    this.captureBreadcrumb('Pushing activity', activity);
    // Read after the possible refresh, so that a business that has just become known gives its
    // real screen. Just the topmost screen is pushed; those below it are left out.
    const screen = activity.screens.at(-1);
    if (!activity.linkPattern) {
      console.warn('Trying to handle activity, but no matching deeplink found!');
      return;
    }
    // A refresh has already applied the activity, so applying it again would be a second update
    // for nothing.
    if (!isUpdated) await this.applyPushParameters(activity);
    // The state has been updated by now, even if there is nothing to push.
    if (!screen) return;
    await screens.push(componentId, layout.screen(screen.id, { passProps: screen.props, options: screen.options }));
  }

  /** Handles links and notifications that arrive while the app is running. */
  async updateAndHandleActivity(activity: IncomingActivity) {
    const { engineState, moduleManager, navigator, pendingActivity, screenVisibilityListener } = this.services;
    const isUpdated = await this.updateStateIfNeeded(activity);
    this.captureBreadcrumb('Handling activity', activity);
    // Must come after the refresh, or a new business would still give the error screen. The list
    // is fixed from here on, even if the user answers a warning much later.
    const { screens: stackScreens, shouldPopToRoot, allowLoggedOut } = activity;
    if (!engineState.user.isLoggedIn && !allowLoggedOut) {
      // Returning here leaves out the update below. A later activity replaces the one stored here.
      pendingActivity.pendingLoggedOutActivity = activity;
      return;
    }
    if (!isUpdated) await this.applyPushParameters(activity);

    // The update may have changed whether the user is signed in.
    if (!engineState.user.isLoggedIn) {
      const notification = activity instanceof PushNotificationActivity ? activity.notification : undefined;
      // Reached by activities that allow signed-out users, and by others if the user was signed
      // out during the update.
      await navigator.pushToLoginRoot(stackScreens, activity.link, notification, shouldPopToRoot);
      return;
    }
    // Covers activities without a mode and modes whose tab wasn't found. At least one tab must
    // exist at this point.
    const tab = activity.tab ?? moduleManager.getTabs()[0]!;
    const open = () => this.handleMode(tab, stackScreens, shouldPopToRoot);
    // The warning isn't awaited, so the method resolves before the user has chosen.
    if (screenVisibilityListener.shouldPresentModalDismissingWarning()) this.warnBeforeLeaving(open);
    else await open();
  }

  async handleMode(tab: TabDescriptor, stackScreens: StackScreen[], shouldPopToRoot: boolean) {
    const { navigator } = this.services;
    // Without screens, as for an unmatched link, open modals stay and just the tab changes.
    if (stackScreens.length > 0) {
      try {
        await navigator.dismissModals();
      } finally {
        // Runs even if the modals can't be dismissed, so the screens aren't lost. The error is
        // passed on afterwards, and the tab isn't switched.
        await navigator.setTabStackChildren(tab, stackScreens, shouldPopToRoot);
      }
    }
    await navigator.switchToTab(tab);
  }

  /**
   * Accepting runs the callback; cancelling does nothing more, and the activity isn't kept for
   * later. The state update has already happened in both cases.
   */
  private warnBeforeLeaving(leave: () => Promise<void>) {
    Alert.alert(coreI18n.i18n('DISMISS_WARNING_MODAL_ALERT_TITLE'), coreI18n.i18n('DISMISS_WARNING_MODAL_ALERT_BODY'), [
      { text: coreI18n.i18n('DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON'), style: 'cancel' },
      {
        text: coreI18n.i18n('DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON'),
        style: 'default',
        onPress: () => void leave().catch(console.error),
      },
    ]);
  }

  private captureBreadcrumb(message: string, { linkPattern, link, metaSiteId }: IncomingActivity) {
    this.services.bi.captureBreadcrumb(`${message}: ${linkPattern}`, { link, businessId: metaSiteId });
  }

  /**
   * Callers can't wait for this update or see it fail, so nothing after it may depend on its
   * result.
   */
  private updateInBackground(request: StateUpdateRequest) {
    this.services.stateManager.updateState(request).catch(console.error);
  }
}
