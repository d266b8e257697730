import { hasPage } from '../base/host.ts';
import { windowStorage } from '../storage/instantStorage.ts';
import type { PushNotification } from './PushNotification.ts';

export interface DeviceFacts {
  readonly os: 'android' | 'ios';
  readonly osVersion: string;
  readonly isTablet: boolean;
  readonly isEmulator: boolean;
  readonly model: string;
  readonly brand: string;
  readonly manufacturer: string;
  readonly uniqueId: string;
  readonly bundleId: string;
  readonly version: string;
  readonly buildNumber: string;
  readonly buildAgent: boolean;
  readonly locale: string;
  readonly country: string;
  readonly timeZone: string;
  readonly window: { width: number; height: number };
  readonly pixelRatio: number;
  readonly fontScale: number;
  /** `top` is the height of the status bar. */
  readonly insets: { top: number; bottom: number; left: number; right: number };
  readonly isRTL: boolean;
  readonly screenReader: boolean;
}

/** Values that developers and tests can set. */
export interface Settings extends DeviceFacts {
  freeBytes: number;
  keyboardHeight: number;
  /** With "none", all requests fail immediately. */
  connection: 'wifi' | 'cellular' | 'none';
  /** If set, registration for push notifications fails with this code. */
  pushFailure: string;
  /** The app that links come from. */
  linkSource: string;
  /** The kinds of the family's apps that are installed on this device. */
  installedApps: string[];
  initialLink: string;
  initialNotification: PushNotification;
}

const storageKey = 'phone';

/**
 * Returns the stored settings. Removes the link and the notification from the storage, so that a reload doesn't open
 * them again.
 */
function takeStoredSettings(): Partial<Settings> {
  if (import.meta.env.MODE === 'production' || !hasPage()) return {};
  const stored = JSON.parse(windowStorage.getItem(storageKey) ?? '{}') as Partial<Settings>;
  const { initialLink, initialNotification, ...lasting } = stored;
  if (initialLink || initialNotification) storeSettings(lasting);
  return stored;
}

export function storeSettings(settings: Partial<Settings>) {
  windowStorage.setItem(storageKey, JSON.stringify(settings));
}

export const settings = takeStoredSettings();
