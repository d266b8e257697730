import { Alert } from '@vop/platform';
import { alertInfoForErrorCode } from '../../services/errorTexts.ts';
import { authI18n } from '../../strings/index.ts';

/** Says why the users server refuses. The button only closes the alert. */
export function showErrorAlert(errorCode?: number, buttonKey: 'TRY_AGAIN' | 'OK' = 'TRY_AGAIN') {
  const { title, message } = alertInfoForErrorCode(errorCode);
  Alert.alert(title, message, [{ text: authI18n.i18n(buttonKey) }]);
}
