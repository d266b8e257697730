/*
 * Runs the launcher against a fake navigator and state manager, and checks which state updates it
 * requests and in what order it navigates. The navigator fakes write to one shared list, so the
 * order across different methods can be compared. State updates are kept apart and reduced to
 * their flags. Tests start signed out and sign in with the businesses they need, which decides
 * whether an activity opens, waits or asks the server first.
 */
import { loadStrings } from '@vop/localization';
import { Alert } from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DeepLinkDefinition } from '../../modules/links.ts';
import type { HubKitState } from '../../state/document/HubKitState.ts';
import type { StateUpdateRequest } from '../../state/manager/StateUpdateRequest.ts';
import type { State } from '../../state/model/State.ts';
import { createTestServices } from '../../testing/testServices.ts';
import { LinkActivity, PendingActivity, PushNotificationActivity, UnmatchedLinkActivity } from './Activity.ts';
import { ActivityLauncher } from './ActivityLauncher.ts';
import { Mode } from './Mode.ts';

const homeTab = { id: 'home', screen: 'test.Home' };
const definition: DeepLinkDefinition = { linkPattern: 'orders/:metaSiteId', screenId: 'test.Orders' };

function createLauncher() {
  const engineLog = createTestServices();
  const calls: unknown[][] = [];
  // Makes a fake method that adds its name and arguments to the shared list and resolves with
  // undefined.
  const record =
    (name: string) =>
    async (...args: unknown[]) =>
      void calls.push([name, ...args]);
  const services = {
    stateManager: {
      // This document never changes and holds only b1, so b2 counts as missing here even after a
      // sign-in that includes it.
      getCurrentState: (): HubKitState => ({ businesses: { businesses: [{ businessId: 'b1' }] } }),
      updateState: vi.fn(async (_request: StateUpdateRequest) => {}),
    },
    navigator: {
      showInAppNotification: vi.fn(async (_props: object) => 'card'),
      dismissInAppNotification: record('dismissInAppNotification'),
      pushToLoginRoot: record('pushToLoginRoot'),
      dismissModals: record('dismissModals'),
      setTabStackChildren: record('setTabStackChildren'),
      switchToTab: record('switchToTab'),
    },
    screenVisibilityListener: { shouldPresentModalDismissingWarning: () => false },
    moduleManager: { getTabs: () => [homeTab] },
    engineState: engineLog.engineState,
    bi: engineLog.bi,
    pendingActivity: new PendingActivity(),
  };
  // The activity becomes a yes or no, so the expected lists stay short and show just what was
  // asked of the state manager.
  const requests = () =>
    services.stateManager.updateState.mock.calls.map(([{ activity, isSetRoot, refreshServer }]) => ({
      activity: activity !== undefined,
      isSetRoot,
      refreshServer,
    }));
  return { ...engineLog, ...services, launcher: new ActivityLauncher(services), calls, requests };
}

/**
 * Without a mode, the launcher has to fall back to the first tab and doesn't pop to the root.
 */
const createActivity = (engineState: State, metaSiteId = 'b1', mode?: Mode) =>
  new LinkActivity({
    engineState,
    linkMatch: { matchingDefinition: definition, payload: { link: `orders/${metaSiteId}`, metaSiteId } },
    mode,
    rawLink: `orders/${metaSiteId}`,
  });

beforeEach(() => loadStrings());
afterEach(() => void vi.restoreAllMocks());

test("opens the activity's screens in its tab if the user is signed in", async () => {
  const { launcher, engineState, signIn, calls, requests } = createLauncher();
  signIn('b1');
  await launcher.updateAndHandleActivity(createActivity(engineState));
  // The business is valid and in the document, so the single request needs neither a new root nor
  // the server.
  expect(requests()).toEqual([{ activity: true, isSetRoot: false, refreshServer: false }]);
  // The modals close before the stack changes, and the tab is switched last. The list of screens
  // is matched loosely, so their props don't matter here.
  expect(calls).toMatchObject([
    ['dismissModals'],
    ['setTabStackChildren', homeTab, [{ id: 'test.Orders' }], false],
    ['switchToTab', homeTab],
  ]);
});

test('asks the server first if the business is unknown', async () => {
  const { launcher, engineState, signIn, calls, requests, stateManager } = createLauncher();
  signIn('b1');
  // The first update makes b2 known, as a server refresh would. The activity reads its screens
  // afterwards and so opens the orders instead of the error screen.
  stateManager.updateState.mockImplementationOnce(async () => signIn('b1', 'b2'));
  await launcher.updateAndHandleActivity(createActivity(engineState, 'b2'));
  // There is one request, not two: the refresh already carried the activity, so the usual update
  // is skipped.
  expect(requests()).toEqual([{ activity: true, isSetRoot: false, refreshServer: true }]);
  expect(calls[1]).toMatchObject(['setTabStackChildren', homeTab, [{ id: 'test.Orders' }], false]);
});

