/*
 * Runs the registration, subscription and category services together on a simulated phone, with a
 * mocked fetch as the push server. A token comes from the registration service after
 * addListenersAndPermission; the subscription service posts it and keeps it in shared storage next
 * to those of other apps. Categories take a separate path: they are fetched, merged with the
 * stored ones and handed to push.setCategories. Each test builds its own services through
 * createServices.
 */
import { phone, push, startPhone } from '@vop/platform';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { setHosts } from '../../base/hosts.ts';
import { onTearDown, tearDown } from '../../base/tearDown.ts';
import { PersistenceService } from '../../state/storage/PersistenceService.ts';
import { sharedStorage } from '../../state/storage/sharedStorage.ts';
import { createTestServices } from '../../testing/testServices.ts';
import { NotificationRegistrationService } from './NotificationRegistrationService.ts';
import { NotificationsCategoriesService } from './NotificationsCategoriesService.ts';
import { SubscriptionService } from './SubscriptionService.ts';

// createServices registers the result of startPhone with onTearDown, so tearDown has to run after
// each test to end that phone.
afterEach(async () => {
  tearDown();
  vi.restoreAllMocks();
  await phone?.reset();
});

/**
 * The bundle id goes to both the phone and the subscription service, so the two can't disagree in
 * a test.
 */
function createServices({ bundleId = 'com.vop.forge' } = {}) {
  const googleClientId = { android: '', ios: '' };
  const facts = {
    kind: 'sigilforge',
    bundleId,
    version: '1.2.3',
    buildNumber: '4',
    providers: '',
    mailApp: '',
    googleClientId,
  };
  onTearDown(startPhone(facts));
  // The cast allows a partial object with just the two hosts that pingUrl chooses between. The
  // URLs expected below start with the web host, as the experiment for the apps host is off.
  setHosts({ apps: 'https://apps.test', web: 'https://web.test' } as never);
  const services = createTestServices();
  const { bi, engineState } = services;
  // Each call builds a new Response, because a body can be read only once. The empty object has no
  // version, so it yields no categories.
  const fetch = vi.fn(async (_url: string, _options?: RequestInit) => Response.json({}));
  const persistenceService = new PersistenceService();
  const notificationsCategoriesService = new NotificationsCategoriesService({ persistenceService, engineState, fetch });
  const sendBroadcast = vi.fn();
  const registration = new NotificationRegistrationService({
    persistenceService,
    notificationsCategoriesService,
    externalLinkHandler: { handleNavigateTo: async () => {} },
    sendBroadcast,
    engineState,
    bi,
  });
  // Shares the registration instance with the tests, so the token they read is the one that gets
  // posted.
  const subscription = new SubscriptionService({
    notificationRegistrationService: registration,
    appConfig: {
      bundleId,
      deviceInfo: { os: 'android', binaryVersion: '1.2.3', appVersion: '1.2.3.4', osVersion: '14' },
    },
    // Nothing is registered here, so the offline test calls _handleOfflineRequest itself.
    registerMethod: () => {},
    engineState,
    fetch,
  });
  /** Requests to the push server, except those for categories. */
  const posts = () =>
    fetch.mock.calls
      .filter(([, options]) => options?.method === 'POST')
      .map(([url, options]) => [url, JSON.parse(String(options?.body))]);
  return {
    ...services,
    fetch,
    persistenceService,
    notificationsCategoriesService,
    sendBroadcast,
    registration,
    subscription,
    posts,
  };
}

