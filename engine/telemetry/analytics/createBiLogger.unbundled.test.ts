/*
 * Tests the logger together with its real outbox and stored queue, replacing only the network and
 * the clock. `start` loads a fresh copy of the modules, which stands for a new launch of the app
 * on the same device. `isBatching` steers each test: undefined for no state yet, otherwise the
 * value of the batching experiment. Events are judged by the requests that `fetch` received.
 */
import * as platform from '@vop/platform';
import { range } from 'es-toolkit';
import { DeviceEventEmitter } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import * as hosts from '../../base/hosts.ts';

const phone = platform.phone!;
const post = vi.fn<(url: string, options: { body: string }) => Promise<unknown>>();
const noNetwork = () => Promise.reject(new TypeError('Failed to fetch'));

/** Undefined simulates the time before there is a state. */
let isBatching: boolean | undefined;
/**
 * The background task experiment stays off, so these tests never begin such a task.
 */
const isEnabled = (name: string) => isBatching === true && name === 'specs.vhk.BiEventAggregation';
const getState = () => (isBatching === undefined ? undefined : { experiments: { isEnabled } });
const options = { src: 67, path: 'hubkit', defaults: { os: 'ios' }, getState };

const batches = () =>
  post.mock.calls.map(([url, { body }]) => ({ url, events: JSON.parse(body).e as { dt: number; f: object }[] }));
/**
 * Keeps the grouping by request: `[[0, 1], [2]]` means two requests, the first with two events.
 */
const sentIds = () => batches().map(({ events }) => events.map(({ f }) => (f as { evid: number }).evid));

/** Simulates a new start of the app: reloads the modules but keeps the device's storage. */
async function start() {
  // Timers and listeners of the previous start would otherwise survive and send from its old
  // outbox.
  vi.clearAllTimers();
  DeviceEventEmitter.removeAllListeners();
  // Gives the next import an empty map of outboxes. The two mocks then hand it the same platform
  // and hosts objects as before, so the storage and the analytics address carry over.
  vi.resetModules();
  vi.doMock('@vop/platform', () => platform);
  vi.doMock('../../base/hosts.ts', () => hosts);
  // Must be a dynamic import, because `doMock` affects only modules imported after it.
  return (await import('./createBiLogger.ts')).createBiLogger;
}

beforeEach(() => {
  isBatching = undefined;
  hosts.setHosts({ analytics: 'https://collect.test/collect' } as hosts.Hosts);
  vi.useFakeTimers();
  vi.stubGlobal(
    'fetch',
    post.mockImplementation(async () => ({ ok: true })),
  );
});

afterEach(async () => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  post.mockReset();
  await phone.reset();
});

// Uses source 72, which is batched regardless of the experiment once there is a state, to show
// that a missing state comes first. `false` and 0 must survive; only null and undefined count as
// empty.
test('sends each event immediately until the state is loaded, with the defaults and without empty fields', async () => {
  const logger = (await start())({ ...options, src: 72 });
  await logger.log({ evid: 1, empty: null, missing: undefined, off: false, zero: 0 });
  logger.updateDefaults({ os: 'android' });
  await logger.log({ evid: 2 });
  expect(JSON.parse(post.mock.calls[0]![1].body)).toEqual({ dt: 0, g: {}, e: [expect.anything()] });
  expect(batches()).toEqual([
    {
      url: 'https://collect.test/collect/hubkit',
      events: [{ dt: expect.closeTo(0), f: { evid: 1, os: 'ios', off: false, zero: 0 } }],
    },
    { url: 'https://collect.test/collect/hubkit', events: [{ dt: expect.closeTo(0), f: { evid: 2, os: 'android' } }] },
  ]);
});

// Source 72 is stored even with the experiment off, while 67 follows the experiment.
test.each([
  { src: 72, isBatching: false, isSent: false },
  { src: 67, isBatching: false, isSent: true },
  { src: 67, isBatching: true, isSent: false },
])('sends an event of source $src immediately: $isSent, with the experiment: $isBatching', async (row) => {
  isBatching = row.isBatching;
  await (await start())({ ...options, src: row.src }).log({ evid: 1 });
  expect(post).toHaveBeenCalledTimes(row.isSent ? 1 : 0);
});

