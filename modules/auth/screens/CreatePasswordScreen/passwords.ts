import { isInvalidConfirmation, isPasswordLongEnough, isPasswordValid } from '../shared/passwordRules.ts';

export interface Passwords {
  password: string;
  confirmation: string;
  /** These two are undefined until it is time to judge: nobody is blamed while still typing. */
  isTooShort?: boolean;
  isMismatch?: boolean;
}

/** What there is to say about the passwords after a change. */
export function judge({ password, confirmation, isTooShort, isMismatch }: Passwords): Passwords {
  if (isPasswordValid(password, confirmation)) return { password, confirmation, isTooShort: false, isMismatch: false };
  return {
    password,
    confirmation,
    isTooShort: isPasswordLongEnough(password) ? false : isTooShort !== undefined || undefined,
    isMismatch: isMismatch !== undefined || isInvalidConfirmation(password, confirmation) || undefined,
  };
}

/** What stands in the way of sending them. */
export const insist = (passwords: Passwords): Passwords =>
  isPasswordLongEnough(passwords.password) ? { ...passwords, isMismatch: true } : { ...passwords, isTooShort: true };
