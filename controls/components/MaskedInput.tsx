import { type ReactNode, type Ref, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, TextInput, type TextInputProps, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { useChosenValue } from '../foundation/useChosenValue.ts';
import { useHandle } from '../foundation/useHandle.ts';

export interface MaskedInputHandle {
  focus(): void;
}

export interface MaskedInputProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<MaskedInputHandle>;
  /** Converts typed text to the value. */
  transform(text: string): string;
  renderText(text: string): ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A hidden text field on top of a formatted value. */
function MaskedInputView(props: MaskedInputProps) {
  const { ref, value, defaultValue, onChangeText, transform, renderText, containerStyle, ...input } = props;
  const field = useRef<TextInput>(null);
  // Forms may pass null for an empty field.
  const [text = '', setText] = useChosenValue(value ?? undefined, defaultValue);
  const focus = () => field.current?.focus();
  useHandle(ref, { focus });

  function change(next: string) {
    const transformed = transform(next);
    setText(transformed);
    onChangeText?.(transformed);
  }

  return (
    <Pressable tabIndex={-1} onPress={focus} style={containerStyle}>
      {renderText(text)}
      {/* Ignores presses, because they could move the caret into the middle of the text. */}
      <TextInput
        caretHidden
        keyboardType="numeric"
        {...input}
        ref={field}
        value={text}
        onChangeText={change}
        style={[StyleSheet.absoluteFill, styles.field]}
      />
    </Pressable>
  );
}
MaskedInputView.displayName = 'MaskedInput';

export const MaskedInput = asBaseComponent(MaskedInputView);

// iPhones zoom in on fields with a smaller font, even on invisible ones.
const styles = StyleSheet.create({ field: { opacity: 0, pointerEvents: 'none', fontSize: 16 } });
