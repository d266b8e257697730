/*
 * Asks for the password of a known address and signs in with it. `logIn` submits `attempt`; a
 * failed answer goes to `nextStep`, which opens a helping screen for some error codes, and for the
 * rest the message appears under the field. Two of those screens lead back here: the captcha sets
 * `recaptchaResponse`, which triggers another attempt, and the account confirmation calls
 * `verifyConfirmation`. The password stays in the state in the meantime, because both retries send
 * it again.
 */
import { pushScreen, showModal } from '@vop/platform';
import {
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  ErrorCodes,
  endpoints,
  PxWebView,
  type UsersServerResponse,
  useCaptcha,
  useSubmit,
} from '@vop/sign-in-kit';
import { asVopScreen, type ConnectionProps } from '@vop/ui-lib';
import { useEffect, useEffectEvent, useState } from 'react';
import { BiLogger } from '../../bi.ts';
import { useAuthConfig } from '../../config/useAuthConfig.ts';
import { isResetPasswordRequiredScreenEnabled } from '../../experiments.ts';
import { withoutTopBarBorder } from '../../navigation.ts';
import { ScreenNames } from '../../screenNames.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { alertInfoForErrorCode, showErrorAlert } from '../../services/errorTexts.ts';
import { loginService } from '../../services/loginService.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';
import type { ForgotPasswordParams } from '../ForgotPasswordScreen/ForgotPasswordScreen.tsx';
import { type ConfirmAccountParams, type FlowProps, finishSignIn } from '../shared/finishSignIn.ts';
import { VerifyPasswordForm } from '../shared/VerifyPasswordForm.tsx';

/**
 * Shared by sent and unsent sign-ins, so that both are reported under the same endpoint and type.
 */
const request = { endpoint: endpoints.login, requestType: 'sign-in' };

export interface VerifyPasswordProps
  extends FlowProps,
    ConnectionProps,
    ConnectivityGuardProps,
    Pick<ForgotPasswordParams, 'emailStatus'> {
  email: string;
  /** The user wanted to sign up, but the address already has an account. */
  isFromSignup?: boolean;
}

function VerifyPassword(props: VerifyPasswordProps) {
  const { componentId, email, emailStatus, inviteObject, link, profilePrivacyStatus, isFromSignup } = props;
  const businessId = inviteObject?.businessId;
  const { appConfig } = useAuthConfig();
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const [recaptchaResponse, setRecaptchaResponse] = useCaptcha();
  const { submit, isBusy } = useSubmit(props.requireConnectivity, ConnectivityErrorType.LOGIN);

  // Runs after a reset mail was sent from either place, the form's forgotten-password flow or the
  // required-reset modal: the typed password and its error no longer matter.
  const clear = () => {
    setPassword('');
    setError('');
  };

  async function attempt(signal: AbortSignal) {
    const credentials = { email, password, profilePrivacyStatus, recaptchaResponse, link, businessId, signal };
    const answer = await BiLogger.reportRequest(request, () => loginService.loginEmail(credentials));
    // `signal` is passed on, so that the steps after the sign-in can be cancelled along with the
    // request.
    return finishSignIn({ ...props, signal }, answer);
  }

  /** Opens the screen that helps with an error. Returns undefined if there is none. */
  function nextStep({ errorCode, payload }: UsersServerResponse): Promise<void> | undefined {
    switch (errorCode) {
      case ErrorCodes.CAPTCHA_REQUIRED:
      case ErrorCodes.CAPTCHA_FAILED:
        // Nothing is retried here. The modal stores its response, and the effect on
        // `recaptchaResponse` signs in again with it.
        return showModal(ScreenNames.CAPTCHA_SCREEN, { onCaptchaResponse: setRecaptchaResponse });
      case ErrorCodes.DUPLICATE_CONTACT_NEED_VERIFY: {
        const params: ConfirmAccountParams = { email, businessId, verifyConfirmation };
        return pushScreen(componentId, ScreenNames.CONFIRM_ACCOUNT_SCREEN, params);
      }
      case ErrorCodes.REQUIRED_2FA: {
        // The payload is optional, hence the fallback that keeps `token` a string.
        const params = { phoneHint: payload?.phoneHint, token: payload?.twoFAToken ?? '', email };
        return pushScreen(componentId, ScreenNames.TWO_FACTOR_SCREEN, params);
      }
      case ErrorCodes.RESET_PASSWORD_REQUIRED:
        // With the experiment off, this returns `undefined`, and the caller shows the error text
        // as for an unknown code.
        return isResetPasswordRequiredScreenEnabled()
          ? showModal(ScreenNames.RESET_PASSWORD_REQUIRED, { email, onSent: clear })
          : undefined;
    }
  }

  /** Signs in again, because the server doesn't start a session before the address is confirmed. */
  async function verifyConfirmation(signal: AbortSignal) {
    const answer = await attempt(signal);
    // `false` means that the address is still unconfirmed, and the confirmation screen stays
    // responsible.
    if (answer.errorCode === ErrorCodes.DUPLICATE_CONTACT_NEED_VERIFY) return false;
    // Other failures are dealt with here, as the confirmation itself is done: a wrong password,
    // say, has no next step and ends in an alert. After an abort, nothing is opened any more.
    if (!answer.success && !signal.aborted) await (nextStep(answer) ?? showErrorAlert(answer.errorCode));
    return true;
  }

  const logIn = () => {
    // Offline, the guard in `submit` keeps the request from being sent, so `attempt` wouldn't
    // report it.
    if (!props.isConnected) BiLogger.reportUnsentRequest(request);
    return submit(attempt, (answer) => {
      // `setError` runs only if `nextStep` returned `undefined`; a promise from an opened screen
      // is handed back to `submit`.
      if (!answer.success) return nextStep(answer) ?? setError(alertInfoForErrorCode(answer.errorCode).message);
    });
  };

  // Lets the effect use the password and props of the latest render while it depends on the
  // captcha response alone. With `logIn` as a dependency, each keystroke would send a request.
  const logInAgain = useEffectEvent(logIn);
  useEffect(() => {
    if (recaptchaResponse) void logInAgain();
  }, [recaptchaResponse]);

  // A sixth character leaves the error in place, the seventh removes it. The length decides, not
  // the number of edits, so changing one letter of a long password clears it at once.
  const onChangePassword = (text: string) => {
    setPassword(text);
    // Keeps the error of the last attempt readable while the user retypes the password.
    if (text.length >= 7) setError('');
  };

  return (
    <>
      <VerifyPasswordForm
        title={appConfig?.verifyPasswordScreen.title ?? ''}
        titleTestID={testIDs.VERIFY_PASSWORD_HEADER}
        subtitle={isFromSignup ? `${authI18n.i18n('FOR')} ${email}` : undefined}
        subtitleTestID={testIDs.VERIFY_EMAIL_REMINDER}
        password={password}
        onChangePassword={onChangePassword}
        placeholder={authI18n.i18n('ENTER_PASSWORD_PLACEHOLDER')}
        error={error}
        isBusy={isBusy}
        onSubmit={logIn}
        account={{ email, emailStatus, businessId, onSent: clear }}
      />
      <PxWebView />
    </>
  );
}
VerifyPassword.options = withoutTopBarBorder;

export const VerifyPasswordScreen = asVopScreen(withRequireConnectivity(VerifyPassword));
