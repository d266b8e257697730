/*
 * Tests the navigator against the platform's simulated screens and phone, with fakes for the
 * modules and the loggers. Each test calls the navigator and then checks what reached the
 * platform: the commands with their layouts, and the screens that appeared, in order. Both lists
 * are filled by the listeners in `beforeEach`, so they start empty for each test.
 */
import { AppState, type Command, type CommandParams, type Layout, phone, screens } from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { tearDown } from '../base/tearDown.ts';
import { createTestServices } from '../testing/testServices.ts';
import { Navigator } from './Navigator.ts';
import type { TabStack } from './tabStacks.ts';

let commands: [Command, CommandParams][];
let appeared: string[];

beforeEach(() => {
  commands = [];
  appeared = [];
  // Registers an empty component for whatever name is asked for, so tests can use made-up screen
  // ids.
  screens.setResolver((name) => screens.register(name, () => () => null));
  screens.onCommand((name, params) => commands.push([name, params]));
  screens.onAppeared(({ componentName }) => appeared.push(componentName));
});

afterEach(async () => {
  // The platform's screens and phone are shared by all tests here. Without the resets, listeners
  // and roots would carry over into the next test.
  tearDown();
  screens.reset();
  await phone?.reset();
});

function createNavigator(app?: Parameters<typeof createTestServices>[0]) {
  const loadmon = { interactionStarted: vi.fn() };
  const moduleRegistry = { __notifyListeners: vi.fn(), hasComponent: () => true };
  const perfLoggerListenerSettings = {
    ttiReportOn: true,
    setTTIReportOn: vi.fn(),
    setTTIReportRootScreenName: vi.fn(),
    startTabbedAppListener: vi.fn(),
  };
  const { engineState } = createTestServices(app);
  const navigator = new Navigator({
    engineState,
    moduleRegistry,
    loadmon,
    perfLoggerListenerSettings,
  });
  return { navigator, loadmon, moduleRegistry, perfLoggerListenerSettings };
}

/**
 * Needs a preceding command that carries a layout, and fails if none was sent.
 */
const lastLayout = () => commands.at(-1)![1].layout!;
/**
 * Reduces a layout to ids, names and nesting. Empty parts are left out, so that a test can compare
 * the whole tree without listing options.
 */
const outline = ({ id, data, children }: Layout): unknown => ({
  id,
  ...(data.name && { name: data.name }),
  ...(children.length > 0 && { children: children.map(outline) }),
});

/**
 * The icon is an async function. The first test expects the 7 that it resolves with, so the tabs
 * have to wait for it.
 */
const home: TabStack = [{ id: 'home', screen: 'test.Home', label: 'Home', icon: async () => 7, testID: 'home-tab' }];
const chat: TabStack = [{ id: 'chat', screen: 'test.Chat', label: 'Chat' }];

test('shows the tabs with their icons, then notifies the modules', async () => {
  const { navigator, loadmon, moduleRegistry, perfLoggerListenerSettings: settings } = createNavigator();
  await navigator.startTabbedApp([home]);

  expect(outline(lastLayout())).toEqual({
    id: 'BottomTabs',
    children: [{ id: 'home', children: [{ id: 'test.Home', name: 'test.Home' }] }],
  });
  expect(lastLayout().children[0]!.data.options?.bottomTab).toMatchObject({
    icon: 7,
    text: 'Home',
    testID: 'home-tab',
  });
  expect(appeared).toEqual(['test.Home']);
  expect(loadmon.interactionStarted).toHaveBeenCalledWith('init-startTabbedApp');
  expect(settings.setTTIReportOn).toHaveBeenLastCalledWith(true);
  expect(settings.setTTIReportRootScreenName).toHaveBeenCalledWith('test.Home');
  expect(moduleRegistry.__notifyListeners).toHaveBeenCalledWith('core.temp_startedTabbedApp');
});

test("opens an activity's screens on top of its tab", async () => {
  const { navigator, perfLoggerListenerSettings: settings } = createNavigator('steward');
  // The second argument is the index of the tab to open, here `chat`. Its stack has two entries,
  // and the upper one must be the first screen to appear.
  await navigator.startTabbedApp([home, [...chat, { screen: 'test.Message', passProps: { id: 1 } }]], 1);

  expect(appeared[0]).toBe('test.Message');
  // The label still comes from the tab's own entry, although another screen lies on top of it.
  expect(lastLayout().children[1]!.data.options?.bottomTab?.text).toBe('Chat');
  expect(settings.startTabbedAppListener).toHaveBeenCalledWith('test.Message');
  expect(settings.setTTIReportOn).toHaveBeenLastCalledWith(false);
});

test('the back button returns to the first tab, then leaves the app', async () => {
  const { navigator } = createNavigator();
  await navigator.startTabbedApp([home, chat]);
  await navigator.switchToTab(chat[0]);
  // The back button acts on the tab that is known to be selected, so the switch must be complete
  // before it is pressed.
  await vi.waitFor(() => expect(appeared.at(-1)).toBe('test.Chat'));

  phone?.back();
  await vi.waitFor(() => expect(appeared.at(-1)).toBe('test.Home'));
  expect(AppState.currentState).toBe('active');
  // The first tab is selected by now, so the same button sends the app to the background.
  phone?.back();
  expect(AppState.currentState).toBe('background');
});

