import type { ComponentType } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { Subscription } from '../base/listeners.ts';

export type ScreenComponent = ComponentType<any> & {
  /** A function is called when the screen is shown, since texts depend on the language. */
  options?: Options | (() => Options);
  /** Fetches the code; the framework waits for it before it mounts the screen. */
  preload?(): Promise<ScreenComponent>;
};

/** Describes screens to a command. Processors and listeners get it, too. */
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
  /** A registered component, drawn in place of the icon. */
  component?: { name: string; passProps?: object };
  enabled?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  iconInsets?: { left?: number };
  /** Only for a phone shell. */
  allCaps?: boolean;
}

export interface Options {
  topBar?: {
    visible?: boolean;
    /** Whether a change of `visible` slides. */
    animate?: boolean;
    /** The content starts at the screen's upper edge. */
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
  /** `style`, `translucent`, `blur` and `animated` are only for a phone shell. */
  statusBar?: {
    style?: 'light' | 'dark';
    backgroundColor?: string;
    drawBehind?: boolean;
    translucent?: boolean;
    blur?: boolean;
    animated?: boolean;
  };
  /** `orientation` is only for a phone shell. */
  layout?: { backgroundColor?: string; componentBackgroundColor?: string; orientation?: string[] };
  /** Given to a screen, it counts for the tab that holds the screen. */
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
    /** This and `selectedId` select a tab once, when the options are set. */
    selectedIndex?: number;
    selectedId?: string;
    titles?: 'alwaysShow' | 'alwaysHide';
    /** The framework always mounts the other tabs after the first. */
    attach?: 'afterInitialTab';
  };
  overlay?: { interceptTouchOutside?: boolean };
  /** `afterFirstRender` is only for a phone shell: here screens always move once they are drawn. */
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
  /** Draws the app and reports the launch. Called again it only reports another launch. */
  start(elementId: string): void;
  register(name: string, generator: () => ScreenComponent): void;
  /** Called with each name that is shown before it is registered; may register it. */
  setResolver(resolve: (name: string) => void): void;
  /** {} on "android", [] on "ios". */
  getLaunchArgs(): Promise<Record<string, string> | string[]>;

  setDefaultOptions(options: Options): void;
  setRoot(root: Layout): Promise<void>;
  setStackRoot(stackId: string, children: Layout[]): Promise<void>;
  /** Takes the id of a stack, or of any screen in it. */
  push(id: string, screen: Layout): Promise<void>;
  popToRoot(stackId: string): Promise<void>;
  showModal(stack: Layout): Promise<void>;
  /** Takes the id of any screen in the modal. */
  dismissModal(componentId: string): Promise<void>;
  dismissAllModals(): Promise<void>;
  /** Completes with the overlay's component id. */
  showOverlay(screen: Layout): Promise<string>;
  dismissOverlay(componentId: string): Promise<void>;
  mergeOptions(id: string, options: Options): void;
  /** Whether any root was set. */
  hasRoot(): boolean;
  /** Whether somebody waits before an empty page, or for an answer to a press. */
  isAwaited(): boolean;
  modalCount(): number;
  /** Whether the screen has been closed, and is still moving out of view. */
  isLeaving(componentId: string): boolean;

  addLayoutProcessor(process: (layout: Layout, command: Command) => Layout): void;
  addOptionProcessor(path: 'topBar.rightButtons', process: (buttons: TopBarButton[]) => TopBarButton[]): void;

  onLaunched(listener: () => void): Subscription;
  /** Each time a screen becomes the visible one. */
  onAppeared(listener: (event: AppearedEvent) => void, componentId?: string): Subscription;
  onButtonPressed(componentId: string, listener: (event: ButtonPressedEvent) => void): Subscription;
  onTabSelected(listener: (event: TabSelectedEvent) => void): Subscription;
  onCommand(listener: (name: Command, params: CommandParams) => void): Subscription;
  /** The listener gets true when a screen that was asked for is slow to arrive, and false when the wait has an end. */
  onSlow(listener: (isSlow: boolean) => void): Subscription;
  /** A screen was to open above others, and its code cannot be fetched. */
  onMissing(listener: () => void): Subscription;
  /** Asked when a back press finds nothing to pop or close; true keeps the app open. */
  onBackAtRoot(listener: () => boolean): Subscription;
  /** Back to the state before the first command; for tests. */
  reset(): void;
}
