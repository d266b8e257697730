import { DeviceEventEmitter } from 'react-native';
import { type AppFacts, setAppFacts } from './appFacts.ts';
import { deviceChanged } from './device.ts';
import { hasPage } from './host.ts';
import { takeInitialLink } from './Linking.ts';
import { markCreated } from './nativeComponents.ts';
import { installFetch } from './networking.ts';

/** Called by the entry point before anything else of the app runs. The result undoes it. */
export function startPhone(app: AppFacts): () => void {
  setAppFacts(app);
  const removeFetch = installFetch();
  if (hasPage()) takeInitialLink();
  markCreated();
  deviceChanged();
  setTimeout(() => DeviceEventEmitter.emit('SharedStorage_onReady'));
  return () => {
    removeFetch();
    setAppFacts();
  };
}
