/*
 * Checks which load times the listener reports to loadmon when screens appear or when the native
 * side says that startup is complete. Each test imports a fresh listener through `start`, changes
 * its settings, and then shows screens or calls the captured native callback. The fake loadmon
 * turns each end of an interaction into a string such as 'init-total-login 800' and collects it in
 * the shared `intervals`.
 */
import * as platform from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as tearDowns from '../../base/tearDown.ts';
import { createTestServices } from '../../testing/testServices.ts';

const { layout, screens, NativeComponents, NativeModules } = platform;
let services: ReturnType<typeof createTestServices>;
let intervals: string[];

/** Simulates a new process, in which no screen has appeared yet. */
async function start(os: 'android' | 'ios') {
  platform.phone!.set({ os });
  // Clearing the module cache makes the import below run the listener's module again, so it keeps
  // nothing from an earlier test. The mocks then give it the platform and tear-down instances that
  // this file uses, so the spies and `tearDown` reach it.
  vi.resetModules();
  vi.doMock('@vop/platform', () => platform);
  vi.doMock('../../base/tearDown.ts', () => tearDowns);
  const { initPerfLoggerListener } = await import('./perfLoggerListener.ts');
  const starts: Record<string, number> = {};
  const loadmon: Parameters<typeof initPerfLoggerListener>[0]['loadmon'] = {
    interactionStarted(name, { timeOverride = 0 } = {}) {
      starts[name] = timeOverride;
      return {};
    },
    interactionEnded(name, { timeOverride = 0 } = {}) {
      // The overrides are points in time, so their difference is the length. If neither call
      // passes one, the length is 0.
      intervals.push(`${name} ${Math.round(timeOverride - (starts[name] ?? 0))}`);
    },
  };
  return initPerfLoggerListener({ loadmon, getServices: () => services });
}

async function show(...names: string[]) {
  for (const name of names) {
    screens.register(name, () => () => null);
    await screens.setRoot(layout.stack([layout.screen(name)]));
    // Advancing by 0 ms runs the timers that are due and lets promises settle, while the fake
    // clock stays where it is.
    await vi.advanceTimersByTimeAsync(0);
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  intervals = [];
  const startedAt = Date.now();
  // The fake clock stands still, so the tests can expect exact lengths: 800 ms since the process
  // started, of which `onCreate` took the first 300.
  vi.spyOn(NativeComponents.Utilities, 'getAppStartTime').mockResolvedValue(startedAt - 800);
  vi.spyOn(NativeComponents.Utilities, 'getAppOnCreateCompletionTime').mockResolvedValue(startedAt - 500);
  services = createTestServices();
  services.engineState.__onAppStateChange({
    featureConfig: { 'specs.vhk.loadingPerformanceMeasurement': 'true' },
  });
});

afterEach(async () => {
  tearDowns.tearDown();
  vi.useRealTimers();
  vi.restoreAllMocks();
  await platform.phone!.reset();
});

// Only the first screen counts. If it is neither the root screen nor the login screen, nothing is
// reported, even when 'home' follows.
test.each([
  { appearing: ['home', 'vop.auth.LoginRoot'], isOn: true, expected: ['init-total-home-screen 800'] },
  { appearing: ['vop.auth.LoginRoot', 'home'], isOn: true, expected: ['init-total-login 800'] },
  { appearing: ['other', 'home'], isOn: true, expected: [] },
  { appearing: ['home'], isOn: false, expected: [] },
])('on iOS, the first screen of $appearing ends the start: $expected', async ({ appearing, isOn, expected }) => {
  const settings = await start('ios');
  settings.setTTIReportRootScreenName('home');
  settings.setTTIReportOn(isOn);
  await show(...appearing);
  expect(intervals).toEqual(expected);
});

test('the tabbed app counts as started when its screen appears', async () => {
  const settings = await start('android');
  settings.startTabbedAppListener('home');
  // The second 'home' must not add another interval.
  await show('other', 'home', 'home');
  expect(intervals).toEqual(['init-startTabbedApp 0']);
});

test.each([true, false])('on Android, reports the native start, and the total only if enabled: %s', async (isOn) => {
  const register = vi.spyOn(NativeModules.StartupTiming, 'registerTTICompletedListener');
  const data = [
    { name: 'load_js_[main]', start: true, time: 100 },
    { name: 'load_js_[main]', time: 140 },
  ];
  vi.spyOn(NativeModules.StartupTiming, 'getIntervalBounds').mockResolvedValue(JSON.stringify({ data }));
  (await start('android')).setTTIReportOn(isOn);
  // Plays the native side by calling the callback that the listener registered during `start`.
  register.mock.calls[0]![0]('tti_complete_login', Date.now());
  await vi.advanceTimersByTimeAsync(0);
  expect(services.events).toEqual([{ evid: 627, type: 'androidMainApplicationDuration', loadingTime: 300 }]);
  expect(intervals).toEqual([
    'init-android-onstart 300',
    ...(isOn ? ['init-total-login 800'] : []),
    'init-native-load-js_-main 40',
  ]);
});
