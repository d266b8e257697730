import { Colors, type GrowingInputProps, Typography } from '@vop/controls';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { createStyles } from '../../style/tokens.ts';
import { ChatConstants } from './constants.ts';

export interface ChatInputProps {
  /** A text field. A `GrowingInput` grows with its text. */
  inputElement: ReactElement<GrowingInputProps>;
}

/** The field in which a message is written. The screen keeps the text. */
export function ChatInput({ inputElement }: ChatInputProps) {
  const { type: Field, props } = inputElement;
  const { ref: _, style, ...field } = props;
  return (
    <View style={styles.container}>
      <Field
        placeholderTextColor={Colors.grey40}
        {...field}
        underlineColorAndroid="transparent"
        style={[style, styles.textInput, styles.field]}
      />
    </View>
  );
}

export const styles = createStyles(() => ({
  container: { flexGrow: 1, flexShrink: 1 },
  textInput: { flex: 1, ...Typography.body, backgroundColor: Colors.white },
  field: {
    // The caret shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    minHeight: ChatConstants.CHAT_INPUT_HEIGHT,
    maxHeight: ChatConstants.CHAT_INPUT_MAX_HEIGHT,
    paddingVertical: (ChatConstants.CHAT_INPUT_HEIGHT - (Typography.body.lineHeight ?? 0)) / 2,
  },
}));
