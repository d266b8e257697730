/*
 * Offers the simulated device and its settings under the names of native modules. Device facts go
 * through getters, so callers see the current value after a change while the app runs.
 */
import { device } from './device/device.ts';
import { settings } from './device/settings.ts';
import { SharedStorage } from './device/sharedStorage.ts';
import { StartupTiming } from './device/startupTiming.ts';
import { appleKit } from './services/signInKits.ts';

/**
 * Read properties when they are needed: spreading or destructuring this object runs the getters
 * once and keeps the old values.
 */
const RNDeviceData = {
  get systemVersion() {
    return device.osVersion;
  },
  get isEmulator() {
    return device.isEmulator;
  },
  get model() {
    return device.model;
  },
  get bundleId() {
    return device.bundleId;
  },
  get isTablet() {
    return device.isTablet;
  },
  get brand() {
    return device.brand;
  },
  get uniqueId() {
    return device.uniqueId;
  },
  get systemManufacturer() {
    return device.manufacturer;
  },
  get deviceCountry() {
    return device.country;
  },
  get timezone() {
    return device.timeZone;
  },
  get safeAreaTopInset() {
    return device.insets.top;
  },
  get safeAreaBottomInset() {
    return device.insets.bottom;
  },
  get deviceLocale() {
    return device.locale;
  },
  get appVersion() {
    return device.version;
  },
};

/** Native modules by name. Listen to their events with a `NativeEventEmitter`. */
export const NativeModules = {
  RNDeviceData,
  AppInfo: { activitiesExist: async () => true },
  CellularData: { isCellularDataEnabled: async () => true },
  /** Emits "navigateTo" with a link on phones, and nothing in browsers. */
  RNEventEmitter: {},
  SharedStorage,
  URLSourceApplicationsManager: {
    // Ignores the URL and reads the setting at the time of the call, so `linkSource` must be set
    // before the app asks where a link came from.
    getSourceApplicationForURL: async (_url: string): Promise<string | undefined> => settings.linkSource,
  },
  RNApple: appleKit,
  StartupTiming,
  VopRTLModule: undefined as { saveRTL(isRTL: boolean): void } | undefined,
};
