import { Constants, Spacings, useKeyboardHeight } from '@vop/controls';
import type { ViewStyle } from 'react-native';

/** How far a dialog reaches into the area around the home indicator. */
const INDICATOR = 22;

/** What keeps a dialog clear of the keyboard while that is up. */
export function useKeyboardRoom(): ViewStyle | undefined {
  const height = useKeyboardHeight();
  if (height === 0) return undefined;
  const { isAndroid, isIphoneX, screenHeight } = Constants;
  const { s3 } = Spacings;
  // Android lays the screen out above the keyboard by itself.
  const marginBottom = isAndroid ? s3 : isIphoneX ? height - INDICATOR : height + s3;
  const top = s3 + (isIphoneX ? (Constants.getSafeAreaInsets().top ?? 0) : 0);
  return { marginBottom, maxHeight: screenHeight - s3 - (isAndroid ? height : 0) - top - marginBottom };
}
