/*
 * Signs in with the password of an existing account or site membership. The invite and the email
 * status decide which of the two is asked for, and with it the title and the forgotten-password
 * view. useEmailSignIn sends the request and opens any further step, so this view only shows the
 * remaining errors. While a captcha is required, the modal takes the form's place, but the state
 * stays in this component.
 */
import { ConnectivityErrorType, EmailStatus, inBackground, PxWebView } from '@vop/sign-in-kit';
import type { TextFieldHandle } from '@vop/ui-lib';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { loginActions } from '../actions.ts';
import { loginAnalytics } from '../bi.ts';
import { CaptchaModal } from '../CaptchaModal.tsx';
import { LoginScreenFrame } from '../LoginScreenFrame.tsx';
import { LoginViews, type ViewProps } from '../loginViews.ts';
import { PasswordVerification } from '../PasswordVerification.tsx';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';
import { showErrorAlert } from '../tools.ts';
import { useEmailSignIn } from '../useEmailSignIn.ts';

const { i18n } = loginI18n;

/** Asks for the password of the address from the previous view. */
export function LoginView(props: ViewProps) {
  const { passProps, inviteInfo, warnedEmails, changeView } = props;
  const { email = '', emailStatus } = passProps;
  const siteMembersInstanceId = inviteInfo?.joinInformation?.siteMembersInstanceId;
  // Both are needed: with an invite but ONLY_VOP_USER, the view asks for the Vop password. The
  // constant also narrows inviteInfo for TypeScript, which is why openForgotPassword can read
  // metaSiteId without a check.
  const isSiteMember = inviteInfo !== undefined && emailStatus === EmailStatus.ONLY_SITE_MEMBER;
  const [password, setPassword] = useState('');
  const input = useRef<TextFieldHandle>(null);
  const { submit, isBusy, isCaptchaShown, onCaptchaResponse } = useEmailSignIn(props, ConnectivityErrorType.LOGIN);

  const warnSiteMember = useEffectEvent(() => {
    if (!inviteInfo?.metaSiteId || warnedEmails.has(email)) return;
    // Marked before the warning starts, and in a set that comes from props, so opening this view
    // again with the same address and set doesn't warn twice.
    warnedEmails.add(email);
    const member = { businessId: inviteInfo.metaSiteId, businessTitle: inviteInfo.title, email, emailStatus };
    inBackground(() =>
      loginActions.showAlreadySiteMemberWarningScreenIfNeeded({
        ...member,
        siteMemberInstanceId: siteMembersInstanceId,
      }),
    );
  });
  // Runs when the view opens; useEffectEvent lets it read the props without listing them as
  // dependencies.
  useEffect(() => {
    loginAnalytics.logLoginStarted();
    warnSiteMember();
  }, []);

  const logIn = () => {
    loginAnalytics.reportLoginFlowButtonPressed('Verify_vop_password_screen');
    void submit('sign-in', password, (errorCode) =>
      showErrorAlert(errorCode, 'TRY_AGAIN', () => input.current?.focus()),
    );
  };
  const openForgotPassword = () => {
    loginAnalytics.logForgotPasswordClicked('login screen');
    if (!isSiteMember) return changeView(LoginViews.LOGIN_FORGOT_PASSWORD, { email, emailStatus });
    changeView(LoginViews.LOGIN_FORGOT_SITE_PASSWORD, {
      email,
      emailStatus,
      metaSiteId: inviteInfo.metaSiteId,
      siteMemberInstanceId: siteMembersInstanceId,
    });
  };

  if (isCaptchaShown) {
    const onToken = (token?: string) => {
      // The password has to be typed again after a captcha, and the next submit sends it together
      // with the token.
      setPassword('');
      onCaptchaResponse(token);
    };
    return <CaptchaModal onCaptchaResponse={onToken} />;
  }
  return (
    <LoginScreenFrame
      testID={loginTestIds.LOGIN_VIEW}
      onBackPressed={() => changeView(LoginViews.CONTINUE_WITH_EMAIL, { email })}
    >
      <PasswordVerification
        title={
          isSiteMember
            ? i18n('VERIFY_CLUB_PASSWORD', { clubName: inviteInfo.title ?? '' })
            : i18n('VERIFY_VOP_PASSWORD')
        }
        buttonLabel={i18n('LOG_IN')}
        username={email}
        password={password}
        onChangePassword={setPassword}
        inputRef={input}
        isBusy={isBusy}
        onSubmit={logIn}
        link={{ label: i18n(isSiteMember ? 'FORGET_SITE_PASSWORD' : 'FORGET_PASSWORD'), onPress: openForgotPassword }}
      />
      <PxWebView />
    </LoginScreenFrame>
  );
}
