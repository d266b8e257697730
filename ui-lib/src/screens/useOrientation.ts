import { Constants } from '@vop/controls';
import { useSyncExternalStore } from 'react';

function subscribe(listener: () => void) {
  Constants.addDimensionsEventListener(listener);
  return () => Constants.removeDimensionsEventListener(listener);
}

/** How the device is held; draws the component anew when that changes. */
export const useOrientation = () => useSyncExternalStore(subscribe, () => Constants.orientation);
