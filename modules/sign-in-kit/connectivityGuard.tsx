import type { I18n } from '@vop/localization';
import { Keyboard, type ScreenComponent, screens } from '@vop/platform';
import { type ConnectionProps, hoistStatics, showToast, Toast } from '@vop/ui-lib';
import type { ComponentType } from 'react';
import { type CommonTextKey, type SignInTools, SignInToolsContext } from './signInTools.ts';

/** Kinds of action that need the network. */
export const ConnectivityErrorType = {
  LOGIN: 'login',
  SIGNUP: 'signup',
  FORGOT_PASSWORD: 'forgotPassword',
  CONFIRM_ACCOUNT: 'confirmAccount',
  SEND_LINK: 'sendLink',
} as const;
export type ConnectivityErrorType = (typeof ConnectivityErrorType)[keyof typeof ConnectivityErrorType];

interface ConnectivityErrorDetails {
  toastMessage: string;
  /** These two are for analytics. */
  errorDescription: string;
  errorReason: string;
}

/** The key of the toast's text, and a description of the action for analytics. */
const actions = {
  login: ['OFFLINE_ERROR_CANNOT_LOGIN', 'login'],
  signup: ['OFFLINE_ERROR_CANNOT_SIGNUP', 'signup'],
  forgotPassword: ['OFFLINE_ERROR_CANNOT_RESET_PASSWORD', 'reset password'],
  confirmAccount: ['OFFLINE_ERROR_CANNOT_CONFIRM_ACCOUNT', 'confirm account'],
  sendLink: ['OFFLINE_ERROR_CANNOT_SEND_LINK', 'send link'],
} as const satisfies Record<ConnectivityErrorType, readonly [textKey: string, action: string]>;

/** Runs the action and returns its result. If offline, shows a message instead and returns undefined. */
export type RequireConnectivity = <Result>(type: ConnectivityErrorType, action: () => Result) => Result | undefined;

export interface ConnectivityGuardProps {
  requireConnectivity: RequireConnectivity;
}

/** The props to open a screen with. Its wrappers add the others. */
export type OpenedWith<Props> = Omit<Props, 'componentId' | keyof ConnectivityGuardProps | keyof ConnectionProps>;

/**
 * Returns a wrapper for a module's screens that adds `requireConnectivity`. Wrap the result in `asVopScreen`, which
 * provides `isConnected`.
 */
export function createConnectivityGuard(options: {
  i18n: I18n<CommonTextKey>['i18n'];
  showErrorAlert: SignInTools['showErrorAlert'];
  logOfflineError(details: ConnectivityErrorDetails): void;
}) {
  const { i18n, showErrorAlert, logOfflineError } = options;

  function getConnectivityErrorDetails(type: ConnectivityErrorType): ConnectivityErrorDetails {
    if (!Object.hasOwn(actions, type)) {
      return {
        toastMessage: i18n('OFFLINE_ERROR_GENERAL'),
        errorDescription: 'failed to complete action',
        errorReason: 'trying to do something while offline',
      };
    }
    const [textKey, action] = actions[type];
    return {
      toastMessage: i18n(textKey),
      errorDescription: `failed to ${action}`,
      errorReason: `trying to ${action} while offline`,
    };
  }

  function showOfflineError(type: ConnectivityErrorType) {
    const details = getConnectivityErrorDetails(type);
    Keyboard.dismiss();
    showToast({ message: details.toastMessage, preset: Toast.presets.FAILURE });
    logOfflineError(details);
  }

  return function withRequireConnectivity<Props extends ConnectivityGuardProps>(
    Screen: ComponentType<Props> & Pick<ScreenComponent, 'options'>,
  ) {
    function Guarded(
      props: Omit<Props, keyof ConnectivityGuardProps> & Partial<ConnectionProps> & { componentId?: string },
    ) {
      const { componentId = '' } = props;
      const tools: SignInTools = { i18n, showErrorAlert, isLeaving: () => screens.isLeaving(componentId) };
      const requireConnectivity: RequireConnectivity = (type, action) => {
        if (props.isConnected) return action();
        showOfflineError(type);
      };
      return (
        <SignInToolsContext value={tools}>
          <Screen {...(props as unknown as Props)} requireConnectivity={requireConnectivity} />
        </SignInToolsContext>
      );
    }
    return hoistStatics(Guarded, Screen);
  };
}
