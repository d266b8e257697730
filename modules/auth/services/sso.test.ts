/*
 * Checks when the shared record of the last sign-in is written, what it contains, who clears it
 * and which one is offered. `asApp` acts as one app at a time, and `values` reads back what all of
 * them have stored. `beforeEach` restores the user, the experiment and the config, and empties the
 * storage.
 */
import { type Hosts, setHosts, sharedStorage, startTestEngine } from '@vop/engine';
import { startPhone } from '@vop/platform';
import type { AuthConfig } from '@vop/sign-in-kit';
import { beforeEach, expect, test, vi } from 'vitest';
import { authConfigService } from '../config/authConfigService.ts';
import { clearSSOData, getLatestSSO, SSO_DATA_SHARED_STORAGE_KEY as key, saveSSOData } from './sso.ts';

const config = { sso: { enabled: true } } as AuthConfig;
const { engineState } = startTestEngine({ app: 'steward', methods: { 'keepers.authConfigProvider': () => config } });

/** Runs a function as another app on the same phone. */
async function asApp<T>(kind: string, run: () => Promise<T>) {
  const facts = {
    bundleId: kind,
    version: '1',
    buildNumber: '1',
    providers: '',
    mailApp: '',
    googleClientId: { android: '', ios: '' },
  };
  // Shared storage files a value under the running app, so the phone has to run as `kind` while
  // `run` works.
  const stop = startPhone({ kind, ...facts });
  const result = await run();
  stop();
  return result;
}

/**
 * Parses the stored text by app: `{ commons: '{"timestamp":1}' }` becomes `{ commons: { timestamp:
 * 1 } }`.
 */
const values = async () => {
  const all: Record<string, string> = await sharedStorage.getAll(key);
  return Object.fromEntries(Object.entries(all).map(([app, value]) => [app, JSON.parse(value)]));
};

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  setHosts({ account: 'http://account' } as Hosts);
  engineState.__onAppStateChange({
    userInfo: { userId: '1', userName: 'Olive', email: 'olive@example.com' },
    featureConfig: { 'specs.vhk.GrowthSSOAuth': 'true' },
  });
  authConfigService.config = config;
  // Each app removes its own value, so this has to run once under every name.
  for (const app of ['steward', 'commons', 'workout']) await asApp(app, () => sharedStorage.remove(key));
});

test('saves who signed in, and only clears its own record', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ 'profile-image': { url: 'http://picture' } }));
  await asApp('commons', () => sharedStorage.set(key, '{"timestamp":1}'));
  await asApp('steward', () => saveSSOData('google'));
  const olive = { userName: 'Olive', email: 'olive@example.com', loginMethod: 'google', imageUrl: 'http://picture' };
  expect(await values()).toEqual({ commons: { timestamp: 1 }, steward: { ...olive, timestamp: expect.any(Number) } });
  // As after restarting the app.
  authConfigService.config = undefined;
  // No config is held now, so it has to be loaded before the record can be cleared.
  await asApp('steward', clearSSOData);
  expect(Object.keys(await values())).toEqual(['commons']);
});

test("saves no record for a login link, and no picture if it can't be fetched", async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new Error('gone')));
  await asApp('steward', () => saveSSOData('magicLink'));
  expect(await values()).toEqual({});
  await asApp('steward', () => saveSSOData('email'));
  // `JSON.stringify` leaves out undefined values, so the key is missing altogether.
  expect((await values()).steward).not.toHaveProperty('imageUrl');
});

test('does nothing if single sign-on is off', async () => {
  authConfigService.config = { sso: { enabled: false } } as AuthConfig;
  await asApp('steward', async () => {
    await saveSSOData('email');
    // Written directly, because `saveSSOData` stores nothing here. The record must survive
    // `clearSSOData`.
    await sharedStorage.set(key, '{}');
    await clearSSOData();
  });
  expect(Object.keys(await values())).toEqual(['steward']);
});

test('offers the newest record of another app', async () => {
  // The timestamps are 0, 1 and 2. The newest belongs to 'steward', the app itself, so 'commons'
  // with 1 is offered.
  for (const [index, app] of ['workout', 'commons', 'steward'].entries()) {
    await asApp(app, () => sharedStorage.set(key, JSON.stringify({ email: app, timestamp: index })));
  }
  expect(await getLatestSSO()).toMatchObject({ email: 'commons' });
});
