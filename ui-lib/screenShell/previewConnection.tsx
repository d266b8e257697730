// A fake connection that the gallery and component tests can turn on and off.
import { Button } from '@vop/controls';
import { useState } from 'react';
import { withConnectionState } from '../services/withConnectionState.tsx';

const listeners = new Set<Parameters<typeof withConnectionState.registerConnectionListener>[0]>();
const statusOf = (isConnected: boolean) => ({
  type: isConnected ? 'wifi' : 'none',
  isConnected,
  isInternetReachable: isConnected,
  details: null,
});
let status = statusOf(true);

withConnectionState.fetchConnectionState = () => status;
withConnectionState.registerConnectionListener = (listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export function setConnected(isConnected: boolean) {
  status = statusOf(isConnected);
  for (const listener of listeners) listener(status);
}

export function ConnectionSwitch() {
  const [isConnected, setIsConnected] = useState(status.isConnected);
  const change = () => {
    setConnected(!isConnected);
    setIsConnected(!isConnected);
  };
  return <Button size="small" label={isConnected ? 'Go offline' : 'Go online'} onPress={change} />;
}