test('sends ten events together, and fewer five seconds after the last one', async () => {
  isBatching = true;
  const logger = (await start())(options);
  // The tenth event brings the queue to the minimum of 10, so its `log` flushes before it resolves
  // and no timer has to pass.
  for (const evid of range(10)) await logger.log({ evid });
  expect(sentIds()).toEqual([range(10)]);

  await logger.log({ evid: 10 });
  await vi.advanceTimersByTimeAsync(3000);
  // Restarts the five seconds: 3000 ms have passed, so sending is now due at 8000 ms. After 4999
  // ms more there is still one request, and the last millisecond triggers the second.
  await logger.log({ evid: 11 });
  await vi.advanceTimersByTimeAsync(4999);
  expect(post).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(1);
  // `dt` is the event's age when sent, as a negative number: event 10 waited 3000 + 5000 ms, event
  // 11 waited 5000 ms.
  expect(batches()[1]?.events).toEqual([
    { dt: -8000, f: { evid: 10, os: 'ios' } },
    { dt: -5000, f: { evid: 11, os: 'ios' } },
  ]);
  // An emptied queue must not leave a retry timer behind.
  expect(vi.getTimerCount()).toBe(0);
});

test('sends waiting events in batches of 25 when the user leaves the app', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  isBatching = true;
  post.mockImplementation(noNetwork);
  const logger = (await start())(options);
  // From the tenth event on, each `log` attempts to send and fails, so all 60 events are still
  // waiting afterwards.
  for (const evid of range(60)) await logger.log({ evid });

  // Unlike a rejected request, an answer with status 500 doesn't keep the events: the assertions
  // below expect each batch once.
  post.mockReset().mockImplementation(async () => ({ ok: false, status: 500 }));
  phone.state('background');
  // Lets the pending promises run without moving the clock.
  await vi.advanceTimersByTimeAsync(0);
  expect(sentIds()).toEqual([range(25)]);
  // A flush sends one batch and leaves the rest to the timer: 60 events go out as 25 at once, 25
  // after 5 seconds and 10 after 10 seconds.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(sentIds()).toEqual([range(25), range(25, 50), range(50, 60)]);
  expect(await platform.deviceStorage.getItem('engine.bi.hubkit_startIndex')).toBe('0');
});

test('sends events that were waiting when the app closed once after a restart, even if the experiment is now off', async () => {
  isBatching = true;
  const logger = (await start())(options);
  // Three events stay below the minimum of 10, so they are only stored, and the next `start` drops
  // their timer.
  for (const evid of range(3)) await logger.log({ evid });

  isBatching = false;
  // Creating the logger is enough, because that creates the outbox, which listens for changes of
  // the app's state.
  (await start())(options);
  await vi.advanceTimersByTimeAsync(0);
  // The first change sends the stored events; the second must find nothing left to send.
  for (const state of ['background', 'active'] as const) {
    phone.state(state);
    await vi.advanceTimersByTimeAsync(5000);
  }
  expect(sentIds()).toEqual([range(3)]);
});

test('all loggers of a path share one queue on the device, even across windows', async () => {
  isBatching = true;
  // Two copies of the modules stand for two windows, each with its own outboxes. Both are loaded
  // before a logger exists, because `start` removes listeners. Using `one` twice adds two loggers
  // that share an outbox.
  const [one, other] = [await start(), await start()];
  const loggers = [one, one, other].map((createBiLogger) => createBiLogger(options));
  await Promise.all(range(24).map((evid) => loggers[evid % 3]!.log({ evid })));
  await vi.advanceTimersByTimeAsync(5000);
  // The order of parallel writes isn't fixed, so the ids are sorted. Comparing the full list still
  // reveals lost and repeated events.
  expect(
    sentIds()
      .flat()
      .sort((a, b) => a - b),
  ).toEqual(range(24));
});

test("tries again if the waiting events can't be read", async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  isBatching = true;
  const logger = (await start())(options);
  await logger.log({ evid: 1 });
  // Fails only the first read, at 5 seconds. The outbox then sets its timer again, and the attempt
  // at 10 seconds succeeds.
  vi.spyOn(platform.deviceStorage, 'getMany').mockRejectedValueOnce(new Error('The device is busy'));
  await vi.advanceTimersByTimeAsync(5000);
  expect(post).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(5000);
  expect(sentIds()).toEqual([[1]]);
});

test.each(['isTest', 'isUnderE2ETest'])('sends and stores nothing with %s', async (flag) => {
  // With batching on, the event would normally be stored, so the empty storage shows that the flag
  // prevents it.
  isBatching = true;
  await (await start())({ ...options, [flag]: true }).log({ evid: 1 });
  await vi.advanceTimersByTimeAsync(5000);
  expect(post).not.toHaveBeenCalled();
  expect(await platform.deviceStorage.getAllKeys()).toEqual([]);
});
