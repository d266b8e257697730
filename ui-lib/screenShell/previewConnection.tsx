// A fake connection that the gallery and component tests can turn on and off.
import { Button } from '@vop/controls';
import { type ConnectionStatus, createListeners } from '@vop/platform';
import { useState } from 'react';
import { withConnectionState } from '../services/withConnectionState.tsx';

/**
 * Shared by the whole page: one call of `setConnected` reaches all components that listen.
 */
const changes = createListeners<[ConnectionStatus]>();
const statusOf = (isConnected: boolean) => ({
  type: isConnected ? 'wifi' : 'none',
  isConnected,
  isInternetReachable: isConnected,
  details: null,
});
let status = statusOf(true);

// Replaces the source of the connection for all users of `withConnectionState`, as soon as this
// module is imported.
withConnectionState.fetchConnectionState = () => status;
withConnectionState.registerConnectionListener = (listener) => changes.add(listener).remove;

export function setConnected(isConnected: boolean) {
  // The status is stored before listeners hear of it, so a component that fetches it meanwhile
  // gets the new value.
  status = statusOf(isConnected);
  changes.emit(status);
}

export function ConnectionSwitch() {
  // Starts from the shared status, which may already be offline when the button mounts.
  const [isConnected, setIsConnected] = useState(status.isConnected);
  const change = () => {
    setConnected(!isConnected);
    setIsConnected(!isConnected);
  };
  return <Button size="small" label={isConnected ? 'Go offline' : 'Go online'} onPress={change} />;
}
