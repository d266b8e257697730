/*
 * Lets the user choose a provider or email, and runs the provider sign-in on this screen. A press
 * goes through `choose` and `signInWith` into `submit`, which runs `attempt`; its answer is passed
 * to `finishSignIn`, and a failure ends in an alert. Email only pushes the next screen. If
 * `initialLoginMethod` names a social method, the same path starts on mount behind a loader, and
 * the choice appears once that attempt has settled. `isBusy` blocks further presses and hides the
 * back button.
 */
import { Alert, Keyboard, pushScreen } from '@vop/platform';
import {
  appleService,
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  ErrorCodes,
  inBackground,
  LoginType,
  type PasswordRequiredHandler,
  PxWebView,
  useSubmit,
} from '@vop/sign-in-kit';
import { asVopScreen, Colors, createStyles, Loader, Spacings, Text, View } from '@vop/ui-lib';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { BiLogger } from '../../bi.ts';
import { useAuthConfig } from '../../config/useAuthConfig.ts';
import { Intent, type LoginMethod, LoginMethodToLoginType, SocialLoginMethods } from '../../constants.ts';
import { toggleBackButtonVisibility, withoutTopBarBorder } from '../../navigation.ts';
import { ScreenNames } from '../../screenNames.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { showErrorAlert } from '../../services/errorTexts.ts';
import { loginService } from '../../services/loginService.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';
import type { ReloginParams } from '../ReloginWithPasswordScreen/ReloginWithPasswordScreen.tsx';
import { type FlowProps, finishSignIn } from '../shared/finishSignIn.ts';
import { AppleLoginButton, EmailLoginButton, FacebookLoginButton, GoogleLoginButton } from './LoginMethodButtons.tsx';
import { PrivacyPolicyDisclaimer } from './PrivacyPolicyDisclaimer.tsx';

const { i18n } = authI18n;

const showNoEmailAlert = () =>
  Alert.alert(i18n('ERROR_SOCIAL_NO_EMAIL_TITLE'), i18n('ERROR_SOCIAL_NO_EMAIL_MESSAGE'), [{ text: i18n('OK') }]);

export interface SelectAuthMethodProps extends FlowProps, ConnectivityGuardProps {
  googleClientId?: string;
  /** How the user has signed in to another app of the family. */
  initialLoginMethod?: LoginMethod;
  /** Doesn't offer to create a business after the sign-up. */
  ignorePostSignupNavigation?: boolean;
}

