/*
 * Tells the push server whether this app on this device should get notifications. Subscribing and
 * unsubscribing send the device token and keep the server's answer in one flag, which a request
 * replayed from the offline queue can correct later. After a confirmed change, the token list that
 * the family's apps share is updated, which is also when apps that are gone get unsubscribed.
 */
import { device, NativeComponents } from '@vop/platform';
import { isEqual } from 'es-toolkit';
import type { AppConfig } from '../../base/appConfig.ts';
import type { EngineModuleRegistry } from '../../modules/ModuleRegistry.ts';
import type { State } from '../../state/model/State.ts';
import type { VopFetch } from '../../state/network/VopFetch.ts';
import { CoreStorageKeys, sharedStorage } from '../../state/storage/sharedStorage.ts';
import { coreI18n } from '../strings/coreI18n.ts';
import type { NotificationRegistrationService } from './NotificationRegistrationService.ts';
import { pingUrl } from './pingUrl.ts';

/** A device token in the push server's format. */
type TokenObject = Record<string, string>;

/** Tokens of the family's apps on this device, by app kind. */
type SharedTokens = Record<string, string>;

const OFFLINE_HANDLER = 'core.SubscriptionService.offline-request-handler';

const appNames = {
  commons: () => 'VopApp',
  steward: () => 'VopSteward',
  workout: () => 'VopWorkout',
  eateries: () => 'VopEateries',
  tailored: () => 'VopTailored',
  sigilforge: () => 'VopSigilForge',
};

/** A request that was queued while offline and has now been sent. */
interface ReplayedRequest {
  url: string;
  params?: { body?: unknown };
  result?: Pick<Response, 'ok'>;
}

interface Services {
  notificationRegistrationService: Pick<NotificationRegistrationService, 'getDeviceToken'>;
  appConfig: Pick<AppConfig, 'bundleId' | 'deviceInfo'>;
  registerMethod: EngineModuleRegistry['registerMethod'];
  engineState: Pick<State, 'system' | 'experiments'>;
  fetch: VopFetch['fetch'];
}

/** Registers this device with the push server for the signed-in user's notifications. */
export class SubscriptionService {
  /**
   * Held in memory only and false after each start, so unsubscribe sends nothing until a register
   * request has succeeded, directly or by replay.
   */
  private subscribed = false;
  /** This app's token. Undefined until push registration is complete. */
  private tokenObject?: TokenObject;

  constructor(private readonly services: Services) {}

  register() {
    // Queued requests refer to their handler by this name, and the registered method returns the
    // handler function.
    this.services.registerMethod(OFFLINE_HANDLER, () => this._handleOfflineRequest);
  }

  get appName() {
    const bundleId = this.services.appConfig.bundleId.toLowerCase();
    // Checked first, so such a bundle never gets the Dev suffix: 'com.example.SkyDev' gives 'sky',
    // while 'com.example.app.dev' of the commons app gives 'VopAppDev'.
    if (bundleId.includes('sky')) return 'sky';
    return this.services.engineState.system.app.exhaustiveSelect(appNames) + (bundleId.includes('dev') ? 'Dev' : '');
  }

  /** Waits for the device's token. */
  subscribe = async () => {
    const { appConfig, engineState } = this.services;
    const token = await this.getDeviceTokenObject();
    const { ok } = await this.post('register', {
      token,
      app: this.appName,
      metadata: {
        bundleVersion: appConfig.deviceInfo.binaryVersion,
        locale: coreI18n.getLocale(),
        filterForMetaSite:
          engineState.system.app.select({ tailored: NativeComponents.TailoredApps.getMsid }) || undefined,
      },
    });
    this.subscribed = ok;
    if (device.os === 'android') {
      const isLimited = engineState.experiments.isEnabled('specs.zor3.limitAndroidDisplayNotifications');
      NativeComponents.Utilities.setShouldLimitNotifications(isLimited);
    }
    // The shared list gets the token only after the server has accepted it.
    if (this.subscribed) await this.updateSharedTokens(token);
  };

