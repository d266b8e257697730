import { screens } from '@vop/platform';
import { ConnectivityErrorType, type ConnectivityGuardProps } from '@vop/sign-in-kit';
import { asVopScreen } from '@vop/ui-lib';
import { useEffect, useLayoutEffect, useState } from 'react';
import { AppNameFull } from '../../constants.ts';
import { dismissModal } from '../../navigation.ts';
import { BiLogger } from '../../services/BiLogger.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { inBackground } from '../../services/inBackground.ts';
import { loginService, type SiteMemberCheck } from '../../services/loginService.ts';
import { authI18n } from '../../strings/index.ts';
import { AuthStateScreen } from '../shared/AuthStateScreen.tsx';
import { openMailApp, useMail } from '../shared/useMail.ts';
import guestArrived from './assets/GuestArrived.svg';

const { i18n } = authI18n;

interface AlreadySiteMemberProps extends Omit<SiteMemberCheck, 'emailStatus'>, ConnectivityGuardProps {
  componentId: string;
}

const appName = () =>
  engine.state.system.app.select({
    commons: () => AppNameFull.PLAZO,
    steward: () => AppNameFull.KEEPER,
    workout: () => AppNameFull.STAMO,
    eateries: () => AppNameFull.FORKO,
    sigilforge: () => AppNameFull.SIGILFORGE,
  }) ?? '';

function AlreadySiteMember(props: AlreadySiteMemberProps) {
  const { componentId, businessId, businessTitle = '', email, siteMemberInstanceId = '', onDone } = props;
  const [isMailOpened, setIsMailOpened] = useState(false);
  const { isSent, isBusy, send } = useMail({
    requireConnectivity: props.requireConnectivity,
    type: ConnectivityErrorType.FORGOT_PASSWORD,
    request: () => loginService.resetSitePassword(email, businessId, siteMemberInstanceId),
  });

  useLayoutEffect(() => {
    // No button to close the screen: the user leaves with "Continue", which calls `onDone`.
    screens.mergeOptions(componentId, { topBar: { drawBehind: true, elevation: 0, noBorder: true, leftButtons: [] } });
  }, [componentId]);
  useEffect(() => BiLogger.logAlreadySiteMemberWarningShown(businessId), [businessId]);

  const logPress = (buttonName: string) => BiLogger.logAlreadySiteMemberWarningButtonClicked(businessId, buttonName);

  const onContinue = () =>
    inBackground(async () => {
      await dismissModal(componentId);
      onDone?.();
      logPress(isMailOpened ? 'continue after' : 'continue');
    });
  const onOpenMail = () => {
    setIsMailOpened(true);
    openMailApp();
    logPress('open mail');
  };
  const onReset = () => {
    logPress(isSent ? 'resend' : 'reset-password');
    void send();
  };

  const texts = isSent
    ? {
        title: i18n('FORGOT_SITE_PASSWORD_SUCCESS_TITLE'),
        subtitle: i18n('FORGOT_SITE_PASSWORD_SUCCESS_SUBTITLE', { email }),
      }
    : {
        title: i18n('ALREADY_SITE_MEMBER_WARNING_TITLE'),
        subtitle: i18n('ALREADY_SITE_MEMBER_WARNING_SUBTITLE', { placename: businessTitle, appName: appName() }),
      };
  return (
    <AuthStateScreen
      {...texts}
      image={guestArrived}
      useCustomTheme
      mainCta={
        isSent && !isMailOpened
          ? { label: i18n('FORGOT_SITE_PASSWORD_SUCCESS_OPEN_MAIL_CTA'), onPress: onOpenMail }
          : { label: i18n('ALREADY_SITE_MEMBER_WARNING_MAIN_CTA'), onPress: onContinue }
      }
      secondaryCta={{
        label: i18n(
          isSent ? 'FORGOT_SITE_PASSWORD_SUCCESS_SEND_AGAIN_CTA' : 'ALREADY_SITE_MEMBER_WARNING_SECONDARY_CTA',
        ),
        showLoader: isBusy,
        onPress: onReset,
      }}
    />
  );
}

/** Drawn in the colours of the business, as every screen that is opened for one. */
export const AlreadySiteMemberWarning = asVopScreen(withRequireConnectivity(AlreadySiteMember));
