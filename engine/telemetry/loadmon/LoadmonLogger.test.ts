/*
 * Tests the loadmon logger through `create`, with a fake factory that collects every event in one
 * array. Time is faked, so each expected duration is exactly the time by which a test advances the
 * clock. Most tests trigger some calls and then compare selected fields of the collected events,
 * which also empties the array for the next check.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { create } from './create.ts';
import type { Item } from './dataItems.ts';
import { env } from './hostRecord.ts';
import type { LoadmonOptions } from './LoadmonLogger.ts';

let events: Item[];

function createLogger(options: LoadmonOptions = {}) {
  // Adds the endpoint to each event, so that tests can see where it was sent.
  const logger = (endpoint: string) => ({ log: async (event: Item) => void events.push({ endpoint, ...event }) });
  // `create` returns undefined for an empty app name, hence the assertion.
  return create('my.app', { ...options, biLoggerFactory: { logger: ({ endpoint }) => logger(endpoint) } })!;
}

/** Returns the events since the last call. */
const reported = (...fields: string[]) =>
  events.splice(0).map((event) => Object.fromEntries(fields.map((field) => [field, event[field]])));

beforeEach(() => {
  // Must come before a logger is created, so that its start times use the fake clock.
  vi.useFakeTimers();
  events = [];
});

afterEach(() => {
  vi.useRealTimers();
  // Loggers share this record through the global environment, so it would carry over into the next
  // test.
  delete env().loadmon;
});

test('every event includes its app, logger and session', () => {
  expect(create('')).toBeUndefined();
  const logger = createLogger({ isServerSide: true, artifactData: { id: 'app', version: '2', isRollout: false } });
  logger.appLoadStarted();
  expect(logger.getAppName()).toBe('my-app');
  expect(events).toEqual([
    expect.objectContaining({
      endpoint: 'app-events',
      src: 72,
      evid: 1,
      appName: 'my-app_ssr',
      artifactVersion: '2',
      corrId: expect.stringMatching(/^.{14}4.{4}[89ab].{16}$/),
      session_id: createLogger().sessionId,
      _: Date.now(),
    }),
  ]);
});

test("only reports the start and the end of an app's loading once", () => {
  const logger = createLogger({ customParams: { a: 1 } });
  // Without an id the call is for the logger's own app. The second round repeats both and must
  // report nothing.
  for (const appId of [undefined, 'part', undefined, 'part']) logger.appLoadStarted({ appId });
  expect(reported('evid', 'appName', 'appId')).toEqual([
    { evid: 1, appName: 'my-app' },
    { evid: 1, appName: 'part', appId: 'part' },
  ]);
  vi.advanceTimersByTime(250);
  // Parameters may be JSON text. They are merged with those of the logger, here a = 1 and b = 2.
  logger.appLoaded({ customParams: '{"b":2}' });
  logger.appLoaded();
  expect(reported('evid', 'duration', 'customParams')).toEqual([
    { evid: 3, duration: 250, customParams: '{"a":1,"b":2}' },
  ]);
});

