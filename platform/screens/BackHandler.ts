import type * as RN from 'react-native';
import { createListeners } from '../base/listeners.ts';
import { leaveApp } from '../device/AppState.ts';
import { cancelDialog, isDialogOpen } from '../services/dialog.ts';
import { leavePage } from './browserBack.ts';

type Press = RN.HardwareBackPressEvent;

export const backListeners = createListeners<[Press], boolean | null | undefined>();
/** One function for each open modal, which asks it to close. The topmost modal's comes last. */
export const openModals = createListeners();

export const BackHandler: Pick<typeof RN.BackHandler, 'addEventListener' | 'exitApp'> = {
  addEventListener: (_event, listener) => backListeners.add(listener),
  exitApp() {
    leaveApp();
    leavePage();
  },
};

/** Whether a dialog or modal covers the screens. */
export const isAnythingOpen = () => isDialogOpen() || openModals.newestFirst().length > 0;

/** Simulates the back key: calls handlers until one has handled it, and leaves the app if none has. */
export function pressBackKey() {
  if (isDialogOpen()) return cancelDialog();
  const press: Press = { type: 'hardwareBackPress', timeStamp: performance.now() };
  const [topmost] = openModals.newestFirst();
  if (topmost) topmost.call();
  else if (!backListeners.newestFirst().some((listener) => listener.call(press))) BackHandler.exitApp();
}
