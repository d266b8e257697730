import type { ComponentType } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { Subscription } from '../base/listeners.ts';

export type ScreenComponent = ComponentType<any> & {
  /**
   * Use a function if the options contain texts: it is called when the screen opens, once the language is known. Pass
   * options that depend on the props to `showModal` or `pushScreen`, or use `screens.mergeOptions`.
   */
  options?: Options | (() => Options);
  /** Loads the code. The framework waits for it before it mounts the screen. */
  preload?(): Promise<ScreenComponent>;
};

/** Describes the screens that a command opens. Also passed to processors and listeners. */
export interface Layout {
  type: 'screen' | 'stack' | 'tabs';
  id: string;
  data: { name?: string; passProps?: Record<string, unknown>; options?: Options };
  children: Layout[];
}

export type Command = 'setRoot' | 'setStackRoot' | 'push' | 'pop' | 'showModal' | 'dismissModal' | 'dismissAllModals';

export interface TopBarButton {
  id: string;
  icon?: ImageSourcePropType;
  /** A registered component that replaces the icon. */
  component?: { name: string; passProps?: object };
  enabled?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  iconInsets?: { left?: number };
  /** Only used on phones. */
  allCaps?: boolean;
}

export interface Options {
  topBar?: {
    visible?: boolean;
    /** Animates changes of `visible`. */
    animate?: boolean;
    /** Extends the content behind the top bar. On iOS, also behind the status bar. */
    drawBehind?: boolean;
    background?: { color?: string; translucent?: boolean };
    translucent?: boolean;
    noBorder?: boolean;
    elevation?: number;
    title?: { text?: string; color?: string; fontFamily?: string };
    subtitle?: { color?: string };
    backButton?: { visible?: boolean; color?: string };
    leftButtons?: TopBarButton[];
    rightButtons?: TopBarButton[];
    leftButtonColor?: string;
    leftButtonDisabledColor?: string;
    rightButtonColor?: string;
    rightButtonDisabledColor?: string;
    animateLeftButtons?: boolean;
    animateRightButtons?: boolean;
  };
  /** `style`, `translucent`, `blur` and `animated` are only used on phones. */
  statusBar?: {
    style?: 'light' | 'dark';
    backgroundColor?: string;
    drawBehind?: boolean;
    translucent?: boolean;
    blur?: boolean;
    animated?: boolean;
  };
  /** `orientation` is only used on phones. */
  layout?: { backgroundColor?: string; componentBackgroundColor?: string; orientation?: string[] };
  /** Set on a screen, it applies to the tab that contains the screen. */
  bottomTab?: {
    icon?: ImageSourcePropType;
    selectedIcon?: ImageSourcePropType;
    iconColor?: string;
    selectedIconColor?: string;
    iconWidth?: number;
    iconHeight?: number;
    text?: string;
    testID?: string;
  };
  bottomTabs?: {
    visible?: boolean;
    drawBehind?: boolean;
    /** Selects a tab once, when the options are set. So does `selectedId`. */
    selectedIndex?: number;
    selectedId?: string;
    titles?: 'alwaysShow' | 'alwaysHide';
    /** The default in browsers. */
    attach?: 'afterInitialTab';
  };
  overlay?: { interceptTouchOutside?: boolean };
  /** `afterFirstRender` is only used on phones. In browsers, screens always render before they move. */
  animation?: { push?: boolean; stackRoot?: boolean; afterFirstRender?: boolean };
}

export interface AppearedEvent {
  componentId: string;
  componentName: string;
  type: 'Component';
  passProps: object;
}

export interface ButtonPressedEvent {
  buttonId: string;
  componentId: string;
}

export interface TabSelectedEvent {
  selectedIndex: number;
  previousIndex: number;
}

export interface CommandParams {
  layout?: Layout;
  componentId?: string;
}

export interface Screens {
  /** Renders the app and reports its launch. Further calls only report another launch. */
  start(elementId: string): void;
  register(name: string, generator: () => ScreenComponent): void;
  /** Called with the name of every screen that opens before it is registered. Can register it. */
  setResolver(resolve: (name: string) => void): void;
  /** {} on Android, [] on iOS. */
  getLaunchArgs(): Promise<Record<string, string> | string[]>;

  setDefaultOptions(options: Options): void;
  setRoot(root: Layout): Promise<void>;
  setStackRoot(stackId: string, children: Layout[]): Promise<void>;
  /** `id` can be a stack's id or that of any screen in it. */
  push(id: string, screen: Layout): Promise<void>;
  popToRoot(stackId: string): Promise<void>;
  showModal(stack: Layout): Promise<void>;
  /** `componentId` can be any screen in the modal. */
  dismissModal(componentId: string): Promise<void>;
  dismissAllModals(): Promise<void>;
  /** Resolves with the overlay's component id. */
  showOverlay(screen: Layout): Promise<string>;
  dismissOverlay(componentId: string): Promise<void>;
  mergeOptions(id: string, options: Options): void;
  hasRoot(): boolean;
  /** Whether the user is looking at an empty page or waiting for a reaction to a press. */
  isUserWaiting(): boolean;
  modalCount(): number;
  /** Whether the screen is closed but still moving out of view. */
  isLeaving(componentId: string): boolean;

  addLayoutProcessor(process: (layout: Layout, command: Command) => Layout): void;
  addOptionProcessor(path: 'topBar.rightButtons', process: (buttons: TopBarButton[]) => TopBarButton[]): void;

  onLaunched(listener: () => void): Subscription;
  /** Called whenever a screen becomes the visible one. */
  onAppeared(listener: (event: AppearedEvent) => void, componentId?: string): Subscription;
  onButtonPressed(componentId: string, listener: (event: ButtonPressedEvent) => void): Subscription;
  onTabSelected(listener: (event: TabSelectedEvent) => void): Subscription;
  onCommand(listener: (name: Command, params: CommandParams) => void): Subscription;
  /** Called with true when a screen takes long to load, and with false when the wait is over. */
  onSlow(listener: (isSlow: boolean) => void): Subscription;
  /** Called when a screen can't open because its code can't be loaded. */
  onMissing(listener: () => void): Subscription;
  /** Called when there is nothing left to go back to. Return true to keep the app open. */
  onBackAtRoot(listener: () => boolean): Subscription;
  /** Resets everything, for tests. */
  reset(): void;
}
