import type { Ref } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { flattenFieldText } from '../../foundation/flattenFieldText.ts';

export interface GrowingInputProps extends Omit<TextInputProps, 'multiline' | 'defaultValue'> {
  ref?: Ref<TextInput>;
  value: string;
  /** The minimum height in lines, if the style has no `minHeight`. */
  numberOfLines?: number;
}

/**
 * A multiline field that grows with its text, between the `minHeight` and `maxHeight` of its style. An invisible copy
 * of the text sets the height, because browsers don't report when a field's content shrinks.
 */
export function GrowingInput({ ref, numberOfLines = 1, style, onContentSizeChange, ...input }: GrowingInputProps) {
  const { flex, minHeight, maxHeight, ...text } = flattenFieldText(style);
  const effectiveMinHeight = minHeight ?? numberOfLines * (text.lineHeight ?? 24);
  return (
    <View style={{ flex, minHeight: effectiveMinHeight, maxHeight, overflow: 'hidden' }}>
      <Text
        aria-hidden
        onLayout={
          onContentSizeChange &&
          ((event) => onContentSizeChange({ ...event, nativeEvent: { contentSize: event.nativeEvent.layout } }))
        }
        style={[text, styles.measure]}
      >
        {/* The zero-width space gives an empty last line its height. */}
        {`${input.value || input.placeholder || ''}\u200b`}
      </Text>
      <TextInput {...input} ref={ref} multiline style={[text, StyleSheet.absoluteFill]} />
    </View>
  );
}

const styles = StyleSheet.create({ measure: { visibility: 'hidden' } as object });
