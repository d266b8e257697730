import { useId, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ThemeProps } from '../../foundation/ThemeManager.ts';
import { Colors } from '../../foundation/tokens.ts';
import type { ImageProps, ImageSource } from '../Image.tsx';
import { type Checks, firstFailure, isRequired, requiredPlaceholder } from './checks.ts';

type FieldState = 'default' | 'focus' | 'error' | 'disabled';
/** One color, or one for each state. */
export type StateColor = string | { [state in FieldState]?: string | null } | null;

/** Props that all kinds of fields share. */
export interface FieldProps extends ThemeProps, Checks {
  placeholder?: string;
  /** Moves the placeholder up as soon as there is text or, with `floatOnFocus`, on focus. */
  floatingPlaceholder?: boolean;
  floatOnFocus?: boolean;
  /** Text above the field. Not shown with `floatingPlaceholder`. */
  title?: string | boolean;
  titleStyle?: StyleProp<TextStyle>;
  helperText?: string;
  /** Replaces the helper text. */
  error?: string | boolean;
  /** Shows the field's own validation messages above the text. */
  useTopErrors?: boolean;
  /** Pass false to hide the field's own validation messages. */
  enableErrors?: boolean;
  /** Adds an asterisk to the placeholder of required fields. */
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
  /** Draws an outlined pill instead of the underline. */
  rounded?: boolean;
  hideUnderline?: boolean;
  accessibilityLabel?: string;
  /** The style of the text. */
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

/** The field's current state, to be rendered by `FieldFrame`. */
export function useField(props: FieldProps, text: string, isFocused = false) {
  const { placeholder = '', floatingPlaceholder, title, error, useTopErrors, enableErrors = true } = props;
  const id = useId();
  const [hasFailed, setFailed] = useState(false);

  // The message disappears as soon as the text is valid, not on the next validation.
  const ownMessage = enableErrors && hasFailed ? firstFailure(text, props)?.message : undefined;
  const topMessage = useTopErrors ? ownMessage : undefined;
  const bottomMessage = (typeof error === 'string' && error) || (useTopErrors ? undefined : ownMessage);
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
    /** The placeholder, with an asterisk if the field is required. */
    hint: requiredPlaceholder(placeholder, props.markRequired && isRequired(props)),
    /** Whether the placeholder is above the text. */
    floats: text !== '' || Boolean(props.floatOnFocus && isFocused && isEditable),
    colors: {
      text: colorIn(props.color, { default: Colors.grey10, disabled: Colors.grey40 }),
      hint: colorIn(props.placeholderTextColor, { default: Colors.grey30 }),
      floatingHint: colorIn(props.floatingPlaceholderColor, accent()),
      title: colorIn(props.titleColor, accent()),
      line: colorIn(props.underlineColor, { ...accent(), default: Colors.grey50 }),
    },
    /** Props for the element that can have the focus. */
    accessibility: {
      accessibilityLabel: props.accessibilityLabel ?? (placeholder || heading || undefined),
      'aria-invalid': hasError || undefined,
      'aria-describedby': messageIds.join(' ') || undefined,
      'aria-required': isRequired(props) || undefined,
    },
    /** Validates the text and shows the first error, if there is one. */
    check(candidate = text) {
      const isValid = !firstFailure(candidate, props);
      setFailed(!isValid);
      return isValid;
    },
  };
}

export type Field = ReturnType<typeof useField>;
