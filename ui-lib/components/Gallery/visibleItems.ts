import { createContext, useContext } from 'react';

/** Indices of the visible items. A context, so that only cells that need it render again when the user scrolls. */
export const VisibleItems = createContext<ReadonlySet<number | null>>(new Set());

export const useIsVisible = (index: number) => useContext(VisibleItems).has(index);
