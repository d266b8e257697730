import { createContext, useContext } from 'react';

/**
 * Indices of the visible items. Undefined until the list reports them, which takes a moment. A context, so that only
 * cells that need it render again when the user scrolls.
 */
export const VisibleItems = createContext<ReadonlySet<number | null> | undefined>(undefined);

export const useIsVisible = (index: number) => useContext(VisibleItems)?.has(index);
