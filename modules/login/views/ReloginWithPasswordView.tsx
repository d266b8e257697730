/*
 * Asks for the password of an existing account during a social login and hands it to
 * passwordCallback, whose answer decides the outcome. That answer comes back through useSubmit,
 * and only a failure is handled here; the view does nothing itself after a success.
 */
import { ConnectivityErrorType, LoginType, useSubmit } from '@vop/sign-in-kit';
import type { TextFieldHandle } from '@vop/ui-lib';
import { useRef, useState } from 'react';
import { loginAnalytics } from '../bi.ts';
import { LoginScreenFrame } from '../LoginScreenFrame.tsx';
import { LoginViews, type ViewProps } from '../loginViews.ts';
import { PasswordVerification } from '../PasswordVerification.tsx';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';
import { showAlert, showErrorAlert } from '../tools.ts';

const { i18n } = loginI18n;

/** Asks for the password of the existing account that has the same address as the user's social account. */
export function ReloginWithPasswordView({ passProps, changeView, requireConnectivity }: ViewProps) {
  const { email = '', loginType = LoginType.EMAIL, passwordCallback, popToView } = passProps;
  const [password, setPassword] = useState('');
  const input = useRef<TextFieldHandle>(null);
  const focusInput = () => input.current?.focus();
  const { submit, isBusy } = useSubmit(requireConnectivity, ConnectivityErrorType.LOGIN);

  const logIn = () => {
    // Only tests for blank input: '   ' is refused, but ' abc ' is sent with its spaces.
    if (!password.trim()) {
      showAlert(i18n('MISSING_PASSWORD'), i18n('ADD_YOUR_PASSWORD'), focusInput);
      return;
    }
    // A second press while the request runs is neither logged nor sent.
    if (isBusy) return;
    loginAnalytics.logReloginButtonPressed(loginType);
    void submit(
      async (signal) => passwordCallback?.(password, signal),
      (answer) => {
        // Without a passwordCallback, the answer is undefined and counts as a failure, so the
        // alert appears with no error code.
        if (!answer?.success) showErrorAlert(answer?.errorCode, 'OK', focusInput);
      },
    );
  };
  const openForgotPassword = () => {
    loginAnalytics.logForgotPasswordClicked('first social login');
    // passwordCallback and loginType go along because this view depends on them: after a return
    // with only the address, each login would end in the error alert.
    const account = { email, loginType, passwordCallback };
    changeView(LoginViews.LOGIN_FORGOT_PASSWORD, account, LoginViews.LOGIN_RELOGIN_WITH_PASSWORD);
  };

  return (
    <LoginScreenFrame testID={loginTestIds.RELOGIN_WITH_PASSWORD} onBackPressed={() => changeView(popToView)}>
      <PasswordVerification
        title={i18n('ACCOUNT_EXISTS')}
        subtitle={i18n('SAME_EMAIL', { email })}
        placeholder={i18n('ENTER_VOP_PASSWORD')}
        buttonLabel={i18n('LOGIN')}
        username={email}
        password={password}
        onChangePassword={setPassword}
        inputRef={input}
        isBusy={isBusy}
        onSubmit={logIn}
        // The same in every language.
        link={{ label: 'Forgot Password?', onPress: openForgotPassword }}
      />
    </LoginScreenFrame>
  );
}
