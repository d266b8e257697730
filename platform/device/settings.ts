import { hasPage } from '../base/host.ts';
import type { PushNotification } from '../services/push.ts';
import type { DeviceFacts } from './device.ts';

/** What a developer or a test can choose. Where nothing is set, the browser decides. */
export interface Settings extends DeviceFacts {
  freeBytes: number;
  keyboardHeight: number;
  /** With "none" every request fails at once. */
  connection: 'wifi' | 'cellular' | 'none';
  /** The code with which registration for push notifications fails. */
  pushFailure: string;
  /** The application that a link is said to come from. */
  linkSource: string;
  /** Kinds of the family's apps on this device. */
  installedApps: string[];
  initialLink: string;
  initialNotification: PushNotification;
}

const storageKey = 'phone';

/** Settings laid down for this start. Link and notification serve once: a reload must not repeat them. */
function settingsForStart(): Partial<Settings> {
  if (import.meta.env.MODE === 'production' || !hasPage()) return {};
  const stored = JSON.parse(sessionStorage.getItem(storageKey) ?? '{}') as Partial<Settings>;
  const { initialLink, initialNotification, ...lasting } = stored;
  if (initialLink || initialNotification) storeSettings(lasting);
  return stored;
}

export function storeSettings(settings: Partial<Settings>) {
  sessionStorage.setItem(storageKey, JSON.stringify(settings));
}

export const settings = settingsForStart();
