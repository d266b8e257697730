import { Alert } from '@vop/platform';
import { ConnectivityErrorType, type ConnectivityGuardProps, ErrorCodes } from '@vop/sign-in-kit';
import { asVopScreen, showToast, Toast } from '@vop/ui-lib';
import { withoutTopBarBorder } from '../../navigation.ts';
import { BiLogger } from '../../services/BiLogger.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { alertInfoForErrorCode } from '../../services/errorTexts.ts';
import { loginService } from '../../services/loginService.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';
import { AuthStateScreen } from '../shared/AuthStateScreen.tsx';
import type { ConfirmAccountParams } from '../shared/finishSignIn.ts';
import { openMailApp, useMail } from '../shared/useMail.ts';

const { i18n } = authI18n;

interface ConfirmAccountProps extends ConfirmAccountParams, ConnectivityGuardProps {
  /** Whether a mail was already sent when the screen opens. */
  isEmailSent?: boolean;
}

function ConfirmAccount(props: ConfirmAccountProps) {
  const { email = '', isEmailSent, verifyConfirmation, onVerifySuccess, businessId, requireConnectivity } = props;
  const { isSent, isBusy, send, submit } = useMail({
    requireConnectivity,
    type: ConnectivityErrorType.CONFIRM_ACCOUNT,
    request: () => loginService.sendConfirmationEmail(email),
    wasSent: isEmailSent,
  });

  async function checkConfirmation() {
    const isConfirmed = verifyConfirmation
      ? await verifyConfirmation()
      : // The server connects nobody whose address is not confirmed.
        Boolean(businessId && (await loginService.connectSiteMember(businessId)).success);
    if (isConfirmed) await onVerifySuccess?.();
    return isConfirmed;
  }

  const sendAgain = () =>
    send(() =>
      showToast({
        message: i18n('CONFIRM_ACCOUNT_SUCCESS_TITLE'),
        preset: Toast.presets.SUCCESS,
        testID: testIDs.CONFIRM_ACCOUNT_SUCCESS_TITLE_TOAST,
      }),
    );

  const onDone = () => {
    BiLogger.reportLoginFlowButtonPressed({ screenName: 'Confirm_account_success_screen' });
    return submit(checkConfirmation, (isConfirmed) => {
      if (isConfirmed) return;
      const { title, message } = alertInfoForErrorCode(ErrorCodes.SITE_MEMBER_LOGIN_AUTH_FAILED);
      Alert.alert(title, message, [
        { text: i18n('CONFIRM_ACCOUNT_ALERT_CLOSE'), style: 'cancel' },
        { text: i18n('CONFIRM_ACCOUNT_ALERT_SEND_AGAIN'), onPress: sendAgain },
      ]);
    });
  };

  if (isSent) {
    return (
      <AuthStateScreen
        testID={testIDs.CONFIRM_ACCOUNT_STATE_SCREEN}
        isSent
        title={i18n('CONFIRM_ACCOUNT_SUCCESS_TITLE')}
        subtitle={i18n('CONFIRM_ACCOUNT_SUCCESS_SUBTITLE')}
        mainCta={{
          label: i18n('CONFIRM_ACCOUNT_SUCCESS_DONE_CTA'),
          testID: testIDs.CONFIRM_ACCOUNT_DONE_CTA,
          showLoader: isBusy,
          onPress: onDone,
        }}
        secondaryCta={{
          label: i18n('CONFIRM_ACCOUNT_SUCCESS_CHECK_EMAIL_CTA'),
          testID: testIDs.CONFIRM_ACCOUNT_CHECK_EMAIL_CTA,
          onPress: openMailApp,
        }}
      />
    );
  }
  return (
    <AuthStateScreen
      testID={testIDs.CONFIRM_ACCOUNT_STATE_SCREEN}
      title={i18n('CONFIRM_ACCOUNT_TITLE')}
      subtitle={i18n('CONFIRM_ACCOUNT_SUBTITLE')}
      mainCta={{
        label: i18n('CONFIRM_ACCOUNT_SEND_EMAIL_CTA'),
        testID: testIDs.CONFIRM_ACCOUNT_SEND_EMAIL_CTA,
        showLoader: isBusy,
        onPress: () => send(),
      }}
    />
  );
}
ConfirmAccount.options = withoutTopBarBorder;

export const ConfirmAccountScreen = asVopScreen(withRequireConnectivity(ConfirmAccount));
