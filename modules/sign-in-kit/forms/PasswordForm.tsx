import type { TextFieldProps } from '@vop/ui-lib';
import { ExtendedButton, type ExtendedButtonProps } from './ExtendedButton.tsx';
import { FormButton } from './FormButton.tsx';
import { FormPage, type FormPageProps } from './FormPage.tsx';
import { PasswordInput } from './PasswordInput.tsx';

export interface PasswordFormProps extends Omit<FormPageProps, 'children'> {
  input: TextFieldProps;
  button: ExtendedButtonProps;
  /** For example, for forgotten passwords. */
  link?: ExtendedButtonProps;
  /** Also called for the keyboard's return key. */
  onSubmit(): void;
}

/** A page with a password field, the button that submits it, and optionally a link below. */
export function PasswordForm({ input, button, link, onSubmit, ...page }: PasswordFormProps) {
  return (
    <FormPage {...page}>
      <PasswordInput autoFocus returnKeyType="go" submitBehavior="submit" onSubmitEditing={onSubmit} {...input} />
      <FormButton {...button} onPress={onSubmit} />
      {link && <ExtendedButton link bodyBold primary size="large" {...link} />}
    </FormPage>
  );
}
