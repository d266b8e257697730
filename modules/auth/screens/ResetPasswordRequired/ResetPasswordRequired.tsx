/*
 * Renders one state screen in two phases, switched by `mail.isSent`. Before the mail is sent, the
 * button requests a password reset for `email` and hands `onSent` to `mail.send`; afterwards the
 * same button closes the screen. It closes with `dismissModal`, so it has to be opened as a modal,
 * as the password screen does with `showModal`.
 */
import { screens } from '@vop/platform';
import {
  AuthStateScreen,
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  inBackground,
  useMail,
} from '@vop/sign-in-kit';
import { Assets, asVopScreen } from '@vop/ui-lib';
import { BiLogger } from '../../bi.ts';
import { withoutTopBarBorder } from '../../navigation.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { loginService } from '../../services/loginService.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';

const { i18n } = authI18n;

export interface ResetPasswordRequiredProps extends ConnectivityGuardProps {
  componentId: string;
  email: string;
  /** Called when the email has been sent. */
  onSent?(): void;
}

function ResetRequired({ componentId, email, onSent, requireConnectivity }: ResetPasswordRequiredProps) {
  const mail = useMail({
    requireConnectivity,
    type: ConnectivityErrorType.FORGOT_PASSWORD,
    request() {
      BiLogger.logForgotPasswordPressed({ origin: 'reset required screen' });
      return loginService.resetPassword(email);
    },
  });
  const { emailNotification, password } = Assets.illustrations;
  // Forms the middle of the string keys: `RESET_PASSWORD_REQUIRED_TITLE` before sending turns into
  // `RESET_PASSWORD_REQUIRED_SENT_TITLE` afterwards. Title, body and button label therefore need
  // both variants in the strings.
  const kind = mail.isSent ? '_SENT' : '';

  return (
    <AuthStateScreen
      image={mail.isSent ? emailNotification : password}
      title={i18n(`RESET_PASSWORD_REQUIRED${kind}_TITLE`)}
      subtitle={i18n(`RESET_PASSWORD_REQUIRED${kind}_BODY`, { email })}
      mainCta={{
        label: i18n(`RESET_PASSWORD_REQUIRED${kind}_CTA`),
        testID: testIDs.RESET_PASSWORD_REQUIRED_CTA,
        showLoader: mail.isBusy,
        onPress: mail.isSent ? () => inBackground(() => screens.dismissModal(componentId)) : () => mail.send(onSent),
      }}
    />
  );
}
ResetRequired.options = withoutTopBarBorder;

export const ResetPasswordRequired = asVopScreen(withRequireConnectivity(ResetRequired));
