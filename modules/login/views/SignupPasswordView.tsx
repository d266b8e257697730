/*
 * Lets a new user choose a password and creates the account. signUp stops at the first problem
 * that findError reports, and otherwise submits through useEmailSignIn, which handles captchas,
 * confirmation and connecting to a business. Failures it can't continue from come to
 * showSignupError, which either sends the user back with an error about the address or shows an
 * alert. Both passwords live in this component, so they are still there after a captcha.
 */
import { Keyboard } from '@vop/platform';
import {
  ConnectivityErrorType,
  ErrorCodes,
  FormButton,
  FormPage,
  MIN_PASSWORD_LENGTH,
  PasswordInput,
  PxWebView,
} from '@vop/sign-in-kit';
import type { TextFieldHandle } from '@vop/ui-lib';
import { useRef, useState } from 'react';
import { loginAnalytics } from '../bi.ts';
import { CaptchaModal } from '../CaptchaModal.tsx';
import { LoginScreenFrame } from '../LoginScreenFrame.tsx';
import { useConfirmationChecks, usePasswordChecks } from '../lateChecks.ts';
import { LoginViews, type ViewProps } from '../loginViews.ts';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';
import { alertInfoForErrorCode, showAlert } from '../tools.ts';
import { useEmailSignIn } from '../useEmailSignIn.ts';

const { i18n } = loginI18n;

/**
 * The name matches the {{length}} placeholder, so the shorthand { length } fills it.
 */
const length = MIN_PASSWORD_LENGTH;

interface InputError {
  title: string;
  message: string;
  field: 'password' | 'confirmation';
}

/** Returns the error that prevents submitting the passwords. */
function findError(password: string, confirmation: string): InputError | undefined {
  // Nothing is trimmed for the later checks or the request, so spaces around a password count
  // towards its length.
  if (!password.trim()) {
    return { field: 'password', title: i18n('MISSING_PASSWORD'), message: i18n('ADD_YOUR_PASSWORD') };
  }
  // Compared before the length, so 'ab' and 'ac' are reported as different, not as too short.
  if (password !== confirmation) {
    return { field: 'confirmation', title: i18n('PASSWORDS_ALERT_TITLE'), message: i18n('PASSWORDS_ALERT_TEXT') };
  }
  if (password.length < length) {
    return { field: 'password', title: i18n('INCORRECT_PASSWORD'), message: i18n('PASSWORD_TOO_SHORT', { length }) };
  }
}

/** Creates an account for a new address. */
export function SignupPasswordView(props: ViewProps) {
  const { passProps, changeView } = props;
  const { email, popToView } = passProps;
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const { submit, isBusy, isCaptchaShown, onCaptchaResponse } = useEmailSignIn(props, ConnectivityErrorType.SIGNUP);
  const passwordInput = useRef<TextFieldHandle>(null);
  const confirmationInput = useRef<TextFieldHandle>(null);

  function showSignupError(errorCode?: number) {
    // For either code, the address is reported as already in use, and the view in popToView gets
    // that text as its error.
    if (errorCode === ErrorCodes.PASSWORD_REQUIRED || errorCode === ErrorCodes.INVALID_EMAIL) {
      changeView(popToView, { email, error: i18n('EMAIL_IN_USE') });
      return;
    }
    // Uses the same minimum as findError; without the option, the length for the text would be 4.
    const { title, message } = alertInfoForErrorCode(errorCode, { minPasswordSix: true });
    showAlert(title, message, () => passwordInput.current?.focus());
  }

  const signUp = () => {
    // The keyboard's go key calls this too, so blocking the button alone wouldn't prevent a second
    // request.
    if (isBusy) return;
    const error = findError(password, confirmation);
    if (error) {
      const input = error.field === 'password' ? passwordInput : confirmationInput;
      showAlert(error.title, error.message, () => input.current?.focus());
      return;
    }
    loginAnalytics.logLoginButtonPressed({ context: 'signup' });
    // The fields' submitBehavior keeps the focus on submit, so the keyboard has to be closed here.
    Keyboard.dismiss();
    void submit('signup', password, showSignupError);
  };

  const field = { autoComplete: 'new-password', editable: !isBusy, submitBehavior: 'submit' } as const;
  const passwordChecks = usePasswordChecks(length);
  const confirmationChecks = useConfirmationChecks(password);
  // Has to stay below the hooks: React needs them called in the same order on every render, with
  // or without the captcha.
  if (isCaptchaShown) return <CaptchaModal onCaptchaResponse={onCaptchaResponse} />;
  return (
    <LoginScreenFrame
      testID={loginTestIds.SIGNUP_PASSWORD_VIEW}
      onBackPressed={() => changeView(LoginViews.CONTINUE_WITH_EMAIL, { email })}
    >
      <FormPage title={i18n('CREATE_YOUR_PASSWORD')} titleTestID={loginTestIds.SIGNUP_HEADER} username={email}>
        <PasswordInput
          {...field}
          {...passwordChecks}
          ref={passwordInput}
          testID={loginTestIds.PASSWORD_INPUT}
          value={password}
          placeholder={i18n('PASSWORD_PLACEHOLDER')}
          autoFocus
          returnKeyType="next"
          onChangeText={setPassword}
          onSubmitEditing={() => confirmationInput.current?.focus()}
        />
        <PasswordInput
          {...field}
          {...confirmationChecks}
          ref={confirmationInput}
          testID={loginTestIds.PASSWORD_CONFIRM_INPUT}
          value={confirmation}
          placeholder={i18n('RE_ENTER_PASSWORD')}
          returnKeyType="go"
          onChangeText={setConfirmation}
          onSubmitEditing={signUp}
        />
        <FormButton testID={loginTestIds.SIGNUP_BUTTON} label={i18n('SIGNUP')} showSpinner={isBusy} onPress={signUp} />
      </FormPage>
      <PxWebView />
    </LoginScreenFrame>
  );
}
