/*
 * Registers the device for push notifications and holds the resulting token.
 * addListenersAndPermission attaches the listeners and starts the registration, whose outcome
 * arrives later as an event that stores the state and broadcasts the change. getDeviceToken may be
 * called before that, since its callers wait in a list that the registered event empties. A
 * persisted flag records that the user was asked, which separates a denied permission from an
 * unknown one.
 */
import { device, push } from '@vop/platform';
import { once } from 'es-toolkit';
import { onTearDown } from '../../base/tearDown.ts';
import type { EngineModuleRegistry } from '../../modules/ModuleRegistry.ts';
import type { State } from '../../state/model/State.ts';
import type { PersistenceService } from '../../state/storage/PersistenceService.ts';
import type { EngineBI } from '../../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../../telemetry/analytics/engineEvents.ts';
import type { ExternalLinkHandler } from '../links/ExternalLinkHandler.ts';
import type { NotificationsCategoriesService } from './NotificationsCategoriesService.ts';

const ASKED_KEY = 'NOTIFICATIONS_IS_ASKED_TO_REGISTER_KEY';
const STATE_KEY = 'NOTIFICATIONS_REGISTRATION_STATE';
/** The error on simulators. It says nothing about the user's choice. */
const SIMULATOR_ERROR = '3010';

interface Services {
  engineState: Pick<State, 'experiments'>;
  bi: Pick<EngineBI, 'log'>;
  persistenceService: Pick<PersistenceService, 'getItem' | 'asyncWrite'>;
  notificationsCategoriesService: Pick<NotificationsCategoriesService, 'fetchNewCategoriesFromServer'>;
  externalLinkHandler: Pick<ExternalLinkHandler, 'handleNavigateTo'>;
  sendBroadcast: EngineModuleRegistry['sendBroadcast'];
}

/** Asks for permission to send notifications, and stores the device's push token. */
export class NotificationRegistrationService {
  /**
   * Covers the asking, not the answer: it resolves once ASKED_KEY is stored, which can be before a
   * token arrives.
   */
  private permissionRequest?: Promise<void>;
  private deviceToken?: string;
  private pendingDeviceTokenRequests: ((token: string) => void)[] = [];

  constructor(private readonly services: Services) {}

  /** Asks once. Further calls share the result. */
  addListenersAndPermission = (): Promise<void> => {
    this.permissionRequest ??= this.requestPermissions().catch((error: unknown) => {
      // Forgetting the failed attempt lets the next call ask again instead of sharing the old
      // rejection.
      this.permissionRequest = undefined;
      throw error;
    });
    return this.permissionRequest;
  };

  isRegistered = (): Promise<boolean> => push.isRegistered();

  getPushPermissionState = async (): Promise<'approved' | 'unknown' | 'denied'> => {
    if (await this.isRegistered()) return 'approved';
    // The system only reports whether the device is registered, so "not registered, but asked
    // before" is read as a refusal.
    return (await this.services.persistenceService.getItem(ASKED_KEY)) ? 'denied' : 'unknown';
  };

  /** Waits for the registration if there is no token yet. */
  getDeviceToken = (): Promise<string> =>
    new Promise((resolve) => {
      // A failed registration doesn't reject the waiting callers; they stay pending until a
      // registration succeeds.
      if (this.deviceToken === undefined) this.pendingDeviceTokenRequests.push(resolve);
      else resolve(this.deviceToken);
    });

  reset = () => {
    if (device.os === 'ios') push.setBadgeCount(0);
    push.removeAllDelivered();
  };

  private async requestPermissions() {
    const { bi, engineState, persistenceService } = this.services;
    const isIos = device.os === 'ios';
    // Read before the flag is written at the end of this method, so the event is logged only while
    // no earlier request has been recorded.
    if (isIos && !(await persistenceService.getItem(ASKED_KEY))) {
      engineEvents.pushPermissionRequested(bi);
    }
    const offersSettings = isIos && engineState.experiments.isEnabled('specs.ping.iosSettingsEntryPoint');
    // The listeners have to be attached before push.register(), or a quick answer could be missed.
    this.listen(offersSettings);
    if (isIos) push.register(offersSettings ? ['ProvidesAppNotificationSettings'] : []);
    else push.register();
    await persistenceService.asyncWrite(ASKED_KEY, true);
  }

  /**
   * A retry after a failed request gets here again, and `once` keeps it from attaching a second
   * set of listeners. The offersSettings value of the first call therefore stays in force.
   */
  private listen = once((offersSettings: boolean) => {
    const subscriptions = [
      push.addListener('registered', this.onPushRegistered),
      push.addListener('registrationFailed', this.onPushRegistrationFailed),
    ];
    if (offersSettings) subscriptions.push(push.addListener('settingsOpened', this.onSettingsOpened));
    onTearDown(() => {
      for (const subscription of subscriptions) subscription.remove();
    });
  });

  private onPushRegistered = ({ deviceToken }: { deviceToken: string }) => {
    this.deviceToken = deviceToken;
    // splice(0) empties the list as it hands out the entries, so a second registered event doesn't
    // complete the same callers again.
    for (const complete of this.pendingDeviceTokenRequests.splice(0)) complete(deviceToken);
    this.storeState('REGISTERED');
    this.notifyListenersPermissionStateChanged();
    this.services.notificationsCategoriesService.fetchNewCategoriesFromServer().catch(console.error);
  };

  private onPushRegistrationFailed = ({ code }: { code: string }) => {
    this.notifyListenersPermissionStateChanged();
    // The broadcast goes out for each failure, but on a simulator the stored state stays as it
    // was.
    if (code !== SIMULATOR_ERROR) this.storeState('FAILED');
  };

  private onSettingsOpened = () => {
    this.services.externalLinkHandler.handleNavigateTo('notification-settings').catch(console.error);
  };

  private storeState(state: 'REGISTERED' | 'FAILED') {
    this.services.persistenceService.asyncWrite(STATE_KEY, state).catch(console.error);
  }

  private notifyListenersPermissionStateChanged() {
    this.services.sendBroadcast('core.pushNotificationsPermissionStateChanged');
  }
}
