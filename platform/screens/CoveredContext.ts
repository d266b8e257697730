import { createContext } from 'react';

/** Whether another screen covers this one, so that its animations can rest. */
export const CoveredContext = createContext(false);
