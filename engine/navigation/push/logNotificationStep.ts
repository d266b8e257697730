import type { PushNotification } from '@vop/platform';
import { engineEvents } from '../../telemetry/index.ts';

/** Traces the way of a push notification through the app. */
export function logNotificationStep(notification: PushNotification | undefined, step: string) {
  engine.bi
    .logger(engineEvents)
    .debugAppOpenedFromPushNotification({ notification_Id: notification?.identifier, step });
}
