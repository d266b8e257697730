import { flattenText } from '@vop/platform';
import type { StyleProp, TextStyle } from 'react-native';
import { Constants } from './Constants.ts';

/** An iPhone zooms in on a field with smaller letters. */
const LEAST_SIZE = 16;

/** `flattenText` for what is typed into a field. */
export function flattenFieldText(styles: StyleProp<TextStyle>): TextStyle {
  const style = flattenText(styles);
  return Constants.isIOS && Number(style.fontSize) < LEAST_SIZE ? { ...style, fontSize: LEAST_SIZE } : style;
}
