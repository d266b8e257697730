/*
 * A text field preset for email addresses; the caller's props come last, so they replace any
 * preset, including the style that reserves space for messages.
 */
import { TextField, type TextFieldProps } from '@vop/ui-lib';
import { formStyles } from './FormPage.tsx';

export function EmailInput(props: TextFieldProps) {
  return (
    <TextField
      keyboardType="email-address"
      autoComplete="email"
      autoFocus
      floatingPlaceholder
      containerStyle={formStyles.field}
      autoCorrect={false}
      autoCapitalize="none"
      returnKeyType="next"
      submitBehavior="submit"
      {...props}
    />
  );
}