describe('a loading phase', () => {
  test('is reported when it finishes', () => {
    const logger = createLogger({ phasesConfig: 'SEND_ON_FINISH', presetType: 'MOBILE', isPersistent: true });
    logger.appLoadingPhaseStart('one');
    vi.advanceTimersByTime(100);
    logger.appLoadingPhaseFinish('one');
    expect(reported('endpoint', 'evid', 'name', 'duration')).toEqual([
      { endpoint: 'mobile-performance', evid: 32, name: 'one', duration: 100 },
    ]);
    expect(() => logger.appLoadingPhaseFinish('two')).toThrow(
      "Cannot report end of a phase that wasn't started. Phase two doesn't exist",
    );
  });

  test('is reported when the next phase starts or the app is loaded', () => {
    // Phases are sent on start by default. The app starts at 0, phase one at 10, phase two at 30,
    // and loading ends at 60. That gives 10 for code parsing, then 20 and 30, and 60 in total.
    const logger = createLogger();
    logger.appLoadStarted();
    vi.advanceTimersByTime(10);
    logger.appLoadingPhaseStart('one');
    vi.advanceTimersByTime(20);
    logger.appLoadingPhaseStart('two');
    vi.advanceTimersByTime(30);
    logger.appLoaded();
    expect(reported('evid', 'name', 'duration')).toEqual([
      { evid: 1 },
      { evid: 2, name: '0_codeParsingPhase', duration: 10 },
      { evid: 2, name: '1_one', duration: 20 },
      { evid: 2, name: '2_two', duration: 30 },
      { evid: 3, duration: 60 },
    ]);
    // In this mode the start of the next phase ends the previous one, so an explicit finish is
    // refused.
    expect(() => logger.appLoadingPhaseFinish('two')).toThrow('To use appLoadingPhaseFinish you must create');
  });

  test('is included in the event for the loaded app', () => {
    const logger = createLogger({ phasesConfig: 'SEND_ON_APP_LOADED' });
    logger.appLoadingPhaseStart('one', { appId: 'part' });
    // Belongs to no nested app, so it must be absent from the event for 'part'.
    logger.appLoadingPhaseStart('two');
    vi.advanceTimersByTime(100);
    logger.appLoadingPhaseFinish('one', { appId: 'part' });
    // In this mode finishing a phase only stores its duration.
    expect(events).toEqual([]);
    logger.appLoaded({ appId: 'part' });
    const phases = JSON.parse(events[0]?.phases as string);
    expect(phases).toEqual([{ one: expect.objectContaining({ name: 'one', duration: 100 }) }]);
  });
});

describe('an interaction', () => {
  test('lasts from its latest start to its end', () => {
    const logger = createLogger();
    logger.interactionStarted('tap');
    vi.advanceTimersByTime(50);
    // Replaces the start at 0 with one at 50, so the end at 120 gives 70 and not 120.
    logger.interactionStarted('tap');
    vi.advanceTimersByTime(70);
    logger.interactionEnded('tap');
    // The first end removed the interaction, so this one has no start and its duration is empty.
    logger.interactionEnded('tap');
    expect(reported('evid', 'name', 'duration')).toEqual([
      { evid: 4, name: 'tap' },
      { evid: 4, name: 'tap' },
      { evid: 5, name: 'tap', duration: 70 },
      { evid: 5, name: 'tap', duration: '' },
    ]);
  });

  test('only accepts times from the caller on phones', () => {
    expect(() => createLogger().interactionStarted('tap', { timeOverride: 1 })).toThrow(
      'Overriding time parameter of interaction is not permitted',
    );
    const logger = createLogger({ presetType: 'MOBILE' });
    logger.interactionStarted('tap', { timeOverride: 1000 });
    // The duration comes from the given times, 1500 - 1000, although the clock hasn't moved.
    logger.interactionEnded('tap', { timeOverride: 1500 });
    expect(events.at(-1)).toMatchObject({ evid: 35, duration: 500 });
  });

  test('times out unless its timeoutId is passed when it ends', () => {
    const timeoutHook = vi.fn();
    const logger = createLogger({ interactionTimeout: 1000, timeoutHook });
    const { timeoutId } = logger.interactionStarted('short');
    logger.interactionStarted('long');
    logger.interactionEnded('short', { timeoutId });
    // Ends without its `timeoutId`, so its timer keeps running and fires after 1000 ms.
    logger.interactionEnded('long');
    // Drops the start and end events, leaving only what the timers report.
    events = [];
    vi.advanceTimersByTime(1000);
    expect(reported('evid', 'interactionName', 'errorType')).toEqual([
      { evid: 6, interactionName: 'long', errorType: 'timeout' },
    ]);
    expect(timeoutHook.mock.calls).toEqual([[{ name: 'long', timeout: 1000 }]]);
  });
});

test("a widget's logger uses the same session", () => {
  const logger = createLogger({ presetType: 'MOBILE' });
  // Without an `appName`, the widget's logger is named after both ids: 'app_widget'.
  const widget = logger.getLoggerForWidget({ appId: 'app', widgetId: 'widget' });
  widget.appLoadStarted();
  expect(events).toMatchObject([{ evid: 1, appName: 'app_widget', session_id: logger.sessionId, appId: 'app' }]);
});
