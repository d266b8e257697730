import { flattenText } from '@vop/platform';
import type { StyleProp, TextStyle } from 'react-native';
import { Constants } from './Constants.ts';

/** iPhones zoom in on fields with a smaller font. */
const MIN_FONT_SIZE = 16;

/** `flattenText` for text fields. */
export function flattenFieldText(styles: StyleProp<TextStyle>): TextStyle {
  const style = flattenText(styles);
  return Constants.isIOS && Number(style.fontSize) < MIN_FONT_SIZE ? { ...style, fontSize: MIN_FONT_SIZE } : style;
}
