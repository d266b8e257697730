/*
 * Shows the agreement sentence with its links to the terms of use and the privacy policy, and has
 * the opening of either one logged.
 */
import { TermsText, URLS } from '@vop/sign-in-kit';
import { Colors, createStyles, Typography, View } from '@vop/ui-lib';
import { loginAnalytics } from '../bi.ts';
import { loginI18n } from '../strings/index.ts';
import { loginTestIds } from '../testIDs.ts';

const { i18n } = loginI18n;

/**
 * The analytics functions are passed as they are, so they must work without their object as
 * `this`. The safe area keeps the text clear of the system's bar at the screen's edge.
 */
export const PrivacyPolicyDisclaimer = () => (
  <View useSafeArea center testID={loginTestIds.DISCLAIMER_VIEW}>
    <TermsText
      text={i18n('AGREEMENT_SIGN')}
      tou={{
        label: i18n('TERMS_OF_USE'),
        url: URLS.TERMS_OF_USE,
        onOpen: loginAnalytics.logTapTermsOfUse,
        testID: loginTestIds.TERMS_OF_USE,
        accessibilityLabel: i18n('ACCESSIBILITY_LOGIN_TERMS_OF_USE'),
      }}
      pp={{
        label: i18n('PRIVACY_POLICY'),
        url: URLS.PRIVACY_POLICY,
        onOpen: loginAnalytics.logTapPrivacyPolicy,
        testID: loginTestIds.PRIVACY_POLICY,
        accessibilityLabel: i18n('ACCESSIBILITY_LOGIN_PRIVACY_POLICY'),
      }}
      style={styles.text}
    />
  </View>
);

const styles = createStyles(() => ({
  text: { ...Typography.text90R, color: Colors.white, textAlign: 'center' },
}));
