import { I18nManager, Keyboard } from '@vop/platform';
import { createStyles, MainInput, Spacings, showToast, Toast, type ToastPreset } from '@vop/ui-lib';
import { type ReactNode, useState } from 'react';
import { ConnectivityErrorType, type ConnectivityGuardProps } from '../connectivityGuard.tsx';
import { ErrorCodes } from '../constants.ts';
import { FormButton } from '../forms/FormButton.tsx';
import { FormPage } from '../forms/FormPage.tsx';
import { useSubmit } from '../forms/useSubmit.ts';
import type { UsersServerResponse } from '../usersServer/types.ts';

const CODE_LENGTH = 6;

/** Users may paste the code with a space or a dash in its middle. */
const readCode = (text: string) => text.replace(/\P{Nd}/gu, '').slice(0, CODE_LENGTH);

const { LOGIN } = ConnectivityErrorType;

export interface TwoFactorProps {
  /** Identifies the sign-in when the user submits a code or requests a new one. */
  token: string;
  /** The last digits of the phone number that the code was sent to. */
  phoneHint?: string;
}

/** Keeps the number on one line, and its digits in order within right-to-left text. */
export function phoneText(phoneHint = '') {
  const line = phoneHint.replaceAll(' ', '\u00A0');
  return I18nManager.isRTL ? `\u2066${line}\u2069` : line;
}

interface TwoFactorFormProps extends Pick<TwoFactorProps, 'token'>, ConnectivityGuardProps {
  loginWith2FA(code: string, token: string, signal: AbortSignal): Promise<UsersServerResponse>;
  resend2FAToken(token: string): Promise<UsersServerResponse>;
  texts: Record<'title' | 'subtitle' | 'placeholder' | 'verify' | 'wrongCode' | 'resent' | 'failed', string>;
  testIDs: { page: string; subtitle?: string; input: string; verify: string; toast?: string };
  /** Hides the button until the code is complete. By default, the button is visible but disabled until then. */
  hasFloatingButton?: boolean;
  /** Help for users without a code, shown below the form. */
  renderHelp(resend: { isBusy: boolean; onPress(): void }): ReactNode;
  /** Stays at the bottom. */
  footer?: ReactNode;
}

/** Asks for the code that was sent to the user's phone. */
export function TwoFactorForm(props: TwoFactorFormProps) {
  const { token, loginWith2FA, resend2FAToken, requireConnectivity, texts, testIDs } = props;
  const { hasFloatingButton, renderHelp, footer } = props;
  const [code, setCode] = useState('');
  const isComplete = code.length === CODE_LENGTH;
  const verifying = useSubmit(requireConnectivity, LOGIN);
  const resending = useSubmit(requireConnectivity, LOGIN);

  const showResult = (preset: ToastPreset, message: string) => showToast({ preset, message, testID: testIDs.toast });

  const onVerify = () => {
    Keyboard.dismiss();
    if (!code) return;
    void verifying.submit(
      (signal) => loginWith2FA(code, token, signal),
      ({ success, errorCode }) => {
        if (success) return;
        const isRefused = errorCode !== undefined && errorCode !== ErrorCodes.INTERNAL_SERVER_ERROR;
        showResult(Toast.presets.FAILURE, isRefused ? texts.wrongCode : texts.failed);
      },
    );
  };
  const onResend = () => {
    Keyboard.dismiss();
    void resending.submit(
      () => resend2FAToken(token),
      ({ success }) => {
        if (success) showResult(Toast.presets.SUCCESS, texts.resent);
        else showResult(Toast.presets.FAILURE, texts.failed);
      },
    );
  };

  return (
    <FormPage
      testID={testIDs.page}
      title={texts.title}
      subtitle={texts.subtitle}
      subtitleTestID={testIDs.subtitle}
      footer={footer}
    >
      <MainInput
        testID={testIDs.input}
        value={code}
        editable={!verifying.isBusy}
        placeholder={texts.placeholder}
        rounded
        autoFocus
        autoComplete="one-time-code"
        autoCorrect={false}
        keyboardType="number-pad"
        returnKeyType="done"
        containerStyle={styles.code}
        onChangeText={(text) => setCode(readCode(text))}
        onSubmitEditing={onVerify}
      />
      <FormButton
        testID={testIDs.verify}
        label={texts.verify}
        visible={isComplete || !hasFloatingButton}
        disabled={!isComplete}
        showSpinner={verifying.isBusy}
        onPress={onVerify}
      />
      {renderHelp({ isBusy: resending.isBusy, onPress: onResend })}
    </FormPage>
  );
}

const styles = createStyles(() => ({ code: { width: '100%', marginBottom: Spacings.s3 } }));
