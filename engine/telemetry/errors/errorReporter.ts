/*
 * Collects breadcrumbs and facts about the app and user in module-wide variables, so all callers
 * share them. Reporting an error copies the current values into a record that can be looked up
 * with the same error object.
 */
import type { AppConfig } from '../../base/appConfig.ts';

interface Breadcrumb {
  message: string;
  data?: object;
  category: string;
}

/** Recorded when an error is reported. */
export interface ErrorMetadata {
  time: string;
  appVersion?: string;
  userId?: string;
  breadcrumbs: Breadcrumb[];
}

const MAX_BREADCRUMBS = 100;

const reports = new WeakMap<object, ErrorMetadata>();
let breadcrumbs: Breadcrumb[] = [];
let appVersion: string | undefined;
let userId: string | undefined;

/**
 * A WeakMap accepts no primitives as keys, so a thrown string is printed but gets no metadata.
 */
const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

export const errorStore = {
  /** Returns undefined if the error wasn't reported. */
  getErrorMetadata: (error: unknown): ErrorMetadata | undefined => (isObject(error) ? reports.get(error) : undefined),
};

/** Keeps the latest breadcrumbs, and stores them with every reported error. */
export const ErrorReporter = {
  setup(appConfig: AppConfig) {
    appVersion = appConfig.deviceInfo.appVersion;
  },
  setAppUserInfo({ userInfo }: { userInfo?: { userId?: string } }) {
    userId = userInfo?.userId;
  },
  captureBreadcrumb(breadcrumb: Breadcrumb) {
    // `slice(-99)` plus the new one makes 100 at most. The array is replaced, not changed, because
    // reports keep a reference to it.
    breadcrumbs = [...breadcrumbs.slice(1 - MAX_BREADCRUMBS), breadcrumb];
  },
  reportError(error: unknown) {
    console.error(error);
    if (isObject(error)) reports.set(error, { time: new Date().toISOString(), appVersion, userId, breadcrumbs });
  },
};
