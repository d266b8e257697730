import type { I18n } from '@vop/localization';
import { Alert } from '@vop/platform';
import { createContext, useContext } from 'react';
import type { AlertInfo } from './errorTexts.ts';
import type { Texts } from './strings/en.ts';

/** Keys that the texts of both sign-in modules have. */
export type CommonTextKey = keyof Texts | 'ALREADY_SITE_MEMBER_WARNING_SUBTITLE' | 'MAGIC_LINK_SEND_SUCCESS_SUBTITLE';

/** Available to all components within a sign-in screen. */
export interface SignInTools {
  i18n: I18n<CommonTextKey>['i18n'];
  /** Shows an alert that explains an error of the users server. */
  showErrorAlert(errorCode?: number, buttonKey?: 'TRY_AGAIN' | 'OK', onClosed?: () => void): void;
  /** Whether the screen is closed but still moving out of view. */
  isLeaving(): boolean;
}

export const createErrorAlert =
  (
    i18n: I18n<'TRY_AGAIN' | 'OK'>['i18n'],
    alertInfoForErrorCode: (errorCode?: number) => AlertInfo,
  ): SignInTools['showErrorAlert'] =>
  (errorCode, buttonKey = 'TRY_AGAIN', onClosed) => {
    const { title, message } = alertInfoForErrorCode(errorCode);
    Alert.alert(title, message, [{ text: i18n(buttonKey), onPress: onClosed }]);
  };

/** Provided by the connectivity guard around every screen. */
export const SignInToolsContext = createContext<SignInTools | undefined>(undefined);

export function useSignInTools(): SignInTools {
  const tools = useContext(SignInToolsContext);
  if (!tools) throw new Error('This screen has no connectivity guard around it');
  return tools;
}
