/*
 * Reports the connection status on request and to listeners. Both ways compute it afresh from the
 * settings or the browser, so no status is stored here.
 */
import { hasPage } from '../base/host.ts';
import { createListeners } from '../base/listeners.ts';
import { settings } from './settings.ts';

export interface ConnectionStatus {
  type: string;
  isConnected: boolean;
  isInternetReachable: boolean;
  details: object | null;
}

function connectionType(): string {
  // The setting wins over the browser, so "none" simulates being offline even if the browser is
  // online.
  if (settings.connection) return settings.connection;
  if (!hasPage()) return 'other';
  if (!navigator.onLine) return 'none';
  return (navigator as { connection?: { type?: string } }).connection?.type ?? 'other';
}

export const isConnected = () => connectionType() !== 'none';

function status(): ConnectionStatus {
  return {
    type: connectionType(),
    isConnected: isConnected(),
    isInternetReachable: isConnected(),
    details: null,
  };
}

/**
 * The callback may use `connectionChanged`, which is defined further down, because it only runs
 * when the first listener is added.
 */
export const connectionListeners = createListeners<[ConnectionStatus]>(() => {
  if (!hasPage()) return;
  window.addEventListener('online', connectionChanged);
  window.addEventListener('offline', connectionChanged);
});

export const connectionChanged = () => connectionListeners.emit(status());

export const connectivity = {
  /** Must resolve immediately: the app counts as offline until then. */
  fetch: async () => status(),
  addListener: connectionListeners.add,
};
