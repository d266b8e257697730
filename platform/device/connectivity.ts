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
  if (settings.connection) return settings.connection;
  if (!hasPage()) return 'other';
  if (!navigator.onLine) return 'none';
  return (navigator as { connection?: { type?: string } }).connection?.type ?? 'other';
}

function status(): ConnectionStatus {
  const type = connectionType();
  const isConnected = type !== 'none';
  return { type, isConnected, isInternetReachable: isConnected, details: null };
}

export const connectionListeners = createListeners<[ConnectionStatus]>(() => {
  if (!hasPage()) return;
  window.addEventListener('online', connectionChanged);
  window.addEventListener('offline', connectionChanged);
});

export const connectionChanged = () => connectionListeners.emit(status());

export const connectivity = {
  /** Must not wait for anything: until it has answered, the app counts as offline. */
  fetch: async () => status(),
  addListener: connectionListeners.add,
};
