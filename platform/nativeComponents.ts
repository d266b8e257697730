/*
 * Answers calls made under native component names from page timing, the `device` object and a
 * counter in this module.
 */
import { appFacts } from './device/appFacts.ts';
import { device } from './device/device.ts';
import { Linking } from './services/Linking.ts';
import { VideoView } from './views/VideoView.tsx';

/**
 * Starts as the load time of this module, so a reading before `recordStartupEnd` is still a valid
 * time.
 */
let startupEnd = Date.now();

export function recordStartupEnd() {
  startupEnd = Date.now();
}

const pageStart = async () => Math.round(performance.timeOrigin);

let tasks = 0;

/** Wrappers for native features, by name. This app doesn't use the empty ones. */
export const NativeComponents = {
  TailoredApps: { getMsid: () => '' },
  VideoView,
  AdjustableRefreshControlIOS: {},
  SafariViewController: {},
  ShareUtils: {},
  ShareUtilsIOS: {},
  ShareUtilsAndroid: {},
  AppSettings: {},
  StoreReview: {},
  SendSMS: {},
  AppRestartManager: {},
  EmailUtils: { launchMailApp: (_title: string) => Linking.openURL(appFacts.mailApp) },
  Utilities: {
    getAppStartTime: pageStart,
    getActivityStartTime: pageStart,
    // Reads the variable on each call, so it returns the latest recorded end.
    getAppOnCreateCompletionTime: async () => startupEnd,
    setShouldLimitNotifications(_flag: boolean) {},
  },
  AccessibilityIOS: { getInfo: async () => ({ isScreenReaderEnabled: device.screenReader }) },
  iOSBackgroundTask: {
    // The first handle is 1, so none is 0 or falsy.
    begin: async () => ++tasks,
    async end(_handle: number) {},
  },
  SendCall: {},
};
