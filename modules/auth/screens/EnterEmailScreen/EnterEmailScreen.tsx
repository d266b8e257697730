/*
 * Asks for an email address, looks up its status on the server and opens the screen that fits. The
 * lookup runs either for a typed address, through `submit`, or for an address given by the caller,
 * through `run` when the screen opens. Both ways end in `handleStatus`, which shows an alert on
 * failure and otherwise lets `pushScreenByEmailStatus` choose between creating a password,
 * entering one and getting a login link. The flow's parameters travel on in `next`.
 */
import { Alert, pushScreen } from '@vop/platform';
import {
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  EmailInput,
  EmailStatus,
  type EmailStatusResult,
  FormButton,
  FormPage,
  inBackground,
  isLoginResendMagicLinkEnabled,
  PxWebView,
  useSubmit,
} from '@vop/sign-in-kit';
import { asVopScreen, isEmail, LoaderScreen, type TextFieldHandle } from '@vop/ui-lib';
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { BiLogger } from '../../bi.ts';
import { authConfigService } from '../../config/authConfigService.ts';
import { Intent } from '../../constants.ts';
import { useComponentDidAppear, withoutTopBarBorder } from '../../navigation.ts';
import { ScreenNames } from '../../screenNames.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { showErrorAlert } from '../../services/errorTexts.ts';
import { usersServerApi } from '../../services/usersServer.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';
import { PrivacyPolicyDisclaimer } from '../SelectAuthMethodScreen/PrivacyPolicyDisclaimer.tsx';
import type { FlowProps } from '../shared/finishSignIn.ts';

const { i18n } = authI18n;

export interface EnterEmailProps extends FlowProps, ConnectivityGuardProps {
  /** Doesn't offer to create a business after the sign-up. */
  ignorePostSignupNavigation?: boolean;
  /** If given, checked as soon as the screen opens. */
  initialEmailAddress?: string;
  /** Means that this is the first screen of the sign-in, so it has to show the terms. */
  disableSocial?: boolean;
}

