import { getHosts, sharedStorage } from '@vop/engine';
import { authConfigService } from '../config/authConfigService.ts';
import { type LoginMethod, SSOSupportedLoginMethods } from '../constants.ts';
import { isSSOAuthEnabled } from '../experiments.ts';
import { usersServerHttp } from './usersServer.ts';

/** The last user who signed in to one of the family's apps. Contains no credentials. */
export interface SsoRecord {
  userName: string;
  email: string;
  loginMethod: LoginMethod;
  imageUrl?: string;
  /** Milliseconds since the epoch. */
  timestamp: number;
}

export const SSO_DATA_SHARED_STORAGE_KEY = 'vop.auth.sso_data';

export const isSSOEnabled = (): boolean =>
  isSSOAuthEnabled() && Boolean(authConfigService.getCurrentConfig()?.sso.enabled);

export const isSSOSupportedForLoginMethod = (loginMethod?: string): boolean =>
  Object.hasOwn(SSOSupportedLoginMethods, loginMethod ?? '') && SSOSupportedLoginMethods[loginMethod as LoginMethod];

async function fetchImageUrl(): Promise<string | undefined> {
  try {
    const url = `${getHosts().account}/session/api/v1/account`;
    const account = await usersServerHttp.get<{ 'profile-image': { url: string } }>(url);
    return account['profile-image']?.url;
  } catch {
    console.log('error fetching user image url for SSO');
  }
}

/** Lets the family's other apps on the device offer to continue as this user. Never rejects. */
export async function saveSSOData(loginMethod: LoginMethod): Promise<void> {
  if (!isSSOEnabled() || !isSSOSupportedForLoginMethod(loginMethod)) return;
  try {
    const { username: userName = '', email = '' } = engine.state.user;
    const imageUrl = await fetchImageUrl();
    const record: SsoRecord = { userName, email, loginMethod, imageUrl, timestamp: Date.now() };
    await sharedStorage.set(SSO_DATA_SHARED_STORAGE_KEY, JSON.stringify(record));
  } catch (error) {
    console.log('saveSSOData error', error);
  }
}

export async function clearSSOData(): Promise<void> {
  if (!isSSOAuthEnabled()) return;
  try {
    // Not loaded yet if the user was already signed in when the app started.
    const { sso } = await authConfigService.getConfigAsync();
    if (sso.enabled) await sharedStorage.remove(SSO_DATA_SHARED_STORAGE_KEY);
  } catch (error) {
    console.log('clearSSOData error', error);
  }
}

/** Some phones return the values by app, others as a list. */
type SharedValues = Record<string, string> | { storageId: string; value: string }[];

/** Returns the newest record of another app. Rejects if any record can't be read. */
export async function getLatestSSO(): Promise<SsoRecord | undefined> {
  const values: SharedValues = await sharedStorage.getAll(SSO_DATA_SHARED_STORAGE_KEY);
  const entries = Array.isArray(values)
    ? values.map(({ storageId, value }) => [storageId, value] as const)
    : Object.entries(values);
  const ownId = engine.state.system.app.__value;
  return entries
    .filter(([storageId, value]) => storageId !== ownId && value)
    .map(([, value]) => JSON.parse(value) as SsoRecord)
    .sort((one, other) => other.timestamp - one.timestamp)[0];
}
