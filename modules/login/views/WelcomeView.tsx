/*
 * Renders the welcome screen: a greeting, the sign-in buttons and the legal text. A provider
 * button runs `loginActions.signInWithProvider` through `submit`; while that is busy, a loader
 * takes the place of the whole content, and a failed answer ends in an alert. The email button
 * makes no sign-in request and moves on to another view once connectivity is confirmed. The
 * privacy status reported by the invite footer is held in state here, so both ways of signing in
 * can pass it on.
 */
import {
  appleService,
  ConnectivityErrorType,
  ErrorCodes,
  HostedComponent,
  LoginType,
  type PasswordRequiredHandler,
  useSubmit,
} from '@vop/sign-in-kit';
import { Colors, createStyles, LoaderScreen, Spacings, Text, Typography, View } from '@vop/ui-lib';
import { useEffect, useRef, useState } from 'react';
import { Animated, type View as NativeView, ScrollView } from 'react-native';
import { loginActions } from '../actions.ts';
import { loginAnalytics } from '../bi.ts';
import { LoginScreenFrame } from '../LoginScreenFrame.tsx';
import { ExternalComponents, LoginViews, type ViewProps } from '../loginViews.ts';
import { loginState } from '../state.ts';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';
import { showAlert, showErrorAlert } from '../tools.ts';
import { LoginButton } from '../welcome/loginButtons.tsx';
import { PrivacyPolicyDisclaimer } from '../welcome/PrivacyPolicyDisclaimer.tsx';
import { useIntro } from '../welcome/useIntro.ts';
import { VopLogo } from '../welcome/VopLogo.tsx';
import { WelcomeCarousel } from '../welcome/WelcomeCarousel.tsx';

const { LOGIN } = ConnectivityErrorType;

