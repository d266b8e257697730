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

/** The settings stored for this start. The link and the notification are used once: a reload must not repeat them. */
function settingsForStart(): Partial<Settings> {
  if (import.meta.env.MODE === 'production' || !hasPage()) return {};
  const stored = JSON.parse(windowStorage.getItem(storageKey) ?? '{}') as Partial<Settings>;
  const { initialLink, initialNotification, ...lasting } = stored;
  if (initialLink || initialNotification) storeSettings(lasting);
  return stored;
}

export function storeSettings(settings: Partial<Settings>) {
  windowStorage.setItem(storageKey, JSON.stringify(settings));
}

export const settings = settingsForStart();
