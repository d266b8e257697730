import { Constants } from '@vop/controls';
import { useSyncExternalStore } from 'react';

function subscribe(listener: () => void) {
  Constants.addDimensionsEventListener(listener);
  return () => Constants.removeDimensionsEventListener(listener);
}

// Both draw their component anew when the device is turned or the window resized.

export const useScreenWidth = () => useSyncExternalStore(subscribe, () => Constants.screenWidth);

/** How the device is held. */
export const useOrientation = () => useSyncExternalStore(subscribe, () => Constants.orientation);
