import type { TextKey } from '@vop/localization';
import { Assets, Button, Colors, createStyles, Image, Spacings, Text, View, type ViewProps } from '@vop/ui-lib';
import type { ImageStyle } from 'react-native';
import { Intent } from '../../constants.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';
import applePicture from './assets/Apple.svg';
import facebookPicture from './assets/Facebook.svg';
import googlePicture from './assets/Google.svg';

interface LoginMethodInfo {
  signupLabel: string;
  loginLabel: string;
  iconSource: number;
  iconStyle?: ImageStyle;
  textColor: string;
  testID: string;
  backgroundColor?: string;
  outline?: boolean;
  outlineColor?: string;
}

type LoginMethodButtonProps = ViewProps & {
  info?: LoginMethodInfo;
  intent: Intent;
  onPress(): void;
};

function LoginMethodButton({ info, intent, onPress, ...container }: LoginMethodButtonProps) {
  if (!info) return null;
  const { signupLabel, loginLabel, iconSource, iconStyle, textColor, ...button } = info;
  return (
    <View centerH {...container}>
      <Button {...button} bg-white noMinWidth onPress={onPress} style={styles.button}>
        <View row style={styles.line}>
          <Image source={iconSource} style={[styles.icon, iconStyle]} />
          <Text bodyBold numberOfLines={1} color={textColor} style={styles.label}>
            {intent === Intent.EXISTING_USER ? loginLabel : signupLabel}
          </Text>
        </View>
      </Button>
    </View>
  );
}

/** `getInfo` is called when the button is drawn, since the texts depend on the language. */
const loginMethodButton = (getInfo: () => LoginMethodInfo) => (props: LoginMethodButtonProps) => (
  <LoginMethodButton info={getInfo()} {...props} />
);

const sameLabel = (key: TextKey<typeof authI18n>) => ({
  signupLabel: authI18n.i18n(key),
  loginLabel: authI18n.i18n(key),
});

export const FacebookLoginButton = loginMethodButton(() => ({
  ...sameLabel('SELECT_AUTH_METHOD_SCREEN_FACEBOOK_CTA'),
  iconSource: facebookPicture,
  textColor: Colors.white,
  backgroundColor: '#1877f2',
  testID: testIDs.FACEBOOK_BUTTON,
}));

export const GoogleLoginButton = loginMethodButton(() => ({
  ...sameLabel('SELECT_AUTH_METHOD_SCREEN_GOOGLE_CTA'),
  iconSource: googlePicture,
  textColor: Colors.grey20,
  backgroundColor: '#f1f1f1',
  testID: testIDs.GOOGLE_BUTTON,
}));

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
  iconSource: applePicture,
  iconStyle: { marginTop: -Spacings.s1 / 3 },
  textColor: Colors.white,
  backgroundColor: Colors.black,
  testID: testIDs.APPLE_BUTTON,
}));

const styles = createStyles(() => ({
  button: { width: '100%', maxWidth: 340 },
  line: { flex: 1, maxWidth: 300, alignItems: 'center' },
  icon: { width: 24, height: 24, marginStart: -Spacings.s2 },
  label: { flex: 1, textAlign: 'center', marginEnd: Spacings.s6 },
}));
