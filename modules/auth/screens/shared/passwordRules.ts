import { MIN_PASSWORD_LENGTH } from '../../constants.ts';

// Blanks at either end don't count here. What is sent keeps them.

export const isPasswordLongEnough = (password: string) => password.trim().length >= MIN_PASSWORD_LENGTH;

/** A confirmation that may still become right is not wrong yet. */
export const isInvalidConfirmation = (password: string, confirmation: string) =>
  confirmation.trim().length >= password.trim().length && confirmation.trim() !== password.trim();

export const isPasswordValid = (password: string, confirmation: string) =>
  isPasswordLongEnough(password) && password.trim() === confirmation.trim();
