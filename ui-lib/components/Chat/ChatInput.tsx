/*
 * Wraps the caller's field and gives it a height that follows its text, between the height of one
 * line and a maximum. A multiline `TextInput` is replaced by a `GrowingInput`; other elements keep
 * their own type. The handle is a second route to the height: it sets the container's minimum from
 * a reported content size.
 */
import { Colors, GrowingInput, type GrowingInputProps, Typography, useChosenValue, useHandle } from '@vop/controls';
import { clamp } from 'es-toolkit';
import { type ReactElement, type Ref, useState } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';
import { createStyles } from '../../style/tokens.ts';
import { ChatConstants } from './constants.ts';

const { CHAT_INPUT_HEIGHT, CHAT_INPUT_MAX_HEIGHT } = ChatConstants;

export interface ChatInputHandle {
  /** Pass this to the field's `onContentSizeChange`. A `GrowingInput` doesn't need it. */
  adjustTextInputHeight: NonNullable<TextInputProps['onContentSizeChange']>;
}

export interface ChatInputProps {
  ref?: Ref<ChatInputHandle>;
  inputElement: ReactElement<GrowingInputProps>;
}

/** The field in which a message is written. The screen keeps the text. */
export function ChatInput({ ref, inputElement }: ChatInputProps) {
  const [minHeight, setMinHeight] = useState<number>(CHAT_INPUT_HEIGHT);
  // With the limits of 49 and 200 that the tests expect, a content height of 120 is kept, 450
  // becomes 200 and 30 becomes 49.
  useHandle(ref, {
    adjustTextInputHeight: ({ nativeEvent }) =>
      setMinHeight(clamp(nativeEvent.contentSize.height, CHAT_INPUT_HEIGHT, CHAT_INPUT_MAX_HEIGHT)),
  });
  const { type, props } = inputElement as ReactElement<GrowingInputProps & TextInputProps>;
  const { ref: _, style, ...field } = props;
  // Covers fields without a `value`: the replacement below is given one, so the text has to be
  // kept here.
  const [text = '', setText] = useChosenValue(field.value, field.defaultValue);
  // Browsers don't report when the content of a plain field shrinks.
  const growing = type === TextInput &&
    field.multiline && {
      defaultValue: undefined,
      value: text,
      onChangeText(next: string) {
        setText(next);
        field.onChangeText?.(next);
      },
    };
  // If `multiline` is switched on a plain `TextInput`, the type changes and React mounts a new
  // field.
  const Field = growing ? GrowingInput : type;
  return (
    <View style={[styles.container, { minHeight }]}>
      <Field
        placeholderTextColor={Colors.grey40}
        {...field}
        {...growing}
        underlineColorAndroid="transparent"
        style={[style, styles.textInput, styles.field]}
      />
    </View>
  );
}

/**
 * The vertical padding centers a single line: with an input height of 49 and a line height of 24,
 * it is 12.5 above and below.
 */
export const styles = createStyles(() => ({
  container: { flexGrow: 1, flexShrink: 1 },
  textInput: { flex: 1, ...Typography.body, backgroundColor: Colors.white },
  field: {
    // The caret shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    minHeight: CHAT_INPUT_HEIGHT,
    maxHeight: CHAT_INPUT_MAX_HEIGHT,
    paddingVertical: (CHAT_INPUT_HEIGHT - (Typography.body.lineHeight ?? 0)) / 2,
  },
}));