test('postpones the activity until the sign-in, unless signed-out users may see it', async () => {
  const { launcher, engineState, calls, requests, pendingActivity } = createLauncher();
  const waiting = createActivity(engineState);
  await launcher.updateAndHandleActivity(waiting);
  expect(pendingActivity.pendingLoggedOutActivity).toBe(waiting);
  // Postponing happens before the state update, so there is neither a navigation nor a request.
  expect([calls, requests()]).toEqual([[], []]);

  // The tab id isn't resolved here, because the mode is built directly. The signed-out path
  // doesn't use a tab.
  const modeDefinition = { tabId: 'home', allowLoggedOut: true, shouldPopToRoot: true };
  await launcher.updateAndHandleActivity(
    createActivity(engineState, 'b2', new Mode({ linkMatch: { payload: {} }, modeDefinition })),
  );
  // The undefined argument is the notification, which a link doesn't have, and the final true
  // comes from the mode's shouldPopToRoot.
  expect(calls).toMatchObject([['pushToLoginRoot', [{ id: 'test.Orders' }], 'orders/b2', undefined, true]]);
  // b2 is missing from the document, but a signed-out user causes no server refresh.
  expect(requests()).toEqual([{ activity: true, isSetRoot: false, refreshServer: false }]);
});

test('an unmatched link only opens the first tab', async () => {
  const { launcher, signIn, calls } = createLauncher();
  signIn('b1');
  await launcher.updateAndHandleActivity(new UnmatchedLinkActivity('what/is/this'));
  // With no screens to show, the modals stay open and the stack stays untouched.
  expect(calls).toEqual([['switchToTab', homeTab]]);
});

test('asks the user before closing a modal with unsaved changes', async () => {
  const { launcher, engineState, signIn, calls, screenVisibilityListener } = createLauncher();
  signIn('b1');
  // Replacing the method works after the launcher was built, because the launcher looks it up on
  // the shared object at each call.
  screenVisibilityListener.shouldPresentModalDismissingWarning = () => true;
  const alert = vi.spyOn(Alert, 'alert').mockImplementation(() => {});
  await launcher.updateAndHandleActivity(createActivity(engineState));
  // The launcher's promise resolves while the alert is still open, and nothing has been navigated
  // yet.
  expect(calls).toEqual([]);

  const [title, , buttons] = alert.mock.lastCall!;
  expect([title, ...buttons!.map(({ text }) => text)]).toEqual([
    'Open this Notification?',
    'Stay here',
    'See Notification',
  ]);
  buttons![1]!.onPress?.();
  // The button's handler returns nothing to await, so the test polls until all three calls have
  // been made.
  await vi.waitFor(() =>
    expect(calls.map(([name]) => name)).toEqual(['dismissModals', 'setTabStackChildren', 'switchToTab']),
  );
});

test("still adds the screens to the tab if the modals can't be dismissed", async () => {
  const { launcher, calls, navigator } = createLauncher();
  navigator.dismissModals = () => Promise.reject(new Error('stuck'));
  // The screens are added even though the dismissal failed. The error then reaches the caller, and
  // the switch to the tab is skipped.
  await expect(launcher.handleMode(homeTab, [{ id: 'test.Orders' }], false)).rejects.toThrow('stuck');
  expect(calls.map(([name]) => name)).toEqual(['setTabStackChildren']);
});

// Each row ends with the server flag of every expected request, in order. A known business starts
// from the stored state and refreshes afterwards, which gives false and then true. A missing one
// needs the server in its first and only request.
test.each([
  ['known', 'b1', [false, true]],
  ['missing', 'b2', [true]],
])('refreshes the state when the app starts with an activity of a %s business', async (_, businessId, refreshes) => {
  const { launcher, engineState, signIn, requests } = createLauncher();
  signIn('b1');
  await launcher.updateAndStartWithScreen(createActivity(engineState, businessId));
  // The background refresh is requested before the launcher's promise resolves, so no extra
  // waiting is needed.
  expect(requests().map(({ refreshServer }) => refreshServer)).toEqual(refreshes);
  expect(requests()[0]).toMatchObject({ activity: true, isSetRoot: true });
});

test('tapping the notification card calls onPress, dismisses the card and handles its activity', async () => {
  const { launcher, engineState, navigator, calls, pendingActivity } = createLauncher();
  const activity = new PushNotificationActivity({
    engineState,
    linkMatch: { matchingDefinition: definition, payload: { contentTitle: 'New order' } },
    notification: { body: 'From Ann' },
    moduleRegistry: { hasMethod: () => false, invoke: () => undefined },
  });
  await launcher.showInAppNotification(activity, () => calls.push(['pressed']));
  const card = navigator.showInAppNotification.mock.lastCall![0] as { onPress(): void };
  // The title comes from the payload. The payload has no text, so the message comes from the
  // notification itself.
  expect(card).toMatchObject({ title: 'New order', message: 'From Ann', autoDismiss: 3000 });
  card.onPress();
  // Nobody is signed in, so the activity ends up postponed. That is the last step after a tap,
  // which makes it a good point to wait for.
  await vi.waitFor(() => expect(pendingActivity.pendingLoggedOutActivity).toBe(activity));
  // The callback runs before the dismissal, which gets the id that the fake navigator returned for
  // the card.
  expect(calls).toEqual([['pressed'], ['dismissInAppNotification', 'card']]);
});
