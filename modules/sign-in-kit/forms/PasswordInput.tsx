/*
 * Masks a password until its eye button is pressed. The caller's props can replace `autoComplete`,
 * but not the masking or the button, which come after them. Must be rendered inside
 * `SignInToolsContext`, which supplies the texts.
 */
import { Assets, TextField, type TextFieldProps } from '@vop/ui-lib';
import { useState } from 'react';
import { useSignInTools } from '../signInTools.ts';
import { formStyles } from './FormPage.tsx';

/** A password field with a button that reveals the password. */
export function PasswordInput(props: TextFieldProps) {
  const { i18n } = useSignInTools();
  const [isHidden, setIsHidden] = useState(true);
  const { visible, invisible } = Assets.icons.general;
  // The label names what a press will do, not the current state.
  const eye = isHidden
    ? { iconSource: visible, accessibilityLabel: i18n('PASSWORD_ICON_SHOW_ACCESSIBILITY_LABEL') }
    : { iconSource: invisible, accessibilityLabel: i18n('PASSWORD_ICON_HIDE_ACCESSIBILITY_LABEL') };
  // The button depends on `props.value`, so it appears only if the parent passes the current text.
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
