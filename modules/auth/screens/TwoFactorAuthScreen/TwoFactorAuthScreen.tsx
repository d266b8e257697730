import { Keyboard } from '@vop/platform';
import { ConnectivityErrorType, type ConnectivityGuardProps } from '@vop/sign-in-kit';
import {
  ActionSheet,
  Assets,
  asVopScreen,
  createStyles,
  MainInput,
  Spacings,
  showToast,
  Toast,
  type ToastPreset,
} from '@vop/ui-lib';
import { useState } from 'react';
import { withoutTopBarBorder } from '../../navigation.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { inBackground } from '../../services/inBackground.ts';
import { loginService } from '../../services/loginService.ts';
import { authI18n } from '../../strings/index.ts';
import { testIDs } from '../../testIDs.ts';
import { ExtendedButton } from '../shared/ExtendedButton.tsx';
import { FormButton } from '../shared/FormButton.tsx';
import { FormPage } from '../shared/FormPage.tsx';
import { useSubmit } from '../shared/useSubmit.ts';

const { i18n } = authI18n;

const CODE_LENGTH = 6;

const { LOGIN } = ConnectivityErrorType;

interface TwoFactorAuthProps extends ConnectivityGuardProps {
  /** Sent along with every code, and with every request for a new one. */
  token: string;
  /** The end of the number that the code was sent to. */
  phoneHint: string;
}

const showResult = (preset: ToastPreset, message: string) =>
  showToast({ preset, message, testID: testIDs.TWO_FACTOR_AUTH_TOAST });

function TwoFactorAuth({ token, phoneHint, requireConnectivity }: TwoFactorAuthProps) {
  const [code, setCode] = useState('');
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  const verifying = useSubmit(requireConnectivity, LOGIN);
  const resending = useSubmit(requireConnectivity, LOGIN);

  const onVerify = () => {
    Keyboard.dismiss();
    if (!code) return;
    void verifying.submit(
      () => loginService.loginWith2FA(code, token),
      ({ success }) => {
        if (!success) showResult(Toast.presets.FAILURE, i18n('TWO_FACTOR_AUTH_ERROR'));
      },
    );
  };
  const onResend = () => {
    Keyboard.dismiss();
    void resending.submit(
      () => loginService.resend2FAToken(token),
      ({ success }) => {
        if (!success) showResult(Toast.presets.FAILURE, i18n('TWO_FACTOR_AUTH_RESEND_ERROR'));
        else showResult(Toast.presets.SUCCESS, i18n('TWO_FACTOR_AUTH_RESEND_SUCCESS', { phoneNumber: phoneHint }));
      },
    );
  };
  const onHelp = () => requireConnectivity(LOGIN, () => inBackground(loginService.open2FAHelpLink));

  return (
    <>
      <FormPage
        testID={testIDs.TWO_FACTOR_AUTH_VIEW}
        title={i18n('TWO_FACTOR_AUTH_TITLE')}
        subtitle={i18n('TWO_FACTOR_AUTH_SUBTITLE', { phoneNumber: phoneHint })}
        subtitleTestID={testIDs.TWO_FACTOR_AUTH_SUBTITLE}
      >
        <MainInput
          testID={testIDs.TWO_FACTOR_AUTH_INPUT}
          value={code}
          placeholder={i18n('TWO_FACTOR_AUTH_INPUT_PLACEHOLDER')}
          rounded
          autoFocus
          autoComplete="one-time-code"
          autoCorrect={false}
          keyboardType="number-pad"
          maxLength={CODE_LENGTH}
          returnKeyType="done"
          containerStyle={styles.code}
          onChangeText={setCode}
          onSubmitEditing={onVerify}
        />
        <FormButton
          testID={testIDs.TWO_FACTOR_AUTH_VERIFY_CTA}
          label={i18n('TWO_FACTOR_AUTH_VERIFY_CTA')}
          visible={code.length === CODE_LENGTH}
          showSpinner={verifying.isBusy}
          onPress={onVerify}
        />
        <ExtendedButton
          link
          size="large"
          testID={testIDs.TWO_FACTOR_AUTH_HELPER_SHEET}
          label={i18n('TWO_FACTOR_AUTH_HELPER_CTA')}
          // Hidden but not removed, since it gets the focus back when the sheet closes.
          style={isHelpOpen && styles.hidden}
          onPress={() => setIsHelpOpen(true)}
        />
      </FormPage>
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
            onPress: onResend,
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
  );
}
TwoFactorAuth.options = withoutTopBarBorder;

export const TwoFactorAuthScreen = asVopScreen(withRequireConnectivity(TwoFactorAuth));

const styles = createStyles(() => ({ code: { width: '100%', marginBottom: Spacings.s3 }, hidden: { opacity: 0 } }));
