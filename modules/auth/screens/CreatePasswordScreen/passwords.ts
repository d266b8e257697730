import { isInvalidConfirmation, isPasswordLongEnough, isPasswordValid } from '../shared/passwordRules.ts';

export interface Passwords {
  password: string;
  confirmation: string;
  /** This and `isMismatch` are undefined until the user has typed enough to be told of a mistake. */
  isTooShort?: boolean;
  isMismatch?: boolean;
}

/** Checks the passwords after a change. */
export function judge({ password, confirmation, isTooShort, isMismatch }: Passwords): Passwords {
  if (isPasswordValid(password, confirmation)) return { password, confirmation, isTooShort: false, isMismatch: false };
  return {
    password,
    confirmation,
    isTooShort: isPasswordLongEnough(password) ? false : isTooShort !== undefined || undefined,
    isMismatch: isMismatch !== undefined || isInvalidConfirmation(password, confirmation) || undefined,
  };
}

/** Marks what keeps the passwords from being sent. */
export const insist = (passwords: Passwords): Passwords =>
  isPasswordLongEnough(passwords.password) ? { ...passwords, isMismatch: true } : { ...passwords, isTooShort: true };
