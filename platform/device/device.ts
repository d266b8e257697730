import { hasPage, randomId } from '../base/host.ts';
import { createListeners } from '../base/listeners.ts';
import { instantStorage } from '../storage/instantStorage.ts';
import { appFacts } from './appFacts.ts';
import { type DeviceFacts, settings } from './settings.ts';

export interface Device extends DeviceFacts {
  freeBytes(): Promise<number>;
  /** Calls the listener whenever a value changes. Works with React's `useSyncExternalStore`. */
  subscribe(listener: () => void): () => void;
}

const noInsets = { top: 0, bottom: 0, left: 0, right: 0 };

let lastWindow = { width: 390, height: 844 };
let isMeasured = false;
let tablet: boolean | undefined;
let forcedRTL = false;

/**
 * The size of the layout viewport, which pinch zoom doesn't change. Only measured again after a change, because
 * measuring forces a layout.
 */
function windowSize() {
  if (!hasPage() || isMeasured) return lastWindow;
  isMeasured = true;
  watchWindow();
  const { clientWidth: width, clientHeight: height } = document.documentElement;
  // Return the same object if nothing has changed, because React compares by reference.
  if (width !== lastWindow.width || height !== lastWindow.height) lastWindow = { width, height };
  return lastWindow;
}

const isWide = ({ width, height }: DeviceFacts['window']) => Math.min(width, height) >= 600;

/** The text size that the user has chosen, relative to the browser's default of 16 pixels. */
const textScale = () => (hasPage() ? Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16 : 1);

function storedId() {
  if (!hasPage()) return 'device';
  const id = instantStorage.getItem('deviceId') ?? randomId();
  instantStorage.setItem('deviceId', id);
  return id;
}

const changes = createListeners(() => {
  if (hasPage()) watchWindow();
});

/** The listeners of `changes` read the new size, so the old one must be forgotten first. */
function onResize() {
  isMeasured = false;
  changes.emit();
}

/** Can be called repeatedly, because browsers add the same function only once. */
const watchWindow = () => window.addEventListener('resize', onResize);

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
    // Systems without a locale report "c", which formatters reject.
    const isNamed = hasPage() && navigator.language.length > 1;
    return settings.locale ?? (isNamed ? navigator.language : 'en-US');
  },
  get country() {
    if (settings.country) return settings.country;
    const locale = new Intl.Locale(device.locale);
    return locale.region ?? locale.maximize().region ?? 'US';
  },
  get timeZone() {
    // Prefers `Temporal`, because creating a page's first `Intl` formatter is slow and would delay the start.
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

/**
 * Call this after a value has changed. Also sets the page's direction for dialogs and modals, which are outside the
 * app's root.
 */
export function deviceChanged() {
  if (hasPage()) document.documentElement.dir = device.isRTL ? 'rtl' : 'ltr';
  changes.emit();
}

/** The language of the app's texts. */
export let pageLanguage = 'en';

/** Screen readers use it to choose a voice, and browsers to choose fonts and hyphenation. */
export function setPageLanguage(language: string) {
  pageLanguage = language;
  if (hasPage()) document.documentElement.lang = language;
}

export function forceRTL(isRTL: boolean) {
  forcedRTL = isRTL;
  deviceChanged();
}
