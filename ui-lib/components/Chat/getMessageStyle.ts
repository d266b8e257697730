/*
 * Builds the text style of a chat message and enlarges messages made up of one to three emojis.
 */
import { Constants } from '@vop/controls';
import type { StyleProp, TextStyle } from 'react-native';

const MAX_LARGE_EMOJIS = 3;

/** A pictograph, a flag or a keycap. */
const EMOJI = /^(\p{Extended_Pictographic}|\p{Regional_Indicator}{2}|[\d#*]\ufe0f?\u20e3)/u;

/** Whether the text consists of a few emojis only. */
export function hasOnlyEmojisWithMaxCount(text: string): boolean {
  // The segmenter splits by visible character, so a cook emoji joined from several code points
  // counts once. Spaces are dropped and don't count.
  const characters = Array.from(new Intl.Segmenter().segment(text), ({ segment }) => segment).filter((one) =>
    one.trim(),
  );
  // The length check matters because `every` is true for an empty list, which is what a blank
  // message leaves.
  return characters.length > 0 && characters.length <= MAX_LARGE_EMOJIS && characters.every((one) => EMOJI.test(one));
}

interface MessageStyleProps {
  textColor?: string;
  message: string;
  styleSheetStyle: StyleProp<TextStyle>;
  displayLargeEmojis?: boolean;
}

export function getMessageStyle(props: MessageStyleProps): StyleProp<TextStyle> {
  const { textColor, message, styleSheetStyle, displayLargeEmojis = true } = props;
  const large: TextStyle | false = displayLargeEmojis &&
    hasOnlyEmojisWithMaxCount(message) && {
      fontSize: Constants.isAndroid ? 37 : 42,
      lineHeight: undefined,
      textAlign: 'center',
    };
  // Spreading `false` adds nothing, so ordinary text only gets its color.
  return [styleSheetStyle, { color: textColor, ...large }];
}
