import type { I18n } from '@vop/localization';
import { Alert } from '@vop/platform';
import { createContext, useContext } from 'react';
import type { AlertInfo } from './errorTexts.ts';

/** Keys that the texts of both sign-in modules have. */
export type CommonTextKey =
  | 'OK'
  | 'TRY_AGAIN'
  | 'PASSWORD_ICON_SHOW_ACCESSIBILITY_LABEL'
  | 'PASSWORD_ICON_HIDE_ACCESSIBILITY_LABEL'
  | 'CONFIRM_ACCOUNT_TITLE'
  | 'CONFIRM_ACCOUNT_SUBTITLE'
  | 'CONFIRM_ACCOUNT_SEND_EMAIL_CTA'
  | `CONFIRM_ACCOUNT_SUCCESS_${'TITLE' | 'SUBTITLE' | 'DONE_CTA' | 'CHECK_EMAIL_CTA'}`
  | `CONFIRM_ACCOUNT_ALERT_${'TITLE' | 'MESSAGE' | 'CLOSE' | 'SEND_AGAIN'}`
  | `ALREADY_SITE_MEMBER_WARNING_${'TITLE' | 'SUBTITLE' | 'MAIN_CTA' | 'SECONDARY_CTA'}`
  | `FORGOT_SITE_PASSWORD_SUCCESS_${'TITLE' | 'SUBTITLE' | 'OPEN_MAIL_CTA' | 'SEND_AGAIN_CTA'}`
  | 'MAGIC_LINK_SEND_TITLE'
  | 'MAGIC_LINK_SEND_SUBTITLE'
  | 'MAGIC_LINK_SEND_CTA'
  | `MAGIC_LINK_SEND_SUCCESS_${'TITLE' | 'SUBTITLE' | 'CTA' | 'SECONDARY_CTA'}`
  | `MAGIC_LINK_LOGIN_ERROR_${'TITLE' | 'CTA' | 'SECONDARY_CTA'}`
  | 'MAGIC_LINK_OPEN_MAIL_PICKER_TITLE';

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
