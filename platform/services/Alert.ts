/*
 * Shows an alert as a web dialog, with a single OK button when `buttons` is missing or empty.
 */
import type * as RN from 'react-native';
import { showDialog } from './dialog.ts';

export const Alert: Pick<typeof RN.Alert, 'alert'> = {
  alert(title, message, buttons) {
    showDialog(title, message, buttons?.length ? buttons : [{ text: 'OK' }]);
  },
};
