import { hasPage, randomId } from '../base/host.ts';
import { createListeners } from '../base/listeners.ts';
import { instantStorage } from '../storage/instantStorage.ts';
import { appFacts } from './appFacts.ts';
import { type DeviceFacts, settings } from './settings.ts';

export interface Device extends DeviceFacts {
  freeBytes(): Promise<number>;
  /** Called after a change of any fact; fits React's `useSyncExternalStore`. */
  subscribe(listener: () => void): () => void;
}

const noInsets = { top: 0, bottom: 0, left: 0, right: 0 };

let lastWindow = { width: 390, height: 844 };
let isMeasured = false;
let tablet: boolean | undefined;
let forcedRTL = false;

/**
 * The layout viewport: unlike the visual one, it doesn't change with pinch zoom. Measured once after each change,
 * since the browser must lay out the page for it.
 */
function windowSize() {
  if (!hasPage() || isMeasured) return lastWindow;
  isMeasured = true;
  const forget = () => {
    isMeasured = false;
  };
  window.addEventListener('resize', forget, { capture: true, once: true });
  const { clientWidth: width, clientHeight: height } = document.documentElement;
  // The same object while nothing changes, since React compares what it reads.
  if (width !== lastWindow.width || height !== lastWindow.height) lastWindow = { width, height };
  return lastWindow;
}

const isWide = ({ width, height }: DeviceFacts['window']) => Math.min(width, height) >= 600;

/** How large people want their text: a browser draws it in 16 pixels unless they choose another size. */
const textScale = () => (hasPage() ? Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16 : 1);

function storedId() {
  if (!hasPage()) return 'device';
  const id = instantStorage.getItem('deviceId') ?? randomId();
  instantStorage.setItem('deviceId', id);
  return id;
}

const changes = createListeners(() => {
  if (hasPage()) window.addEventListener('resize', () => changes.emit());
});

export const device: Device = {
  get os() {
    return settings.os ?? 'android';
  },
  get osVersion() {
    return settings.osVersion ?? (device.os === 'ios' ? '17' : '14');
  },
  get isTablet() {
    tablet ??= isWide(windowSize());
    return settings.isTablet ?? tablet;
  },
  get isEmulator() {
    return settings.isEmulator ?? false;
  },
  get model() {
    return settings.model ?? (device.isTablet ? 'Tablet' : 'Phone');
  },
  get brand() {
    return settings.brand ?? 'Browser';
  },
  get manufacturer() {
    return settings.manufacturer ?? 'Browser';
  },
  get uniqueId() {
    return settings.uniqueId ?? storedId();
  },
  get bundleId() {
    return settings.bundleId ?? appFacts.bundleId;
  },
  get version() {
    return settings.version ?? appFacts.version;
  },
  get buildNumber() {
    return settings.buildNumber ?? appFacts.buildNumber;
  },
  get buildAgent() {
    return settings.buildAgent ?? appFacts.buildAgent ?? false;
  },
  get locale() {
    // A system without a locale calls it "c", which no formatter takes.
    const isNamed = hasPage() && navigator.language.length > 1;
    return settings.locale ?? (isNamed ? navigator.language : 'en-US');
  },
  get country() {
    if (settings.country) return settings.country;
    const locale = new Intl.Locale(device.locale);
    return locale.region ?? locale.maximize().region ?? 'US';
  },
  get timeZone() {
    // `Temporal` comes first, since a page's first `Intl` formatter is slow, and the start of the app needs no other.
    const { Temporal } = globalThis as { Temporal?: { Now: { timeZoneId(): string } } };
    return settings.timeZone ?? Temporal?.Now.timeZoneId() ?? Intl.DateTimeFormat().resolvedOptions().timeZone;
  },
  get window() {
    return settings.window ?? windowSize();
  },
  get pixelRatio() {
    return settings.pixelRatio ?? (hasPage() ? window.devicePixelRatio : 1);
  },
  get fontScale() {
    return settings.fontScale ?? textScale();
  },
  get insets() {
    return settings.insets ?? noInsets;
  },
  get isRTL() {
    return settings.isRTL ?? forcedRTL;
  },
  get screenReader() {
    return settings.screenReader ?? false;
  },
  async freeBytes() {
    if (settings.freeBytes !== undefined) return settings.freeBytes;
    const storage = hasPage() ? navigator.storage : undefined;
    if (!storage?.estimate) return Number.POSITIVE_INFINITY;
    const { quota = 0, usage = 0 } = await storage.estimate();
    return quota - usage;
  },
  subscribe(listener) {
    const subscription = changes.add(listener);
    return () => subscription.remove();
  },
};

/** To be called after a fact has changed. Dialogs and modals, outside the app's root, take the page's direction. */
export function deviceChanged() {
  if (hasPage()) document.documentElement.dir = device.isRTL ? 'rtl' : 'ltr';
  changes.emit();
}

/** The language of the app's texts. */
export let pageLanguage = 'en';

/** By it screen readers choose their voice, and the browser its fonts and hyphens. */
export function setPageLanguage(language: string) {
  pageLanguage = language;
  if (hasPage()) document.documentElement.lang = language;
}

export function forceRTL(isRTL: boolean) {
  forcedRTL = isRTL;
  deviceChanged();
}
