import { KeyboardAccessoryView } from './KeyboardAccessoryView.tsx';

/** What goes with the phone's keyboard. */
export const Keyboard = { KeyboardAccessoryView };