/** Presents the app or an invite, and offers the sign-in methods. */
export function WelcomeView({ inviteInfo, link, changeView, requireConnectivity }: ViewProps) {
  // Without a `link`, the screen is laid out as if there were no invite, even when `inviteInfo` is
  // set. The `businessId` sent with a provider sign-in reads `inviteInfo` directly and doesn't
  // depend on this.
  const invite = link ? inviteInfo : undefined;
  // Stays undefined until the invite footer reports a value. It lives here rather than in the
  // footer because the loader unmounts the footer during a sign-in.
  const [profilePrivacyStatus, setProfilePrivacyStatus] = useState<string>();
  const { submit, isBusy } = useSubmit(requireConnectivity, LOGIN);
  const intro = useIntro(!invite);
  // Swapping the buttons for the loader and back doesn't unmount this component, so a failed
  // sign-in doesn't log the screen a second time.
  useEffect(() => loginAnalytics.logWelcomeScreenLoaded(), []);

  // The loader replaces the buttons. The one that was pressed gets the focus back, after the alert if there is one.
  const [pressedType, setPressedType] = useState<LoginType>();
  // Null while the loader is shown, since the button is unmounted then, and also before the first
  // press. That is why the calls to `focus` are optional.
  const pressedButton = useRef<NativeView>(null);
  const focusPressedButton = () => pressedButton.current?.focus();
  // Effects run after the commit, so when `isBusy` turns false the buttons are mounted again and
  // the ref is already set.
  useEffect(() => {
    if (!isBusy) pressedButton.current?.focus();
  }, [isBusy]);

  // Returns the press handler for one provider. It is created again on each render, so it sends
  // the current link and privacy status.
  const signInWith = (loginType: LoginType) => () => {
    setPressedType(loginType);
    loginAnalytics.logSocialButtonClicked(loginType);
    // Given to the provider sign-in for accounts that need their password. The password view
    // receives `relogin` as its `passwordCallback`, which lets it finish the sign-in that was
    // started here.
    const askPassword: PasswordRequiredHandler = ({ email, relogin }) =>
      changeView(LoginViews.LOGIN_RELOGIN_WITH_PASSWORD, { email, loginType, passwordCallback: relogin });
    const options = { link, profilePrivacyStatus, businessId: inviteInfo?.metaSiteId };
    // `submit` provides the signal for the request. In the answer, INVALID_EMAIL is tested before
    // `success`, so it gets its own text instead of the general error. A successful or missing
    // answer shows no alert.
    void submit(
      (signal) => loginActions.signInWithProvider(loginType, { ...options, signal }, askPassword),
      (answer) => {
        // The provider hasn't shared an address. Otherwise, the user would have been asked for the account's password.
        if (answer?.errorCode === ErrorCodes.INVALID_EMAIL) {
          const [title, message] = ['ERROR_SOCIAL_NO_EMAIL_TITLE', 'ERROR_SOCIAL_NO_EMAIL_MESSAGE'] as const;
          showAlert(loginI18n.i18n(title), loginI18n.i18n(message), focusPressedButton);
        } else if (answer && !answer.success) showErrorAlert(answer.errorCode, 'TRY_AGAIN', focusPressedButton);
      },
    );
  };
  // Just the pressed button gets the ref. After a press on Google, for example, Facebook and Apple
  // get undefined, so the focus returns to Google.
  const socialButton = (type: 'facebook' | 'google' | 'apple') => (
    <LoginButton type={type} ref={type === pressedType ? pressedButton : undefined} onPress={signInWith(type)} />
  );
  // The tap is logged before the connectivity check, so it counts even if the view doesn't change.
  const continueWithEmail = () => {
    loginAnalytics.tapOnContinueWithEmail();
    requireConnectivity(LOGIN, () => changeView(LoginViews.CONTINUE_WITH_EMAIL, { profilePrivacyStatus }));
  };

  // This early return has to stay below the hooks, because React needs them to run in the same
  // order on each render.
  if (isBusy) {
    return (
      <LoginScreenFrame testID={loginTestIds.WELCOME_VIEW} hideChevron alpha={0}>
        <LoaderScreen />
      </LoginScreenFrame>
    );
  }
  const { title, metaSiteId, joinInformation } = invite ?? {};
  return (
    <LoginScreenFrame testID={loginTestIds.WELCOME_VIEW} hideChevron alpha={0}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View center style={styles.greeting}>
          {invite ? (
            <HostedComponent
              id={ExternalComponents.INVITE_BANNER}
              with={{ inviteInfo, isLoginV2: true }}
              fallback={<VopLogo />}
            />
          ) : (
            <>
              <Animated.View style={{ transform: [{ translateY: intro.logoOffset }] }}>
                <VopLogo />
              </Animated.View>
              <Animated.View style={[styles.presentation, { opacity: intro.carouselOpacity }]}>
                {loginState.creationSegment ? (
                  <Text style={styles.title}>{loginI18n.i18n('SEGMENTED_CREATION_LOGIN_WELCOME_TITLE')}</Text>
                ) : (
                  <WelcomeCarousel />
                )}
              </Animated.View>
            </>
          )}
        </View>
        <Animated.View style={[styles.buttons, { opacity: intro.buttonsOpacity }]}>
          {socialButton(LoginType.FACEBOOK)}
          {socialButton(LoginType.GOOGLE)}
          {!engine.state.system.isInternal && appleService.isSupported() && socialButton(LoginType.APPLE)}
          <LoginButton type="email" onPress={continueWithEmail} />
        </Animated.View>
        <Animated.View style={[styles.disclaimer, { opacity: intro.disclaimerOpacity }]}>
          <PrivacyPolicyDisclaimer />
          {invite && (
            <HostedComponent
              id={ExternalComponents.INVITE_FOOTER}
              with={{
                businessTitle: title,
                businessId: metaSiteId,
                origin: 'WELCOME_PRELOGIN_SCREEN',
                requestApproval: joinInformation?.joinPermissions === 'Approval',
                isLoginV2: true,
                onProfilePrivacyStatusChanged: setProfilePrivacyStatus,
              }}
            />
          )}
        </Animated.View>
      </ScrollView>
    </LoginScreenFrame>
  );
}

/**
 * `content` fills at least the height of the screen and `greeting` takes what is left over, which
 * pushes the buttons and the disclaimer to the bottom.
 */
const styles = createStyles(() => ({
  // Everything scrolls, because it doesn't fit in landscape.
  content: { flexGrow: 1 },
  greeting: { flexGrow: 1, paddingVertical: Spacings.s5 },
  presentation: { width: '100%', marginTop: 40 },
  title: { ...Typography.heading, color: Colors.white, textAlign: 'center' },
  buttons: { alignItems: 'center', gap: 20, paddingHorizontal: Spacings.page },
  disclaimer: { gap: 10, padding: Spacings.page },
}));
