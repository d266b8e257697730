/*
 * Shows the agreement line below the sign-in methods, with the terms of use and the privacy policy
 * as links that are logged when opened. The loggers are passed as bare references, so they run
 * without `BiLogger` as `this`.
 */
import { type AuthConfig, TermsText, URLS } from '@vop/sign-in-kit';
import { Colors, createStyles, Spacings, Typography, View } from '@vop/ui-lib';
import { BiLogger } from '../../bi.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';

const { i18n } = authI18n;

export function PrivacyPolicyDisclaimer({ appConfig }: { appConfig?: AuthConfig }) {
  // Until the config has loaded, or if it names no entity, the translated default fills the
  // sentence.
  const entity = appConfig?.selectAuthMethodScreen.disclaimerEntity ?? i18n('DISCLAIMER_ENTITY');
  return (
    <View useSafeArea testID={testIDs.DISCLAIMER_VIEW} style={styles.line}>
      <TermsText
        text={i18n('AGREEMENT_SIGN', { entity })}
        tou={{ label: i18n('TERMS_OF_USE'), url: URLS.TERMS_OF_USE, onOpen: BiLogger.logTapTermsOfUse }}
        pp={{ label: i18n('PRIVACY_POLICY'), url: URLS.PRIVACY_POLICY, onOpen: BiLogger.logTapPrivacyPolicy }}
        style={styles.text}
      />
    </View>
  );
}

const styles = createStyles(() => ({
  line: { paddingHorizontal: Spacings.s6, paddingTop: Spacings.s3, paddingBottom: Spacings.s5 },
  text: { ...Typography.text90R, color: Colors.grey30, textAlign: 'center' },
}));
