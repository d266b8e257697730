/*
 * Collects the email address, asks the server what kind of account it has and routes to sign-up, a
 * login link or a password. onNext checks the address locally, submit runs checkStatus with the
 * connectivity check, and openNextView gets the answer. The address and profilePrivacyStatus
 * travel on in the next view's props.
 */
import {
  ConnectivityErrorType,
  EmailInput,
  EmailStatus,
  type EmailStatusResult,
  FormButton,
  FormPage,
  isLoginResendMagicLinkEnabled,
  PxWebView,
  useSubmit,
} from '@vop/sign-in-kit';
import { isEmail, type TextFieldHandle } from '@vop/ui-lib';
import { useRef, useState } from 'react';
import { loginAnalytics } from '../bi.ts';
import { LoginScreenFrame } from '../LoginScreenFrame.tsx';
import { useEmailChecks } from '../lateChecks.ts';
import { LoginViews, type ViewProps } from '../loginViews.ts';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';
import { showErrorAlert } from '../tools.ts';
import { usersServerApi } from '../usersServer.ts';

const { i18n } = loginI18n;

/** Asks for the email address, and opens the next view depending on its account. */
export function ContinueWithEmailView({ passProps, inviteInfo, changeView, requireConnectivity }: ViewProps) {
  const { popToView, profilePrivacyStatus } = passProps;
  const [email, setEmail] = useState(passProps.email ?? '');
  // A view that sends the user back can pass an error about the address, which stays until the
  // text changes.
  const [error, setError] = useState(passProps.error);
  const { submit, isBusy } = useSubmit(requireConnectivity, ConnectivityErrorType.LOGIN);
  const input = useRef<TextFieldHandle>(null);
  const checks = useEmailChecks((text) => {
    setError(undefined);
    setEmail(text);
  });

  function checkStatus() {
    const msid = inviteInfo?.metaSiteId;
    const request = { endpoint: '/auth/status', requestType: 'check email Status', msid };
    return loginAnalytics.reportRequest(request, () => usersServerApi.getEmailStatus(email, msid));
  }

  function openNextView({ success, errorCode, status, hasPassword, userId }: EmailStatusResult) {
    // The field is locked while the request runs, so this is the address that was checked.
    const next = { profilePrivacyStatus, email };
    if (!success) {
      showErrorAlert(errorCode, 'OK', () => input.current?.focus());
    } else if (status === EmailStatus.NO_VOP_NO_SITE_MEMBER) {
      changeView(LoginViews.LOGIN_SIGNUP_PASSWORD, next);
    } else if (status === EmailStatus.ONLY_VOP_USER && !hasPassword && isLoginResendMagicLinkEnabled()) {
      // Needs all three conditions: an account without a password still goes on to the password
      // view if login links are disabled.
      loginAnalytics.logMagicLinkLoginAttemptNoPassword();
      changeView(LoginViews.MAGIC_LINK_SEND_VIEW, { ...next, userId });
    } else {
      // The status tells LoginView whether to ask for the site's password or the account's.
      changeView(LoginViews.LOGIN_SIGNIN, { ...next, emailStatus: status });
    }
  }

  const onNext = () => {
    input.current?.validate();
    // The keyboard's submit key also runs onNext, and the button's disabled state doesn't stop it,
    // so this check keeps a malformed address from reaching the server.
    if (!isEmail(email)) {
      input.current?.blur();
      loginAnalytics.reportInvalidField('email');
      return;
    }
    loginAnalytics.reportLoginFlowButtonPressed('Continue_with_email_screen');
    void submit(checkStatus, openNextView);
  };

  return (
    <LoginScreenFrame testID={loginTestIds.CONTINUE_WITH_EMAIL_VIEW} onBackPressed={() => changeView(popToView)}>
      <FormPage title={i18n('CONTINUE_WITH_EMAIL_HEADER')} titleTestID={loginTestIds.CONTINUE_WITH_EMAIL_HEADER}>
        <EmailInput
          {...checks}
          ref={input}
          testID={loginTestIds.EMAIL_INPUT}
          value={email}
          error={error}
          placeholder={i18n('EMAIL_PLACEHOLDER')}
          editable={!isBusy}
          onSubmitEditing={onNext}
        />
        <FormButton
          testID={loginTestIds.NEXT_BUTTON}
          label={i18n('NEXT_BUTTON')}
          disabled={!email}
          showSpinner={isBusy}
          onPress={onNext}
        />
      </FormPage>
      <PxWebView />
    </LoginScreenFrame>
  );
}
