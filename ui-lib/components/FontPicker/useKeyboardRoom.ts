import { Constants, Spacings, useKeyboardHeight } from '@vop/controls';
import type { ViewStyle } from 'react-native';

/** How far dialogs extend into the safe area around the home indicator. */
const HOME_INDICATOR_OVERLAP = 22;

/** Margins that keep a dialog above the open keyboard. */
export function useKeyboardRoom(): ViewStyle | undefined {
  const height = useKeyboardHeight();
  if (height === 0) return undefined;
  const { isAndroid, isIphoneX, screenHeight } = Constants;
  const { s3 } = Spacings;
  // On Android the screen already ends above the keyboard.
  const marginBottom = isAndroid ? s3 : isIphoneX ? height - HOME_INDICATOR_OVERLAP : height + s3;
  const top = s3 + (isIphoneX ? (Constants.getSafeAreaInsets().top ?? 0) : 0);
  return { marginBottom, maxHeight: screenHeight - s3 - (isAndroid ? height : 0) - top - marginBottom };
}
