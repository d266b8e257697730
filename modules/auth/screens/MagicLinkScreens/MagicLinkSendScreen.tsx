import { ConnectivityErrorType, type ConnectivityGuardProps } from '@vop/sign-in-kit';
import { Assets, asVopScreen, showToast, Toast } from '@vop/ui-lib';
import { useState } from 'react';
import { setWelcomeScreenRoot, withoutTopBarBorder } from '../../navigation.ts';
import { BiLogger } from '../../services/BiLogger.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { inBackground } from '../../services/inBackground.ts';
import { loginService } from '../../services/loginService.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';
import { AuthStateScreen } from '../shared/AuthStateScreen.tsx';
import { openMailApp, useMail } from '../shared/useMail.ts';

const { i18n } = authI18n;

export interface MagicLinkSendParams {
  /** Who gets the mail. After a link that failed, `encryptedToken` tells it instead. */
  userId?: string;
  encryptedToken?: string;
  passportId?: string;
  /** The link that the user came with did not work. */
  isMagicLinkError?: boolean;
}

/** The screen's name in analytics. It is kept from one showing of the screen to the next. */
let screenName = 'get-new-login-link';

const logPress = (buttonName: string) => BiLogger.logMagicLinkLoginFlowButtonPressed({ screenName, buttonName });

const showSentToast = () =>
  showToast({
    message: i18n('MAGIC_LINK_SEND_SUCCESS_TITLE'),
    preset: Toast.presets.SUCCESS,
    testID: testIDs.MAGIC_LINK_SUCCESS_TOAST,
  });

function MagicLinkSend(props: MagicLinkSendParams & ConnectivityGuardProps) {
  const { userId = '', encryptedToken, isMagicLinkError = false, requireConnectivity } = props;
  const [isError, setIsError] = useState(isMagicLinkError);
  const { isSent, isBusy, send } = useMail({
    requireConnectivity,
    type: ConnectivityErrorType.SEND_LINK,
    request: () =>
      isError && encryptedToken
        ? loginService.resendLoginMagicLinkEmailFromToken(encryptedToken)
        : loginService.sendLoginMagicLinkEmail(userId),
    onFailure() {
      screenName = 'magic-link-login-error';
      setIsError(true);
    },
  });

  const onSend = () => {
    logPress('send');
    void send(() => {
      logPress('send-link');
      screenName = 'link-sent';
    });
  };
  const onSendAgain = () => {
    logPress('send-again');
    void send(showSentToast);
  };
  const onOpenMail = () => {
    logPress('go-to-email');
    openMailApp();
  };
  const onBackToLogin = () => {
    logPress('back-to-login');
    inBackground(() => setWelcomeScreenRoot());
  };

  if (isError) {
    return (
      <AuthStateScreen
        testID={testIDs.MAGIC_LINK_ERROR_STATE_SCREEN}
        image={Assets.illustrations.errorGeneral}
        title={i18n('MAGIC_LINK_LOGIN_ERROR_TITLE')}
        mainCta={{
          label: i18n('MAGIC_LINK_LOGIN_ERROR_CTA'),
          testID: testIDs.MAGIC_LINK_LOGIN_ERROR_CTA,
          showLoader: isBusy,
          onPress: onSendAgain,
        }}
        secondaryCta={{
          label: i18n('MAGIC_LINK_LOGIN_ERROR_SECONDARY_CTA'),
          testID: testIDs.MAGIC_LINK_LOGIN_ERROR_SECONDARY_CTA,
          onPress: onBackToLogin,
        }}
      />
    );
  }
  if (isSent) {
    return (
      <AuthStateScreen
        testID={testIDs.MAGIC_LINK_STATE_SCREEN}
        isSent
        title={i18n('MAGIC_LINK_SEND_SUCCESS_TITLE')}
        subtitle={i18n('MAGIC_LINK_SEND_SUCCESS_SUBTITLE')}
        mainCta={{
          label: i18n('MAGIC_LINK_SEND_SUCCESS_CTA'),
          testID: testIDs.MAGIC_LINK_SEND_SUCCESS_CTA,
          onPress: onOpenMail,
        }}
        secondaryCta={{
          label: i18n('MAGIC_LINK_SEND_SUCCESS_SECONDARY_CTA'),
          testID: testIDs.MAGIC_LINK_SEND_SUCCESS_SECONDARY_CTA,
          showLoader: isBusy,
          onPress: onSendAgain,
        }}
      />
    );
  }
  return (
    <AuthStateScreen
      testID={testIDs.MAGIC_LINK_STATE_SCREEN}
      title={i18n('MAGIC_LINK_SEND_TITLE')}
      subtitle={i18n('MAGIC_LINK_SEND_SUBTITLE')}
      mainCta={{
        label: i18n('MAGIC_LINK_SEND_CTA'),
        testID: testIDs.MAGIC_LINK_SEND_CTA,
        showLoader: isBusy,
        onPress: onSend,
      }}
    />
  );
}
MagicLinkSend.options = withoutTopBarBorder;

export const MagicLinkSendScreen = asVopScreen(withRequireConnectivity(MagicLinkSend));
