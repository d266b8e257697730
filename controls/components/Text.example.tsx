/*
 * Shows typography and color modifiers, text cut after one line, and highlighted search matches.
 */
import { Text } from './Text.tsx';
import { View } from './View.tsx';

export const Typography = () => (
  <View>
    <Text heading>Heading</Text>
    <Text bodyBold>Bold body</Text>
    <Text>Body, the ordinary text of a screen</Text>
    <Text bodySmall grey30>
      Small and grey
    </Text>
    <Text subtextBold uppercase primary>
      Subtext in capitals
    </Text>
  </View>
);
export const OneLine = () => (
  <Text numberOfLines={1}>A text that is much too long for the line it is given ends in an ellipsis somewhere</Text>
);
/**
 * `highlightStyle` is added to the bold weight that matches have by default, so they appear bold
 * on a colored background.
 */
export const Highlight = () => (
  <Text highlightString="la" highlightStyle={{ backgroundColor: '#ffe9a8' }}>
    Lavender blue, dilly dilly, lavender green
  </Text>
);
