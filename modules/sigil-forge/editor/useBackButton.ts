import { BackHandler, device, screens } from '@vop/platform';
import { Assets } from '@vop/ui-lib';
import { useCallback, useEffect } from 'react';
import { sigilForgeI18n } from '../strings/index.ts';
import { useNavigationButtonPress } from '../useNavigationButtonPress.ts';

const BACK_BUTTON_ID = 'BACK_BUTTON';

/** If `handled` is false, the app's other back handlers get the press, too. */
function useAndroidBackHandler(onBack: () => void, handled = true): void {
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      // The press is meant for the modal that covers this screen.
      if (screens.modalCount() > 0) return false;
      onBack();
      return handled;
    });
    return () => subscription.remove();
  }, [onBack, handled]);
}

/** Shows a back button in the top bar, and handles Android's back key. */
export function useBackButton(onBack: () => void, isShown: boolean, componentId: string): void {
  useEffect(() => {
    const { back, forward } = Assets.icons.navigation;
    // Both arrows are drawn for left-to-right languages.
    const icon = device.isRTL ? forward : back;
    const button = { id: BACK_BUTTON_ID, icon, accessibilityLabel: sigilForgeI18n.i18n('back-button') };
    screens.mergeOptions(componentId, { topBar: { leftButtons: isShown ? [button] : [] } });
  }, [isShown, componentId]);

  const onButtonPress = useCallback(
    ({ buttonId }: { buttonId: string }) => {
      if (buttonId === BACK_BUTTON_ID) onBack();
    },
    [onBack],
  );
  useNavigationButtonPress(onButtonPress, componentId);
  useAndroidBackHandler(onBack, isShown);
}
