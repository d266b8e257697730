/*
 * Wraps the library's text field for passwords, with an eye button that switches between hidden
 * and readable text.
 */
import { Assets, TextField, type TextFieldProps } from '@vop/ui-lib';
import { useState } from 'react';
import { authI18n } from '../../strings/index.ts';
import { formStyles } from './FormPage.tsx';

const { i18n } = authI18n;

/** A password field whose text can be shown. */
export function PasswordInput(props: TextFieldProps) {
  const [isHidden, setIsHidden] = useState(true);
  // The icon and its label describe what a press will do, so hidden text gets the "show" pair.
  const eye = isHidden
    ? { iconSource: Assets.icons.general.visible, accessibilityLabel: i18n('PASSWORD_ICON_SHOW_ACCESSIBILITY_LABEL') }
    : {
        iconSource: Assets.icons.general.invisible,
        accessibilityLabel: i18n('PASSWORD_ICON_HIDE_ACCESSIBILITY_LABEL'),
      };
  // Props placed before the spread are defaults a caller can replace, such as `autoComplete`;
  // those after it win over the caller's. An empty field has no eye button.
  return (
    <TextField
      autoComplete="current-password"
      {...props}
      containerStyle={[formStyles.field, props.containerStyle]}
      floatingPlaceholder
      textContentType="password"
      autoCapitalize="none"
      autoCorrect={false}
      spellCheck={false}
      secureTextEntry={isHidden}
      rightButtonProps={props.value ? { ...eye, onPress: () => setIsHidden(!isHidden) } : undefined}
    />
  );
}
