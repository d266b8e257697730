/*
 * Asks for the code that completes a sign-in with a second factor. `TwoFactorForm` does the work:
 * it gets the token, the service functions for checking and resending, the texts and the test IDs,
 * while this component adds the help button with its sheet. The sheet offers to resend the code,
 * through the handler that the form supplies, or to open a help link. The only state kept here is
 * whether the sheet is open.
 */
import {
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  ExtendedButton,
  inBackground,
  phoneText,
  TwoFactorForm,
  type TwoFactorProps,
} from '@vop/sign-in-kit';
import { ActionSheet, Assets, asVopScreen, createStyles } from '@vop/ui-lib';
import { useState } from 'react';
import { withoutTopBarBorder } from '../../navigation.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { loginService } from '../../services/loginService.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';

const { i18n } = authI18n;

function TwoFactorAuth({ token, phoneHint, requireConnectivity }: TwoFactorProps & ConnectivityGuardProps) {
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  // Made from the hint that came with the sign-in answer, and used both in the subtitle and in the
  // message after a resend, so that the two show the same number.
  const phoneNumber = phoneText(phoneHint);
  // Opens the link through the connectivity guard, since the help page can't load offline. The
  // resend option isn't wrapped here, because the form has its own `requireConnectivity`.
  const onHelp = () =>
    requireConnectivity(ConnectivityErrorType.LOGIN, () => inBackground(loginService.open2FAHelpLink));

  // The service functions are passed as bare references and are called without `loginService` as
  // `this`, so they must not rely on it.
  return (
    <TwoFactorForm
      token={token}
      loginWith2FA={loginService.loginWith2FA}
      resend2FAToken={loginService.resend2FAToken}
      requireConnectivity={requireConnectivity}
      texts={{
        title: i18n('TWO_FACTOR_AUTH_TITLE'),
        subtitle: i18n('TWO_FACTOR_AUTH_SUBTITLE', { phoneNumber }),
        placeholder: i18n('TWO_FACTOR_AUTH_INPUT_PLACEHOLDER'),
        verify: i18n('TWO_FACTOR_AUTH_VERIFY_CTA'),
        wrongCode: i18n('TWO_FACTOR_AUTH_ERROR'),
        resent: i18n('TWO_FACTOR_AUTH_RESEND_SUCCESS', { phoneNumber }),
        failed: i18n('TWO_FACTOR_AUTH_RESEND_ERROR'),
      }}
      testIDs={{
        page: testIDs.TWO_FACTOR_AUTH_VIEW,
        subtitle: testIDs.TWO_FACTOR_AUTH_SUBTITLE,
        input: testIDs.TWO_FACTOR_AUTH_INPUT,
        verify: testIDs.TWO_FACTOR_AUTH_VERIFY_CTA,
        toast: testIDs.TWO_FACTOR_AUTH_TOAST,
      }}
      hasFloatingButton
      renderHelp={(resend) => (
        <>
          <ExtendedButton
            link
            size="large"
            testID={testIDs.TWO_FACTOR_AUTH_HELPER_SHEET}
            label={i18n('TWO_FACTOR_AUTH_HELPER_CTA')}
            // Hidden but not removed, because it gets the focus back when the sheet closes.
            style={isHelpOpen && styles.hidden}
            onPress={() => setIsHelpOpen(true)}
          />
          <ActionSheet
            visible={isHelpOpen}
            onDismiss={() => setIsHelpOpen(false)}
            useCustomTheme
            useSafeArea
            pannableHeaderProps={{ title: i18n('TWO_FACTOR_AUTH_HELPER_CTA') }}
            options={[
              {
                label: i18n('TWO_FACTOR_AUTH_RESEND_CODE'),
                icon: Assets.icons.general.liveChat,
                testID: testIDs.TWO_FACTOR_AUTH_RESEND_CTA,
                onPress: resend.onPress,
              },
              {
                label: i18n('TWO_FACTOR_AUTH_HELPER_LINK'),
                icon: Assets.icons.general.help,
                testID: testIDs.TWO_FACTOR_HELP_LINK,
                onPress: onHelp,
              },
            ]}
          />
        </>
      )}
    />
  );
}
TwoFactorAuth.options = withoutTopBarBorder;

export const TwoFactorAuthScreen = asVopScreen(withRequireConnectivity(TwoFactorAuth));

/**
 * Opacity keeps the button in the layout, so the form doesn't shift when the sheet opens or
 * closes.
 */
const styles = createStyles(() => ({ hidden: { opacity: 0 } }));
