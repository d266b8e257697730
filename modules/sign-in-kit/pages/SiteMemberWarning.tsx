/*
 * Shows a modal that moves through up to three stages. At first the main button continues and the
 * second one requests a password reset email. Once the email is sent, the main button opens the
 * mail app, and after that press it becomes "Continue" again. Button presses are logged under
 * names that depend on the stage, and continuing closes the modal before it calls `onDone`.
 */
import { screens } from '@vop/platform';
import { useEffect, useLayoutEffect, useState } from 'react';
import { ConnectivityErrorType, type ConnectivityGuardProps } from '../connectivityGuard.tsx';
import { AuthStateScreen } from '../forms/AuthStateScreen.tsx';
import { useMail } from '../forms/useMail.ts';
import { inBackground } from '../inBackground.ts';
import type { SiteMember } from '../signIn/account.ts';
import { useSignInTools } from '../signInTools.ts';
import type { MailRequestResult } from '../usersServer/types.ts';
import guestArrived from './pictures/GuestArrived.svg';

export interface SiteMemberWarningProps extends SiteMember, ConnectivityGuardProps {
  componentId: string;
  analytics: {
    logAlreadySiteMemberWarningShown(businessId: string): void;
    logAlreadySiteMemberWarningButtonClicked(businessId: string, buttonName: string): void;
  };
  resetSitePassword(email: string, businessId: string, siteMemberInstanceId: string): Promise<MailRequestResult>;
  /** For modules whose texts are used by several apps. */
  appName?: string;
  testID?: string;
}

/** Tells an invited user that they are already a member, and offers to reset the password. */
export function SiteMemberWarning(props: SiteMemberWarningProps) {
  const { analytics, resetSitePassword, appName = '', testID } = props;
  const { componentId, businessId, businessTitle = '', email, siteMemberInstanceId = '', onDone } = props;
  // Brings "Continue" back after the mail app was opened and selects the name logged for it. It is
  // never reset, so sending the email again doesn't hide "Continue".
  const [isMailOpened, setIsMailOpened] = useState(false);
  const { i18n } = useSignInTools();
  const { isSent, isBusy, send, openMailApp } = useMail({
    requireConnectivity: props.requireConnectivity,
    type: ConnectivityErrorType.FORGOT_PASSWORD,
    request: () => resetSitePassword(email, businessId, siteMemberInstanceId),
  });

  // A layout effect runs before an ordinary effect would, so the top bar is changed as early as
  // possible.
  useLayoutEffect(() => {
    // No close button: the user must leave with "Continue", which calls `onDone`.
    screens.mergeOptions(componentId, {
      topBar: { drawBehind: true, elevation: 0, noBorder: true, leftButtons: [] },
    });
  }, [componentId]);
  // Logs again if either dependency changes. The parent should therefore pass the same `analytics`
  // object on each render, or one visit is logged several times.
  useEffect(() => analytics.logAlreadySiteMemberWarningShown(businessId), [analytics, businessId]);

  const logPress = (buttonName: string) => analytics.logAlreadySiteMemberWarningButtonClicked(businessId, buttonName);

  // The order matters: the modal is gone before `onDone` runs, so a screen opened there doesn't
  // compete with it. If closing the modal fails, neither `onDone` nor the logging is reached.
  const onContinue = () =>
    inBackground(async () => {
      // Waits for the modal to close; the log entry further down is 'continue after' if the user
      // opened the mail app from here, and 'continue' otherwise.
      await screens.dismissModal(componentId);
      onDone?.();
      logPress(isMailOpened ? 'continue after' : 'continue');
    });
  const onOpenMail = () => {
    setIsMailOpened(true);
    openMailApp();
    logPress('open mail');
  };
  // The name is chosen before the request starts, so it describes the button that the user saw:
  // 'reset-password' for the first email, 'resend' once one has been sent.
  const onReset = () => {
    logPress(isSent ? 'resend' : 'reset-password');
    void send();
  };

  // The texts change together with the buttons, as both depend on `isSent`. Only the sent version
  // mentions the address.
  const texts = isSent
    ? {
        title: i18n('FORGOT_SITE_PASSWORD_SUCCESS_TITLE'),
        subtitle: i18n('FORGOT_SITE_PASSWORD_SUCCESS_SUBTITLE', { email }),
      }
    : {
        title: i18n('ALREADY_SITE_MEMBER_WARNING_TITLE'),
        subtitle: i18n('ALREADY_SITE_MEMBER_WARNING_SUBTITLE', {
          placename: businessTitle,
          appName,
        }),
      };
  return (
    <AuthStateScreen
      {...texts}
      testID={testID}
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
