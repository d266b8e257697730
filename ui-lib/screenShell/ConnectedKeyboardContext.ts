import { createContext } from 'react';

/** Lets a view above the keyboard tell its screen that it shows the connectivity bar itself. */
export const ConnectedKeyboardContext = createContext<{
  hasConnectedKeyboard: boolean;
  addConnectedKeyboard?(): void;
}>({ hasConnectedKeyboard: false });
