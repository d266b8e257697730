import { BackHandler, screens } from '@vop/platform';
import { useEffect, useEffectEvent, useState } from 'react';

/** Handles Android's back key, unless a modal covers the screen. Does nothing without a callback. */
export function useBackKey(onBack?: () => void) {
  const goBack = useEffectEvent(() => onBack?.());
  const [modalsBelow] = useState(screens.modalCount);
  const isActive = onBack !== undefined;

  useEffect(() => {
    if (!isActive) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (screens.modalCount() > modalsBelow) return false;
      goBack();
      return true;
    });
    return () => subscription.remove();
  }, [isActive, modalsBelow]);
}
