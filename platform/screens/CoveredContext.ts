import { createContext } from 'react';

/**
 * Whether the user can't see this part, because another screen covers it or it hasn't opened yet. Pause animations
 * then.
 */
export const CoveredContext = createContext(false);
