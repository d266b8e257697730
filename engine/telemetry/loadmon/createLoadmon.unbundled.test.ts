/*
 * Runs load monitors through the analytics code down to a mocked `fetch` and inspects the posted
 * events. `start` reloads the modules for a fresh set of loggers, while the platform and hosts
 * stay the instances that the tests configure. Fake timers decide when waiting events leave, so
 * the tests advance them before they look at `sent`.
 */
import * as platform from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { AppConfig } from '../../base/appConfig.ts';
import * as hosts from '../../base/hosts.ts';
import { State } from '../../state/model/State.ts';

const appConfig = {} as AppConfig;
const post = vi.fn<(url: string, options: { body: string }) => Promise<unknown>>();

/**
 * A body lists its events in `e`, with the fields of each in `f`. The last segment of the URL is
 * the endpoint, added here as `path`.
 */
const sent = () =>
  post.mock.calls.flatMap(([url, { body }]) =>
    (JSON.parse(body).e as { f: object }[]).map(({ f }) => ({ path: url.split('/').at(-1), ...f })),
  );

/** Loggers are global, so each test reloads the modules. */
async function start() {
  vi.resetModules();
  // Without these two mocks, the reloaded modules would import new copies and miss the phone and
  // hosts that the tests have set.
  vi.doMock('@vop/platform', () => platform);
  vi.doMock('../../base/hosts.ts', () => hosts);
  const { DevSettings } = await import('./DevSettings.ts');
  return { DevSettings, ...(await import('./createLoadmon.ts')) };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal(
    'fetch',
    post.mockImplementation(async () => ({ ok: true })),
  );
  hosts.setHosts({ analytics: 'https://collect.test/collect' } as hosts.Hosts);
});

afterEach(async () => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  post.mockReset();
  await platform.phone!.reset();
});

test('sends measurements as events of source 72, with the device and, once it is known, the installation', async () => {
  platform.phone!.set({ os: 'ios', osVersion: '17.4.1', model: 'iPhone XR' });
  const { createLoadmonFactory } = await start();
  let state: State | undefined;
  const createLoadmon = createLoadmonFactory({ app: 'sigilforge', appConfig, getState: () => state });
  const loadmon = createLoadmon('engine')!;
  loadmon.interactionStarted('first');
  // The first event leaves without a delay, so advancing by zero is enough.
  await vi.advanceTimersByTimeAsync(0);
  const device = { osType: 'ios', osVersion: '17', deviceModel: 'iPhone XR', mobile_app_id: 'sigilforge' };
  expect(sent()).toEqual([expect.objectContaining({ path: 'mobile-events', src: 72, name: 'first', ...device })]);
  expect(sent()[0]).not.toHaveProperty('installationId');

  // `getState` closes over the variable, so the existing monitor sees the new state as well.
  state = new State({ app: 'sigilforge', installationId: 'installation' });
  createLoadmon('module')!.interactionStarted('second');
  loadmon.interactionEnded('first');
  await vi.advanceTimersByTimeAsync(0);
  // Still the first request: the two new events are waiting. They then leave together in the
  // second one, which shows that both monitors share a logger.
  expect(post).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(5000);
  expect(post).toHaveBeenCalledTimes(2);
  expect(sent().slice(1)).toMatchObject([
    { appName: 'module', installationId: 'installation' },
    { appName: 'engine', installationId: 'installation' },
  ]);
});

test('simulators only send measurements if the developer setting is on', async () => {
  const measure = async (isWanted: boolean) => {
    // Each run needs fresh modules, because a logger keeps the setting it was created with.
    const { createLoadmonFactory, DevSettings } = await start();
    await DevSettings.save({ sendLoadmonEvents: isWanted });
    await DevSettings.load();
    const createLoadmon = createLoadmonFactory({ app: 'sigilforge', appConfig, getState: () => undefined });
    createLoadmon('engine', true, { ...appConfig, isSimulator: true })!.interactionStarted(`wanted ${isWanted}`);
    await vi.advanceTimersByTimeAsync(0);
  };
  await measure(false);
  await measure(true);
  // The array must match in length too, so this also proves that the run with the setting off sent
  // nothing.
  expect(sent()).toMatchObject([{ name: 'wanted true' }]);
});
