/*
 * Builds the layouts for the tabs, the login root and single full-screen roots, and hands them to
 * `screens`, along with pushes, modals and the notification overlay. Plain data goes in: tab
 * stacks and stack screens are turned into platform layouts here, with tab icons resolved on the
 * way. Later calls find earlier layouts by fixed ids, so 'loginStack', 'BottomTabs', the tab ids
 * and the screen names used as component ids must stay the same in the methods that create them
 * and those that address them. The back button handler belongs to the tabs, so both the login root
 * and a new set of tabs unregister it first.
 */
import {
  createSharedRun,
  device,
  googleKit,
  type Layout,
  layout,
  type Options,
  type PushNotification,
  screens,
} from '@vop/platform';
import { NavigationStyle } from '@vop/ui-lib';
import { onTearDown } from '../base/tearDown.ts';
import type { StackScreen } from '../modules/links.ts';
import type { ModuleRegistry } from '../modules/ModuleRegistry.ts';
import type { TabDescriptor, TabVisual } from '../modules/tabs.ts';
import type { State } from '../state/model/State.ts';
import type { LoadmonLogger } from '../telemetry/loadmon/LoadmonLogger.ts';
import type { PerfLoggerListenerSettings } from '../telemetry/loadmon/perfLoggerListener.ts';
import { BottomTabsBackHandler } from './BottomTabsBackHandler.ts';
import { coreTestIds } from './coreTestIds.ts';
import {
  ERROR_SCREEN,
  IN_APP_NOTIFICATION,
  LOADING_SCREEN,
  LOGIN_ROOT,
  NO_STORAGE_LEFT_SCREEN,
  OLD_LOGIN_ROOT,
} from './screenIds.ts';
import type { TabStack } from './tabStacks.ts';

type TabTitles = NonNullable<NonNullable<Options['bottomTabs']>['titles']>;

/**
 * Gives a function instead of the pair, because `exhaustiveSelect` takes one handler for each app.
 * The `settings` getter then reads `loginRoot` and `tabTitles` straight from the selected
 * handler's result.
 */
const settings = (loginRoot: string, tabTitles: TabTitles) => () => ({ loginRoot, tabTitles });

const appSettings = {
  commons: settings(OLD_LOGIN_ROOT, 'alwaysHide'),
  steward: settings(LOGIN_ROOT, 'alwaysShow'),
  eateries: settings(LOGIN_ROOT, 'alwaysShow'),
  workout: settings(LOGIN_ROOT, 'alwaysHide'),
  tailored: settings(LOGIN_ROOT, 'alwaysHide'),
  sigilforge: settings(LOGIN_ROOT, 'alwaysHide'),
};

/**
 * The visuals that `refreshTabIcon` may change. The icon's height and width are resolved only when
 * the tabs are built.
 */
const iconVisuals = ['icon', 'selectedIcon', 'iconColor', 'selectedIconColor'] as const;
const tabVisuals = [...iconVisuals, 'iconHeight', 'iconWidth'] as const;

/**
 * Calls and awaits visuals that are functions, one after the other, and takes the others as they
 * are. With a function for `icon` that resolves to 'a' and the plain `iconColor` 'red', the result
 * is { icon: 'a', iconColor: 'red' }. A visual that the tab lacks ends up as an undefined entry,
 * and a rejected function rejects the whole call.
 */
async function resolveVisuals(tab: TabDescriptor, names: readonly (typeof tabVisuals)[number][]) {
  const resolved: Options['bottomTab'] = {};
  for (const name of names) {
    const visual = tab[name];
    Object.assign(resolved, { [name]: typeof visual === 'function' ? await visual() : visual });
  }
  return resolved;
}

/** Ignores functions, because replacing a tab's screens must not wait for its icons. */
const staticVisual = <T>(visual: TabVisual<T>) => (typeof visual === 'function' ? undefined : visual);

const applyDefaultStyle = () => screens.setDefaultOptions(NavigationStyle.getDefaultNavigationStyle());

/** The framework keeps pushes in order, so there is no need to wait for each one. */
function pushAll(stackId: string, layouts: Layout[]) {
  // A failed push is only logged, so the caller doesn't learn of it and the remaining screens are
  // still pushed.
  for (const screen of layouts) screens.push(stackId, screen).catch(console.error);
}

/**
 * Replaces the whole root with a stack of one screen that has no top bar.
 */
const setSingleScreenRoot = (
  stackId: string,
  componentId: string,
  passProps?: object,
  animation?: Options['animation'],
) =>
  screens.setRoot(
    layout.stack([layout.screen(componentId, { passProps, options: { topBar: { visible: false }, animation } })], {
      id: stackId,
    }),
  );

export interface LoginRootProps {
  googleClientId: string;
  link?: string;
  notification?: PushNotification;
}

