/*
 * Shows the text button that sends a message. `keepFieldFocused` lets the input keep its focus,
 * and the keyboard stay open, when the button is pressed. It is spread before `onPress`, so the
 * screen's handler is the one in effect.
 */
import { Colors, keepFieldFocused, type PressHandler, Text, TouchableOpacity, Typography } from '@vop/controls';
import { createStyles } from '../../style/tokens.ts';
import { ChatConstants } from './constants.ts';

export interface SendButtonProps {
  text: string;
  disabled?: boolean;
  onPress?: PressHandler;
}

/** Aligned with the last line of the input next to it. */
export const SendButton = ({ text, disabled, onPress }: SendButtonProps) => (
  <TouchableOpacity
    role="button"
    disabled={disabled}
    activeOpacity={0.4}
    {...keepFieldFocused}
    onPress={onPress}
    style={styles.button}
  >
    <Text style={[styles.label, { color: disabled ? Colors.dark50 : Colors.blue30 }]}>{text}</Text>
  </TouchableOpacity>
);

/**
 * The height is that of a one-line input. As the input grows, `flex-end` keeps the button at the
 * bottom.
 */
const styles = createStyles(() => ({
  button: {
    height: ChatConstants.CHAT_INPUT_HEIGHT,
    alignSelf: 'flex-end',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  label: { ...Typography.body, fontWeight: '500' },
}));
