import { createContext } from 'react';

/** Whether the screen lies out of sight under another one, where nothing needs to move. */
export const CoveredContext = createContext(false);
