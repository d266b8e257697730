import type { Options } from '@vop/platform';
import type { AppKind } from '../base/appKind.ts';
import type { TabDescriptor } from './tabs.ts';

/** A screen that a link or mode opens. */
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
  /**
   * A path. Segments that start with a colon are parameters. Call the one with a business's id `:metaSiteId`. The screen
   * then gets it as `businessId`.
   */
  linkPattern?: string;
  /** Other patterns for the same screens, including web URLs. */
  externalPatterns?: string[];
  pushNotificationCategories?: string[];
  screenId?: string;
  screens?(payload: ActivityPayload): StackScreen[];
  mode?: string;
  /**
   * Returns false to drop the link. May also handle the link itself, so it must only be called once per link. Not called
   * for the link that starts the app.
   */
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
  /** The link exactly as it arrived. Undefined for notifications. */
  readonly rawLink?: string;
  replacePayloadMetaSiteId(from: string, to: string): void;
}

/** A link, with any other fields that the sender adds. */
export interface LinkRequest {
  link: string;
  [field: string]: unknown;
}

/** The argument of `core.handleDeepLink`. */
export interface DeepLinkRequest {
  link: string;
  /** Logs out without showing the login root. */
  disableUI?: boolean;
  activity?: IncomingActivity;
  savedInviteLink?: string;
  loginType?: string;
  /** The cookies of the user to sign in as, in Base64. */
  payload?: string;
  businessId?: string;
  services?: string[];
}
