import { screens } from '@vop/platform';
import { isCaptchaAnswer, readCaptchaToken } from '@vop/sign-in-kit';
import {
  Assets,
  asVopScreen,
  Colors,
  createStyles,
  Image,
  Spacings,
  Text,
  Typography,
  View,
  WebView,
} from '@vop/ui-lib';
import { useLayoutEffect } from 'react';
import { useAuthConfig } from '../../config/useAuthConfig.ts';
import { getCaptchaUrl } from '../../constants.ts';
import { dismissModal, withoutTopBarBorder } from '../../navigation.ts';
import { authI18n } from '../../strings/index.ts';

export interface CaptchaProps {
  componentId: string;
  /** Gets the token, or nothing when the user leaves. */
  onCaptchaResponse(token?: string): void;
}

function Captcha({ componentId, onCaptchaResponse }: CaptchaProps) {
  const { appConfig } = useAuthConfig();

  useLayoutEffect(() => {
    const subscription = screens.onButtonPressed(componentId, () => onCaptchaResponse());
    return () => subscription.remove();
  }, [componentId, onCaptchaResponse]);

  const takeAnswer = (url: string) => {
    if (!isCaptchaAnswer(url)) return;
    onCaptchaResponse(readCaptchaToken(url));
    dismissModal(componentId).catch(console.error);
  };

  return (
    <View flex style={styles.page}>
      {appConfig?.captchaScreen.showLogo && (
        <Image source={Assets.logos.vopSmall} resizeMode="contain" style={styles.logo} />
      )}
      <Text style={styles.text}>{authI18n.i18n('CAPTCHA_TEXT')}</Text>
      <WebView
        source={{ uri: getCaptchaUrl() }}
        javaScriptEnabled
        scrollEnabled
        onLoadStart={({ nativeEvent }) => takeAnswer(nativeEvent.url)}
      />
    </View>
  );
}
Captcha.options = withoutTopBarBorder;

export const CaptchaScreen = asVopScreen(Captcha);

const styles = createStyles(() => ({
  page: { backgroundColor: Colors.white },
  logo: { width: 68, height: 26, alignSelf: 'center' },
  text: { ...Typography.body, textAlign: 'center', margin: Spacings.page },
}));
