/*
 * Runs the email sign-in and sign-up requests for the password views and decides what follows a
 * failure. submit passes the password to attempt, which sends it with the address, invite and
 * captcha response, and connects the user to the inviting business if the answer asks for it. A
 * failure then goes to showNextStep, which shows the captcha or changes the view; what it can't
 * handle goes to the caller's showError.
 */
import {
  type ConnectivityErrorType,
  connectMember,
  ErrorCodes,
  endpoints,
  type SignInResult,
  type UsersServerResponse,
  useCaptcha,
  useSubmit,
} from '@vop/sign-in-kit';
import { useState } from 'react';
import { loginActions } from './actions.ts';
import { loginAnalytics } from './bi.ts';
import { LoginViews, type ViewProps } from './loginViews.ts';
import { showErrorAlert } from './tools.ts';
import { usersServerApi } from './usersServer.ts';

const isCaptchaRequired = ({ errorCode }: UsersServerResponse) =>
  errorCode === ErrorCodes.CAPTCHA_REQUIRED || errorCode === ErrorCodes.CAPTCHA_FAILED;

type View = Pick<ViewProps, 'changeView'>;

const requests = { 'sign-in': loginActions.loginEmail, signup: loginActions.signup };

/** Signs the user in or up with the view's email address, and opens the next view if the server asks for more. */
export function useEmailSignIn(props: ViewProps, errorType: ConnectivityErrorType) {
  const { passProps, inviteInfo, link, requireConnectivity } = props;
  const { email = '', profilePrivacyStatus } = passProps;
  const businessId = inviteInfo?.metaSiteId;
  const { submit, isBusy } = useSubmit(requireConnectivity, errorType);
  const [isCaptchaShown, setIsCaptchaShown] = useState(false);
  const [recaptchaResponse, setRecaptchaResponse] = useCaptcha();

  // Takes the view as a parameter because a retry from the confirmation view has to navigate from
  // there, with that view's changeView instead of the one in props.
  async function attempt(
    password: string,
    type: keyof typeof requests,
    view: View,
    signal: AbortSignal,
  ): Promise<UsersServerResponse> {
    const request = { endpoint: endpoints.login, requestType: type, msid: businessId };
    const credentials = { email, password, profilePrivacyStatus, recaptchaResponse, link, businessId, signal };
    const answer = await loginAnalytics.reportRequest<SignInResult>(request, () => requests[type](credentials));
    const { shouldConnectUser, onVerifySuccess } = answer;
    // The answer goes back as it is unless all three are present; without an invite, for example,
    // there is no business to connect to.
    if (!shouldConnectUser || !businessId || !onVerifySuccess) return answer;
    return connectMember(answer, {
      signal,
      connect: () => usersServerApi.connectSiteMember({ metaSiteId: businessId }),
      finish: onVerifySuccess,
      askConfirmation: () => view.changeView(LoginViews.CONFIRM_ACCOUNT, { email, onVerifySuccess }),
    });
  }

  /** Opens what the user needs to continue after a failure. Returns false if there is only a message to show. */
  function showNextStep(failure: UsersServerResponse, password: string, { changeView }: View): boolean {
    const { errorCode, payload } = failure;

    /** There is no session until the address is confirmed, so only another sign-in shows whether it is. */
    async function verifyConfirmation(view: View, signal: AbortSignal) {
      const answer = await attempt(password, 'sign-in', view, signal);
      // False means that the address is still unconfirmed. Any other answer returns true, even a
      // failure, because it has been dealt with here: REQUIRED_2FA, for example, opens the
      // two-factor view through showNextStep and shows no alert.
      if (answer.errorCode === ErrorCodes.DUPLICATE_CONTACT_NEED_VERIFY) return false;
      // The form that shows captchas has been closed by then.
      if (!answer.success && (isCaptchaRequired(answer) || !showNextStep(answer, password, view)))
        showErrorAlert(answer.errorCode);
      return true;
    }

    if (isCaptchaRequired(failure)) {
      setIsCaptchaShown(true);
      return true;
    }
    switch (errorCode) {
      case ErrorCodes.DUPLICATE_CONTACT_NEED_VERIFY:
        changeView(LoginViews.CONFIRM_ACCOUNT, { email, verifyConfirmation });
        return true;
      case ErrorCodes.REQUIRED_2FA:
        changeView(LoginViews.TWO_FACTOR_VERIFICATION, {
          phoneHint: payload?.phoneHint,
          token: payload?.twoFAToken,
          email,
        });
        return true;
      default:
        return false;
    }
  }

  return {
    isBusy,
    isCaptchaShown,
    // Only stores the token and hides the captcha. The user has to submit again, and that attempt
    // sends the token.
    onCaptchaResponse(token?: string) {
      setRecaptchaResponse(token);
      setIsCaptchaShown(false);
    },
    submit: (type: keyof typeof requests, password: string, showError: (errorCode?: number) => void) =>
      submit(
        (signal) => attempt(password, type, props, signal),
        (answer) => {
          if (!answer.success && !showNextStep(answer, password, props)) showError(answer.errorCode);
        },
      ),
  };
}
