import { randomId } from '../base/host.ts';
import { createListeners, type Subscription } from '../base/listeners.ts';
import { settings } from '../device/settings.ts';

export interface PushNotification {
  identifier?: string;
  title?: string;
  body?: string;
  badge?: number;
  metaSiteId?: string;
  payload?: Record<string, unknown>;
}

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
  /** iOS: the user came from the system's settings to those of the app. */
  settingsOpened(): void;
  /** In the foreground. */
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

/** A push service without a server: notifications come from the developer's controls. */
export const push = {
  /** Answered by an event. */
  register(_options?: string[]): void {
    setTimeout(answerRegistration);
  },
  isRegistered: async () => registered,
  getInitialNotification: async (): Promise<PushNotification | undefined> => settings.initialNotification,
  // There is no system list of notifications and no badge to keep.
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
