/*
 * Wraps the native storage module and turns its events into subscriptions. Native methods that
 * aren't replaced here, such as `set`, are passed on by the spread. Subscriptions share one event
 * emitter, which is created when the first listener is added.
 */
import { device, NativeModules, type Subscription } from '@vop/platform';
import { NativeEventEmitter } from 'react-native';

export const CoreStorageKeys = {
  APP_VERSION: 'core.appVersion',
  LINK_PATTERNS: 'core.linkPatterns',
  APP_NOTIFICATION_SUBSCRIPTION_TOKENS: 'core.appNotificationSubscriptionTokens',
  MESSAGE_QUEUE_PREFIX: 'core.queue',
} as const;

interface SetEvent {
  key: string;
  value: string;
}

const native = NativeModules.SharedStorage;
let emitter: NativeEventEmitter | undefined;

const listen = <T>(event: string, listener: (event: T) => void): Subscription => {
  emitter ??= new NativeEventEmitter();
  return emitter.addListener(event, listener as (event: unknown) => void);
};

/** Storage that the family's apps on a device share. Each app kind has an area, and only writes to its own. */
export const sharedStorage = {
  ...native,
  get: (key: string, storageId?: string) => native.get(key, storageId || undefined),
  getAll: (key: string, flag = false) => native.getAll(key, flag),
  subscribe(key: string, listener: (key: string, value: string) => void): Subscription {
    // The event is the same for all keys, so each subscription has to filter by its own.
    const subscription = listen<SetEvent>('SharedStorage_onSet', (event) => {
      if (event.key === key) listener(key, event.value);
    });
    // Comes after the listener is attached, because an event sent earlier would not reach it.
    if (device.os === 'android') native.callPendingEmit(key);
    return subscription;
  },
  /** Only needed on Android, where the storage isn't ready immediately. */
  subscribeToReadyEvent: (listener: () => void): Subscription | undefined =>
    device.os === 'android' ? listen('SharedStorage_onReady', listener) : undefined,
  // Accepts undefined, which `subscribeToReadyEvent` returns outside Android.
  unsubscribe: (subscription?: Subscription) => subscription?.remove(),
  // Outside Android this is true without a call to the native module.
  isReady: async (): Promise<boolean> => device.os !== 'android' || native.isReady(),
};
