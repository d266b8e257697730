/*
 * Keeps the latest connection status and announces when the device goes online or offline. It
 * reads the status once, then follows the platform's changes until tear-down. Modules hear about a
 * change through a broadcast, and direct callbacks get the full status.
 */
import { type ConnectionStatus, connectivity, createListeners } from '@vop/platform';
import { withConnectionState } from '@vop/ui-lib';
import { onTearDown } from '../../base/tearDown.ts';
import type { EngineModuleRegistry, ModuleRegistry } from '../../modules/ModuleRegistry.ts';

const NETWORK_CONNECTION_CHANGED = 'core.NetworkConnectionChanged';

interface Options {
  addListener: ModuleRegistry['__addListener'];
  sendBroadcast: EngineModuleRegistry['sendBroadcast'];
}

/** Tracks the device's connection. */
export class NetworkConnectionListener {
  private readonly callbacks = createListeners<[ConnectionStatus]>();
  /**
   * Counts as disconnected until the first status has been read.
   */
  private status: ConnectionStatus = { type: 'unknown', isConnected: false, isInternetReachable: false, details: null };

  constructor(private readonly options: Options) {}

  /** Also tells the UI library's screens about the connection. */
  static newListenerWithUiLibIntegration(options: Options) {
    const listener = new NetworkConnectionListener(options);
    // Not awaited, so the listener is returned while the first status may still be unknown.
    listener.follow().catch((error) => console.error('Failed to read the connection status:', error));
    // Both functions are handed over without their object. They are arrow functions, so they still
    // find it.
    withConnectionState.registerConnectionListener = listener.addConnectionListenerCallback;
    withConnectionState.fetchConnectionState = listener.getConnectionStatus;
    return listener;
  }

  getConnectionStatus = () => this.status;

  get isConnected() {
    return this.status.isConnected;
  }

  get isInternetReachable() {
    return this.status.isInternetReachable;
  }

  get connectionType() {
    return this.status.type;
  }

  get isConnectedToWifi() {
    // Ignores case, so 'WIFI' and 'wifi' both match.
    return this.connectionType.toLowerCase() === 'wifi';
  }

  get connectionDetails() {
    return this.status.details;
  }

  /** Calls the listener when the device connects or disconnects. */
  addBroadcastListener = (listener: (isConnected: boolean) => void) =>
    this.options.addListener(NETWORK_CONNECTION_CHANGED, listener);

  /** Calls back with the full status when the device connects or disconnects. Returns a function that removes it. */
  addConnectionListenerCallback = (callback: (status: ConnectionStatus) => void) => this.callbacks.add(callback).remove;

  private async follow() {
    // Stores the first status without notifying anyone. Later changes are compared with it.
    this.status = await connectivity.fetch();
    const changes = connectivity.addListener(this.onChange);
    onTearDown(() => changes.remove());
  }

  private onChange = (status: ConnectionStatus) => {
    // Must be worked out before the status is replaced. A move from wifi to cellular while
    // connected updates the status but notifies nobody.
    const hasChanged = status.isConnected !== this.status.isConnected;
    // Set before anyone is notified, so that listeners who read the getters see the new status.
    this.status = status;
    if (!hasChanged) return;
    this.options.sendBroadcast(NETWORK_CONNECTION_CHANGED, status.isConnected);
    this.callbacks.emit(status);
  };
}
