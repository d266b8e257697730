/*
 * Sends emails for resetting a password, either of an account or of a business's site, and then
 * says that the email is on its way. Both kinds go through `useMail`, whose `send` takes the step
 * that follows a success. The site views hand `passProps` on unchanged, so the address and ids are
 * still there for sending again. They can also run in a modal, where a `componentId` makes closing
 * dismiss the modal instead of changing the view.
 */
import { screens } from '@vop/platform';
import {
  AuthStateScreen,
  ConnectivityErrorType,
  EmailInput,
  FormButton,
  FormPage,
  inBackground,
  useMail,
} from '@vop/sign-in-kit';
import { isEmail, type TextFieldHandle } from '@vop/ui-lib';
import { useEffect, useRef, useState } from 'react';
import { loginActions } from '../actions.ts';
import { loginAnalytics } from '../bi.ts';
import { LoginScreenFrame } from '../LoginScreenFrame.tsx';
import { useEmailChecks } from '../lateChecks.ts';
import { LoginViews, type ViewProps } from '../loginViews.ts';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';
import { showErrorAlert } from '../tools.ts';

const { i18n } = loginI18n;

/**
 * Shared by both kinds of request, so a connection problem is reported in the same way for each.
 */
const type = ConnectivityErrorType.FORGOT_PASSWORD;

/** Sends an email for changing an account's password. */
export function ForgotPasswordView({ passProps, changeView, requireConnectivity }: ViewProps) {
  // `passProps.email` is just the starting value; a later change of it doesn't overwrite what the
  // user has typed.
  const [email, setEmail] = useState(passProps.email ?? '');
  const input = useRef<TextFieldHandle>(null);
  // Spread into the input before its other props, so `value` and the handlers written out there
  // take precedence.
  const checks = useEmailChecks(setEmail);
  const { send, isBusy } = useMail({
    requireConnectivity,
    type,
    request: () => loginActions.resetPassword(email),
    // The focus returns to the field once the alert is closed, so the address can be corrected
    // right away.
    onFailure: (errorCode) => showErrorAlert(errorCode, 'TRY_AGAIN', () => input.current?.focus()),
  });
  useEffect(() => loginAnalytics.logForgotPasswordScreenLoaded(), []);

  // Runs for the button and for the keyboard's submit key. If the address was edited, the success
  // view gets `{ email }` alone, without `popToView`, for which `views` names LOGIN_SIGNIN as the
  // default.
  const onSend = () => {
    // The other props only belong to the original address.
    const account = email === passProps.email ? passProps : { email };
    // An address that fails `isEmail` causes no request; the field just loses the focus.
    if (isEmail(email)) void send(() => changeView(LoginViews.LOGIN_FORGOT_PASSWORD_SUCCESS, account));
    else input.current?.blur();
  };
  // Keeps the original address, because the next view asks for its password without showing it.
  const goBack = () => changeView(passProps.popToView, passProps);

  return (
    <LoginScreenFrame testID={loginTestIds.FORGOT_PASSWORD_VIEW} onBackPressed={goBack}>
      <FormPage
        title={i18n('FORGOT_PASSWORD_TITLE')}
        titleTestID={loginTestIds.FORGOT_PASSWORD_HEADER}
        subtitle={i18n('FORGOT_PASSWORD_SUBTITLE')}
      >
        <EmailInput
          {...checks}
          ref={input}
          testID={loginTestIds.EMAIL_INPUT}
          value={email}
          placeholder={i18n('YOUR_EMAIL')}
          onSubmitEditing={onSend}
        />
        <FormButton testID={loginTestIds.SEND_BUTTON} label={i18n('SEND')} showSpinner={isBusy} onPress={onSend} />
      </FormPage>
    </LoginScreenFrame>
  );
}

