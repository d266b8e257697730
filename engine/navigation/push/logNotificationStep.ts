import type { PushNotification } from '@vop/platform';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../../telemetry/event-catalogue/eventCatalogue.ts';

/** Traces the way of a push notification through the app. */
export function logNotificationStep(
  bi: Pick<EngineBI, 'logger'>,
  notification: PushNotification | undefined,
  step: string,
) {
  bi.logger(engineEvents).debugAppOpenedFromPushNotification({ notification_Id: notification?.identifier, step });
}
