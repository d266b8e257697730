/*
 * Defines one button for each way to sign in. Each exported button is made by `loginMethodButton`
 * from a function that returns its texts, icon and colours; `LoginMethodButton` then picks the
 * label for the intent and draws a `ProviderButton` in a centred container. The buttons hold no
 * state and start no sign-in: `onPress` comes from the screen.
 */
import type { TextKey } from '@vop/localization';
import { ProviderButton, type ProviderButtonProps, providerPictures } from '@vop/sign-in-kit';
import { Assets, Colors, Spacings, View, type ViewProps } from '@vop/ui-lib';
import { Intent } from '../../constants.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';

interface LoginMethodInfo extends Omit<ProviderButtonProps, 'label'> {
  signupLabel: string;
  loginLabel: string;
}

/**
 * `info` is optional because the screens that use the exported buttons don't pass it. The wrapper
 * spreads its props after its own `info`, so a passed one would win, and an explicit `undefined`
 * would hide the button.
 */
type LoginMethodButtonProps = ViewProps & {
  info?: LoginMethodInfo;
  intent: Intent;
  onPress(): void;
};

/**
 * Props not named here, such as the margin `mt-s4`, go to the surrounding view and not to the
 * button.
 */
function LoginMethodButton({ info, intent, onPress, ...container }: LoginMethodButtonProps) {
  if (!info) return null;
  // Takes the two labels out, so that what is left matches the props of `ProviderButton`, which
  // knows a single `label`.
  const { signupLabel, loginLabel, ...button } = info;
  return (
    <View centerH {...container}>
      <ProviderButton
        {...button}
        label={intent === Intent.EXISTING_USER ? loginLabel : signupLabel}
        onPress={onPress}
      />
    </View>
  );
}

/** `getInfo` is called when the button renders, because the texts depend on the language. */
const loginMethodButton = (getInfo: () => LoginMethodInfo) => (props: LoginMethodButtonProps) => (
  <LoginMethodButton info={getInfo()} {...props} />
);

/**
 * For providers whose text is the same for signing up and logging in.
 */
const sameLabel = (key: TextKey<typeof authI18n>) => ({
  signupLabel: authI18n.i18n(key),
  loginLabel: authI18n.i18n(key),
});

export const FacebookLoginButton = loginMethodButton(() => ({
  ...sameLabel('SELECT_AUTH_METHOD_SCREEN_FACEBOOK_CTA'),
  iconSource: providerPictures.facebook,
  textColor: Colors.white,
  backgroundColor: '#1877f2',
  testID: testIDs.FACEBOOK_BUTTON,
}));

export const GoogleLoginButton = loginMethodButton(() => ({
  ...sameLabel('SELECT_AUTH_METHOD_SCREEN_GOOGLE_CTA'),
  iconSource: providerPictures.google,
  textColor: Colors.grey20,
  backgroundColor: '#f1f1f1',
  testID: testIDs.GOOGLE_BUTTON,
}));

/**
 * The one button whose label depends on the intent, and the one drawn with an outline instead of a
 * fill.
 */
export const EmailLoginButton = loginMethodButton(() => ({
  signupLabel: authI18n.i18n('SELECT_AUTH_METHOD_SCREEN_EMAIL_CTA_SIGN_UP'),
  loginLabel: authI18n.i18n('SELECT_AUTH_METHOD_SCREEN_EMAIL_CTA_LOG_IN'),
  iconSource: Assets.icons.general.mail,
  iconStyle: { tintColor: Colors.grey20 },
  textColor: Colors.grey20,
  outline: true,
  outlineColor: Colors.grey50,
  testID: testIDs.EMAIL_BUTTON,
}));

export const AppleLoginButton = loginMethodButton(() => ({
  ...sameLabel('SELECT_AUTH_METHOD_SCREEN_APPLE_CTA'),
  iconSource: providerPictures.apple,
  iconStyle: { marginTop: -Spacings.s1 / 3, tintColor: Colors.white },
  textColor: Colors.white,
  backgroundColor: Colors.black,
  testID: testIDs.APPLE_BUTTON,
}));
