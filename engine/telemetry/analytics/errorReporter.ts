/*
 * Remembers the latest breadcrumbs, the app version and the user id in module variables, and
 * attaches them to each error object that is reported. The store reads them back by that same
 * object.
 */
import type { AppConfig } from '../../core/index.ts';
import type { HubKitState } from '../../state/index.ts';

interface Breadcrumb {
  message: string;
  data?: object;
  category: string;
}

/** What was known when an error was reported. */
export interface ErrorMetadata {
  time: string;
  appVersion?: string;
  userId?: string;
  breadcrumbs: Breadcrumb[];
}

const MOST_BREADCRUMBS = 100;

/**
 * Weak keys let an error and its metadata be collected once nothing else refers to the error.
 */
const reports = new WeakMap<object, ErrorMetadata>();
let breadcrumbs: Breadcrumb[] = [];
let appVersion: string | undefined;
let userId: string | undefined;

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

export const errorStore = {
  /** None for an error that was not reported. */
  getErrorMetadata: (error: unknown): ErrorMetadata | undefined => (isObject(error) ? reports.get(error) : undefined),
};

/** Keeps the way that led to each reported error. */
export const ErrorReporter = {
  setup(appConfig: AppConfig) {
    appVersion = appConfig.deviceInfo.appVersion;
  },
  setAppUserInfo({ userInfo }: HubKitState) {
    userId = userInfo?.userId;
  },
  captureBreadcrumb(breadcrumb: Breadcrumb) {
    // Keeps the last 99 and adds one, so 100 at most. Building a new array leaves those in earlier
    // reports unchanged.
    breadcrumbs = [...breadcrumbs.slice(1 - MOST_BREADCRUMBS), breadcrumb];
  },
  reportError(error: unknown) {
    console.error(error);
    if (isObject(error)) reports.set(error, { time: new Date().toISOString(), appVersion, userId, breadcrumbs });
  },
};
