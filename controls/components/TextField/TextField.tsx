/*
 * Renders an editable text field, on one line or growing with its text. The text and the focus
 * live here; useField derives messages, colors and accessibility props from them on each render,
 * and FieldFrame draws what surrounds the input. Typing and clearing both go through one change
 * function, which stores the text, validates it if asked to and then tells the caller. Leaving the
 * field validates it too, before the caller's onBlur runs.
 */
import { type Ref, useRef, useState } from 'react';
import { type TextInputProps as NativeProps, StyleSheet, TextInput } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { flattenFieldText } from '../../foundation/flattenFieldText.ts';
import { focusOnPress, keepFieldFocused } from '../../foundation/keyboard.ts';
import { resolveModifiers, type WithModifiers } from '../../foundation/modifiers.ts';
import { useChosenValue } from '../../foundation/useChosenValue.ts';
import { useHandle } from '../../foundation/useHandle.ts';
import { Image, type ImageProps, type ImageSource } from '../Image.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity.tsx';
import { FieldFrame } from './FieldFrame.tsx';
import { GrowingInput } from './GrowingInput.tsx';
import { type FieldProps, useField } from './useField.ts';

export interface TextFieldHandle {
  focus(): void;
  blur(): void;
  clear(): void;
  isFocused(): boolean;
  /** Validates the text and shows the error, if there is one. */
  validate(): boolean;
}

/**
 * Native props that FieldProps also declares are left out first, so that its types replace them.
 * The placeholder color, for example, can then differ between states.
 */
export type TextFieldProps = WithModifiers<
  Omit<NativeProps, keyof FieldProps> &
    FieldProps & {
      ref?: Ref<TextFieldHandle>;
      validateOnChange?: boolean;
      rightButtonProps?: Omit<TouchableOpacityProps, 'style'> & {
        iconSource?: ImageSource;
        iconColor?: string | null;
        style?: ImageProps['style'];
      };
      /** Only used by theme presets, like `mainInput`. */
      prominent?: boolean;
      mainInput?: boolean;
    }
>;

/**
 * The caller's props come after keepFieldFocused and can override it. The style goes to the icon,
 * not to the touchable around it.
 */
function RightButton({ iconSource, iconColor, style, ...touchable }: NonNullable<TextFieldProps['rightButtonProps']>) {
  return (
    <TouchableOpacity accessibilityRole="button" {...keepFieldFocused} {...touchable}>
      <Image source={iconSource} tintColor={iconColor} style={style} />
    </TouchableOpacity>
  );
}

/** With `multiline`, the field grows with its text. */
function TextFieldView(props: TextFieldProps) {
  const given = resolveModifiers(props);
  const { ref, value, defaultValue, validateOnChange, rightButtonProps, multiline, numberOfLines } = given.rest;
  // An explicit submitBehavior wins over blurOnSubmit. Otherwise false becomes "submit", which
  // keeps the focus, and true or nothing leaves the platform's default.
  const { editable = true, blurOnSubmit, submitBehavior = blurOnSubmit === false ? 'submit' : undefined } = given.rest;
  const { testID, onChangeText, onFocus, onBlur } = given.rest;
  const input = useRef<TextInput>(null);
  // Forms may pass null for an empty field.
  const [text = '', setText] = useChosenValue(value ?? undefined, defaultValue);
  const [isFocused, setFocused] = useState(false);
  const field = useField(given.rest, text, isFocused);

  function change(next: string) {
    setText(next);
    if (validateOnChange) field.check(next);
    onChangeText?.(next);
  }

  useHandle(ref, {
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    clear: () => change(''),
    isFocused: () => input.current?.isFocused() ?? false,
    // Checks the text of the latest render and returns whether it is valid, so a form can call
    // this before it submits.
    validate: () => field.check(),
  });

  // The caller's props come first, so that the values below win. The default value is removed
  // because the input always gets a value, and React doesn't want both.
  const inputProps: NativeProps = {
    ...(given.rest as NativeProps),
    ...field.accessibility,
    defaultValue: undefined,
    placeholder: props.floatingPlaceholder ? undefined : field.hint,
    placeholderTextColor: field.colors.hint,
    editable,
    tabIndex: editable ? undefined : -1,
    submitBehavior,
    testID,
    onChangeText: change,
    onFocus(event) {
      setFocused(true);
      onFocus?.(event);
    },
    // Validates on each blur, whether or not validateOnChange is set. This is what first shows an
    // error in a field that the user has merely tabbed through.
    onBlur(event) {
      setFocused(false);
      field.check();
      onBlur?.(event);
    },
  };
  return (
    <FieldFrame
      field={field}
      given={given}
      button={
        rightButtonProps?.iconSource !== undefined && (
          <RightButton {...rightButtonProps} testID={testID && `${testID}.rightButton`} />
        )
      }
      {...(editable && focusOnPress(input))}
    >
      {(textStyle) => {
        // Later styles win: the caller's style can override the state's text color, which in turn
        // overrides the frame's style.
        const style = flattenFieldText([styles.input, textStyle, { color: field.colors.text }, props.style]);
        return multiline ? (
          <GrowingInput {...inputProps} ref={input} value={text} numberOfLines={numberOfLines} style={style} />
        ) : (
          <TextInput {...inputProps} ref={input} value={text} style={style} />
        );
      }}
    </FieldFrame>
  );
}
TextFieldView.displayName = 'TextField';

export const TextField = asBaseComponent(TextFieldView);

const styles = StyleSheet.create({
  // No outline: the underline and the label show the focus.
  input: { padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
});