  unsubscribe = async () => {
    const token = await this.getDeviceTokenObject();
    // Checked after the wait for the token, so a change of the flag in the meantime counts.
    if (!this.subscribed) return;
    await this.sendUnsubscribeRequest(token);
    // If the server refused, the flag is still true and the shared entry stays.
    if (!this.subscribed) await this.updateSharedTokens();
  };

  _handleOfflineRequest = ({ url, params, result }: ReplayedRequest) => {
    // Without a result there is no answer to learn from, so the flag keeps its value.
    if (!result) return;
    if (url === this.urlOf('register')) this.subscribed = result.ok;
    else if (url === this.urlOf('unregister') && this.isOwnToken(JSON.parse(String(params?.body)).token)) {
      // An accepted unregister ends the subscription, and a refused one means it still exists.
      // Requests for the tokens of removed apps go to the same URL, which is why the token is
      // compared first.
      this.subscribed = !result.ok;
    }
  };

  private urlOf(request: 'register' | 'unregister') {
    return pingUrl(this.services.engineState, `push-notifications/${request}`);
  }

  /**
   * Both requests name the same offline handler, so it has to tell them apart by their URL.
   */
  private post(request: 'register' | 'unregister', body: object) {
    return this.services.fetch(this.urlOf(request), {
      method: 'POST',
      headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
      retryCount: 1,
      enableOfflineSupport: true,
      overridesSameOfflineRequest: true,
      offlineHandler: OFFLINE_HANDLER,
    });
  }

  private async getDeviceTokenObject(): Promise<TokenObject> {
    this.tokenObject = this.addDeviceTokenKeyIfNeeded(
      await this.services.notificationRegistrationService.getDeviceToken(),
    );
    return this.tokenObject;
  }

  private addDeviceTokenKeyIfNeeded(token: string | TokenObject): TokenObject {
    // The key depends on the system: 'abc' becomes { apnsDeviceToken: 'abc' } on iOS and {
    // fcmToken: 'abc' } elsewhere.
    if (typeof token !== 'string') return token;
    return device.os === 'ios' ? { apnsDeviceToken: token } : { fcmToken: token };
  }

  private isOwnToken(token: unknown) {
    // Compared by content, because the token of a replayed request is parsed from JSON and is
    // never the same object.
    return this.tokenObject !== undefined && isEqual(token, this.tokenObject);
  }

  private async sendUnsubscribeRequest(token: TokenObject) {
    const { ok } = await this.post('unregister', { app: this.appName, token });
    // The answer for a removed app's token must not change this app's flag.
    if (this.isOwnToken(token)) this.subscribed = !ok;
  }

  /** Also unsubscribes apps that are no longer installed, because they can't do that themselves. */
  private async updateSharedTokens(ownToken?: TokenObject) {
    const key = CoreStorageKeys.APP_NOTIFICATION_SUBSCRIPTION_TOKENS;
    const app = this.services.engineState.system.app.__value;
    const tokens: SharedTokens = JSON.parse((await sharedStorage.get(key, app)) || '{}');
    const installedApps: string[] = await sharedStorage.getInstalledApps();
    for (const [kind, token] of Object.entries(tokens)) {
      // If this app is 'commons', the list holds commons, steward and workout, and only steward is
      // installed besides it, then just workout is unsubscribed and dropped.
      if (kind === app || installedApps.includes(kind)) continue;
      this.sendUnsubscribeRequest(this.addDeviceTokenKeyIfNeeded(token)).catch(console.error);
      // Object.entries has already copied the entries, so deleting inside the loop doesn't disturb
      // it.
      delete tokens[kind];
    }
    // Only the bare string is stored, so { fcmToken: 'abc' } is saved as 'abc' and gets its key
    // back when it is read for an unsubscribe request. Without an own token, as after unsubscribe,
    // the app's entry is removed.
    if (ownToken) tokens[app] = Object.values(ownToken)[0]!;
    else delete tokens[app];
    sharedStorage.set(key, JSON.stringify(tokens)).catch(console.error);
  }
}
