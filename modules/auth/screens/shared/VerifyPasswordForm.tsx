/*
 * Renders the password step of a login by filling the kit's `PasswordForm` with texts, test IDs
 * and a link for forgotten passwords. The password, error and busy state belong to the calling
 * screen, which also does the submitting. Only the opening of the forgotten-password modal is
 * handled here.
 */
import { showModal } from '@vop/platform';
import { type FormPageProps, inBackground, PasswordForm } from '@vop/sign-in-kit';
import { BiLogger } from '../../bi.ts';
import { ScreenNames } from '../../screenNames.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';
import type { ForgotPasswordParams } from '../ForgotPasswordScreen/ForgotPasswordScreen.tsx';

const { i18n } = authI18n;

interface VerifyPasswordFormProps extends Omit<FormPageProps, 'children'> {
  password: string;
  onChangePassword(password: string): void;
  placeholder?: string;
  /** Shown under the field. */
  error?: string;
  isBusy: boolean;
  onSubmit(): void;
  /** Passed to the screen for forgotten passwords. */
  account: ForgotPasswordParams;
}

/** For screens that log in to an existing account. Adds a link for forgotten passwords. */
export function VerifyPasswordForm(props: VerifyPasswordFormProps) {
  // What is left in `form` are the page's own props and `onSubmit`, which go to `PasswordForm`
  // unchanged.
  const { password, onChangePassword, placeholder, error, isBusy, account, ...form } = props;

  const openForgotPassword = () => {
    BiLogger.logForgotPasswordPressed({ origin: 'login screen' });
    inBackground(() => showModal(ScreenNames.FORGOT_PASSWORD, account));
  };

  // The button appears once the password isn't empty; a single space is enough, as nothing is
  // trimmed. While busy, the field and the link are locked too, so the password can't change
  // during the request.
  return (
    <PasswordForm
      {...form}
      username={account.email}
      input={{
        testID: testIDs.VERIFY_PASSWORD_INPUT,
        value: password,
        placeholder,
        helperText: i18n('PASSWORD'),
        error,
        editable: !isBusy,
        onChangeText: onChangePassword,
      }}
      button={{
        testID: testIDs.LOGIN_BUTTON,
        label: i18n('VERIFY_PASSWORD_MAIN_CTA'),
        visible: password !== '',
        showSpinner: isBusy,
      }}
      link={{
        testID: testIDs.FORGOT_PASSWORD_BUTTON,
        label: i18n('VERIFY_PASSWORD_FORGOT_PASSWORD'),
        disabled: isBusy,
        onPress: openForgotPassword,
      }}
    />
  );
}
