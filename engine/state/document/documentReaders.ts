/*
 * Reads single facts from an app-state document and compares two documents to detect changes. A
 * missing document or section is tolerated throughout: plain getters then return undefined, the
 * business list is empty and the yes-or-no checks built on them are false. The derived checks go
 * through the simpler getters, so a change to one of those reaches its dependents.
 */
import { APP_FOREGROUND_STATE, BUSINESS_STATUS, type BusinessRecord, type HubKitState } from './HubKitState.ts';

type Document = HubKitState | undefined;

export const getAppInfo = (state: Document) => state?.appInfo;
export const getUserInfo = (state: Document) => state?.userInfo;
export const getUserProps = (state: Document) => state?.userInfo?.preferences?.userProps;

export const getInstallationId = (state: Document) => state?.appInfo?.appInstallationId;
export const isDev = (state: Document) => state?.appInfo?.isDev;
export const isInternal = (state: Document) => state?.appInfo?.isInternal;
export const isSimulator = (state: Document) => state?.appInfo?.isSimulator;
export const getOS = (state: Document) => state?.appInfo?.os;
export const isAndroid = (state: Document) => getOS(state) === 'android';
export const isIOS = (state: Document) => getOS(state) === 'ios';
export const getAppVersion = (state: Document) => state?.appInfo?.appVersion;
export const getBundleVersion = (state: Document) => state?.appInfo?.bundleVersion;
export const getOsVersion = (state: Document) => state?.appInfo?.osVersion;

export const getAppForegroundState = (state: Document) => state?.appForegroundState;
/**
 * Not the opposite of `isAppInBackgroundState`: both are false while the document has no
 * foreground state.
 */
export const isAppInForegroundState = (state: Document) => getAppForegroundState(state) === APP_FOREGROUND_STATE.ACTIVE;
export const isAppInBackgroundState = (state: Document) =>
  getAppForegroundState(state) === APP_FOREGROUND_STATE.BACKGROUND;

export const getUserId = (state: Document) => state?.userInfo?.userId;
export const getUserName = (state: Document) => state?.userInfo?.userName;
export const getUserEmail = (state: Document) => state?.userInfo?.email;
/**
 * An empty user id counts as signed out.
 */
export const isLoggedIn = (state: Document) => Boolean(getUserId(state));

const EMPLOYEE_DOMAINS = ['@vop.com', '@vop.test'];

export const isEmployeeEmail = (email?: string) => EMPLOYEE_DOMAINS.some((domain) => email?.includes(domain));
export const isVopEmployee = (state: Document) => isEmployeeEmail(getUserEmail(state));

/**
 * Tests that the key exists, not what it holds, so an empty config counts as available.
 */
export const areFeaturesConfigAvailable = (state: Document) => Object.hasOwn(state ?? {}, 'featureConfig');

export const getBusinesses = (state: Document): BusinessRecord[] => state?.businesses?.businesses ?? [];

/**
 * A list of length 0 gives NONE, 1 gives ONE, and 2 or more gives MANY.
 */
export function getBusinessStatus(state: Document) {
  const count = getBusinesses(state).length;
  if (count === 0) return BUSINESS_STATUS.NONE;
  return count === 1 ? BUSINESS_STATUS.ONE : BUSINESS_STATUS.MANY;
}

export const hasBusinesses = (state: Document) => getBusinessStatus(state) !== BUSINESS_STATUS.NONE;
/**
 * Returns the record itself, not a copy, so changes to it also change the document. If an id
 * occurs twice, the first record wins.
 */
export const getBusiness = (state: Document, businessId: string) =>
  getBusinesses(state).find((business) => business.businessId === businessId);

/**
 * A version that is present in just one of the documents counts as a change.
 */
export const didAppVersionChange = (older: Document, newer: Document) => getAppVersion(older) !== getAppVersion(newer);
export const didUserIdChange = (older: Document, newer: Document) => getUserId(older) !== getUserId(newer);
/**
 * True only for the transition: two background documents in a row give false. An older document
 * without a foreground state counts as not being in the background, so the first background
 * document gives true.
 */
export const didAppMoveToBackground = (older: Document, newer: Document) =>
  isAppInBackgroundState(newer) && !isAppInBackgroundState(older);
export const didAppMoveToForeground = (older: Document, newer: Document) =>
  isAppInForegroundState(newer) && !isAppInForegroundState(older);
