import type { Options, PushNotification } from '@vop/platform';
import type { ImageSourcePropType } from 'react-native';
import type { AppKind } from '../core/index.ts';

/** A screen to push or show, as links and modes name it. */
export interface StackScreen {
  id: string;
  props?: Record<string, unknown>;
  options?: Options;
}

/** A value, or a function that gives it when the tab is drawn. */
export type TabVisual<T> = T | (() => T | Promise<T>);

export interface TabDescriptor {
  /** Also the id of the tab's stack. */
  id: string;
  screen: string;
  passProps?: Record<string, unknown>;
  label?: string;
  title?: string;
  biLabel?: string;
  testID?: string;
  icon?: TabVisual<ImageSourcePropType>;
  selectedIcon?: TabVisual<ImageSourcePropType>;
  iconColor?: TabVisual<string>;
  selectedIconColor?: TabVisual<string>;
  iconHeight?: TabVisual<number>;
  iconWidth?: TabVisual<number>;
  /** The app kinds that show the tab; all when missing. */
  apps?: AppKind[];
}

export interface TabEntry {
  screen: string;
  passProps?: Record<string, unknown>;
}

/** One bottom tab: its descriptor, then the screens that an activity asked to show above the tab's own. */
export type TabStack = [TabDescriptor, ...TabEntry[]];

export interface LoginRootProps {
  googleClientId: string;
  link?: string;
  notification?: PushNotification;
}

export interface VisibleScreen {
  id: string;
  name: string;
  passProps: Record<string, unknown>;
}

export interface ActivityPayload {
  link?: string;
  deeplink?: string;
  metaSiteId?: string;
  contentTitle?: string;
  contentText?: string;
  notificationId?: string;
  /** The notifications grouped into this one. */
  related_ids?: string[];
  isGroup?: boolean;
  is_high_priority?: boolean;
  [field: string]: unknown;
}

/** What a module opens for a link or a notification. */
export interface DeepLinkDefinition {
  /** Path segments; one that begins with a colon is a parameter. */
  linkPattern?: string;
  /** Further patterns for the same screens, web addresses among them. */
  externalPatterns?: string[];
  pushNotificationCategories?: string[];
  screenId?: string;
  screens?(payload: ActivityPayload): StackScreen[];
  mode?: string;
  /** May act as well as answer, so it is asked once per link or notification. */
  shouldHandleNotification?(request: { payload: ActivityPayload }, visibleScreen?: VisibleScreen): boolean;
  apps?: AppKind[];
}

/** The copy in the module API tables, from which the owning module's full definition is found. */
export interface PartialLinkDefinition
  extends Pick<DeepLinkDefinition, 'linkPattern' | 'externalPatterns' | 'pushNotificationCategories'> {
  moduleName: string;
}

export interface LinkMatch {
  /** Missing when nothing matched. */
  matchingDefinition?: DeepLinkDefinition;
  payload: ActivityPayload;
}

export interface ModeDefinition {
  /** A tab's id, or "CURRENT_TAB". */
  tabId: string;
  screens?(payload: ActivityPayload): StackScreen[];
  /** Leaves out the screens of the link's own definition. */
  blockLinkScreens?: boolean;
  shouldPopToRoot?: boolean;
  allowLoggedOut?: boolean;
}

/** What an incoming link or notification asks the app to show. */
export interface IncomingActivity {
  readonly payload: ActivityPayload;
  readonly isValidMetaSiteId: boolean;
  readonly screens: StackScreen[];
  readonly metaSiteId?: string;
  readonly tab?: TabDescriptor;
  readonly shouldPopToRoot: boolean;
  readonly allowLoggedOut: boolean;
  readonly shouldHandleNotification: boolean;
  readonly linkPattern?: string;
  readonly link?: string;
  /** The link exactly as it came in; notifications have none. */
  readonly rawLink?: string;
  replacePayloadMetaSiteId(from: string, to: string): void;
}

/** A link text with whatever else its sender adds. */
export interface LinkRequest {
  link: string;
  [field: string]: unknown;
}

/** The argument of `core.handleDeepLink`. */
export interface DeepLinkRequest {
  link: string;
  /** Logs out without setting a new root. */
  disableUI?: boolean;
  activity?: IncomingActivity;
  savedInviteLink?: string;
  loginType?: string;
  /** The cookies of the user to sign in as, in Base64. */
  payload?: string;
  businessId?: string;
  services?: string[];
}