interface Services {
  engineState: Pick<State, 'system'>;
  moduleRegistry: Pick<ModuleRegistry, '__notifyListeners' | 'hasComponent'>;
  loadmon: Pick<LoadmonLogger, 'interactionStarted'>;
  perfLoggerListenerSettings: PerfLoggerListenerSettings;
}

/** Shows the app's root screens, and opens modals, other screens and the notification card on top of them. */
export class Navigator {
  private readonly backButtonHandler = new BottomTabsBackHandler();
  /**
   * Never goes back to false. Starting the tabs or the login root doesn't set it here, so the
   * caller has to do so with `setRootIsSetOnce`, as `RootChooser` does.
   */
  private isRootSet = false;

  constructor(private readonly services: Services) {}

  /** Static, because it is needed before the navigator exists. */
  static async showNoStorageLeft(tryAgainHandler: () => void) {
    applyDefaultStyle();
    await setSingleScreenRoot('noStorageStack', NO_STORAGE_LEFT_SCREEN, { tryAgainHandler });
  }

  register() {
    // Handed over without a receiver, so `unregister` has to work when it isn't called on the
    // handler.
    onTearDown(this.backButtonHandler.unregister);
  }

  /** Whether the tabs, the login root or a caller's own initial root have ever been shown. */
  get rootIsSetOnce() {
    return this.isRootSet;
  }

  setRootIsSetOnce = () => {
    this.isRootSet = true;
  };

  /**
   * A tap and a returning connection can trigger two refreshes. The second one would replace a screen that is in use.
   */
  showErrorScreen = (reason: string, refresh: () => Promise<void>) =>
    setSingleScreenRoot('errorStack', ERROR_SCREEN, { reason, onRefresh: createSharedRun(refresh) });

  showLoadingScreen = async () => {
    applyDefaultStyle();
    await setSingleScreenRoot('loadingStack', LOADING_SCREEN);
  };

  setInitialRoot = async (stackId: string, componentId: string, props?: object) => {
    this.setRootIsSetOnce();
    applyDefaultStyle();
    await setSingleScreenRoot(stackId, componentId, props, { afterFirstRender: true });
  };

  startLoginRoot = async (
    stackScreens: StackScreen[] = [],
    link?: string,
    notification?: LoginRootProps['notification'],
  ) => {
    const { moduleRegistry, perfLoggerListenerSettings } = this.services;
    const { loginRoot: screenId } = this.settings;
    // Comes before any other step, so that a missing screen leaves the current root, its back
    // button handler and the telemetry settings as they were.
    if (!moduleRegistry.hasComponent(screenId)) throw new Error(`No module offers the sign-in screen "${screenId}"`);
    perfLoggerListenerSettings.setTTIReportOn(true);
    applyDefaultStyle();
    this.backButtonHandler.unregister();
    const passProps: LoginRootProps = { googleClientId: googleKit.clientId, link, notification };
    const loginRoot = layout.screen(screenId, {
      passProps,
      options: { animation: { afterFirstRender: true } },
    });
    // The login screen is at the bottom and the given screens lie above it in their order, so two
    // screens from a link make a stack of three.
    await screens.setRoot(layout.stack([loginRoot, ...this.resolveStackChildren(stackScreens)], { id: 'loginStack' }));
  };

  /**
   * Without `startNew`, a login root must already be showing, and `link` and `notification` are
   * ignored: they are props that the login screen gets only when it is created.
   */
  pushToLoginRoot = async (
    stackScreens: StackScreen[] = [],
    link?: string,
    notification?: LoginRootProps['notification'],
    startNew = false,
  ) => {
    if (startNew) await this.startLoginRoot(stackScreens, link, notification);
    else pushAll('loginStack', this.resolveStackChildren(stackScreens));
  };

  /**
   * Needs at least one tab, a non-empty first stack and a non-empty stack at `currentTabIndex`,
   * otherwise it throws before the root changes.
   */
  startTabbedApp = async (tabStacks: TabStack[], currentTabIndex = 0) => {
    const { loadmon, moduleRegistry, perfLoggerListenerSettings } = this.services;
    loadmon.interactionStarted('init-startTabbedApp');
    // The user first sees the top of the selected stack, hence the last entry. For the stacks
    // [Home] and [Chat, Room] with index 1, that is Room.
    perfLoggerListenerSettings.startTabbedAppListener(tabStacks[currentTabIndex]!.at(-1)!.screen);
    // Only the home screen is measured, not the screens of an activity.
    perfLoggerListenerSettings.setTTIReportOn(currentTabIndex === 0 && tabStacks.every(({ length }) => length === 1));
    perfLoggerListenerSettings.setTTIReportRootScreenName(tabStacks[0]![0].screen);

    applyDefaultStyle();
    // An earlier start may have left the handler registered with another tab index.
    this.backButtonHandler.unregister();
    this.backButtonHandler.register(currentTabIndex);
    // Waits for every icon, so the previous root stays visible until the slowest one is there.
    const tabs = await this.convertTabs(tabStacks);
    await screens.setRoot(
      layout.tabs(tabs, {
        id: 'BottomTabs',
        options: {
          bottomTabs: {
            selectedIndex: currentTabIndex,
            titles: this.getBottomTabsTitleDisplayMode(),
            attach: 'afterInitialTab',
          },
          animation: { afterFirstRender: device.os === 'android' },
        },
      }),
    );
    // Must follow `setRoot`, because listeners are told that the tabs have started.
    moduleRegistry.__notifyListeners('core.temp_startedTabbedApp');
  };

