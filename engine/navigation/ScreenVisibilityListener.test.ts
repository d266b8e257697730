import { layout, phone, screens } from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { tearDown } from '../core/index.ts';
import { ScreenVisibilityListener } from './ScreenVisibilityListener.ts';
import { startTestEngine } from './testEngine.ts';

const GUID = '0b4f4e9c-5a1d-4c43-9d4e-3f1f0a7c2b11';

let engineLog: ReturnType<typeof startTestEngine>;
let listener: ScreenVisibilityListener;

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  engineLog = startTestEngine();
  const moduleManager = { getPackageNamesOfInitializedModules: () => ['@vop/one', '@vop/two'] };
  listener = new ScreenVisibilityListener({ engineState: engineLog.state, moduleManager });
  listener.register();
  screens.setResolver((name) => screens.register(name, () => () => null));
});

afterEach(async () => {
  vi.restoreAllMocks();
  tearDown();
  screens.reset();
  await phone?.reset();
});

const show = (name: string, passProps?: object) => screens.setRoot(layout.stack([layout.screen(name, { passProps })]));

test('the first screen also tells what start-up has loaded', async () => {
  await show('sigil-forge.SigilForge', { businessId: GUID });
  await vi.waitFor(() => expect(engineLog.events).toHaveLength(3));
  expect(engineLog.events).toMatchObject([
    { evid: 1069, initializedModulesCount: 2, initializedModules: '@vop/one,@vop/two' },
    { evid: 267, screenName: 'sigil-forge.SigilForge', module: 'sigil-forge', msid: GUID },
    { evid: 627, type: 'firstScreenLoaded', loadingTime: expect.any(Number), screenName: 'sigil-forge.SigilForge' },
  ]);

  await show('test.Next', { msid: 'no guid' });
  await vi.waitFor(() => expect(engineLog.events).toHaveLength(4));
  expect(engineLog.events[3]).toMatchObject({ evid: 267, msid: undefined });
});

test('a screen may find out its business later, or fail to', async () => {
  await show('test.One', { businessIdGetter: async () => GUID });
  await vi.waitFor(() => expect(engineLog.events).toContainEqual(expect.objectContaining({ evid: 267, msid: GUID })));

  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  await show('test.Two', { businessIdGetter: async () => Promise.reject(new Error('gone')) });
  await vi.waitFor(() => expect(engineLog.events.at(-1)).toMatchObject({ screenName: 'test.Two', msid: undefined }));
  expect(error).toHaveBeenCalledWith('Error thrown running businessIdGetter', new Error('gone'));
});

test('the notification card hides no screen', async () => {
  await show('test.Home', { x: 1 });
  await screens.showOverlay(layout.screen('core.InAppNotification'));
  expect(listener.getVisibleScreen()).toMatchObject({ name: 'test.Home', passProps: { x: 1 } });
  expect(engineLog.events).toContainEqual(expect.objectContaining({ screenName: 'core.InAppNotification' }));
});

test('a modal that asks for it is not left without a warning', async () => {
  await show('test.Home');
  const modal = (name: string, passProps?: object) => layout.stack([layout.screen(name, { passProps })]);
  await screens.showModal(modal('test.Editor', { dismissMessage: 'Changes are lost' }));
  await screens.showModal(modal('test.Picker'));
  expect(listener.shouldPresentModalDismissingWarning()).toBe(true);
  await screens.dismissAllModals();
  expect(listener.shouldPresentModalDismissingWarning()).toBe(false);
});

test("a manager's visit to a business application is logged", () => {
  const business = (isManager: boolean) => ({
    businessId: GUID,
    isManager,
    services: { menus: { status: 'active', instanceId: 'instance' } },
  });
  const visit = (isManager: boolean) => {
    engineLog.state.__onAppStateChange({ businesses: { businesses: [business(isManager)] } });
    listener.sendUserIntentEvent({ screenName: 'restaurants.menus.List', msid: GUID });
  };
  visit(false);
  expect(engineLog.events).toEqual([]);
  visit(true);
  expect(engineLog.events).toMatchObject([
    { evid: 12, src: 75, type: 'MANAGE_APP', instance_id: 'instance', msid: GUID },
  ]);
});
