import { screens } from '@vop/platform';
import { useLayoutEffect } from 'react';

/** Hears the top-bar buttons of the screen with this component id. */
export function useNavigationButtonPress(onPress: (press: { buttonId: string }) => void, componentId: string): void {
  useLayoutEffect(() => {
    const subscription = screens.onButtonPressed(componentId, onPress);
    return () => subscription.remove();
  }, [onPress, componentId]);
}