function EnterEmail(props: EnterEmailProps) {
  const { componentId, intent, inviteObject, link, profilePrivacyStatus, ignorePostSignupNavigation } = props;
  const { initialEmailAddress = '', disableSocial } = props;
  const isExistingUser = intent === Intent.EXISTING_USER;
  const [emailText, setEmailText] = useState(initialEmailAddress);
  const [emailError, setEmailError] = useState('');
  const { submit, run, isBusy } = useSubmit(props.requireConnectivity, ConnectivityErrorType.LOGIN);
  const input = useRef<TextFieldHandle>(null);
  // Focuses the field whenever the screen appears, so also when the user comes back from a later
  // screen. While the loader is shown there is no field, and the optional call does nothing.
  useComponentDidAppear(() => input.current?.focus(), componentId);

  // The parameters that the next screens have in common. The intent is left out because
  // `offerLogIn` changes it.
  const next = { email: emailText, profilePrivacyStatus, inviteObject, link, ignorePostSignupNavigation };

  // Someone who wants to sign up has entered an address that already has an account. Logging in
  // continues as an existing user, and cancelling leaves the screen as it is.
  function offerLogIn() {
    const logIn = () =>
      pushScreen(componentId, ScreenNames.VERIFY_PASSWORD, {
        ...next,
        intent: Intent.EXISTING_USER,
        isFromSignup: true,
      });
    Alert.alert(i18n('EMAIL_ALREADY_IN_USE_ALERT_TITLE'), i18n('EMAIL_ALREADY_IN_USE_ALERT_MESSAGE'), [
      { text: i18n('CANCEL'), style: 'cancel' },
      { text: i18n('TO_LOGIN'), onPress: () => inBackground(logIn) },
    ]);
  }

  // The order of the cases matters. An account without a password must be caught before the check
  // for `START_CREATING`, or the user would be offered a login that asks for a password. If the
  // login links are disabled, such an account is treated like the others.
  async function pushScreenByEmailStatus({ status, hasPassword, userId }: EmailStatusResult) {
    if (status === EmailStatus.NO_VOP_NO_SITE_MEMBER) {
      // An unknown address is an error for someone who wants to log in, but the normal case for a
      // sign-up.
      if (isExistingUser) setEmailError(i18n('EMAIL_VALIDATION_ERROR'));
      else await pushScreen(componentId, ScreenNames.CREATE_PASSWORD, { ...next, intent });
    } else if (status === EmailStatus.ONLY_VOP_USER && !hasPassword && isLoginResendMagicLinkEnabled()) {
      BiLogger.logMagicLinkLoginAttemptNoPassword();
      await pushScreen(componentId, ScreenNames.MAGIC_LINK_SEND_SCREEN, { ...next, userId });
    } else if (intent === Intent.START_CREATING) {
      offerLogIn();
    } else {
      await pushScreen(componentId, ScreenNames.VERIFY_PASSWORD, { ...next, intent });
    }
  }

  function checkEmailStatus() {
    // With an invite, the status is requested for that business. Otherwise it is undefined.
    const businessId = inviteObject?.businessId;
    const request = { endpoint: '/auth/status', requestType: 'check email Status', msid: businessId };
    return BiLogger.reportRequest(request, () => usersServerApi.getEmailStatus(emailText, businessId));
  }

  // Returns undefined for an invalid address, by which the caller knows that no request was made.
  async function checkTypedEmail() {
    const isValid = isEmail(emailText);
    setEmailError(isValid ? '' : i18n('EMAIL_VALIDATION_ERROR'));
    if (isValid) return checkEmailStatus();
    BiLogger.reportInvalidField({ field: 'email' });
  }

  const handleStatus = (result: EmailStatusResult) =>
    result.success ? pushScreenByEmailStatus(result) : showErrorAlert(result.errorCode, 'OK');

  // An effect event, so the effect below can use the latest props and state without running again
  // whenever they change.
  const checkInitialAddress = useEffectEvent(() => run(checkEmailStatus, handleStatus));
  useLayoutEffect(() => {
    if (initialEmailAddress) void checkInitialAddress();
  }, [initialEmailAddress]);

  const onEmailChange = (text: string) => {
    // The address is kept without the spaces around it, which keyboards often add after a
    // suggestion.
    setEmailText(text.trim());
    // An error goes away only once the address is valid. While the user is still correcting it,
    // the message stays.
    if (isEmail(text.trim())) setEmailError('');
  };

  const onContinueWithEmailPressed = () => {
    BiLogger.tapOnContinueWithEmail();
    return submit(checkTypedEmail, async (result) => {
      // The address was invalid. The field shows the error already, so there is nothing to open or
      // report.
      if (!result) return;
      // Awaited so that the press is reported after the next screen or the alert has been handled.
      // If opening the screen throws, the report is skipped.
      await handleStatus(result);
      BiLogger.reportLoginFlowButtonPressed({ screenName: 'Select_auth_method_screen' });
    });
  };

  // Replaces the form while a given address is being checked. Without a given address the form
  // stays, and its button shows the spinner.
  if (initialEmailAddress && isBusy) return <LoaderScreen />;
  return (
    <>
      <FormPage
        title={i18n(isExistingUser ? 'ENTER_EMAIL_TITLE_EXISTING_USER' : 'ENTER_EMAIL_TITLE_START_CREATING')}
        titleTestID={testIDs.ENTER_EMAIL_HEADER}
        footer={disableSocial && <PrivacyPolicyDisclaimer />}
      >
        <EmailInput
          ref={input}
          testID={testIDs.EMAIL_INPUT}
          autoComplete={isExistingUser ? 'username' : 'email'}
          value={emailText}
          placeholder={i18n('AUTH_METHOD_SCREEN_EMAIL_TITLE')}
          helperText={authConfigService.requireConfig().enterEmailScreen.emailPlaceholderText}
          error={emailError}
          editable={!isBusy}
          onChangeText={onEmailChange}
          onSubmitEditing={onContinueWithEmailPressed}
        />
        <FormButton
          testID={testIDs.EMAIL_CONTINUE_BUTTON}
          label={i18n('SELECT_AUTH_METHOD_MAIN_CTA')}
          visible={emailText !== ''}
          showSpinner={isBusy}
          onPress={onContinueWithEmailPressed}
        />
      </FormPage>
      <PxWebView />
    </>
  );
}
EnterEmail.options = withoutTopBarBorder;

export const EnterEmailScreen = asVopScreen(withRequireConnectivity(EnterEmail));
