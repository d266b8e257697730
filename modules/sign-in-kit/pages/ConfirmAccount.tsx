/*
 * Shows one of two screens, depending on whether the confirmation email has been sent: the first
 * offers to send it, the second waits for the user to press "Done". That press runs the caller's
 * check and, if the account is confirmed, the caller's success step; otherwise the user is told
 * that it isn't confirmed yet. `sendAgainLabel` decides both what the second button does and how a
 * failed check is reported.
 */
import { Alert } from '@vop/platform';
import { showToast, Toast } from '@vop/ui-lib';
import { ConnectivityErrorType, type ConnectivityGuardProps } from '../connectivityGuard.tsx';
import { ErrorCodes } from '../constants.ts';
import { AuthStateScreen } from '../forms/AuthStateScreen.tsx';
import { useMail } from '../forms/useMail.ts';
import { useSignInTools } from '../signInTools.ts';
import type { MailRequestResult } from '../usersServer/types.ts';

export interface ConfirmationProps {
  email?: string;
  /** Resolves with whether the account is confirmed. */
  verifyConfirmation?(signal: AbortSignal): Promise<boolean>;
  /**
   * Called only after `verifyConfirmation` has resolved with true and the check hasn't been
   * aborted.
   */
  onVerifySuccess?(): Promise<void>;
}

export interface ConfirmAccountProps extends ConfirmationProps, ConnectivityGuardProps {
  /** Whether the email was already sent before the page opened. */
  isEmailSent?: boolean;
  /** Replaces the button that opens the mail app with one that sends the email again. */
  sendAgainLabel?: string | false;
  /**
   * The result may be undefined, as with `moduleBridge.oldLoginSendConfirmationEmail` in an app
   * without that login method.
   */
  sendConfirmationEmail(email: string): Promise<MailRequestResult | undefined>;
  /** Reports a press of "Done" to analytics. */
  reportDone(): void;
  testIDs?: { page?: string; sentPage?: string; send?: string; done?: string; openMail?: string; toast?: string };
}

/** Sends a confirmation email, and waits until the user has opened its link. */
export function ConfirmAccount(props: ConfirmAccountProps) {
  const { email = '', isEmailSent, sendAgainLabel, verifyConfirmation, onVerifySuccess, requireConnectivity } = props;
  const { sendConfirmationEmail, reportDone, testIDs = {} } = props;
  const { i18n, showErrorAlert } = useSignInTools();
  const { isSent, isBusy, send, submit, openMailApp } = useMail({
    requireConnectivity,
    type: ConnectivityErrorType.CONFIRM_ACCOUNT,
    request: () => sendConfirmationEmail(email),
    wasSent: isEmailSent,
  });

  // Without `verifyConfirmation` the result is undefined, which `onDone` treats as not confirmed.
  // The signal is tested after the wait because the check can still resolve after an abort, and
  // the success step must not run then.
  async function checkConfirmation(signal: AbortSignal) {
    const isConfirmed = await verifyConfirmation?.(signal);
    if (isConfirmed && !signal.aborted) await onVerifySuccess?.();
    return isConfirmed;
  }

  // Used by the alert. The sent screen is already open and its texts stay the same, so a toast has
  // to tell the user about the new email.
  const sendAgain = () =>
    send(() =>
      showToast({
        message: i18n('CONFIRM_ACCOUNT_SUCCESS_TITLE'),
        preset: Toast.presets.SUCCESS,
        testID: testIDs.toast,
      }),
    );

  // The press is reported before the check starts, so it counts whatever the outcome is.
  const onDone = () => {
    reportDone();
    return submit(checkConfirmation, (isConfirmed) => {
      if (isConfirmed) return;
      // With a label, the screen already has a button for sending again, so a plain error is
      // enough. Without one, that button opens the mail app, and the alert below has to offer
      // sending again.
      if (sendAgainLabel) return showErrorAlert(ErrorCodes.SITE_MEMBER_LOGIN_AUTH_FAILED);
      Alert.alert(i18n('CONFIRM_ACCOUNT_ALERT_TITLE'), i18n('CONFIRM_ACCOUNT_ALERT_MESSAGE'), [
        { text: i18n('CONFIRM_ACCOUNT_ALERT_CLOSE'), style: 'cancel' },
        { text: i18n('CONFIRM_ACCOUNT_ALERT_SEND_AGAIN'), onPress: sendAgain },
      ]);
    });
  };

  if (isSent) {
    return (
      <AuthStateScreen
        testID={testIDs.sentPage ?? testIDs.page}
        isSent
        title={i18n('CONFIRM_ACCOUNT_SUCCESS_TITLE')}
        subtitle={i18n('CONFIRM_ACCOUNT_SUCCESS_SUBTITLE')}
        mainCta={{
          label: i18n('CONFIRM_ACCOUNT_SUCCESS_DONE_CTA'),
          testID: testIDs.done,
          showLoader: isBusy,
          onPress: onDone,
        }}
        secondaryCta={
          sendAgainLabel
            ? { label: sendAgainLabel, onPress: () => send() }
            : { label: i18n('CONFIRM_ACCOUNT_SUCCESS_CHECK_EMAIL_CTA'), testID: testIDs.openMail, onPress: openMailApp }
        }
      />
    );
  }
  return (
    <AuthStateScreen
      testID={testIDs.page}
      title={i18n('CONFIRM_ACCOUNT_TITLE')}
      subtitle={i18n('CONFIRM_ACCOUNT_SUBTITLE')}
      mainCta={{
        label: i18n('CONFIRM_ACCOUNT_SEND_EMAIL_CTA'),
        testID: testIDs.send,
        showLoader: isBusy,
        // The wrapper drops whatever the button passes to its handler, which `send` would
        // otherwise take for its callback.
        onPress: () => send(),
      }}
    />
  );
}
