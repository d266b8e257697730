/*
 * Asks for the password of an existing account after a social sign-in with the same address. The
 * caller supplies `passwordCallback`, which repeats the social sign-in with that password, and
 * `finishSignIn` then completes the flow as for other sign-ins. A failure shows an alert and
 * leaves the user on the form.
 */
import {
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  type LoginType,
  type Relogin,
  useSubmit,
} from '@vop/sign-in-kit';
import { asVopScreen } from '@vop/ui-lib';
import { useState } from 'react';
import { BiLogger } from '../../bi.ts';
import { useAuthConfig } from '../../config/useAuthConfig.ts';
import { withoutTopBarBorder } from '../../navigation.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { showErrorAlert } from '../../services/errorTexts.ts';
import { authI18n } from '../../strings/index.ts';
import type { ForgotPasswordParams } from '../ForgotPasswordScreen/ForgotPasswordScreen.tsx';
import { type FlowProps, finishSignIn } from '../shared/finishSignIn.ts';
import { VerifyPasswordForm } from '../shared/VerifyPasswordForm.tsx';

/**
 * The caller's part of the props. `componentId` is left out because it belongs to the opened
 * screen, and `ReloginProps` adds it again.
 */
export interface ReloginParams extends Omit<FlowProps, 'componentId'>, Pick<ForgotPasswordParams, 'emailStatus'> {
  /** The social account's address. Empty if the provider doesn't share it. */
  email: string;
  loginType: LoginType;
  /** Repeats the social sign-in with the password. */
  passwordCallback: Relogin;
}

type ReloginProps = ReloginParams & ConnectivityGuardProps & Pick<FlowProps, 'componentId'>;

function ReloginWithPassword(props: ReloginProps) {
  const { componentId, email, emailStatus, loginType, passwordCallback, intent, inviteObject } = props;
  const { appConfig } = useAuthConfig();
  const [password, setPassword] = useState('');
  const { submit, isBusy } = useSubmit(props.requireConnectivity, ConnectivityErrorType.LOGIN);

  // The press is reported before the request, so attempts that fail are counted too.
  const logIn = () => {
    BiLogger.logReloginVerifyAccountSubmit({ loginType });
    // The callback runs first, since its answer is an argument of `finishSignIn`. Both get the
    // same signal, so an abort covers the whole sign-in. An unsuccessful answer is passed on as
    // well and ends up in the handler below.
    return submit(
      async (signal) =>
        finishSignIn({ componentId, email, intent, inviteObject, signal }, await passwordCallback(password, signal)),
      ({ success, errorCode }) => {
        if (!success) showErrorAlert(errorCode);
      },
    );
  };

  // With an empty address the subtitle stays empty, and the generator isn't called. Once a reset
  // email has been sent, the typed password is cleared, as it is about to be replaced.
  return (
    <VerifyPasswordForm
      title={authI18n.i18n('RELOGIN_ACCOUNT_EXISTS_TITLE')}
      subtitle={email && appConfig?.reloginWithPasswordScreen.subtitleGenerator(email)}
      password={password}
      onChangePassword={setPassword}
      placeholder={appConfig?.reloginWithPasswordScreen.passwordPlaceholder}
      isBusy={isBusy}
      onSubmit={logIn}
      account={{ email, emailStatus, businessId: inviteObject?.businessId, onSent: () => setPassword('') }}
    />
  );
}
ReloginWithPassword.options = withoutTopBarBorder;

export const ReloginWithPasswordScreen = asVopScreen(withRequireConnectivity(ReloginWithPassword));
