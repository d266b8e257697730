import { type ReactNode, type Ref, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, TextInput, type TextInputProps, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { useHandle } from '../foundation/useHandle.ts';

export interface MaskedInputHandle {
  focus(): void;
}

export interface MaskedInputProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<MaskedInputHandle>;
  /** Makes what is held, and reported, out of what was typed. */
  transform(text: string): string;
  /** Draws the held text. */
  renderText(text: string): ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A hidden field over a text that is drawn another way than it is typed. */
function MaskedInputView(props: MaskedInputProps) {
  const { ref, value, defaultValue = '', onChangeText, transform, renderText, containerStyle, ...input } = props;
  const field = useRef<TextInput>(null);
  const [typed, setTyped] = useState(defaultValue);
  const text = value ?? typed;
  const focus = () => field.current?.focus();
  useHandle(ref, { focus });

  function change(next: string) {
    const held = transform(next);
    setTyped(held);
    onChangeText?.(held);
  }

  return (
    <Pressable tabIndex={-1} onPress={focus} style={containerStyle}>
      {renderText(text)}
      {/* Out of reach of presses, which would put the caret into the middle of the text. */}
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

// An iPhone zooms in on fields with smaller letters, also on those that nobody sees.
const styles = StyleSheet.create({ field: { opacity: 0, pointerEvents: 'none', fontSize: 16 } });
