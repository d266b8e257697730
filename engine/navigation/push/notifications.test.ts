import { type PushNotification, phone, push } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { tearDown } from '../../base/tearDown.ts';
import type { ActivityPayload } from '../../modules/links.ts';
import { createTestServices } from '../../testing/testServices.ts';
import { PushNotificationActivity } from '../activities/Activity.ts';
import { NotificationHandler } from './NotificationHandler.ts';
import { NotificationService } from './NotificationService.ts';

afterEach(async () => {
  tearDown();
  vi.restoreAllMocks();
  await phone?.reset();
});

function startService(shouldHandle = true) {
  const engineLog = createTestServices();
  const { bi, engineState } = engineLog;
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
      createFromNotification: (notification) => (notification.payload ? create(notification) : undefined),
    },
    activityLauncher,
    bi,
  });
  new NotificationService({ notificationHandler, bi }).addListeners();
  return {
    ...engineLog,
    ...activityLauncher,
    presses: () => engineLog.events.filter(({ evid }) => evid === 272),
    notificationHandler,
    sendBroadcast,
    create,
    markAsRead: moduleRegistry.invoke,
  };
}

test('one that comes while the app is in use is a card, logged and read when tapped', () => {
  const { markAsRead, presses, sendBroadcast, showInAppNotification } = startService();
  const setBadge = vi.spyOn(push, 'setBadgeCount');
  const data = JSON.stringify({ metaSiteId: 'b1', link: 'orders/new' });
  phone?.push({ badge: 3, payload: { notificationId: 'n1', metaSiteId: 'old', data } }, 'received');

  expect(setBadge).toHaveBeenCalledWith(3);
  expect(sendBroadcast).toHaveBeenCalledWith('core.PushNotification', { businessId: 'b1' });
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

test.each(['no JSON', '"text"', '[1]'])('data that is no record (%s) leaves the payload as it was sent', (data) => {
  const { showInAppNotification } = startService();
  phone?.push({ payload: { link: 'orders', data } }, 'received');
  expect(showInAppNotification.mock.lastCall![0].payload).toEqual({ link: 'orders', data });
});

test.each([
  [true, 1],
  [false, 0],
])('one that the user opened is logged and read; its screens open when its module agrees: %s', (agrees, opened) => {
  const { events, markAsRead, presses, updateAndHandleActivity } = startService(agrees);
  phone?.push({ payload: { notificationId: 'n1', related_ids: ['n2', 'n3'] } }, 'opened');
  expect(presses()).toMatchObject([{ feed_name: 'os', notificationId: 'n2', grouped_notifications: ['n2', 'n3'] }]);
  expect(markAsRead).toHaveBeenCalledOnce();
  expect(updateAndHandleActivity).toHaveBeenCalledTimes(opened);
  expect(events.slice(0, 3).map(({ step }) => step)).toEqual([
    'Notification Service: notificationOpenedHandler',
    'Notification Service: handleInitialNotification',
    'NotificationHandler: created activity',
  ]);
});

test('a group is marked read only when it started the app', async () => {
  const { create, markAsRead, notificationHandler, updateAndStartWithScreen } = startService();
  const group = { payload: { notificationId: 'n1', isGroup: true } };
  phone?.push(group, 'opened');
  expect(markAsRead).not.toHaveBeenCalled();
  await notificationHandler.handleInitialNotification(create(group));
  expect(markAsRead).toHaveBeenCalledOnce();
  expect(updateAndStartWithScreen).toHaveBeenCalledOnce();
});

test('one without an id opens all the same, and leaves a trace instead of the event', () => {
  const { breadcrumbs, presses, updateAndHandleActivity } = startService();
  phone?.push({ payload: { link: 'orders', metaSiteId: 'b1' } }, 'opened');
  expect(presses()).toEqual([]);
  const [message, data, category] = breadcrumbs[0] as [string, { activity: string }, string];
  expect([message, category]).toEqual(['missing data in notification for BI', 'missing_bi_notification_data']);
  expect(JSON.parse(data.activity)).toMatchObject({ linkPattern: 'orders', link: 'orders', metaSiteId: 'b1' });
  expect(updateAndHandleActivity).toHaveBeenCalledOnce();
});
