import { MIN_PASSWORD_LENGTH } from '@vop/sign-in-kit';

// Ignores spaces at both ends. The password is still sent with them.

export const isPasswordLongEnough = (password: string) => password.trim().length >= MIN_PASSWORD_LENGTH;

/** A confirmation shorter than the password isn't wrong yet, because the user may still be typing. */
export const isInvalidConfirmation = (password: string, confirmation: string) =>
  confirmation.trim().length >= password.trim().length && confirmation.trim() !== password.trim();

export const isPasswordValid = (password: string, confirmation: string) =>
  isPasswordLongEnough(password) && password.trim() === confirmation.trim();
