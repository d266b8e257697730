/*
 * Groups the accessory view so that callers can write `Keyboard.KeyboardAccessoryView`.
 */
import { KeyboardAccessoryView } from './KeyboardAccessoryView.tsx';

export const Keyboard = { KeyboardAccessoryView };
