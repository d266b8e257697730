import { BackHandler, screens } from '@vop/platform';
import { useLatest } from '@vop/ui-lib';
import { useEffect, useState } from 'react';

/** Handles Android's back key, unless a modal covers the screen. Does nothing without a callback. */
export function useBackKey(onBack?: () => void) {
  const latest = useLatest(onBack);
  const [modalsBelow] = useState(screens.modalCount);
  const isActive = onBack !== undefined;

  useEffect(() => {
    if (!isActive) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (screens.modalCount() > modalsBelow) return false;
      latest.current?.();
      return true;
    });
    return () => subscription.remove();
  }, [isActive, latest, modalsBelow]);
}
