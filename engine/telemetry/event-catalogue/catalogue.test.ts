/*
 * Tests the generated event catalogue against fake factories that record their calls. The tests
 * cover the method names, the events that reach the sender, and how options and defaults are
 * passed on.
 */
import { expect, test, vi } from 'vitest';
import { eventCatalogue } from './eventCatalogue.ts';
import { events } from './events.ts';

function createFactory() {
  const sender = { log: vi.fn((_event: object) => 'taken') };
  return { sender, updateDefaults: vi.fn(), logger: vi.fn(() => sender) };
}

test('has a method for every event', () => {
  // Methods added with `defineProperty` aren't enumerable, so `Object.keys` would miss them.
  const names = Object.getOwnPropertyNames(eventCatalogue.Logger.prototype).filter((name) => name !== 'constructor');
  expect(names).toEqual(events.map(([, name]) => name));
});

test("sends an event's id with the given fields", () => {
  const factory = createFactory();
  const logger = eventCatalogue.initCustomLogger(factory);
  const fields = { step: 1 };
  expect(logger.mainAppErrorPageLoaded(fields)).toBe('taken');
  logger.dashboardWidgetImpression1286();
  logger.util.log({ free: true });
  expect(factory.sender.log.mock.calls.map(([event]) => event)).toEqual([
    { evid: 12, step: 1 },
    { evid: 1286 },
    { free: true },
  ]);
  // The id must be added to a copy, not to the caller's object.
  expect(fields).toEqual({ step: 1 });
});

test('the default export passes its options to the factory and the defaults to the logger', () => {
  const createdLogger = createFactory();
  const factory = vi.fn(() => createdLogger);
  eventCatalogue.default({ factory })({ endpoint: 'other', more: 1, defaults: {} });
  // A `factory` member that isn't a function must not be called; the object itself is the logger
  // factory.
  eventCatalogue.default(Object.assign(createdLogger, { factory: 'no function' }))();
  expect(factory.mock.calls).toEqual([[{ endpoint: 'other', more: 1 }]]);
  // The first logger sets `src` and then the given empty defaults. The second was given none, so
  // it only sets `src`.
  expect(createdLogger.updateDefaults.mock.calls).toEqual([[{ src: 67 }], [{}], [{ src: 67 }]]);
  expect(createdLogger.logger.mock.calls).toEqual([[{ endpoint: 'hubkit' }], [{ endpoint: 'hubkit' }]]);
});