function SelectAuthMethod(props: SelectAuthMethodProps) {
  const { componentId, intent, inviteObject, link, googleClientId, initialLoginMethod, profilePrivacyStatus } = props;
  const { appConfig } = useAuthConfig();
  const { submit, isBusy } = useSubmit(props.requireConnectivity, ConnectivityErrorType.LOGIN);
  // Read once, on mount. Methods without a social provider are dropped: `apple` is kept and starts
  // automatically, whereas `email` gives `undefined` and shows the choice straight away.
  const [methodToStart, setMethodToStart] = useState(
    initialLoginMethod && SocialLoginMethods[initialLoginMethod] ? initialLoginMethod : undefined,
  );
  // What the next screens need to carry on the same flow, whether the user goes on by email or has
  // to enter a password.
  const sharedProps = { intent, link, profilePrivacyStatus, inviteObject };

  async function attempt(loginType: LoginType, signal: AbortSignal) {
    // Called when the provider's address belongs to an account that needs its password. The screen
    // it opens receives `relogin` as `passwordCallback`, so the interrupted sign-in can be
    // completed from there.
    const askPassword: PasswordRequiredHandler = ({ email = '', relogin }) => {
      const params: ReloginParams = { ...sharedProps, email, loginType, passwordCallback: relogin };
      inBackground(() => pushScreen(componentId, ScreenNames.RELOGIN_PASSWORD_SCREEN, params));
    };
    const options = { link, profilePrivacyStatus, businessId: inviteObject?.businessId, signal };
    const answer = await loginService.signInWithProvider(loginType, options, askPassword);
    // A missing answer is passed on as it is: nothing is finished and no alert follows. Otherwise,
    // `email` and `signal` come after the spread so that they win over the props; the address is
    // the provider's, because none was typed on this screen.
    return answer && finishSignIn({ ...props, email: answer.email, signal }, answer);
  }

  const signInWith = (loginType: LoginType) =>
    submit(
      (signal) => attempt(loginType, signal),
      (answer) => {
        // The provider hasn't shared an address. Otherwise, the user would have been asked for the account's password.
        if (answer?.errorCode === ErrorCodes.INVALID_EMAIL) showNoEmailAlert();
        else if (answer && !answer.success) showErrorAlert(answer.errorCode);
      },
    );

  const choose = (loginType: LoginType) => () => {
    // The buttons stay mounted and pressable during a sign-in, so this check is what prevents a
    // second one, along with a second log entry.
    if (isBusy) return;
    BiLogger.logSocialButtonPressed({ socialType: loginType });
    void signInWith(loginType);
  };

  const continueWithEmail = () => {
    if (isBusy) return;
    const params = { ...sharedProps, ignorePostSignupNavigation: props.ignorePostSignupNavigation };
    inBackground(() => pushScreen(componentId, ScreenNames.ENTER_EMAIL_SCREEN, params));
  };

  // Has to stay above the effect that starts a sign-in. Effects of a component run in the order of
  // their declaration, so an automatic Google sign-in begins after the client ID has been handed
  // over.
  useEffect(() => loginService.setGoogleClientId(googleClientId), [googleClientId]);

  // Gives the effect below the current `signInWith` without listing it as a dependency. The
  // function is new on each render, so as a dependency it would start another sign-in whenever
  // `isBusy` changes.
  const startWith = useEffectEvent(signInWith);
  useEffect(() => {
    // Clearing the method after the attempt, whether it succeeded or not, replaces the loader with
    // the choice. The effect then runs once more, finds nothing to start and stops.
    if (methodToStart) void startWith(LoginMethodToLoginType[methodToStart]).then(() => setMethodToStart(undefined));
  }, [methodToStart]);

  // A layout effect, so that the back button changes together with the loader. While busy, it is
  // hidden, so the user can't use it to leave in the middle of a sign-in.
  useLayoutEffect(() => {
    Keyboard.dismiss();
    toggleBackButtonVisibility(componentId, !isBusy);
  }, [componentId, isBusy]);

  const loader = <Loader overlay visible type={Loader.types.INDETERMINATE} size={Loader.sizes.MEDIUM} />;
  // Checked in place of `isBusy`, which is set only after the effect has run; the choice would
  // otherwise flash up on the first render. The return comes after the hooks, because their number
  // must not change between renders.
  if (methodToStart) {
    return (
      <View flex style={styles.page}>
        {loader}
      </View>
    );
  }

  const isExistingUser = intent === Intent.EXISTING_USER;
  // Undefined until the config has loaded. The subtitle is then empty, and the buttons can already
  // be used.
  const subtitles = appConfig?.selectAuthMethodScreen;
  return (
    <View flex style={styles.page}>
      {/* Everything scrolls, because it doesn't fit in landscape. */}
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.header}>
          <Text headingL accessibilityRole="header" testID={testIDs.SELECT_AUTH_TITLE} style={styles.centered}>
            {i18n(
              isExistingUser
                ? 'SELECT_AUTH_METHOD_SCREEN_TITLE_EXISTING_USER'
                : 'SELECT_AUTH_METHOD_SCREEN_TITLE_START_CREATING',
            )}
          </Text>
          <Text grey30 testID={testIDs.SELECT_AUTH_SUBTITLE} style={styles.centered}>
            {isExistingUser ? subtitles?.existingUserSubtitleText : subtitles?.newUserSubtitleText}
          </Text>
        </View>
        <View style={styles.methods}>
          <PxWebView />
          <GoogleLoginButton intent={intent} onPress={choose(LoginType.GOOGLE)} />
          <FacebookLoginButton mt-s4 intent={intent} onPress={choose(LoginType.FACEBOOK)} />
          {!engine.state.system.isInternal && appleService.isSupported() && (
            <AppleLoginButton mt-s4 intent={intent} onPress={choose(LoginType.APPLE)} />
          )}
          <Text grey30 style={styles.divider}>
            {i18n('SELECT_AUTH_METHOD_SCREEN_EMAIL_DIVIDER')}
          </Text>
          <EmailLoginButton intent={intent} onPress={continueWithEmail} />
        </View>
        <PrivacyPolicyDisclaimer appConfig={appConfig} />
      </ScrollView>
      {isBusy && loader}
    </View>
  );
}
SelectAuthMethod.options = withoutTopBarBorder;

export const SelectAuthMethodScreen = asVopScreen(withRequireConnectivity(SelectAuthMethod), {
  useGestureHandlerHOC: true,
});

const styles = createStyles(() => ({
  page: { backgroundColor: Colors.white },
  content: { flexGrow: 1 },
  header: { marginTop: Spacings.s2, paddingHorizontal: Spacings.s6, gap: Spacings.s2 },
  centered: { textAlign: 'center' },
  methods: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: Spacings.s6, paddingVertical: Spacings.s5 },
  divider: { textAlign: 'center', marginVertical: Spacings.s5 },
}));
