/*
 * Builds the control object for the simulated phone, which changes shared state in the device,
 * screen, service and storage modules and then notifies them. Outside production it is exported
 * and also put on `window`.
 */
import { type AppStateStatus, DeviceEventEmitter } from 'react-native';
import { hasPage } from './base/host.ts';
import { setAppState } from './device/AppState.ts';
import { appWindows } from './device/appWindows.ts';
import { connectionChanged, connectionListeners } from './device/connectivity.ts';
import { deviceChanged, forceRTL } from './device/device.ts';
import { responseListeners } from './device/networking.ts';
import type { PushNotification } from './device/PushNotification.ts';
import { type Settings, settings, storeSettings } from './device/settings.ts';
import { backListeners, openModals, pressBackKey } from './screens/BackHandler.ts';
import { screens } from './screens/index.ts';
import { closeDialogs } from './services/dialog.ts';
import { forgetRegistration, pushListeners } from './services/push.ts';
import { instantStorage, windowStorage } from './storage/instantStorage.ts';
import { deviceStorage, sealedStorage, sharedArea } from './storage/storage.ts';

/** Lets developers and tests control the simulated phone. Not available in production builds. */
export interface Phone {
  set(settings: Partial<Settings>): void;
  /** Presses the back key. */
  back(): void;
  /** Simulates a link that arrives while the app is running. */
  link(url: string): void;
  push(notification: PushNotification, how: 'received' | 'opened'): void;
  state(state: Extract<AppStateStatus, 'active' | 'inactive' | 'background'>): void;
  /** Reloads the page with the current settings and these. */
  restart(settings?: Partial<Settings>): void;
  /** Resets settings, listeners and storage, and closes dialogs. */
  reset(): Promise<void>;
}

function createPhone(): Phone {
  return {
    set(chosen) {
      // Changes the shared object in place, before `deviceChanged`, so that whoever that call
      // notifies reads the new values. Keys missing from `chosen` stay as they are.
      Object.assign(settings, chosen);
      deviceChanged();
      // Checks for the key and not its value, so an explicit undefined also counts as a change.
      if ('connection' in chosen) connectionChanged();
    },
    back: pressBackKey,
    link: (url) => DeviceEventEmitter.emit('url', { url }),
    push(notification, how) {
      if (how === 'received') pushListeners.received.emit(notification, () => {});
      else pushListeners.opened.emit(notification);
    },
    state: setAppState,
    restart(chosen) {
      // Stored before the reload, which discards everything in memory. Values in `chosen` win over
      // current ones, and leaving it out adds nothing.
      storeSettings({ ...settings, ...chosen });
      location.reload();
    },
    async reset() {
      DeviceEventEmitter.removeAllListeners();
      // Cleared before the state changes below, so that these listeners can't react to them.
      for (const listeners of [backListeners, openModals, connectionListeners, responseListeners]) listeners.clear();
      for (const listeners of Object.values(pushListeners)) listeners.clear();
      screens.reset();
      forgetRegistration();
      // Emptied key by key, because other modules import this same object.
      for (const name of Object.keys(settings)) delete settings[name as keyof Settings];
      forceRTL(false);
      setAppState(undefined);
      appWindows.mark = '';
      closeDialogs();
      instantStorage.removeAll('');
      windowStorage.removeAll('');
      // These stores clear asynchronously, so await `reset` before using them again.
      await Promise.all([deviceStorage.clear(), sealedStorage.clear(), sharedArea.clear()]);
    },
  };
}

/**
 * Undefined in production, so callers need `phone?.`.
 */
export const phone = import.meta.env.MODE === 'production' ? undefined : createPhone();

if (phone && hasPage()) Object.assign(window, { phone });
