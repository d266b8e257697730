/**
 * Lists the engine's own analytics events as constants that callers can extend with further
 * fields. An event is identified by its source together with its `evid`: 12 stands both for
 * `ERROR_PAGE_LOADED` under the default source 67 and for `MANAGER_USER_INTENT` under 75.
 * `satisfies` checks the entries against the interface without widening their literal types.
 */
export interface BiEvent {
  evid: number;
  /** The analytics source, or the source and its name ("5:dashboard"); 67 when absent. */
  src?: number | string;
  /** Adds the fields of that business. */
  msid?: string | null;
  /**
   * Lets an entry carry fixed fields of its own, such as `initiator` and `type`.
   */
  [field: string]: unknown;
}

/** The engine's own events. */
export const BI_EVENTS = {
  ERROR_PAGE_LOADED: { evid: 12 },
  RETRY_FETCH: { evid: 41 },
  FOREGROUND: { evid: 51 },
  BACKGROUND: { evid: 52 },
  PUSH_NOTIFICATION_CLICKED: { evid: 272, src: '5:dashboard' },
  OPENED_FROM_LINK: { evid: 819 },
  INVITE_FOUND: { evid: 129 },
  ALLOW_NOTIFICATIONS_SCREEN_SHOWN: { evid: 197 },
  CLICK_ON_ALLOW_NOTIFICATION_SCREEN: { evid: 198 },
  EMPTY_STATE_CTA_CLICKED: { evid: 181 },
  EMPTY_STATE_SCREEN_SHOWN: { evid: 182 },
  APP_BOTTOM_TAB_CLICK: { evid: 54 },
  FETCHING_HUB_KIT_STATE: { evid: 18 },
  FETCHING_HUB_KIT_STATE_SUCCESS: { evid: 19 },
  FETCHING_HUB_KIT_STATE_FAILED: { evid: 247 },
  DEVICE_DATA_EVENT: { evid: 258 },
  SCREEN_VISIBLE: { evid: 267 },
  ANDROID_APP_START_TIME: { evid: 627 },
  HUBKIT_STATE_SERVER_UNAUTHENTICATED: { evid: 977 },
  MODULES_LAZY_LOADING: { evid: 1069 },
  MANAGER_USER_INTENT: { evid: 12, src: 75, initiator: 'HUB_KIT', type: 'MANAGE_APP' },
} as const satisfies Record<string, BiEvent>;
