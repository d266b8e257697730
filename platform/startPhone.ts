import { DeviceEventEmitter } from 'react-native';
import { hasPage } from './base/host.ts';
import { type AppFacts, setAppFacts } from './device/appFacts.ts';
import { deviceChanged } from './device/device.ts';
import { makeRoomForKeyboard } from './device/keyboardRoom.ts';
import { installFetch } from './device/networking.ts';
import { recordStartupEnd } from './nativeComponents.ts';
import { takeInitialLink } from './services/Linking.ts';

/** The entry point calls this before the rest of the app runs. Returns a function that undoes it. */
export function startPhone(app: AppFacts): () => void {
  setAppFacts(app);
  const removeFetch = installFetch();
  if (hasPage()) takeInitialLink();
  const stopMakingRoom = hasPage() ? makeRoomForKeyboard() : undefined;
  recordStartupEnd();
  deviceChanged();
  setTimeout(() => DeviceEventEmitter.emit('SharedStorage_onReady'));
  return () => {
    removeFetch();
    stopMakingRoom?.();
    setAppFacts();
  };
}
