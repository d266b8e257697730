import { Linking } from '@vop/platform';
import { type AuthConfig, URLS } from '@vop/sign-in-kit';
import { Colors, createStyles, HyperlinkText, Spacings, Text, Typography, View } from '@vop/ui-lib';
import { BiLogger } from '../../services/BiLogger.ts';
import { inBackground } from '../../services/inBackground.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';

const { i18n } = authI18n;

/** What the user agrees to by signing up. */
export function PrivacyPolicyDisclaimer({ appConfig }: { appConfig?: AuthConfig }) {
  const { TERMS_OF_USE: tou, PRIVACY_POLICY: pp } = URLS;
  const entity = appConfig?.selectAuthMethodScreen.disclaimerEntity ?? i18n('DISCLAIMER_ENTITY');
  const labels: Record<string, string> = { [tou]: i18n('TERMS_OF_USE'), [pp]: i18n('PRIVACY_POLICY') };

  const open = (url: string) => {
    if (url === tou) BiLogger.logTapTermsOfUse();
    if (url === pp) BiLogger.logTapPrivacyPolicy();
    inBackground(() => Linking.openURL(url));
  };

  return (
    <View useSafeArea testID={testIDs.DISCLAIMER_VIEW} style={styles.line}>
      <HyperlinkText linkText={(url) => labels[url] ?? ''} onPress={open}>
        <Text style={styles.text}>{i18n('AGREEMENT_SIGN', { entity, tou, pp })}</Text>
      </HyperlinkText>
    </View>
  );
}

const styles = createStyles(() => ({
  line: { paddingHorizontal: Spacings.s6, paddingTop: Spacings.s3, paddingBottom: Spacings.s5 },
  text: { ...Typography.text90R, color: Colors.grey30, textAlign: 'center' },
}));
