/*
 * Signs up a new user who chooses a password for an email address that was entered before. Typing
 * goes through `change`, which validates both fields together, and submitting runs `signUp` and
 * then `handleResponse`. If the server asks for a captcha, the captcha screen stores its token in
 * the state, from where the next sign-up request takes it. After a successful sign-up, the user
 * may be led on to creating a business.
 */
import { Keyboard, showModal } from '@vop/platform';
import {
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  ErrorCodes,
  FormButton,
  FormPage,
  MIN_PASSWORD_LENGTH,
  moduleBridge,
  PasswordInput,
  PxWebView,
  type UsersServerResponse,
  useCaptcha,
  useSubmit,
} from '@vop/sign-in-kit';
import { asVopScreen, createStyles, Spacings, type TextFieldHandle } from '@vop/ui-lib';
import { useRef, useState } from 'react';
import { Intent } from '../../constants.ts';
import { isCommonsAppRolloutEnabled } from '../../experiments.ts';
import { withoutTopBarBorder } from '../../navigation.ts';
import { ScreenNames } from '../../screenNames.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { showErrorAlert } from '../../services/errorTexts.ts';
import { loginService } from '../../services/loginService.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';
import { type FlowProps, finishSignIn } from '../shared/finishSignIn.ts';
import { isPasswordLongEnough, isPasswordValid } from '../shared/passwordRules.ts';
import { type Passwords, showErrors, validate } from './passwords.ts';

const { i18n } = authI18n;

export interface CreatePasswordProps extends FlowProps, ConnectivityGuardProps {
  email: string;
  /** Doesn't offer to create a business after the sign-up. */
  ignorePostSignupNavigation?: boolean;
}

/**
 * Just the commons app has a case here, and it starts the flow only while the rollout is disabled.
 */
const startCreation = () =>
  engine.state.system.app.select({
    commons: () => {
      if (!isCommonsAppRolloutEnabled()) moduleBridge.startCreationFlow();
    },
  });

function CreatePassword(props: CreatePasswordProps) {
  const { email, intent, inviteObject, link, ignorePostSignupNavigation } = props;
  const [passwords, setPasswords] = useState<Passwords>({ password: '', confirmation: '' });
  const [recaptchaResponse, setRecaptchaResponse] = useCaptcha();
  const { submit, isBusy } = useSubmit(props.requireConnectivity, ConnectivityErrorType.SIGNUP);
  const confirmationInput = useRef<TextFieldHandle>(null);

  const { password, confirmation, isTooShort, isMismatch } = passwords;
  const isValid = isPasswordValid(password, confirmation);
  // Merges into the latest state and not into the rendered one, so two changes in a row don't
  // overwrite each other. The old error flags are passed along because `validate` needs them to
  // decide whether an error may be shown.
  const change = (changes: Partial<Passwords>) => setPasswords((current) => validate({ ...current, ...changes }));

  async function signUp(signal: AbortSignal) {
    // Without an invite both values are undefined, and the user signs up without a business.
    const { businessId, profilePrivacyStatus } = inviteObject ?? {};
    const request = { email, password, businessId, profilePrivacyStatus, link, recaptchaResponse, signal };
    // `finishSignIn` gets the server's answer before anything else happens, and its own answer
    // decides about the next step. The same signal goes to both, so aborting reaches the request
    // as well as what follows it.
    const answer = await finishSignIn({ ...props, signal }, await loginService.signup(request));
    // Creation starts only if the sign-up succeeded, the user hasn't left, the user came to create
    // a business and the caller hasn't turned the offer off.
    if (answer.success && !answer.hasLeft && intent === Intent.START_CREATING && !ignorePostSignupNavigation)
      startCreation();
    return answer;
  }

  function handleResponse({ success, errorCode }: UsersServerResponse) {
    if (success) return;
    // Both captcha errors open the captcha and show no alert. A failed captcha thus gives the user
    // another try with a new token.
    if (errorCode !== ErrorCodes.CAPTCHA_REQUIRED && errorCode !== ErrorCodes.CAPTCHA_FAILED) {
      return showErrorAlert(errorCode);
    }
    return showModal(ScreenNames.CAPTCHA_SCREEN, { onCaptchaResponse: setRecaptchaResponse });
  }

  const onSubmit = () => {
    // The keyboard's "go" key leads here even while the button is hidden. Nothing is sent then,
    // and the user sees what is wrong instead.
    if (!isValid) return setPasswords(showErrors);
    Keyboard.dismiss();
    void submit(signUp, handleResponse);
  };

  return (
    <>
      <FormPage title={i18n('CREATE_PASSWORD_TITLE')} username={email}>
        <PasswordInput
          testID={testIDs.CREATE_PASSWORD_INPUT}
          value={password}
          placeholder={i18n('PASSWORD')}
          helperText={i18n('ENTER_PASSWORD_PLACEHOLDER')}
          error={isTooShort && i18n('PASSWORD_TOO_SHORT_ERROR', { length: MIN_PASSWORD_LENGTH })}
          autoComplete="new-password"
          editable={!isBusy}
          autoFocus
          returnKeyType="next"
          submitBehavior="submit"
          onChangeText={(text) => change({ password: text })}
          onSubmitEditing={() => confirmationInput.current?.focus()}
        />
        <PasswordInput
          ref={confirmationInput}
          testID={testIDs.CONFIRM_PASSWORD_INPUT}
          value={confirmation}
          placeholder={i18n('PASSWORD_CONFIRMATION')}
          helperText={i18n('PASSWORD_CONFIRMATION_PLACEHOLDER')}
          error={isMismatch && i18n('PASSWORDS_DONT_MATCH_ERROR')}
          autoComplete="new-password"
          editable={!isBusy}
          returnKeyType="go"
          submitBehavior="submit"
          containerStyle={styles.confirmation}
          onChangeText={(text) => change({ confirmation: text })}
          onFocus={() => {
            // Moving on to the confirmation means that the password is finished, so it may now be
            // called too short. With `abc`, `validate` finds the flag set and the password under
            // the minimum, and keeps the error.
            if (!isPasswordLongEnough(password)) change({ isTooShort: true });
          }}
          onSubmitEditing={onSubmit}
        />
        <FormButton
          testID={testIDs.CREATE_PASSWORD_BUTTON}
          label={i18n('CREATE_PASSWORD_BUTTON')}
          visible={isValid}
          showSpinner={isBusy}
          onPress={onSubmit}
        />
      </FormPage>
      <PxWebView />
    </>
  );
}
CreatePassword.options = withoutTopBarBorder;

export const CreatePasswordScreen = asVopScreen(withRequireConnectivity(CreatePassword));

const styles = createStyles(() => ({ confirmation: { marginTop: Spacings.s1 } }));