  /**
   * Resolves the tabs in parallel, but `Promise.all` keeps their order, so `currentTabIndex` still
   * points to the same tab afterwards.
   */
  convertTabs = (tabStacks: TabStack[]): Promise<Layout[]> =>
    Promise.all(
      tabStacks.map(async (tabStack) => {
        // The first entry describes the tab itself, and any further ones are screens opened on top
        // of it.
        const [tab] = tabStack;
        const bottomTab = {
          ...(await resolveVisuals(tab, tabVisuals)),
          testID: tab.testID,
          // Screen readers read it even if titles are hidden.
          text: tab.label,
        };
        return layout.stack(this.convertTab(tabStack), { id: tab.id, options: { bottomTab } });
      }),
    );

  /**
   * Uses the screen's name as the component id too, which lets `refreshTabIcon` address the tab by
   * `tab.screen`.
   */
  convertTab = (tabStack: TabStack): Layout[] =>
    tabStack.map(({ screen, passProps }) => layout.screen(screen, { id: screen, passProps }));

  getBottomTabsTitleDisplayMode = (): TabTitles => this.settings.tabTitles;

  refreshTabIcon = async (tab: TabDescriptor) => {
    const bottomTab = { ...(await resolveVisuals(tab, iconVisuals)), testID: tab.testID };
    screens.mergeOptions(tab.screen, { bottomTab });
  };

  /**
   * With `reset`, the tab's own screen and the new ones replace the stack, so an empty list leads
   * back to the tab's first screen. Without it, the new screens go on top of whatever is open, and
   * an empty list changes nothing.
   */
  setTabStackChildren = async (tab: TabDescriptor, stackScreens: StackScreen[], reset: boolean) => {
    const children = this.resolveStackChildren(stackScreens);
    if (reset) await screens.setStackRoot(tab.id, [this.resolveTabComponent(tab), ...children]);
    else pushAll(tab.id, children);
  };

  resolveTabComponent = ({ screen, passProps, icon, selectedIcon, testID, label }: TabDescriptor): Layout =>
    layout.screen(screen, {
      passProps,
      options: {
        bottomTab: { icon: staticVisual(icon), selectedIcon: staticVisual(selectedIcon), testID, text: label },
      },
    });

  /**
   * Only the last screen has `push` set: three screens get false, false and true. A screen's own
   * `options.animation` replaces this default as a whole, because the spread is shallow. `asModal`
   * comes after `props`, so a prop of that name can't override it.
   */
  resolveStackChildren = (stackScreens: StackScreen[], asModal = false): Layout[] =>
    stackScreens.map(({ id, props, options }, index) =>
      layout.screen(id, {
        passProps: { ...props, asModal },
        options: { animation: { stackRoot: true, push: index === stackScreens.length - 1 }, ...options },
      }),
    );

  /**
   * Selects by the stack id that `convertTabs` took from the tab. The promise resolves without
   * waiting for the switch.
   */
  switchToTab = async ({ id }: TabDescriptor) => {
    screens.mergeOptions('BottomTabs', { bottomTabs: { selectedId: id } });
  };

  showModal = (stackScreens: StackScreen[]) =>
    screens.showModal(layout.stack(this.resolveStackChildren(stackScreens, true)));

  dismissModal = (componentId: string) => screens.dismissModal(componentId);

  dismissModals = () => screens.dismissAllModals();

  /** Resolves with the id for `dismissInAppNotification`. */
  showInAppNotification = (props: object): Promise<string> =>
    screens.showOverlay(
      layout.screen(IN_APP_NOTIFICATION, {
        passProps: { ...props, testID: coreTestIds.IN_APP_NOTIFICATION },
        options: NavigationStyle.getInAppNotificationNavigationStyle(),
      }),
    );

  dismissInAppNotification = (componentId: string) => screens.dismissOverlay(componentId);

  /**
   * Looked up on each access instead of being stored, so it follows the app that the state holds
   * at that moment.
   */
  private get settings() {
    return this.services.engineState.system.app.exhaustiveSelect(appSettings);
  }
}