describe('permission', () => {
  test('is requested once, and all callers get the token', async () => {
    const { registration, sendBroadcast } = createServices();
    const register = vi.spyOn(push, 'register');
    expect(await registration.getPushPermissionState()).toBe('unknown');
    // The tokens are requested before registration starts and awaited only after it, which covers
    // callers that come too early.
    const tokens = [registration.getDeviceToken(), registration.getDeviceToken()];
    // Two simultaneous calls have to share one registration, hence a single register call and a
    // single broadcast.
    await Promise.all([registration.addListenersAndPermission(), registration.addListenersAndPermission()]);
    const [first, second] = await Promise.all(tokens);
    expect(first).toBe(second);
    expect(register).toHaveBeenCalledOnce();
    expect(sendBroadcast).toHaveBeenCalledExactlyOnceWith('core.pushNotificationsPermissionStateChanged');
    expect(await registration.getPushPermissionState()).toBe('approved');
  });

  // Both refusals end as 'denied', but they differ in storage: '3010' leaves null, while '1'
  // leaves 'FAILED'.
  test.each([
    ['3010', null],
    ['1', 'FAILED'],
  ])('refused with code %s is stored as %s', async (pushFailure, stored) => {
    // Has to be set before permission is requested, or the registration would succeed.
    phone?.set({ pushFailure });
    const { registration, sendBroadcast, persistenceService } = createServices();
    await registration.addListenersAndPermission();
    // The refusal and the write to storage may finish after addListenersAndPermission resolves, so
    // both are polled.
    await vi.waitFor(() => expect(sendBroadcast).toHaveBeenCalled());
    await vi.waitFor(async () =>
      expect(await persistenceService.getItem('NOTIFICATIONS_REGISTRATION_STATE')).toBe(stored),
    );
    expect(await registration.getPushPermissionState()).toBe('denied');
  });
});

describe('subscription', () => {
  // The value under this key is a JSON object from app kind to token, shared by the apps on the
  // device. With nothing stored, readTokens gives an empty object.
  const TOKENS = 'core.appNotificationSubscriptionTokens';
  const readTokens = async () => JSON.parse((await sharedStorage.get(TOKENS, 'sigilforge')) ?? '{}');

  test('registers the token and unregisters removed apps, then unregisters this app on logout', async () => {
    const { registration, subscription, posts } = createServices();
    phone?.set({ installedApps: ['sigilforge', 'steward'] });
    // 'commons' has a token but isn't among the installed apps, so its token is to be
    // unregistered. 'steward' is installed and keeps its entry.
    await sharedStorage.set(TOKENS, JSON.stringify({ commons: 'old', steward: 'other' }));
    await registration.addListenersAndPermission();
    const fcmToken = await registration.getDeviceToken();

    // A token alone isn't a subscription: before subscribe, there is nothing to unregister and no
    // request is sent.
    await subscription.unsubscribe();
    expect(posts()).toEqual([]);

    await subscription.subscribe();
    const app = 'VopSigilForge';
    const base = 'https://web.test/_api/ping/push-notifications';
    // The order counts: this app registers first, then the leftover token 'old' is unregistered
    // under this app's name.
    expect(posts()).toEqual([
      [`${base}/register`, { token: { fcmToken }, app, metadata: { bundleVersion: '1.2.3', locale: 'en' } }],
      [`${base}/unregister`, { app, token: { fcmToken: 'old' } }],
    ]);
    // Shared storage may be updated after subscribe resolves, so the entry is polled for.
    await vi.waitFor(async () => expect(await readTokens()).toEqual({ steward: 'other', sigilforge: fcmToken }));

    // Logging out removes just this app's entry; the token of 'steward' has to survive.
    await subscription.unsubscribe();
    expect(posts().at(-1)).toEqual([`${base}/unregister`, { app, token: { fcmToken } }]);
    await vi.waitFor(async () => expect(await readTokens()).toEqual({ steward: 'other' }));
  });

  test('handles the responses to requests that were queued while offline', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const { registration, subscription, fetch, posts } = createServices();
    // Response.error() has ok set to false, so the requests below count as failed until
    // _handleOfflineRequest reports a late success.
    fetch.mockResolvedValue(Response.error());
    await registration.addListenersAndPermission();
    const fcmToken = await registration.getDeviceToken();
    await subscription.subscribe();

    const base = 'https://web.test/_api/ping/push-notifications';
    const params = (token: string) => ({ body: JSON.stringify({ token: { fcmToken: token } }) });
    // The late success of the register request makes the app subscribed, without which unsubscribe
    // would post nothing.
    subscription._handleOfflineRequest({ url: `${base}/register`, result: { ok: true } });
    // This success belongs to another token and must not end this app's subscription. The
    // unsubscribe after it therefore still posts, which makes two requests: one register, one
    // unregister.
    subscription._handleOfflineRequest({
      url: `${base}/unregister`,
      params: params('of a removed app'),
      result: { ok: true },
    });
    await subscription.unsubscribe();
    expect(posts()).toHaveLength(2);

    // Now the token matches, so the subscription ends and the next unsubscribe adds no third
    // request.
    subscription._handleOfflineRequest({ url: `${base}/unregister`, params: params(fcmToken), result: { ok: true } });
    await subscription.unsubscribe();
    expect(posts()).toHaveLength(2);
  });

  // The case of the bundle id doesn't matter to the result: '.DEV' becomes the suffix 'Dev', while
  // the 'SKY' id maps to plain 'sky' with no suffix.
  test.each([
    ['com.vop.forge', 'VopSigilForge'],
    ['com.vop.forge.DEV', 'VopSigilForgeDev'],
    ['com.SKY.dev', 'sky'],
  ])('%s is known to the push server as %s', (bundleId, name) => {
    expect(createServices({ bundleId }).subscription.appName).toBe(name);
  });
});

