import type { Options } from '@vop/platform';
import type { AppKind } from '../base/appKind.ts';
import type { TabDescriptor } from './tabs.ts';

/** A screen to push or show, as links and modes name it. */
export interface StackScreen {
  id: string;
  props?: Record<string, unknown>;
  options?: Options;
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
  /** False drops the link. It may also handle the link itself, so it must only be called once for each. */
  shouldHandleNotification?(request: { payload: ActivityPayload }, visibleScreen?: VisibleScreen): boolean;
  apps?: AppKind[];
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
