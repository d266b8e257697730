/*
 * Wraps sign-in components as standalone screens and modals, apart from two components that it
 * re-exports unchanged. asScreen sets the top bar options on the component, puts it behind the
 * connectivity guard and makes a Vop screen of the result. Three of the wrapped components are
 * thin adapters that fix a few props of a shared view. VerifyPassword has a flow of its own: it
 * checks the input, sends the password through useSubmit, closes its modal and then tells its
 * opener.
 */
import { screens } from '@vop/platform';
import {
  type ConfirmationProps,
  ConnectivityErrorType,
  type ConnectivityGuardProps,
  PxWebView,
  type SiteMember,
  SiteMemberWarning,
  useSubmit,
} from '@vop/sign-in-kit';
import { asVopScreen, type TextFieldHandle } from '@vop/ui-lib';
import { type ComponentType, useRef, useState } from 'react';
import { loginActions } from './actions.ts';
import { loginAnalytics } from './bi.ts';
import { PasswordVerification } from './PasswordVerification.tsx';
import { loginI18n } from './strings/index.ts';
import { loginTestIds } from './testIDs.ts';
import { showAlert, showErrorAlert, withRequireConnectivity } from './tools.ts';
import { usersServerApi } from './usersServer.ts';
import { Confirmation, TwoFactorVerification } from './views/accountViews.tsx';

const { i18n } = loginI18n;

/** For screens that other modules open by id. */
const asScreen = <Props extends ConnectivityGuardProps>(Screen: ComponentType<Props>) =>
  asVopScreen(
    withRequireConnectivity(Object.assign(Screen, { options: { topBar: { noBorder: true, elevation: 0 } } })),
  );

export { LoginRootScreen } from './LoginRootScreen.tsx';
export { PrivacyPolicyDisclaimer } from './welcome/PrivacyPolicyDisclaimer.tsx';

export interface VerifyPasswordProps extends ConnectivityGuardProps {
  componentId: string;
  metaSiteId: string;
  clubName: string;
  /**
   * Awaited after the modal is dismissed, so it may return a promise. A failed check doesn't reach
   * it.
   */
  onVerifySuccess?(): unknown;
}

/** Connects the account to the user's membership of a business's site. */
function VerifyPassword({
  componentId,
  metaSiteId,
  clubName,
  onVerifySuccess,
  requireConnectivity,
}: VerifyPasswordProps) {
  const [password, setPassword] = useState('');
  const input = useRef<TextFieldHandle>(null);
  const { submit, isBusy } = useSubmit(requireConnectivity, ConnectivityErrorType.LOGIN);

  const focusInput = () => input.current?.focus();
  const verify = () => {
    // Without a password, the server would connect the account without checking.
    if (!password) return showAlert(i18n('MISSING_PASSWORD'), i18n('ADD_YOUR_PASSWORD'), focusInput);
    loginAnalytics.reportLoginFlowButtonPressed('Verify_site_member_password_screen');
    void submit(
      () => usersServerApi.connectSiteMember({ metaSiteId, password }),
      async ({ success, errorCode }) => {
        if (!success) return showErrorAlert(errorCode, 'TRY_AGAIN', focusInput);
        // Dismissed before the callback, so that whatever onVerifySuccess opens isn't covered by
        // this modal or closed with it.
        await screens.dismissModal(componentId);
        await onVerifySuccess?.();
      },
    );
  };

  return (
    <>
      <PasswordVerification
        title={i18n('VERIFY_CLUB_PASSWORD', { clubName })}
        buttonLabel={i18n('LOGIN_VERIFY_PASSWORD_MODAL_BUTTON')}
        password={password}
        onChangePassword={setPassword}
        inputRef={input}
        isBusy={isBusy}
        onSubmit={verify}
      />
      <PxWebView />
    </>
  );
}
export const VerifySiteMemberPasswordModal = asScreen(VerifyPassword);

/**
 * Takes showSuccess out of the props, so that Confirmation gets it only as isEmailSent.
 */
const ConfirmationPage = ({
  showSuccess,
  ...props
}: ConfirmationProps & ConnectivityGuardProps & { showSuccess?: boolean }) => (
  <Confirmation {...props} isEmailSent={showSuccess} />
);
export const ConfirmAccountScreen = asScreen(ConfirmationPage);

/**
 * isEmailSent comes after the spread, so an opener's props can't turn it off.
 */
const ConfirmationSent = (props: ConfirmationProps & ConnectivityGuardProps) => (
  <Confirmation {...props} isEmailSent sendAgainLabel={i18n('CONFIRM_ACCOUNT_SUCCESS_SEND_AGAIN_CTA')} />
);
export const ConfirmAccountSuccessScreen = asScreen(ConfirmationSent);

/**
 * Object.assign changes the component it is given, so the options also end up on the
 * TwoFactorVerification that accountViews exports.
 */
export const TwoFactorScreen = asScreen(TwoFactorVerification);

/**
 * The module's own analytics, reset action and test id follow the spread and win over props of the
 * same name.
 */
const Warning = (props: SiteMember & ConnectivityGuardProps & { componentId: string }) => (
  <SiteMemberWarning
    {...props}
    analytics={loginAnalytics}
    resetSitePassword={loginActions.resetSitePassword}
    testID={loginTestIds.ALREADY_SITE_MEMBERS_WARNING}
  />
);
export const AlreadySiteMemberWarning = asScreen(Warning);
