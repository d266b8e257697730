import { type AppStateStatus, DeviceEventEmitter, type AppState as NativeAppState } from 'react-native';
import { hasPage } from '../base/host.ts';

const event = 'appStateDidChange';

let chosen: AppStateStatus | undefined;
let reported: AppStateStatus = 'active';
let watching = false;

const current = (): AppStateStatus =>
  chosen ?? (hasPage() && document.visibilityState === 'hidden' ? 'background' : 'active');

function report() {
  if (current() === reported) return;
  reported = current();
  DeviceEventEmitter.emit(event, reported);
}

/** Overrides the state until the page is hidden or shown again. */
export function setAppState(state: AppStateStatus | undefined) {
  chosen = state;
  report();
}

/** The user has left the app. If the page is still visible, the next touch brings the app back to the foreground. */
export function leaveApp() {
  setAppState('background');
  if (hasPage()) document.addEventListener('pointerdown', () => setAppState(undefined), { capture: true, once: true });
}

export const AppState: Pick<typeof NativeAppState, 'currentState' | 'addEventListener'> = {
  get currentState() {
    return current();
  },
  addEventListener(type, listener) {
    if (!watching && hasPage()) {
      watching = true;
      reported = current();
      document.addEventListener('visibilitychange', () => setAppState(undefined));
    }
    return type === 'change' ? DeviceEventEmitter.addListener(event, listener) : { remove() {} };
  },
};
