import { Constants } from '@vop/controls';
import { useStore } from '@vop/platform';

function subscribe(listener: () => void) {
  Constants.addDimensionsEventListener(listener);
  return () => Constants.removeDimensionsEventListener(listener);
}

// Both draw their component anew when the device is turned or the window resized.

export const useScreenWidth = () => useStore(subscribe, () => Constants.screenWidth);

/** How the device is held. */
export const useOrientation = () => useStore(subscribe, () => Constants.orientation);
