import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { AppKind } from '../../base/appKind.ts';
import type { DeepLinkRequest } from '../../modules/links.ts';
import type { StateUpdateRequest } from '../../state/manager/StateUpdateRequest.ts';
import { createTestServices } from '../../testing/testServices.ts';
import { PendingActivity, UnmatchedLinkActivity } from '../activities/Activity.ts';
import { DeepLinkHandler } from './DeepLinkHandler.ts';

function createHandler(app?: AppKind) {
  const engineLog = createTestServices(app);
  const calls: string[] = [];
  const step = (name: string) => async () => void calls.push(name);
  const services = {
    sessions: {
      end: async () => void calls.push('end session'),
      eraseUserData: () => void calls.push('drop the rest'),
    },
    signOutOfServer: step('sign out of server'),
    subscriptionService: { subscribe: step('subscribe'), unsubscribe: step('unsubscribe') },
    notificationRegistrationService: { reset: () => void calls.push('reset notifications') },
    signedInstanceResolver: { resolve: async () => 'instance' },
    stateManager: {
      showStoredState: vi.fn(async () => {
        calls.push('show');
        return false;
      }),
      updateState: vi.fn(async (_request: StateUpdateRequest) => void calls.push('update')),
    },
    pendingActivity: new PendingActivity(),
    sendBroadcast: vi.fn(),
    activityCreator: { createFromLink: (link: unknown) => new UnmatchedLinkActivity(String(link)) },
    server: { injectUserCookie: vi.fn(async (cookies: string) => void calls.push(`cookies ${cookies}`)) },
    hubKitStateServices: { serviceProvision: vi.fn(async () => ({ services: {} })) },
    handleInternalLink: vi.fn(async ({ link, disableUI }: DeepLinkRequest) => {
      calls.push(disableUI ? `${link} without UI` : link);
    }),
    navigator: { showLoadingScreen: step('loading') },
    engineState: engineLog.engineState,
    bi: engineLog.bi,
    stateCoreActions: { _patchLocalBusiness: vi.fn(async () => {}) },
  };
  const { handleDeepLink } = new DeepLinkHandler(services);
  return {
    ...engineLog,
    ...services,
    calls,
    handleDeepLink,
    lastUpdate: () => services.stateManager.updateState.mock.lastCall![0],
  };
}

afterEach(() => void vi.restoreAllMocks());

const activity = new UnmatchedLinkActivity('some/link');

describe('handleDeepLink', () => {
  test.each([
    [undefined, 'deeplink is missing'],
    [{}, 'deeplink is missing'],
    [{ link: 'core/constructor' }, "unrecognized deeplink 'core/constructor'"],
  ])('throws immediately for %o', (request, message) => {
    expect(() => createHandler().handleDeepLink(request as DeepLinkRequest)).toThrow(message);
  });

  test('logs an error for a link that belongs to a module', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(createHandler().handleDeepLink({ link: 'orders/b1' })).toBeUndefined();
    expect(error).toHaveBeenCalledOnce();
  });
});

describe('logging out', () => {
  test("clears the user's data, then shows the login root", async () => {
    const { handleDeepLink, calls } = createHandler();
    await handleDeepLink({ link: 'core/pre-login' });
    expect(calls).toEqual([
      'end session',
      'unsubscribe',
      'sign out of server',
      'reset notifications',
      'show',
      'loading',
      'drop the rest',
      'update',
    ]);
  });

  test("doesn't change the screen if disableUI is set", async () => {
    const { handleDeepLink, calls } = createHandler();
    await handleDeepLink({ link: 'core/pre-login', disableUI: true });
    expect(calls).not.toContain('show');
  });
});

