import type { Ref } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { flattenFieldText } from '../../foundation/flattenFieldText.ts';

export interface GrowingInputProps extends Omit<TextInputProps, 'multiline' | 'defaultValue'> {
  ref?: Ref<TextInput>;
  value: string;
  /** How many lines there is room for from the start. */
  numberOfLines?: number;
}

/**
 * A field for several lines that is as high as its text, within the `minHeight` and `maxHeight` of its style; beyond
 * that it scrolls. The text is drawn a second time, unseen, and gives the field its size: a browser reports only how
 * a field's content grows, not that it has shrunk.
 */
export function GrowingInput({ ref, numberOfLines = 1, style, onContentSizeChange, ...input }: GrowingInputProps) {
  const { minHeight, maxHeight, ...text } = flattenFieldText(style);
  const leastHeight = minHeight ?? numberOfLines * (text.lineHeight ?? 24);
  return (
    <View style={{ minHeight: leastHeight, maxHeight, overflow: 'hidden' }}>
      <Text
        aria-hidden
        onLayout={
          onContentSizeChange &&
          ((event) => onContentSizeChange({ ...event, nativeEvent: { contentSize: event.nativeEvent.layout } }))
        }
        style={[text, styles.measure]}
      >
        {/* The last character makes room for a line that has just been begun. */}
        {`${input.value || input.placeholder || ''}\u200b`}
      </Text>
      <TextInput {...input} ref={ref} multiline style={[text, StyleSheet.absoluteFill]} />
    </View>
  );
}

const styles = StyleSheet.create({ measure: { visibility: 'hidden' } as object });
