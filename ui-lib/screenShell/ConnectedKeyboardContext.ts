import { createContext } from 'react';

/** How a view that stays above the keyboard tells its screen that it carries the connectivity bar. */
export const ConnectedKeyboardContext = createContext<{
  hasConnectedKeyboard: boolean;
  addConnectedKeyboard?(): void;
}>({ hasConnectedKeyboard: false });
