import { randomId } from '../base/host.ts';
import { createListeners, type Subscription } from '../base/listeners.ts';
import type { PushNotification } from '../device/PushNotification.ts';
import { settings } from '../device/settings.ts';

export interface PushCategory {
  identifier: string;
  actions: {
    identifier: string;
    activationMode?: string;
    title: string;
    authenticationRequired: boolean;
    textInput?: object;
  }[];
}

export interface PushEvents {
  registered(event: { deviceToken: string }): void;
  registrationFailed(event: { code: string }): void;
  /** iOS only: the user has opened the app's notification settings from the system settings. */
  settingsOpened(): void;
  /** Called when a notification arrives while the app is in the foreground. */
  received(notification: PushNotification, done: () => void): void;
  opened(notification: PushNotification): void;
}

export const pushListeners: { [E in keyof PushEvents]: ReturnType<typeof createListeners<Parameters<PushEvents[E]>>> } =
  {
    registered: createListeners(),
    registrationFailed: createListeners(),
    settingsOpened: createListeners(),
    received: createListeners(),
    opened: createListeners(),
  };

let registered = false;

function answerRegistration() {
  const code = settings.pushFailure;
  registered = code === undefined;
  if (code === undefined) pushListeners.registered.emit({ deviceToken: randomId() });
  else pushListeners.registrationFailed.emit({ code });
}

/** Browsers don't get real push notifications. Developers and tests send them with `phone.push`. */
export const push = {
  /** Emits "registered" or "registrationFailed". */
  register(_options?: string[]): void {
    setTimeout(answerRegistration);
  },
  isRegistered: async () => registered,
  getInitialNotification: async (): Promise<PushNotification | undefined> => settings.initialNotification,
  // These do nothing, because web pages have no notification center and no badge.
  setCategories(_categories: PushCategory[]): void {},
  setBadgeCount(_count: number): void {},
  removeAllDelivered(): void {},
  addListener<E extends keyof PushEvents>(event: E, listener: PushEvents[E]): Subscription {
    return pushListeners[event].add(listener as never);
  },
};

export function forgetRegistration() {
  registered = false;
}
