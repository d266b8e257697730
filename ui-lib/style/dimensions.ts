import { Constants } from '@vop/controls';
import { useStore } from '@vop/platform';

function subscribe(listener: () => void) {
  Constants.addDimensionsEventListener(listener);
  return () => Constants.removeDimensionsEventListener(listener);
}

// Both hooks render the component again when the window's size changes.

export const useScreenWidth = () => useStore(subscribe, () => Constants.screenWidth);

export const useOrientation = () => useStore(subscribe, () => Constants.orientation);
