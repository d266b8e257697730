import { createContext } from 'react';

/** Whether nobody sees this: another screen covers it, or it waits for its opening. Animations can rest until then. */
export const CoveredContext = createContext(false);
