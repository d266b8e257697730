/*
 * Draws a fixed-size, rounded grey bubble around the typing animation. The animation has no text
 * of its own, so the view takes the image role and a translated label for screen readers.
 */
import { Assets } from '@vop/controls';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { LottieAnimation } from '../LottieAnimation/LottieAnimation.tsx';
import { ChatConstants } from './constants.ts';

export interface TypingBubbleProps {
  testID?: string;
  /**
   * Comes after the bubble's own style, so a width or color given here wins.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shows that the other person is typing. */
export const TypingBubble = ({ testID, containerStyle }: TypingBubbleProps) => (
  <View role="img" aria-label={uiI18n.i18n('Chat.TYPING')} testID={testID} style={[styles.bubble, containerStyle]}>
    <LottieAnimation source={Assets.animations.typingIndicator} />
  </View>
);

const styles = createStyles(() => ({
  bubble: {
    width: 57,
    height: 33,
    borderRadius: ChatConstants.BUBBLE_BORDER_RADIUS,
    backgroundColor: ChatConstants.BUBBLE_BACKGROUND_COLOR,
  },
}));
