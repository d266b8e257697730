/*
 * Turns push notifications into activities and routes them by the moment they come in. One that
 * arrives while the app is open becomes an in-app card, one that the user opens goes to the
 * launcher, and the one that started the app comes in as a finished activity. Each route reports
 * the press through sendBI, the card only from its press callback.
 */
import type { PushNotification } from '@vop/platform';
import { isPlainObject } from 'es-toolkit';
import type { EngineModuleRegistry } from '../../modules/ModuleRegistry.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../../telemetry/analytics/engineEvents.ts';
import type { PushNotificationActivity } from '../activities/Activity.ts';
import type { ActivityCreator } from '../activities/ActivityCreator.ts';
import type { ActivityLauncher } from '../activities/ActivityLauncher.ts';
import { describeActivity } from '../activities/describeActivity.ts';

interface Services {
  sendBroadcast: EngineModuleRegistry['sendBroadcast'];
  activityCreator: Pick<ActivityCreator, 'createFromNotification'>;
  activityLauncher: Pick<
    ActivityLauncher,
    'showInAppNotification' | 'updateAndHandleActivity' | 'updateAndStartWithScreen'
  >;
  bi: Pick<EngineBI, 'log' | 'captureBreadcrumb'>;
}

/** Merges payload fields that the server sent as JSON in `data`. */
function withDataFields(notification: PushNotification): PushNotification {
  const { payload } = notification;
  if (!payload || typeof payload.data !== 'string') return notification;
  try {
    const data: unknown = JSON.parse(payload.data);
    // Fields from `data` win over payload fields of the same name: { a: 1, data: '{"a":2,"b":3}' }
    // ends up with a = 2 and b = 3. JSON that isn't an object, such as an array or null, is
    // ignored.
    return isPlainObject(data) ? { ...notification, payload: { ...payload, ...data } } : notification;
  } catch {
    // Malformed JSON isn't treated as an error, and the notification is used as it was received.
    return notification;
  }
}

/** Opens or displays push notifications. */
export class NotificationHandler {
  constructor(private readonly services: Services) {}

  /** For notifications that arrive while the app is open. Shows a card that opens their screens when tapped. */
  handleForegroundNotification = (received: PushNotification, onComplete?: () => void) => {
    const { activityCreator, activityLauncher, sendBroadcast } = this.services;
    const notification = withDataFields(received);
    engineEvents.notificationStep(this.services.bi, notification, 'NotificationHandler: handleForegroundNotification');
    const activity = activityCreator.createFromNotification(notification);
    if (!activity?.shouldHandleNotification) return;
    // Handed to the launcher as the card's callback, so showing the card alone neither logs a
    // press nor marks the notification as read.
    const onPress = () => {
      this.sendBI(activity, 'hubkit');
      activity.markAsRead();
    };
    activityLauncher.showInAppNotification(activity, onPress).catch(console.error);
    onComplete?.();
    sendBroadcast('core.PushNotification', { businessId: activity.metaSiteId });
  };

  /** For notifications that the user opens while the app is running. */
  handleNotification = async (notification?: PushNotification, onComplete?: () => void) => {
    // Without a notification, or if no activity can be made from it, only onComplete runs.
    const activity = notification && this.services.activityCreator.createFromNotification(notification);
    if (activity) {
      engineEvents.notificationStep(this.services.bi, notification, 'NotificationHandler: created activity');
      this.sendBI(activity, 'os');
      // Only a value of exactly true keeps a group unread; a missing isGroup counts as a single
      // notification.
      if (activity.payload.isGroup !== true) activity.markAsRead();
      if (activity.shouldHandleNotification) {
        engineEvents.notificationStep(
          this.services.bi,
          notification,
          'NotificationHandler: call updateAndHandleActivity',
        );
        // Not awaited, so onComplete doesn't wait for the screens to open, and a failure is logged
        // instead of rejecting.
        this.services.activityLauncher.updateAndHandleActivity(activity).catch(console.error);
      }
    }
    onComplete?.();
  };

  /** For the notification that started the app. */
  handleInitialNotification = async (activity: PushNotificationActivity) => {
    this.sendBI(activity, 'os');
    activity.markAsRead();
    await this.services.activityLauncher.updateAndStartWithScreen(activity);
  };

  /**
   * The feed name tells where the press happened: 'hubkit' is the in-app card and 'os' a
   * notification opened from the system.
   */
  sendBI = (activity: PushNotificationActivity, feedName: 'hubkit' | 'os') => {
    const { bi } = this.services;
    const { link, related_ids, is_high_priority, metaSiteId, notificationId: ownId } = activity.payload;
    // The first related id represents a group: related_ids ['n1', 'n2'] with the own id 'n9'
    // reports 'n1'. A missing or empty list falls back to 'n9'.
    const notificationId = related_ids?.length ? related_ids[0] : ownId;
    if (!notificationId) {
      // A press without an id can't be reported as an event, so a breadcrumb with the activity's
      // description is left instead.
      const data = { activity: JSON.stringify(describeActivity(activity)) };
      bi.captureBreadcrumb('missing data in notification for BI', data, 'missing_bi_notification_data');
      return;
    }
    engineEvents.notificationPressed(bi, {
      feed_name: feedName,
      is_high_priority,
      msid: metaSiteId,
      deep_link: link,
      notificationId,
      grouped_notifications: related_ids,
    });
  };
}