test('a pending activity is opened after the sign-in, in preference to a newer one', async () => {
  const { handleDeepLink, pendingActivity, sendBroadcast, lastUpdate } = createHandler();
  await handleDeepLink({ link: 'core/login', activity });
  expect(pendingActivity.pendingLoggedOutActivity).toBe(activity);
  expect(lastUpdate()).toMatchObject({ isSetRoot: true, activity: undefined });

  const own = new UnmatchedLinkActivity('other');
  await handleDeepLink({ link: 'core/post-login', activity: own, savedInviteLink: 'invite', loginType: 'apple' });
  expect(sendBroadcast).toHaveBeenCalledWith('core.InviteReceived', { link: 'invite', origin: 'email' });
  expect(lastUpdate()).toMatchObject({ isSetRoot: true, isSignIn: true, shouldShowErrorScreenOnError: true });
  expect(lastUpdate().activity).toBe(activity);
  expect(pendingActivity.pendingLoggedOutActivity).toBeUndefined();
});

test('shows the login root from the stored state, without waiting for the server', async () => {
  const { handleDeepLink, stateManager, lastUpdate } = createHandler();
  stateManager.showStoredState.mockResolvedValue(true);
  await handleDeepLink({ link: 'core/login' });
  expect(lastUpdate().isSetRoot).toBe(false);
});

test('opens an activity for signed-out users together with the login root', async () => {
  const { handleDeepLink, pendingActivity, lastUpdate } = createHandler();
  pendingActivity.pendingLoggedOutActivity = activity;
  const open = Object.assign(new UnmatchedLinkActivity('open'), { allowLoggedOut: true });
  await handleDeepLink({ link: 'core/login', activity: open });
  expect(lastUpdate().activity).toBe(open);
  await handleDeepLink({ link: 'core/login' });
  expect(pendingActivity.pendingLoggedOutActivity).toBeUndefined();
});

describe('impersonation', () => {
  const payload = btoa('session=1');

  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  test('signs out the current user first', async () => {
    const { handleDeepLink, calls, signIn, breadcrumbs } = createHandler();
    signIn();
    const handled = handleDeepLink({ link: 'core/impersonate', payload, businessId: 'b1' });
    await vi.runAllTimersAsync();
    await handled;
    expect(calls).toEqual(['loading', 'core/pre-login without UI', 'cookies session=1', 'core/post-login']);
    expect(breadcrumbs).toEqual([
      ['Handling Deep Link: core/impersonate', { link: 'core/impersonate', businessId: 'b1' }],
    ]);
  });

  test('returns to the login if it fails', async () => {
    const { handleDeepLink, calls, server } = createHandler();
    server.injectUserCookie.mockRejectedValue(new Error('refused'));
    await expect(handleDeepLink({ link: 'core/impersonate', payload })).rejects.toThrow(
      'Impersonation failed: refused',
    );
    expect(calls).toEqual(['loading', 'core/login']);
  });
});

describe('provisioning services', () => {
  const link = 'core/service-provision';

  test.each([
    [{ services: ['blog'] }, 'business is required to provision service'],
    [{ businessId: 'b1', services: [] }, 'services array is required to provision service'],
    [{ businessId: 'b1', services: ['blog', null] }, 'services array is required to provision service'],
    [{ businessId: 'b1', services: ['business', 1] }, 'business is not a TPA'],
    [{ businessId: 'b1', services: ['blog', 1, 2] }, 'service names must be strings, invalid services 1,2 were passed'],
  ])('ignores the invalid request %o', async (request, message) => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const { handleDeepLink, hubKitStateServices } = createHandler();
    await handleDeepLink({ link, ...request } as DeepLinkRequest);
    expect(warn).toHaveBeenCalledWith(message);
    expect(hubKitStateServices.serviceProvision).not.toHaveBeenCalled();
  });

  test('a failed request only affects its own caller', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const { handleDeepLink, hubKitStateServices, stateCoreActions } = createHandler();
    hubKitStateServices.serviceProvision.mockRejectedValueOnce(new Error('down'));
    const results = await Promise.allSettled(
      ['b1', 'b2'].map((businessId) => handleDeepLink({ link, businessId, services: ['blog'] })),
    );
    expect(results.map(({ status }) => status)).toEqual(['rejected', 'fulfilled']);
    expect(hubKitStateServices.serviceProvision).toHaveBeenLastCalledWith('b2', ['blog'], 'instance');
    expect(stateCoreActions._patchLocalBusiness).toHaveBeenCalledExactlyOnceWith('b2', { services: {} });
  });
});
