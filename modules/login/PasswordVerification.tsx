/*
 * Lays out a password page whose text and busy state belong to the caller. It adds the length
 * check, test IDs and a default placeholder, and passes the rest of its props on to
 * `PasswordForm`.
 */
import { type ExtendedButtonProps, type FormPageProps, PasswordForm } from '@vop/sign-in-kit';
import type { TextFieldHandle } from '@vop/ui-lib';
import type { Ref } from 'react';
import { usePasswordChecks } from './lateChecks.ts';
import { loginI18n } from './strings/index.ts';
import { loginTestIds } from './testIDs.ts';
import { MIN_EXISTING_PASSWORD_LENGTH } from './tools.ts';

const { i18n } = loginI18n;

interface PasswordVerificationProps extends Omit<FormPageProps, 'children'> {
  buttonLabel: string;
  placeholder?: string;
  password: string;
  onChangePassword(password: string): void;
  inputRef: Ref<TextFieldHandle>;
  /**
   * While true, the input and the link are disabled and the button shows a spinner, so the
   * password can't change during a request.
   */
  isBusy: boolean;
  onSubmit(): void;
  /** A link for forgotten passwords. */
  link?: ExtendedButtonProps;
}

/** Asks for the password of an account or a membership. */
export function PasswordVerification(props: PasswordVerificationProps) {
  // `form` keeps what isn't named here, including `onSubmit`. It is spread after the title's test
  // ID, so a caller can replace that ID.
  const { buttonLabel, placeholder, password, onChangePassword, inputRef, isBusy, link, ...form } = props;
  return (
    <PasswordForm
      titleTestID={loginTestIds.PASSWORD_VERIFICATION_HEADER}
      {...form}
      input={{
        ...usePasswordChecks(MIN_EXISTING_PASSWORD_LENGTH),
        ref: inputRef,
        testID: loginTestIds.PASSWORD_INPUT,
        value: password,
        placeholder: placeholder ?? i18n('PASSWORD_PLACEHOLDER'),
        editable: !isBusy,
        onChangeText: onChangePassword,
      }}
      button={{ testID: loginTestIds.LOGIN_BUTTON, label: buttonLabel, showSpinner: isBusy }}
      link={link && { ...link, disabled: isBusy }}
    />
  );
}
