import { useId, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ThemeProps } from '../../foundation/ThemeManager.ts';
import { Colors } from '../../foundation/tokens.ts';
import type { ImageProps, ImageSource } from '../Image.tsx';
import { type Checks, firstFailure, isRequired, requiredPlaceholder } from './checks.ts';

type FieldState = 'default' | 'focus' | 'error' | 'disabled';
/** One colour, or one for each state. */
export type StateColor = string | { [state in FieldState]?: string | null } | null;

/** What all fields have in common, whatever they hold. */
export interface FieldProps extends ThemeProps, Checks {
  placeholder?: string;
  /** The placeholder moves above the text, once there is some or, with `floatOnFocus`, on focus. */
  floatingPlaceholder?: boolean;
  floatOnFocus?: boolean;
  /** Text above the field; not drawn with `floatingPlaceholder`. */
  title?: string | boolean;
  titleStyle?: StyleProp<TextStyle>;
  helperText?: string;
  /** Takes the helper text's place. */
  error?: string | boolean;
  /** Puts the field's own messages above the text. */
  useTopErrors?: boolean;
  /** False hides the messages of the field's own checks. */
  enableErrors?: boolean;
  /** Marks the placeholder, if the field is required. */
  markRequired?: boolean;
  editable?: boolean;
  color?: StateColor;
  placeholderTextColor?: StateColor;
  underlineColor?: StateColor;
  titleColor?: StateColor;
  floatingPlaceholderColor?: StateColor;
  rightIconSource?: ImageSource;
  rightIconStyle?: ImageProps['style'];
  centered?: boolean;
  /** An outlined pill in place of the underline. */
  rounded?: boolean;
  hideUnderline?: boolean;
  accessibilityLabel?: string;
  /** How the text looks. */
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

const accent = (): Record<FieldState, string> => ({
  default: Colors.grey30,
  focus: Colors.primary,
  error: Colors.red30,
  disabled: Colors.grey40,
});

/** What a field says and shows at the moment; `FieldFrame` draws it. */
export function useField(props: FieldProps, text: string, isFocused = false) {
  const { placeholder = '', floatingPlaceholder, title, error, useTopErrors, enableErrors = true } = props;
  const id = useId();
  const [hasFailed, setFailed] = useState(false);

  // It goes as soon as the text is right, not when it is next checked.
  const own = enableErrors && hasFailed ? firstFailure(text, props)?.message : undefined;
  const topMessage = useTopErrors ? own : undefined;
  const bottomMessage = (typeof error === 'string' && error) || (useTopErrors ? undefined : own);
  const isEditable = props.editable ?? true;
  const hasError = Boolean(topMessage || bottomMessage);
  const state: FieldState = !isEditable ? 'disabled' : hasError ? 'error' : isFocused ? 'focus' : 'default';

  const colorIn = (colors: StateColor | undefined, fallback: { [state in FieldState]?: string }) =>
    (colors && typeof colors === 'object' ? (colors[state] ?? colors.default) : colors) ??
    fallback[state] ??
    fallback.default;
  const heading = floatingPlaceholder || typeof title !== 'string' ? '' : title;
  const messageIds = [topMessage && `${id}-top`, (bottomMessage || props.helperText) && id].filter(Boolean);

  return {
    id,
    heading,
    topMessage,
    bottomMessage,
    /** The placeholder, with a mark if the field is required. */
    hint: requiredPlaceholder(placeholder, props.markRequired && isRequired(props)),
    /** Whether the placeholder has made room for the text. */
    floats: text !== '' || Boolean(props.floatOnFocus && isFocused && isEditable),
    colors: {
      text: colorIn(props.color, { default: Colors.grey10, disabled: Colors.grey40 }),
      hint: colorIn(props.placeholderTextColor, { default: Colors.grey30 }),
      floatingHint: colorIn(props.floatingPlaceholderColor, accent()),
      title: colorIn(props.titleColor, accent()),
      line: colorIn(props.underlineColor, { ...accent(), default: Colors.grey50 }),
    },
    /** For the element that takes the focus. */
    accessibility: {
      accessibilityLabel: props.accessibilityLabel ?? (placeholder || heading || undefined),
      'aria-invalid': hasError || undefined,
      'aria-describedby': messageIds.join(' ') || undefined,
      'aria-required': isRequired(props) || undefined,
    },
    /** Runs the checks and shows the message of the first that fails. */
    check(candidate = text) {
      const isRight = !firstFailure(candidate, props);
      setFailed(!isRight);
      return isRight;
    },
  };
}

export type Field = ReturnType<typeof useField>;
