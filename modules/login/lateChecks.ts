import { isEmail } from '@vop/ui-lib';
import { useState } from 'react';
import { loginI18n } from './strings/index.ts';

const { i18n } = loginI18n;

/** Validates a field on every change, but only once the user has left it, so that errors don't appear too early. */
function useLateChecks(validate: (text: string) => boolean, validationMessage: string) {
  const [validateOnChange, setValidateOnChange] = useState(false);
  return [
    { validate, validationMessage, validateOnChange, onBlur: () => setValidateOnChange(true) },
    setValidateOnChange,
  ] as const;
}

export const usePasswordChecks = (length: number) =>
  useLateChecks((text) => text.length >= length, i18n('PASSWORD_TOO_SHORT', { length }))[0];

export const useConfirmationChecks = (password: string) =>
  useLateChecks((text) => text === password, i18n('PASSWORDS_ALERT_TITLE'))[0];

/** Treats an emptied field like a new one. */
export function useEmailChecks(onChangeText: (text: string) => void) {
  const [checks, setValidateOnChange] = useLateChecks(isEmail, i18n('EMAIL_VALIDATION_ERROR'));
  return {
    ...checks,
    onChangeText(text: string) {
      if (!text) setValidateOnChange(false);
      onChangeText(text);
    },
  };
}
