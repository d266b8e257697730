import { Constants, Spacings, useKeyboardHeight } from '@vop/controls';
import type { ViewStyle } from 'react-native';

/** The safe area already adds 34 points below a dialog, even while the keyboard is open. 12 would be enough. */
const SURPLUS_SAFE_AREA = 22;

/** Margins that keep a dialog above the open keyboard. */
export function useKeyboardRoom(): ViewStyle | undefined {
  const height = useKeyboardHeight();
  if (height === 0) return undefined;
  const { isAndroid, isIphoneX, screenHeight } = Constants;
  const { s3 } = Spacings;
  // On Android the screen already ends above the keyboard.
  const marginBottom = isAndroid ? s3 : isIphoneX ? height - SURPLUS_SAFE_AREA : height + s3;
  const top = s3 + (isIphoneX ? (Constants.getSafeAreaInsets().top ?? 0) : 0);
  return { marginBottom, maxHeight: screenHeight - s3 - (isAndroid ? height : 0) - top - marginBottom };
}
