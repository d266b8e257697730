/*
 * Drives push notifications through the simulated phone and checks the launcher, event log,
 * broadcast and read marker. Tests call startService first, because it adds the listeners that
 * phone.push reaches. The handler and service under test are real, while launcher, broadcast and
 * module registry are mocks. Most checks follow the push without an await, so the handler has to
 * reach the launcher before phone.push returns.
 */
import { type PushNotification, phone, push } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { tearDown } from '../../base/tearDown.ts';
import type { ActivityPayload } from '../../modules/links.ts';
import { createTestServices } from '../../testing/testServices.ts';
import { PushNotificationActivity } from '../activities/Activity.ts';
import { NotificationHandler } from './NotificationHandler.ts';
import { NotificationService } from './NotificationService.ts';

// Spies such as the one on push.setBadgeCount sit on an object that the tests share, so they have
// to be undone after each test.
afterEach(async () => {
  tearDown();
  vi.restoreAllMocks();
  await phone?.reset();
});

/**
 * shouldHandle is the answer that the matched link definition gives when asked whether it handles
 * the notification. It is the one thing that varies between tests.
 */
function startService(shouldHandle = true) {
  const engineLog = createTestServices();
  const { bi, engineState } = engineLog;
  // hasMethod accepts any name, so calls get through to invoke, which the tests count as
  // markAsRead.
  const moduleRegistry = { hasMethod: () => true, invoke: vi.fn() };
  const create = (notification: PushNotification) =>
    new PushNotificationActivity({
      engineState,
      linkMatch: {
        matchingDefinition: { linkPattern: 'orders', shouldHandleNotification: () => shouldHandle },
        payload: notification.payload as ActivityPayload,
      },
      notification,
      moduleRegistry,
    });
  const activityLauncher = {
    showInAppNotification: vi.fn(async (_activity: PushNotificationActivity, _onPress?: () => void) => {}),
    updateAndHandleActivity: vi.fn(async () => {}),
    updateAndStartWithScreen: vi.fn(async () => {}),
  };
  const sendBroadcast = vi.fn();
  const notificationHandler = new NotificationHandler({
    sendBroadcast,
    activityCreator: {
      // A notification without a payload gets no activity.
      createFromNotification: (notification) => (notification.payload ? create(notification) : undefined),
    },
    activityLauncher,
    bi,
  });
  // The service isn't returned, since tests reach it through phone.push once its listeners are in
  // place.
  new NotificationService({ notificationHandler, bi }).addListeners();
  return {
    ...engineLog,
    ...activityLauncher,
    // Event 272 is the one the tests expect after a tap or an opening, so an empty list means that
    // no press was logged.
    presses: () => engineLog.events.filter(({ evid }) => evid === 272),
    notificationHandler,
    sendBroadcast,
    create,
    markAsRead: moduleRegistry.invoke,
  };
}

test('a notification in the foreground appears as a card, and is logged and marked as read when tapped', () => {
  const { markAsRead, presses, sendBroadcast, showInAppNotification } = startService();
  const setBadge = vi.spyOn(push, 'setBadgeCount');
  // The JSON string in data overrides the fields around it: metaSiteId is 'b1' here and 'old'
  // outside, and both the broadcast and the event report 'b1'.
  const data = JSON.stringify({ metaSiteId: 'b1', link: 'orders/new' });
  phone?.push({ badge: 3, payload: { notificationId: 'n1', metaSiteId: 'old', data } }, 'received');

  expect(setBadge).toHaveBeenCalledWith(3);
  expect(sendBroadcast).toHaveBeenCalledWith('core.PushNotification', { businessId: 'b1' });
  // Showing the card isn't a press; the event may only come after onPress.
  expect(presses()).toEqual([]);
  const [activity, onPress] = showInAppNotification.mock.lastCall!;
  expect(activity.link).toBe('orders/new');
  onPress?.();
  expect(presses()).toMatchObject([
    {
      src: '5:dashboard',
      feed_name: 'hubkit',
      msid: 'b1',
      deep_link: 'orders/new',
      notificationId: 'n1',
    },
  ]);
  expect(markAsRead).toHaveBeenCalledOnce();
});

// The cases are text that doesn't parse, a parsed string and a parsed array. In each, the payload
// keeps its own link and the raw data.
test.each(['no JSON', '"text"', '[1]'])("notification data that isn't a JSON object is ignored: %s", (data) => {
  const { showInAppNotification } = startService();
  phone?.push({ payload: { link: 'orders', data } }, 'received');
  expect(showInAppNotification.mock.lastCall![0].payload).toEqual({ link: 'orders', data });
});

// A module that refuses stops only the screens: the press is still logged and the notification
// still marked as read.
test.each([
  [true, 1],
  [false, 0],
])(
  'an opened notification is logged and marked as read, and shows its screens if its module agrees: %s',
  (agrees, opened) => {
    const { events, markAsRead, presses, updateAndHandleActivity } = startService(agrees);
    phone?.push({ payload: { notificationId: 'n1', related_ids: ['n2', 'n3'] } }, 'opened');
    // With related_ids, the first of them is reported as notificationId, so 'n2' replaces 'n1'.
    expect(presses()).toMatchObject([{ feed_name: 'os', notificationId: 'n2', grouped_notifications: ['n2', 'n3'] }]);
    expect(markAsRead).toHaveBeenCalledOnce();
    expect(updateAndHandleActivity).toHaveBeenCalledTimes(opened);
    // Only the first three events are compared, which fixes the order of the trace steps and
    // leaves later events free.
    expect(events.slice(0, 3).map(({ step }) => step)).toEqual([
      'Notification Service: notificationOpenedHandler',
      'Notification Service: handleInitialNotification',
      'NotificationHandler: created activity',
    ]);
  },
);

test('a group is only marked as read if it started the app', async () => {
  const { create, markAsRead, notificationHandler, updateAndStartWithScreen } = startService();
  const group = { payload: { notificationId: 'n1', isGroup: true } };
  phone?.push(group, 'opened');
  expect(markAsRead).not.toHaveBeenCalled();
  // Passing the activity straight to the handler stands for an app start, so this group is marked
  // as read, unlike the one pushed as 'opened' above.
  await notificationHandler.handleInitialNotification(create(group));
  expect(markAsRead).toHaveBeenCalledOnce();
  expect(updateAndStartWithScreen).toHaveBeenCalledOnce();
});

test('a notification without an id still opens, and leaves a breadcrumb instead of an event', () => {
  const { breadcrumbs, presses, updateAndHandleActivity } = startService();
  phone?.push({ payload: { link: 'orders', metaSiteId: 'b1' } }, 'opened');
  expect(presses()).toEqual([]);
  // The breadcrumb carries the activity as a JSON string, which is why it is parsed before the
  // comparison.
  const [message, data, category] = breadcrumbs[0] as [string, { activity: string }, string];
  expect([message, category]).toEqual(['missing data in notification for BI', 'missing_bi_notification_data']);
  expect(JSON.parse(data.activity)).toMatchObject({ linkPattern: 'orders', link: 'orders', metaSiteId: 'b1' });
  expect(updateAndHandleActivity).toHaveBeenCalledOnce();
});
