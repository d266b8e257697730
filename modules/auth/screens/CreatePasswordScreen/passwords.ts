import { isInvalidConfirmation, isPasswordLongEnough, isPasswordValid } from '../shared/passwordRules.ts';

export interface Passwords {
  password: string;
  confirmation: string;
  /** Undefined until the user has typed enough to show an error. So is `isMismatch`. */
  isTooShort?: boolean;
  isMismatch?: boolean;
}

/** Validates the passwords after a change. */
export function validate({ password, confirmation, isTooShort, isMismatch }: Passwords): Passwords {
  if (isPasswordValid(password, confirmation)) return { password, confirmation, isTooShort: false, isMismatch: false };
  return {
    password,
    confirmation,
    isTooShort: isPasswordLongEnough(password) ? false : isTooShort !== undefined || undefined,
    isMismatch: isMismatch !== undefined || isInvalidConfirmation(password, confirmation) || undefined,
  };
}

/** Marks why the passwords can't be submitted, even if the user hasn't typed enough yet. */
export const showErrors = (passwords: Passwords): Passwords =>
  isPasswordLongEnough(passwords.password) ? { ...passwords, isMismatch: true } : { ...passwords, isTooShort: true };
