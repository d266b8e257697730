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
import { loginAnalytics } from './analytics.ts';
import { LoginViews, type ViewProps } from './loginViews.ts';
import { showErrorAlert } from './tools.ts';
import { usersServerApi } from './usersServer.ts';

const asksCaptcha = ({ errorCode }: UsersServerResponse) =>
  errorCode === ErrorCodes.CAPTCHA_REQUIRED || errorCode === ErrorCodes.CAPTCHA_FAILED;

type AskingView = Pick<ViewProps, 'changeView'>;

const ways = { 'sign-in': loginActions.loginEmail, signup: loginActions.signup };

/** Signs in or up with the view's address, and goes on to where the server's answer leads. */
export function useEmailSignIn(props: ViewProps, type: ConnectivityErrorType) {
  const { passProps, inviteInfo, link, requireConnectivity } = props;
  const { email = '', profilePrivacyStatus } = passProps;
  const businessId = inviteInfo?.metaSiteId;
  const { submit, isBusy } = useSubmit(requireConnectivity, type);
  const [isCaptchaShown, setIsCaptchaShown] = useState(false);
  const [recaptchaResponse, setRecaptchaResponse] = useCaptcha();

  async function attempt(
    password: string,
    way: keyof typeof ways,
    view: AskingView,
    signal: AbortSignal,
  ): Promise<UsersServerResponse> {
    const request = { endpoint: endpoints.login, requestType: way, msid: businessId };
    const credentials = { email, password, profilePrivacyStatus, recaptchaResponse, link, businessId, signal };
    const answer = await loginAnalytics.reportRequest<SignInResult>(request, () => ways[way](credentials));
    const { shouldConnectUser, onVerifySuccess } = answer;
    if (!shouldConnectUser || !businessId || !onVerifySuccess) return answer;
    return connectMember(answer, {
      signal,
      connect: () => usersServerApi.connectSiteMember({ metaSiteId: businessId }),
      finish: onVerifySuccess,
      askConfirmation: () => view.changeView(LoginViews.CONFIRM_ACCOUNT, { email, onVerifySuccess }),
    });
  }

  /** Shows what helps with a refusal. Gives false when nothing but a text can. */
  function goOn(refusal: UsersServerResponse, password: string, { changeView }: AskingView): boolean {
    const { errorCode, payload } = refusal;

    /** The server opens no session before the address is confirmed, so only another sign-in can tell. */
    async function verifyConfirmation(view: AskingView, signal: AbortSignal) {
      const answer = await attempt(password, 'sign-in', view, signal);
      if (answer.errorCode === ErrorCodes.DUPLICATE_CONTACT_NEED_VERIFY) return false;
      // A captcha belongs to the form, which has gone by then.
      if (!answer.success && (asksCaptcha(answer) || !goOn(answer, password, view))) showErrorAlert(answer.errorCode);
      return true;
    }

    if (asksCaptcha(refusal)) {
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
    onCaptchaResponse(token?: string) {
      setRecaptchaResponse(token);
      setIsCaptchaShown(false);
    },
    submit: (way: keyof typeof ways, password: string, explain: (errorCode?: number) => void) =>
      submit(
        (signal) => attempt(password, way, props, signal),
        (answer) => {
          if (!answer.success && !goOn(answer, password, props)) explain(answer.errorCode);
        },
      ),
  };
}
