import { screens } from '@vop/platform';
import { useLayoutEffect } from 'react';

/** Listens to the top-bar buttons of a screen. */
export function useNavigationButtonPress(onPress: (press: { buttonId: string }) => void, componentId: string): void {
  useLayoutEffect(() => {
    const subscription = screens.onButtonPressed(componentId, onPress);
    return () => subscription.remove();
  }, [onPress, componentId]);
}
