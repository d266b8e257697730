/*
 * Sends an email for resetting a password and then confirms that it was sent. `useMail` holds the
 * state: until the first email is sent the screen offers to send it, and afterwards it offers to
 * open the mail app or to send the email again. `requestMail` decides whether the reset is for a
 * business's site or for the user's own account.
 */
import { screens } from '@vop/platform';
import {
  AuthStateScreen,
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  EmailStatus,
  inBackground,
  useMail,
} from '@vop/sign-in-kit';
import { asVopScreen } from '@vop/ui-lib';
import { withoutTopBarBorder } from '../../navigation.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { loginService } from '../../services/loginService.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';

const { i18n } = authI18n;

export interface ForgotPasswordParams {
  email: string;
  emailStatus?: EmailStatus;
  businessId?: string;
  /** Together with `businessId`, means that the user forgot the password for this business's site. */
  siteMemberInstanceId?: string;
  /**
   * Used only if `emailStatus` says that the user is just a site member.
   */
  inviteInfo?: { businessId: string; joinInformation: { siteMemberInstanceId: string } };
  /** Called when the email has been sent. */
  onSent?(): void;
}

interface ForgotPasswordProps extends ForgotPasswordParams, ConnectivityGuardProps {
  componentId: string;
}

/**
 * Tries the most specific target first. A given business and site member win over the invite, and
 * the invite counts only for someone who has no other account. Anything else, such as a
 * `businessId` without a `siteMemberInstanceId`, resets the password of the account itself.
 */
function requestMail({ email, emailStatus, businessId, siteMemberInstanceId, inviteInfo }: ForgotPasswordParams) {
  if (businessId && siteMemberInstanceId) {
    return loginService.resetSitePassword(email, businessId, siteMemberInstanceId);
  }
  if (emailStatus === EmailStatus.ONLY_SITE_MEMBER && inviteInfo) {
    return loginService.resetSitePassword(
      email,
      inviteInfo.businessId,
      inviteInfo.joinInformation.siteMemberInstanceId,
    );
  }
  return loginService.resetPassword(email);
}

function ForgotPassword(props: ForgotPasswordProps) {
  const { componentId, email, emailStatus, onSent, requireConnectivity } = props;
  const { isSent, isBusy, send, openMailApp } = useMail({
    requireConnectivity,
    type: ConnectivityErrorType.FORGOT_PASSWORD,
    request: () => requestMail(props),
  });

  // Stays true while the email is sent again, so this branch then shows the loader in its second
  // button.
  if (isSent) {
    return (
      <AuthStateScreen
        testID={testIDs.FORGOT_PASSWORD_STATE_SCREEN}
        isSent={!isBusy}
        title={i18n('FORGOT_PASSWORD_SUCCESS_TITLE')}
        subtitle={i18n('FORGOT_PASSWORD_SUCCESS_SUBTITLE', { email })}
        mainCta={{
          label: i18n('FORGOT_PASSWORD_SUCCESS_MAIN_CTA'),
          testID: testIDs.FORGOT_PASSWORD_SUCCESS_MAIN_CTA,
          // The mail app opens after the modal has closed, so the user doesn't find this screen
          // again on returning. If the dismissal fails, the mail app isn't opened.
          onPress: () => inBackground(() => screens.dismissModal(componentId).then(openMailApp)),
        }}
        secondaryCta={{
          label: i18n('FORGOT_PASSWORD_SUCCESS_SECONDARY_CTA'),
          testID: testIDs.FORGOT_PASSWORD_SUCCESS_SECONDARY_CTA,
          showLoader: isBusy,
          // Leaves out `onSent`, as the caller was told about the first email. The arrow function
          // also keeps the press event from being passed as the callback.
          onPress: () => send(),
        }}
      />
    );
  }
  // The suffix picks the texts for site members: the title's key becomes
  // `FORGOT_PASSWORD_TITLE_SITE_MEMBER`, or `FORGOT_PASSWORD_TITLE` for others.
  const kind = emailStatus === EmailStatus.ONLY_SITE_MEMBER ? '_SITE_MEMBER' : '';
  return (
    <AuthStateScreen
      testID={testIDs.FORGOT_PASSWORD_STATE_SCREEN}
      title={i18n(`FORGOT_PASSWORD_TITLE${kind}`)}
      subtitle={i18n(`FORGOT_PASSWORD_SUBTITLE${kind}`)}
      mainCta={{
        label: i18n('FORGOT_PASSWORD_MAIN_CTA'),
        testID: testIDs.FORGOT_PASSWORD_MAIN_CTA,
        showLoader: isBusy,
        onPress: () => send(onSent),
      }}
      secondaryCta={{
        label: i18n('FORGOT_PASSWORD_SECONDARY_CTA'),
        testID: testIDs.FORGOT_PASSWORD_SECONDARY_CTA,
        onPress: () => inBackground(() => screens.dismissModal(componentId)),
      }}
    />
  );
}
ForgotPassword.options = withoutTopBarBorder;

export const ForgotPasswordScreen = asVopScreen(withRequireConnectivity(ForgotPassword));
