import type { PushNotification } from '@vop/platform';
import { isPlainObject } from 'es-toolkit';
import type { EngineModuleRegistry } from '../../core/index.ts';
import { BI_EVENTS, type EngineBI } from '../../telemetry/index.ts';
import type { PushNotificationActivity } from '../activities/Activity.ts';
import type { ActivityCreator } from '../activities/ActivityCreator.ts';
import type { ActivityLauncher } from '../activities/ActivityLauncher.ts';
import { describeActivity } from '../activities/describeActivity.ts';
import { logNotificationStep } from './logNotificationStep.ts';

interface Services {
  sendBroadcast: EngineModuleRegistry['sendBroadcast'];
  activityCreator: Pick<ActivityCreator, 'createFromNotification'>;
  activityLauncher: Pick<
    ActivityLauncher,
    'showInAppNotification' | 'updateAndHandleActivity' | 'updateAndStartWithScreen'
  >;
  engineBI: Pick<EngineBI, 'log' | 'captureBreadcrumb'>;
}

/** The server may send fields of the payload as JSON text under `data`. */
function withDataFields(notification: PushNotification): PushNotification {
  const { payload } = notification;
  if (!payload || typeof payload.data !== 'string') return notification;
  try {
    const data: unknown = JSON.parse(payload.data);
    return isPlainObject(data) ? { ...notification, payload: { ...payload, ...data } } : notification;
  } catch {
    return notification;
  }
}

/** Decides what a push notification shows. */
export class NotificationHandler {
  constructor(private readonly services: Services) {}

  /** One that came while the app is in use: a card, which opens the notification's screens when tapped. */
  handleForegroundNotification = (received: PushNotification, onComplete?: () => void) => {
    const { activityCreator, activityLauncher, sendBroadcast } = this.services;
    const notification = withDataFields(received);
    logNotificationStep(notification, 'NotificationHandler: handleForegroundNotification');
    const activity = activityCreator.createFromNotification(notification);
    if (!activity?.shouldHandleNotification) return;
    const onPress = () => {
      this.sendBI(activity, 'hubkit');
      activity.markAsRead();
    };
    activityLauncher.showInAppNotification(activity, onPress).catch(console.error);
    onComplete?.();
    sendBroadcast('core.PushNotification', { businessId: activity.metaSiteId });
  };

  /** One that the user opened while the app was running. */
  handleNotification = async (notification?: PushNotification, onComplete?: () => void) => {
    const activity = notification && this.services.activityCreator.createFromNotification(notification);
    if (activity) {
      logNotificationStep(notification, 'NotificationHandler: created activity');
      this.sendBI(activity, 'os');
      if (activity.payload.isGroup !== true) activity.markAsRead();
      if (activity.shouldHandleNotification) {
        logNotificationStep(notification, 'NotificationHandler: call updateAndHandleActivity');
        this.services.activityLauncher.updateAndHandleActivity(activity).catch(console.error);
      }
    }
    onComplete?.();
  };

  /** The one that started the app. */
  handleInitialNotification = async (activity: PushNotificationActivity) => {
    this.sendBI(activity, 'os');
    activity.markAsRead();
    await this.services.activityLauncher.updateAndStartWithScreen(activity);
  };

  sendBI = (activity: PushNotificationActivity, feedName: 'hubkit' | 'os') => {
    const { engineBI } = this.services;
    const { link, related_ids, is_high_priority, metaSiteId, notificationId: ownId } = activity.payload;
    const notificationId = related_ids?.length ? related_ids[0] : ownId;
    if (!notificationId) {
      const data = { activity: JSON.stringify(describeActivity(activity)) };
      engineBI.captureBreadcrumb('missing data in notification for BI', data, 'missing_bi_notification_data');
      return;
    }
    engineBI.log({
      ...BI_EVENTS.PUSH_NOTIFICATION_CLICKED,
      channel: 'mobile',
      click_type: 'click',
      feed_name: feedName,
      is_high_priority,
      msid: metaSiteId,
      deep_link: link,
      notificationId,
      grouped_notifications: related_ids,
    });
  };
}
