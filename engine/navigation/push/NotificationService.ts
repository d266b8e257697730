import { type PushNotification, push } from '@vop/platform';
import { onTearDown } from '../../core/index.ts';
import { logNotificationStep } from './logNotificationStep.ts';
import type { NotificationHandler } from './NotificationHandler.ts';

/** Hears of push notifications and hands them to the handler. */
export class NotificationService {
  private readonly notificationHandler: Pick<
    NotificationHandler,
    'handleForegroundNotification' | 'handleNotification'
  >;

  constructor({ notificationHandler }: { notificationHandler: NotificationService['notificationHandler'] }) {
    this.notificationHandler = notificationHandler;
  }

  /** The notification that started the app. */
  static getInitialNotification(): Promise<PushNotification | undefined> {
    return push.getInitialNotification();
  }

  static async loadInitialNotification(): Promise<PushNotification | null> {
    const notification = await push.getInitialNotification();
    logNotificationStep(notification, 'Notification Service: loadInitialNotification');
    return notification ?? null;
  }

  addListeners = () => {
    const subscriptions = [
      push.addListener('received', this.notificationReceivedForegroundHandler),
      push.addListener('opened', (notification) => {
        this.notificationOpenedHandler(notification).catch(console.error);
      }),
    ];
    onTearDown(() => {
      for (const subscription of subscriptions) subscription.remove();
    });
  };

  notificationOpenedHandler = (notification: PushNotification): Promise<void> => {
    logNotificationStep(notification, 'Notification Service: notificationOpenedHandler');
    return this.handleInitialNotification(notification);
  };

  notificationReceivedForegroundHandler = (notification: PushNotification, onComplete: () => void) => {
    logNotificationStep(notification, 'Notification Service: notificationReceivedForegroundHandler');
    if (notification.badge !== undefined) push.setBadgeCount(notification.badge);
    this.notificationHandler.handleForegroundNotification(notification, onComplete);
  };

  handleInitialNotification = (notification?: PushNotification): Promise<void> => {
    logNotificationStep(notification, 'Notification Service: handleInitialNotification');
    return this.notificationHandler.handleNotification(notification);
  };
}