describe('categories', () => {
  const action = (actionTitle: string, quickActionType = 'Button') => ({ actionTitle, quickActionType });
  // The server never sends this category, yet it is expected in each registered list. Only its
  // identifier is compared.
  const retry = expect.objectContaining({ identifier: 'richNotificationRetry' });

  test('are merged with the stored ones and registered', async () => {
    const { notificationsCategoriesService: categories, fetch } = createServices();
    const setCategories = vi.spyOn(push, 'setCategories');
    // Answers one request only; a further fetch would get the empty default reply.
    const respond = (version: string, actionableNotifications: object) =>
      fetch.mockResolvedValueOnce(Response.json({ version, actionableNotifications }));

    // The ampersand in the version shows that it is encoded in the next request's query. The
    // category 'empty' has no actions and is dropped.
    respond('a&b', { chat: { actions: { reply: action('Reply', 'TextInput') } }, empty: { actions: {} } });
    await categories.fetchNewCategoriesFromServer();
    expect(fetch).toHaveBeenLastCalledWith('https://web.test/_api/ping/quickActions?locale=en&lastKnownVersion=');
    expect(setCategories).toHaveBeenLastCalledWith([
      {
        identifier: 'chat',
        actions: [{ identifier: 'reply', title: 'Reply', authenticationRequired: false, textInput: {} }],
      },
      retry,
    ]);

    // The second reply holds only 'order'. The merge goes by identifier and keeps earlier
    // positions, so the stored 'chat' and retry categories stay in front of it.
    respond('2', { order: { actions: { show: action('Show') } } });
    await categories.fetchNewCategoriesFromServer();
    expect(fetch.mock.lastCall?.[0]).toContain('lastKnownVersion=a%26b');
    const identifiers = (await categories.getPersistentCategories()).map(({ identifier }) => identifier);
    expect(identifiers).toEqual(['chat', 'richNotificationRetry', 'order']);
  });

  test('stay unchanged if the server fails', async () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const { notificationsCategoriesService: categories, fetch } = createServices();
    const setCategories = vi.spyOn(push, 'setCategories');
    // The status text becomes the message of the logged error. The fetch method itself still
    // resolves, so a failing server doesn't reject for its callers.
    fetch.mockResolvedValue(new Response('', { status: 500, statusText: 'Down' }));
    await categories.fetchNewCategoriesFromServer();
    expect(error).toHaveBeenCalledWith('__getJsonResponse failed with error', new Error('Down'));
    expect(setCategories).not.toHaveBeenCalled();
  });
});
