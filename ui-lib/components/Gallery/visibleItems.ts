import { createContext, useContext } from 'react';

/** The places of the items in view. Only cells that play or tell read it, so that the others are not drawn anew. */
export const VisibleItems = createContext<ReadonlySet<number | null>>(new Set());

export const useIsVisible = (index: number) => useContext(VisibleItems).has(index);
