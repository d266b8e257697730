/*
 * Launches the app with stub services that write their names into one shared list, then compares
 * that list with the expected order. The table covers which of link, notification and stored state
 * decides the first screen, for signed-in and signed-out users. The remaining tests cover logging
 * of a cold start and which failures a launch survives.
 */
import { Linking, type PushNotification, push } from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Hosts, setHosts } from '../base/hosts.ts';
import { UnauthorizedError } from '../state/server/errors.ts';
import { createTestServices } from '../testing/testServices.ts';
import { AppLauncher } from './AppLauncher.ts';

/** Records the steps of a launch in order. The one called `failing` rejects. */
function setUp({ isLoggedIn = false, hasStoredState = true, failing = '' } = {}) {
  const steps: string[] = [];
  // Makes an async stub that accepts any arguments, notes its name and resolves with the given
  // result.
  const step =
    <T>(name: string, result?: T) =>
    async (..._args: unknown[]) => {
      // The name is noted before the failure, so a failing step still appears in the list.
      steps.push(name);
      if (name === failing) throw new Error('no network');
      return result as T;
    };
  const launcher = new AppLauncher({
    bi: createTestServices().bi,
    engineState: {
      user: { isLoggedIn },
      experiments: { isEnabled: () => false },
    },
    stateManager: {
      // Not async in the launcher either, so it is noted directly and can't be chosen as the
      // failing step.
      applyStoredState: () => void steps.push('apply stored state'),
      showStoredState: step('load', hasStoredState),
      // Tells a refresh that also sets a new root from one that keeps the root already shown.
      updateState: async (request: { isSetRoot: boolean }) =>
        void steps.push(request.isSetRoot ? 'refresh and set root' : 'refresh'),
    },
    subscriptionService: { subscribe: step('subscribe') },
    notificationService: { handleInitialNotification: step('raw notification') },
    // Activities are plain strings in these tests, so the step shows which one was passed on. With
    // neither link nor notification it reads "core/login undefined".
    handleInternalLink: async ({ link, activity }: { link: string; activity?: string }) =>
      void steps.push(`${link} ${activity}`),
    deviceDataLogger: { logDeviceData: step('device data') },
    foregroundBIEventLogger: { logForegroundEvent: async (state: string) => void steps.push(state) },
    notificationHandler: { handleInitialNotification: async (activity: string) => void steps.push(`open ${activity}`) },
    externalLinkHandler: { handleInitialLink: async (activity: string) => void steps.push(`open ${activity}`) },
    activityCreator: { createFromNotification: () => 'notification', createFromLink: (link: string) => link },
    vopFetch: { onAppLaunched: step('replay') },
    signOutOfServer: step('sign out'),
    loadmon: { interactionStarted: vi.fn(), interactionEnded: vi.fn() },
    moduleManager: { platformInit: () => void steps.push('platform') },
    persistentDbStorage: { connect: step('connect') },
    appsJsonInjectedConfig: {
      appsInfo: {},
      branchHosts: { sigilforge: { live: 'links.invalid', test: 'links-test.invalid' } },
    },
    app: 'sigilforge',
    appConfig: { isInternal: false, deviceInfo: {} },
    errorHandler: { reportError: vi.fn() },
  } as never);
  return { launcher, steps };
}

const notification: PushNotification = { identifier: 'n1', payload: {} };

// Without a betaTestingToken in the hosts, a launch never starts beta testing.
beforeEach(() => setHosts({} as Hosts));
afterEach(() => void vi.restoreAllMocks());

/**
 * These stubs are started one after another in a single Promise.all, and each notes its name as
 * soon as it is called, so the order is fixed.
 */
const lastSteps = ['device data', 'replay', 'sign out', 'connect'];

test.each([
  { name: 'signed out', expected: ['core/login undefined'] },
  { name: 'signed out, from a link', link: 'a://b', expected: ['core/login a://b'] },
  { name: 'signed out, from a notification', notification, expected: ['core/login notification'] },
  { name: 'signed out, from both', link: 'a://b', notification, expected: ['core/login a://b'] },
  {
    name: "signed out, from the deep-link service's own link",
    link: 'https://links.invalid/x',
    expected: ['core/login undefined'],
  },
  { name: 'signed in', isLoggedIn: true, expected: ['subscribe', 'load', 'refresh', 'raw notification'] },
  {
    name: 'signed in, nothing stored',
    isLoggedIn: true,
    hasStoredState: false,
    expected: ['subscribe', 'load', 'refresh and set root', 'raw notification'],
  },
  { name: 'signed in, from a link', isLoggedIn: true, link: 'a://b', expected: ['subscribe', 'open a://b'] },
  {
    name: 'signed in, from both',
    isLoggedIn: true,
    link: 'a://b',
    notification,
    expected: ['subscribe', 'open notification'],
  },
])('launches $name', async ({ link, notification: opened, expected, ...state }) => {
  // The platform reports a missing link as null, not undefined.
  vi.spyOn(Linking, 'getInitialURL').mockResolvedValue(link ?? null);
  vi.spyOn(push, 'getInitialNotification').mockResolvedValue(opened);
  const { launcher, steps } = setUp(state);
  // Launching as a relaunch keeps "dead_state" out of the list.
  await launcher.launch(true);
  expect(steps).toEqual(['apply stored state', 'platform', ...expected, ...lastSteps]);
});

test('only logs the first launch as a cold start', async () => {
  const { launcher, steps } = setUp();
  await launcher.launch();
  // Adds no second "dead_state", because only a launch without the flag logs it.
  await launcher.launch(true);
  expect(steps.filter((step) => step === 'dead_state')).toHaveLength(1);
});

test('a failed sign-out from the server does not fail the start', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // A rejection from launch would fail the test here, before the warning is checked.
  await setUp({ failing: 'sign out' }).launcher.launch(true);
  expect(warn).toHaveBeenCalledOnce();
});

test('continues if the server rejects the user, but fails with any other error', async () => {
  const { launcher, steps } = setUp({ isLoggedIn: true });
  // The first launch gets the refusal and the second the ordinary error. The spy works because
  // initializeState is an instance property that mainLaunch reads through "this".
  vi.spyOn(launcher, 'initializeState')
    .mockRejectedValueOnce(new UnauthorizedError('state'))
    .mockRejectedValueOnce(new Error('full'));
  await launcher.launch(true);
  // The closing tasks still run after a refusal, so the list must end with them.
  expect(steps.slice(-lastSteps.length)).toEqual(lastSteps);
  await expect(launcher.launch(true)).rejects.toThrow('full');
});
