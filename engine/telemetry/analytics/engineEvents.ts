/*
 * Turns things that happen in the engine into numbered analytics events. Each method takes the
 * logger as its first argument, so nothing here holds state, and builds the fields that belong to
 * its event number. Nearly all go through one helper, which merges number and fields and discards
 * the logger's result. Callers therefore can't wait for an event or learn whether it was sent.
 */
import type { PushNotification } from '@vop/platform';
import type { EngineBI } from './EngineBI.ts';

/**
 * The numbers are what the logger receives as `evid`, so changing one changes which event is
 * reported.
 */
enum Events {
  MANAGER_USER_INTENT = 12,
  FETCHING_HUB_KIT_STATE = 18,
  FETCHING_HUB_KIT_STATE_SUCCESS = 19,
  RETRY_FETCH = 41,
  FOREGROUND = 51,
  BACKGROUND = 52,
  APP_BOTTOM_TAB_CLICK = 54,
  ALLOW_NOTIFICATIONS_SCREEN_SHOWN = 197,
  FETCHING_HUB_KIT_STATE_FAILED = 247,
  DEVICE_DATA_EVENT = 258,
  SCREEN_VISIBLE = 267,
  PUSH_NOTIFICATION_CLICKED = 272,
  APP_START_TIME = 627,
  OPENED_FROM_LINK = 819,
  PUSH_NOTIFICATION_STEP = 944,
  HUBKIT_STATE_SERVER_UNAUTHENTICATED = 977,
  MODULES_LAZY_LOADING = 1069,
  SIGNED_INSTANCE_UNAUTHENTICATED = 1094,
}

type Bi = Pick<EngineBI, 'log'>;

/**
 * Fields are spread last, so a field called `evid` would replace the number.
 */
const log = (bi: Bi, evid: number, fields?: object) => void bi.log({ evid, ...fields });

/** The engine's own analytics events. */
export const engineEvents = {
  cameToForeground: (bi: Bi, appState: string, pushPermission: boolean) =>
    log(bi, Events.FOREGROUND, { app_state: appState, pushPermission }),
  wentToBackground: (bi: Bi) => log(bi, Events.BACKGROUND),
  deviceDescribed: (bi: Bi, facts: object) => log(bi, Events.DEVICE_DATA_EVENT, facts),
  // Sends the names as one string: ['a', 'b'] gives the count 2 and 'a,b', and an empty list gives
  // 0 and ''.
  modulesCreated: (bi: Bi, modules: string[]) =>
    log(bi, Events.MODULES_LAZY_LOADING, {
      initializedModulesCount: modules.length,
      initializedModules: modules.join(','),
    }),
  // Drops the fraction of the loading time, so 1234.9 is sent as 1234.
  startMeasured: (bi: Bi, type: string, loadingTime: number, screenName?: string) =>
    log(bi, Events.APP_START_TIME, { type, loadingTime: Math.trunc(loadingTime), screenName }),

  // Needs a logger that also takes breadcrumbs, because the same event object is logged and left
  // as a breadcrumb.
  screenShown(bi: Pick<EngineBI, 'log' | 'captureBreadcrumb'>, screenName: string, msid?: string) {
    // The module is the part before the first dot: 'orders.List' gives 'orders'. A name without a
    // dot is its own module.
    const event = { evid: Events.SCREEN_VISIBLE, screenName, module: screenName.split('.')[0], msid };
    void bi.log(event);
    bi.captureBreadcrumb(`Screen ${screenName} shown`, event, 'screen_shown_event');
  },
  tabSelected: (bi: Bi, targetTab?: string, currentTab?: string) =>
    log(bi, Events.APP_BOTTOM_TAB_CLICK, { targetTab, currentTab }),
  /** For managers who open a business application. */
  applicationOpened: (bi: Bi, appDefId: string, instanceId: string, msid?: string) =>
    log(bi, Events.MANAGER_USER_INTENT, {
      src: 75,
      initiator: 'HUB_KIT',
      type: 'MANAGE_APP',
      app_id: appDefId,
      instance_id: instanceId,
      msid,
    }),
  linkOpened: (bi: Bi, fields: object) => log(bi, Events.OPENED_FROM_LINK, fields),

  pushPermissionRequested: (bi: Bi) => log(bi, Events.ALLOW_NOTIFICATIONS_SCREEN_SHOWN, { type: 'native' }),
  // The caller's fields come last and can replace the three preset ones.
  notificationPressed: (bi: Bi, fields: object) =>
    log(bi, Events.PUSH_NOTIFICATION_CLICKED, {
      src: '5:dashboard',
      channel: 'mobile',
      click_type: 'click',
      ...fields,
    }),
  /** Traces how the app handles a push notification. */
  notificationStep: (bi: Bi, notification: PushNotification | undefined, step: string) =>
    log(bi, Events.PUSH_NOTIFICATION_STEP, { notification_Id: notification?.identifier, step }),

  requestAttempted: (bi: Bi, fields: object) => log(bi, Events.RETRY_FETCH, fields),
  stateRequested: (bi: Bi, fields: object) => log(bi, Events.FETCHING_HUB_KIT_STATE, fields),
  stateReceived: (bi: Bi, fields: object) => log(bi, Events.FETCHING_HUB_KIT_STATE_SUCCESS, fields),
  stateRequestFailed: (bi: Bi, fields: object) => log(bi, Events.FETCHING_HUB_KIT_STATE_FAILED, fields),
  stateRefused: (bi: Bi) => log(bi, Events.HUBKIT_STATE_SERVER_UNAUTHENTICATED),
  signedInstanceRefused: (bi: Bi) => log(bi, Events.SIGNED_INSTANCE_UNAUTHENTICATED, { endpoint: 'signed-instances' }),
};
