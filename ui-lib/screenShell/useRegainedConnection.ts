import { useEffect, useRef } from 'react';

/** Calls the listener when the connection is back, but not for the initial connection. */
export function useRegainedConnection(isConnected: boolean, onRegain: () => void) {
  const wasConnected = useRef(isConnected);
  useEffect(() => {
    if (isConnected && !wasConnected.current) onRegain();
    wasConnected.current = isConnected;
  });
}
