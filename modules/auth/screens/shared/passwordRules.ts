import { MIN_PASSWORD_LENGTH } from '../../constants.ts';

// Blanks at either end don't count here. What is sent keeps them.

export const isPasswordLongEnough = (password: string) => password.trim().length >= MIN_PASSWORD_LENGTH;

/** A confirmation that is shorter than the password is not wrong yet: the user may still be typing. */
export const isInvalidConfirmation = (password: string, confirmation: string) =>
  confirmation.trim().length >= password.trim().length && confirmation.trim() !== password.trim();

export const isPasswordValid = (password: string, confirmation: string) =>
  isPasswordLongEnough(password) && password.trim() === confirmation.trim();