export function ForgotPasswordSuccessView({ passProps, changeView }: ViewProps) {
  useEffect(() => loginAnalytics.logForgotPasswordSuccessScreenLoaded(), []);
  // The main button and the back control share this, so both lead to the same view with the same
  // data.
  const goBack = () => changeView(passProps.popToView, passProps);
  return (
    <LoginScreenFrame testID={loginTestIds.FORGOT_PASSWORD_SUCCESS_VIEW} onBackPressed={goBack}>
      <AuthStateScreen
        testID={loginTestIds.FORGOT_PASSWORD_SUCCESS_HEADER}
        isSent
        title={i18n('SENT_CHECK_EMAIL')}
        subtitle={i18n('GET_YOUR_RESET_LINK')}
        mainCta={{ label: i18n('EMAIL_SENT_CTA'), onPress: goBack }}
      />
    </LoginScreenFrame>
  );
}

/** Sends an email for changing the password for a business's site. */
const useSiteMail = ({ passProps, requireConnectivity }: ViewProps) =>
  useMail({
    requireConnectivity,
    type,
    // `metaSiteId` comes first and `businessId` stands in when it is null or undefined: with no
    // `metaSiteId` and a `businessId` of 'b1', the request is for 'b1'. No `onFailure` is given,
    // so a failure is left to `useMail`.
    request() {
      const { email = '', metaSiteId, businessId = '', siteMemberInstanceId = '' } = passProps;
      return loginActions.resetSitePassword(email, metaSiteId ?? businessId, siteMemberInstanceId);
    },
  });

export function ForgotSitePasswordView(props: ViewProps) {
  const { passProps, componentId, changeView } = props;
  const { send, isBusy } = useSiteMail(props);
  // With a `componentId`, the modal is dismissed in the background, because the press handler has
  // nothing to do afterwards. Otherwise the view changes within the login flow.
  const close = () => {
    if (componentId) inBackground(() => screens.dismissModal(componentId));
    else changeView(passProps.popToView, passProps);
  };
  return (
    <LoginScreenFrame testID={loginTestIds.FORGOT_SITE_PASSWORD_SCREEN} showX onBackPressed={close}>
      <AuthStateScreen
        title={i18n('FORGOT_SITE_PASSWORD_TITLE')}
        subtitle={i18n('FORGOT_SITE_PASSWORD_SUBTITLE')}
        mainCta={{
          label: i18n('FORGOT_SITE_PASSWORD_SEND_EMAIL_CTA'),
          showLoader: isBusy,
          // The success view needs the complete `passProps`, because it builds the same request
          // again for its second button.
          onPress: () => send(() => changeView(LoginViews.LOGIN_FORGOT_SITE_PASSWORD_SUCCESS, passProps)),
        }}
      />
    </LoginScreenFrame>
  );
}

export function ForgotSitePasswordSuccessView(props: ViewProps) {
  const { passProps, componentId, changeView } = props;
  const { send, isBusy } = useSiteMail(props);
  // Finishing leads to the sign-in view, whereas the back control leads to `popToView`, by default
  // the form that sent the email.
  const onDone = () => {
    if (componentId) inBackground(() => screens.dismissModal(componentId));
    else changeView(LoginViews.LOGIN_SIGNIN, passProps);
  };
  return (
    <LoginScreenFrame
      testID={loginTestIds.FORGOT_SITE_PASSWORD_SUCCESS_SCREEN}
      showX
      onBackPressed={() => changeView(passProps.popToView, passProps)}
    >
      <AuthStateScreen
        isSent
        title={i18n('FORGOT_SITE_PASSWORD_SUCCESS_TITLE')}
        subtitle={i18n('FORGOT_SITE_PASSWORD_SUCCESS_SUBTITLE', { email: passProps.email ?? '' })}
        mainCta={{ label: i18n('FORGOT_SITE_PASSWORD_SUCCESS_DONE_CTA'), onPress: onDone }}
        secondaryCta={{
          label: i18n('FORGOT_SITE_PASSWORD_SUCCESS_SEND_AGAIN_CTA'),
          showLoader: isBusy,
          // Called without a next step, since this view already is the one for success. The
          // wrapper also keeps the press event from being passed as that step.
          onPress: () => send(),
        }}
      />
    </LoginScreenFrame>
  );
}
