/*
 * Shows a captcha web page below a short text and hands its outcome to the parent. The web page
 * reports its result by navigating: the address of each starting load is checked, and one that
 * counts as a result is read for the token. The component keeps no state, so the parent decides
 * what to show next.
 */
import { Assets, Colors, createStyles, Image, Spacings, Text, Typography, View, WebView } from '@vop/ui-lib';
import type { ReactNode } from 'react';
import { isCaptchaResult, readCaptchaToken } from '../captcha.ts';

interface CaptchaPageProps {
  url: string;
  text: string;
  hasLogo?: boolean;
  /** Called with the token, or with undefined if it is unreadable. */
  onToken(token?: string): void;
  /** Shown above the text. */
  header?: ReactNode;
  testID?: string;
}

export function CaptchaPage({ url, text, hasLogo, onToken, header, testID }: CaptchaPageProps) {
  return (
    <View flex testID={testID} style={styles.page}>
      {header}
      {hasLogo && <Image source={Assets.logos.vopSmall} resizeMode="contain" style={styles.logo} />}
      <Text style={styles.text}>{text}</Text>
      <WebView
        source={{ uri: url }}
        javaScriptEnabled
        scrollEnabled
        onLoadStart={({ nativeEvent }) => {
          // Other addresses are ignored, so ordinary loads don't end the captcha. `onToken` runs
          // for each matching load, so the parent should expect repeated calls.
          if (isCaptchaResult(nativeEvent.url)) onToken(readCaptchaToken(nativeEvent.url));
        }}
      />
    </View>
  );
}

const styles = createStyles(() => ({
  page: { backgroundColor: Colors.white },
  logo: { width: 68, height: 26, alignSelf: 'center' },
  text: { ...Typography.body, textAlign: 'center', margin: Spacings.page },
}));
