/*
 * Runs the logger against the platform's `screens` and reads what arrives in `services.events`.
 * Most cases show a screen and let the appearance trigger the logging, while the last one calls
 * `sendUserIntentEvent` directly. Each test gets a new logger, because the first screen is treated
 * differently from later ones.
 */
import { layout, phone, screens } from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { tearDown } from '../base/tearDown.ts';
import { createTestServices } from '../testing/testServices.ts';
import { ScreenBIEventLogger } from './ScreenBIEventLogger.ts';

/**
 * Has to pass `isGuid`, otherwise the events would carry no `msid`.
 */
const GUID = '0b4f4e9c-5a1d-4c43-9d4e-3f1f0a7c2b11';

let services: ReturnType<typeof createTestServices>;
let logger: ScreenBIEventLogger;

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  services = createTestServices();
  const moduleManager = { getPackageNamesOfInitializedModules: () => ['@vop/one', '@vop/two'] };
  logger = new ScreenBIEventLogger({ ...services, moduleManager });
  logger.register();
  // Registers an empty component for whatever name is asked for, so a test can show a screen
  // without preparing it.
  screens.setResolver((name) => screens.register(name, () => () => null));
});

afterEach(async () => {
  vi.restoreAllMocks();
  // Removes the logger's subscription, which would otherwise keep logging the next test's screens.
  tearDown();
  screens.reset();
  await phone?.reset();
});

const show = (name: string, passProps?: object) => screens.setRoot(layout.stack([layout.screen(name, { passProps })]));

test('also logs the initialized modules and the loading time with the first screen', async () => {
  await show('sigil-forge.SigilForge', { businessId: GUID });
  // The loading time is logged only after an awaited native call, so the third event can come
  // after `show` has resolved.
  await vi.waitFor(() => expect(services.events).toHaveLength(3));
  expect(services.events).toMatchObject([
    { evid: 1069, initializedModulesCount: 2, initializedModules: '@vop/one,@vop/two' },
    { evid: 267, screenName: 'sigil-forge.SigilForge', module: 'sigil-forge', msid: GUID },
    { evid: 627, type: 'firstScreenLoaded', loadingTime: expect.any(Number), screenName: 'sigil-forge.SigilForge' },
  ]);

  // Adds a single event, from 3 to 4, because the modules and the loading time belong to the first
  // screen only. The business id isn't a GUID and is dropped.
  await show('test.Next', { msid: 'no guid' });
  await vi.waitFor(() => expect(services.events).toHaveLength(4));
  expect(services.events[3]).toMatchObject({ evid: 267, msid: undefined });
});

test('waits for businessIdGetter, and logs the screen without a business if that fails', async () => {
  await show('test.One', { businessIdGetter: async () => GUID });
  await vi.waitFor(() => expect(services.events).toContainEqual(expect.objectContaining({ evid: 267, msid: GUID })));

  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The rejection must cost only the business id, not the event.
  await show('test.Two', { businessIdGetter: async () => Promise.reject(new Error('gone')) });
  await vi.waitFor(() => expect(services.events.at(-1)).toMatchObject({ screenName: 'test.Two', msid: undefined }));
  expect(error).toHaveBeenCalledWith('Error thrown running businessIdGetter', new Error('gone'));
});

test('logs the notification card like any other screen', async () => {
  await show('test.Home');
  await screens.showOverlay(layout.screen('core.InAppNotification'));
  expect(services.events).toContainEqual(expect.objectContaining({ screenName: 'core.InAppNotification' }));
});

test("logs a visit to a business's service only if the user manages the business", async () => {
  const business = (isManager: boolean) => ({
    businessId: GUID,
    isManager,
    services: { menus: { status: 'active', instanceId: 'instance' } },
  });
  // Puts the business into the state first, because the logger looks up the manager flag and the
  // service there. No screen appears, so the events contain nothing but the visit.
  const visit = (isManager: boolean) => {
    services.engineState.__onAppStateChange({ businesses: { businesses: [business(isManager)] } });
    return logger.sendUserIntentEvent({ screenName: 'restaurants.menus.List', msid: GUID });
  };
  await visit(false);
  expect(services.events).toEqual([]);
  // The name 'restaurants.menus.List' has to lead to the service type 'menus', whose `instanceId`
  // is then expected in the event.
  await visit(true);
  expect(services.events).toMatchObject([
    { evid: 12, src: 75, type: 'MANAGE_APP', instance_id: 'instance', msid: GUID },
  ]);
});