test.each([
  ['sigilforge', 'vop.auth.LoginRoot'],
  ['commons', 'login.LoginRoot'],
] as const)('the login root of %s is %s', async (app, loginRoot) => {
  const { navigator } = createNavigator(app);
  await navigator.startLoginRoot([{ id: 'test.Invite' }], 'a/link');

  expect(outline(lastLayout())).toMatchObject({
    id: 'loginStack',
    children: [{ name: loginRoot }, { name: 'test.Invite' }],
  });
  expect(lastLayout().children[0]!.data.passProps).toMatchObject({
    link: 'a/link',
    googleClientId: expect.any(String),
  });
  // The login root does not count as the root that this flag records.
  expect(navigator.rootIsSetOnce).toBe(false);
});

test('pushes screens onto the login root, or onto a new one', async () => {
  const { navigator } = createNavigator();
  await navigator.startLoginRoot();
  await navigator.pushToLoginRoot([{ id: 'test.One' }, { id: 'test.Two' }]);
  // The first command sets a stack, which has no name of its own. Each screen is then pushed
  // separately, in the given order.
  expect(commands.map(([name, { layout }]) => [name, layout?.data.name])).toEqual([
    ['setRoot', undefined],
    ['push', 'test.One'],
    ['push', 'test.Two'],
  ]);

  // With true as the last argument, a new root is set although one exists. It holds the login root
  // and the new screen, hence two children.
  await navigator.pushToLoginRoot([{ id: 'test.Three' }], undefined, undefined, true);
  expect(lastLayout().children).toHaveLength(2);
});

test('only animates the last of several screens, unless their own options differ', () => {
  const { navigator } = createNavigator();
  const own = { animation: { push: false } };
  const layouts = navigator.resolveStackChildren(
    [{ id: 'a' }, { id: 'b', options: own }, { id: 'c', props: { x: 1 } }],
    true,
  );
  // `a` lies below others and is not animated, while `c` is the last and is. `b` brings its own
  // animation options, which replace the defaults entirely, so it lacks `stackRoot`.
  expect(layouts.map(({ data }) => data.options?.animation)).toEqual([
    { stackRoot: true, push: false },
    { push: false },
    { stackRoot: true, push: true },
  ]);
  // The second argument of `resolveStackChildren` reaches the screen as `asModal`, next to its own
  // props.
  expect(layouts[2]!.data.passProps).toEqual({ x: 1, asModal: true });
});

test("keeps the tab's own screen at the bottom when its stack is replaced", async () => {
  const { navigator } = createNavigator();
  await navigator.startTabbedApp([home]);
  // Only the detail screen is passed, yet the new stack has two children, because the navigator
  // puts the tab's own screen below it.
  await navigator.setTabStackChildren(home[0], [{ id: 'test.Detail' }], true);

  const [root, detail] = lastLayout().children;
  expect(root!.data).toMatchObject({ name: 'test.Home', options: { bottomTab: { text: 'Home', icon: undefined } } });
  expect(detail!.data.name).toBe('test.Detail');
});

test('refreshes once if asked twice at the same time', async () => {
  const { navigator } = createNavigator();
  const refresh = vi.fn(async () => {});
  await navigator.showErrorScreen('no network', refresh);
  const { onRefresh } = lastLayout().children[0]!.data.passProps as { onRefresh(): Promise<void> };
  // The second call starts while the first is still running and must join it. Once that has
  // finished, a further call refreshes again.
  await Promise.all([onRefresh(), onRefresh()]);
  expect(refresh).toHaveBeenCalledOnce();
  await onRefresh();
  expect(refresh).toHaveBeenCalledTimes(2);
});

test("only a caller's own root sets rootIsSetOnce, not the error, loading and no-storage screens", async () => {
  const { navigator } = createNavigator();
  await navigator.showErrorScreen('no network', async () => {});
  expect(lastLayout()).toMatchObject({
    id: 'errorStack',
    children: [{ data: { passProps: { reason: 'no network' } } }],
  });
  await navigator.showLoadingScreen();
  // A static method, so this screen can be shown without a navigator.
  await Navigator.showNoStorageLeft(() => {});
  expect(appeared).toEqual(['core.ErrorScreen', 'core.LoadingScreen', 'core.NoStorageLeftScreen']);
  expect(navigator.rootIsSetOnce).toBe(false);

  await navigator.setInitialRoot('platformSiteSelect', 'test.SiteSelect');
  expect(navigator.rootIsSetOnce).toBe(true);
});

test('shows the notification card until it is dismissed by its id', async () => {
  const { navigator } = createNavigator();
  await navigator.startTabbedApp([home]);
  const shown = vi.fn();
  screens.onAppeared(({ passProps }) => shown(passProps));
  const card = await navigator.showInAppNotification({ title: 'Hello', testID: 'mine' });
  // The card's own test id replaces the "mine" that the caller passed, while the title is kept.
  expect(shown).toHaveBeenCalledWith({ title: 'Hello', testID: 'vop.core.IN_APP_NOTIFICATION' });
  await navigator.dismissInAppNotification(card);
});
