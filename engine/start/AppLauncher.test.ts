import { Linking, type PushNotification, push } from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Hosts, setHosts } from '../base/hosts.ts';
import { UnauthorizedError } from '../state/server/errors.ts';
import { createTestServices } from '../testing/testServices.ts';
import { AppLauncher } from './AppLauncher.ts';

/** Records the steps of a launch in order. */
function setUp({ isLoggedIn = false, hasStoredState = true } = {}) {
  const steps: string[] = [];
  const step =
    <T>(name: string, result?: T) =>
    async (..._args: unknown[]) => {
      steps.push(name);
      return result as T;
    };
  const launcher = new AppLauncher({
    bi: createTestServices().bi,
    engineState: {
      user: { isLoggedIn },
      experiments: { isEnabled: () => false },
    },
    stateManager: {
      applyStoredState: () => void steps.push('apply stored state'),
      showStoredState: step('load', hasStoredState),
      updateState: async (request: { isSetRoot: boolean }) =>
        void steps.push(request.isSetRoot ? 'refresh and set root' : 'refresh'),
    },
    subscriptionService: { subscribe: step('subscribe') },
    notificationService: { handleInitialNotification: step('raw notification') },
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

beforeEach(() => setHosts({} as Hosts));
afterEach(() => void vi.restoreAllMocks());

const atEnd = ['device data', 'replay', 'sign out', 'connect'];

test.each([
  { name: 'signed out', road: ['core/login undefined'] },
  { name: 'signed out, by a link', link: 'a://b', road: ['core/login a://b'] },
  { name: 'signed out, by a notification', notification, road: ['core/login notification'] },
  { name: 'signed out, by both', link: 'a://b', notification, road: ['core/login a://b'] },
  { name: "by the deep-link service's own link", link: 'https://links.invalid/x', road: ['core/login undefined'] },
  { name: 'signed in', isLoggedIn: true, road: ['subscribe', 'load', 'refresh', 'raw notification'] },
  {
    name: 'signed in, nothing stored',
    isLoggedIn: true,
    hasStoredState: false,
    road: ['subscribe', 'load', 'refresh and set root', 'raw notification'],
  },
  { name: 'signed in, by a link', isLoggedIn: true, link: 'a://b', road: ['subscribe', 'open a://b'] },
  {
    name: 'signed in, by both',
    isLoggedIn: true,
    link: 'a://b',
    notification,
    road: ['subscribe', 'open notification'],
  },
])('launches $name', async ({ link, notification: opened, road, ...state }) => {
  vi.spyOn(Linking, 'getInitialURL').mockResolvedValue(link ?? null);
  vi.spyOn(push, 'getInitialNotification').mockResolvedValue(opened);
  const { launcher, steps } = setUp(state);
  await launcher.launch(true);
  expect(steps).toEqual(['apply stored state', 'platform', ...road, ...atEnd]);
});

test('only the first launch counts as a start from nothing', async () => {
  const { launcher, steps } = setUp();
  await launcher.launch();
  await launcher.launch(true);
  expect(steps.filter((step) => step === 'dead_state')).toHaveLength(1);
});

test('a start goes on when the server refuses the user, and fails with the device', async () => {
  const { launcher, steps } = setUp({ isLoggedIn: true });
  vi.spyOn(launcher, 'initializeState')
    .mockRejectedValueOnce(new UnauthorizedError('state'))
    .mockRejectedValueOnce(new Error('full'));
  await launcher.launch(true);
  expect(steps.slice(-atEnd.length)).toEqual(atEnd);
  await expect(launcher.launch(true)).rejects.toThrow('full');
});
