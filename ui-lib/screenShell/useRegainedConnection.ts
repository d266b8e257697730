import { useEffect, useRef } from 'react';

/** Calls the listener when the connection has come back, not for the one that was there from the start. */
export function useRegainedConnection(isConnected: boolean, onRegain: () => void) {
  const wasConnected = useRef(isConnected);
  useEffect(() => {
    if (isConnected && !wasConnected.current) onRegain();
    wasConnected.current = isConnected;
  });
}
