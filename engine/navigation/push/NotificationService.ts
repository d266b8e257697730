/*
 * Connects the platform's push events to NotificationHandler. Received notifications take its
 * foreground route together with their completion callback, opened ones take its route for running
 * apps, and the steps are logged on the way.
 */
import { type PushNotification, push } from '@vop/platform';
import { onTearDown } from '../../base/tearDown.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../../telemetry/analytics/engineEvents.ts';
import type { NotificationHandler } from './NotificationHandler.ts';

interface Services {
  notificationHandler: Pick<NotificationHandler, 'handleForegroundNotification' | 'handleNotification'>;
  bi: Pick<EngineBI, 'log'>;
}

/** Receives push notifications and passes them to the handler. */
export class NotificationService {
  constructor(private readonly services: Services) {}

  /** The notification that started the app. */
  static getInitialNotification(): Promise<PushNotification | undefined> {
    return push.getInitialNotification();
  }

  addListeners = () => {
    // Meant to run once until tearDown, because a second call would add another pair of listeners
    // and handle each notification twice.
    const subscriptions = [
      push.addListener('received', this.notificationReceivedForegroundHandler),
      push.addListener('opened', (notification) => {
        // Nobody awaits an event listener, so a rejection has to be caught here.
        this.notificationOpenedHandler(notification).catch(console.error);
      }),
    ];
    onTearDown(() => {
      for (const subscription of subscriptions) subscription.remove();
    });
  };

  notificationOpenedHandler = (notification: PushNotification): Promise<void> => {
    engineEvents.notificationStep(this.services.bi, notification, 'Notification Service: notificationOpenedHandler');
    // Opened notifications share the path of the initial one, so they log two steps before they
    // reach the handler.
    return this.handleInitialNotification(notification);
  };

  notificationReceivedForegroundHandler = (notification: PushNotification, onComplete: () => void) => {
    engineEvents.notificationStep(
      this.services.bi,
      notification,
      'Notification Service: notificationReceivedForegroundHandler',
    );
    // A badge of 0 is applied too and clears the number; only a missing one leaves the icon as it
    // is.
    if (notification.badge !== undefined) push.setBadgeCount(notification.badge);
    this.services.notificationHandler.handleForegroundNotification(notification, onComplete);
  };

  /**
   * Accepts undefined, so the result of getInitialNotification can be passed in unchecked.
   */
  handleInitialNotification = (notification?: PushNotification): Promise<void> => {
    engineEvents.notificationStep(this.services.bi, notification, 'Notification Service: handleInitialNotification');
    return this.services.notificationHandler.handleNotification(notification);
  };
}
