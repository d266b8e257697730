/*
 * Shows the steps that confirm an account by email and verify a sign-in with a code from the
 * phone. `Confirmation` and `TwoFactorVerification` connect the kit's forms to the actions, server
 * calls, analytics and texts of this module, and know nothing about navigation. The views around
 * them add the screen frame and unpack `passProps`. Going back leads to `passProps.popToView` and
 * hands the same `passProps` on, so the earlier view gets its data again.
 */
import {
  ConfirmAccount,
  type ConfirmAccountProps,
  type ConnectivityGuardProps,
  ExtendedButton,
  inBackground,
  isConnected,
  phoneText,
  TwoFactorForm,
  type TwoFactorProps,
} from '@vop/sign-in-kit';
import { Constants } from '@vop/ui-lib';
import { useEffect } from 'react';
import { loginActions } from '../actions.ts';
import { loginAnalytics } from '../bi.ts';
import { LoginScreenFrame } from '../LoginScreenFrame.tsx';
import type { ViewProps } from '../loginViews.ts';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';
import { useIsKeyboardShown } from '../useIsKeyboardShown.ts';
import { usersServerApi } from '../usersServer.ts';

/**
 * The function is taken once, but called while rendering, so the texts are looked up on each
 * render.
 */
const { i18n } = loginI18n;

/**
 * `Confirmation` sets the three omitted props itself, after spreading the others. Leaving them out
 * of the type stops callers from passing values that would be overwritten.
 */
type ConfirmationProps = Omit<ConfirmAccountProps, 'sendConfirmationEmail' | 'reportDone' | 'testIDs'>;

/** Sends a confirmation email, and waits until the user has opened its link. */
export const Confirmation = (props: ConfirmationProps) => (
  <ConfirmAccount
    {...props}
    sendConfirmationEmail={loginActions.sendConfirmationEmail}
    reportDone={() => loginAnalytics.reportLoginFlowButtonPressed('Confirm_account_success_screen')}
    testIDs={{ page: loginTestIds.CONFIRM_ACCOUNT_SCREEN, sentPage: loginTestIds.CONFIRM_ACCOUNT_SUCCESS_SCREEN }}
  />
);

/**
 * Serves both exported views. `isEmailSent` is split off first, so the `props` given to
 * `verifyConfirmation` are plain view props.
 */
function ConfirmationView({ isEmailSent, ...props }: ViewProps & Pick<ConfirmationProps, 'isEmailSent'>) {
  const { passProps, inviteInfo, changeView, requireConnectivity } = props;
  const { verifyConfirmation, onVerifySuccess } = passProps;
  const metaSiteId = inviteInfo?.metaSiteId;
  // The check used when `passProps` brings no `verifyConfirmation`. Without a `metaSiteId` it
  // resolves to true and makes no request; with one, the answer of `connectSiteMember` decides.
  const connect = async () => !metaSiteId || isConnected(await usersServerApi.connectSiteMember({ metaSiteId }));
  return (
    <LoginScreenFrame onBackPressed={() => changeView(passProps.popToView, passProps)}>
      <Confirmation
        email={passProps.email}
        isEmailSent={isEmailSent}
        sendAgainLabel={isEmailSent && i18n('CONFIRM_ACCOUNT_SUCCESS_SEND_AGAIN_CTA')}
        verifyConfirmation={verifyConfirmation ? (signal) => verifyConfirmation(props, signal) : connect}
        onVerifySuccess={onVerifySuccess}
        requireConnectivity={requireConnectivity}
      />
    </LoginScreenFrame>
  );
}

/**
 * `isEmailSent` is undefined here, and so is the label for sending again, because `&&` stops at
 * it.
 */
export const ConfirmAccountView = (props: ViewProps) => <ConfirmationView {...props} />;
export const ConfirmAccountSuccessView = (props: ViewProps) => <ConfirmationView {...props} isEmailSent />;

/** Asks for the code that was sent to the user's phone. */
export function TwoFactorVerification({
  token,
  phoneHint,
  requireConnectivity,
}: TwoFactorProps & ConnectivityGuardProps) {
  // The empty list ties the log to the mount, so a new `token` doesn't log the step again.
  useEffect(() => loginAnalytics.logTwoFactorVerificationRequired(), []);
  const phoneNumber = phoneText(phoneHint);
  // Read before the platform is checked, because a hook can't be called conditionally. On Android
  // with the keyboard open, `isHelpShown` is false and the footer renders nothing; on iOS it is
  // true either way.
  const isKeyboardShown = useIsKeyboardShown();
  // On Android, the keyboard shrinks the screen, and the form needs the remaining space.
  const isHelpShown = Constants.isIOS || !isKeyboardShown;
  // The form owns the state of resending: it hands `resend` to `renderHelp`, and the button just
  // shows `isBusy` and forwards the press.
  return (
    <TwoFactorForm
      token={token}
      loginWith2FA={loginActions.loginWith2FA}
      resend2FAToken={usersServerApi.resend2FAToken}
      requireConnectivity={requireConnectivity}
      texts={{
        title: i18n('TWO_FACTOR_VERIFICATION_TITLE'),
        subtitle: i18n('TWO_FACTOR_VERIFICATION_SUBTITLE', { phoneNumber }),
        placeholder: i18n('TWO_FACTOR_VERIFICATION_INPUT_PLACEHOLDER'),
        verify: i18n('TWO_FACTOR_VERIFICATION_VERIFY_CTA'),
        wrongCode: i18n('TWO_FACTOR_VERIFICATION_ERROR'),
        resent: i18n('TWO_FACTOR_RESEND_SUCCESS', { phoneNumber }),
        failed: i18n('TWO_FACTOR_RESEND_ERROR'),
      }}
      testIDs={{
        page: loginTestIds.TWO_FACTOR_VERIFICATION,
        input: loginTestIds.TWO_FACTOR_VERIFICATION_INPUT,
        verify: loginTestIds.TWO_FACTOR_VERIFICATION_VERIFY_CTA,
      }}
      renderHelp={(resend) => (
        <ExtendedButton
          link
          loader
          size="large"
          testID={loginTestIds.TWO_FACTOR_VERIFICATION_RESEND_CTA}
          label={i18n('TWO_FACTOR_VERIFICATION_RESEND_CTA')}
          showSpinner={resend.isBusy}
          onPress={resend.onPress}
        />
      )}
      footer={
        isHelpShown && (
          <ExtendedButton
            link
            bodyBold
            mb-s5
            label={i18n('TWO_FACTOR_VERIFICATION_HELP')}
            onPress={() => inBackground(loginActions.open2FAHelpLink)}
          />
        )
      }
    />
  );
}

export function TwoFactorVerificationView({ passProps, changeView, ...props }: ViewProps) {
  // The code form needs strings, while `passProps` may lack these two. They are passed after the
  // spread props, so they win over anything of the same name.
  const { token = '', phoneHint = '', popToView } = passProps;
  return (
    <LoginScreenFrame onBackPressed={() => changeView(popToView, passProps)}>
      <TwoFactorVerification {...props} token={token} phoneHint={phoneHint} />
    </LoginScreenFrame>
  );
}
