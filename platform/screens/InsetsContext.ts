import { createContext } from 'react';

export interface Insets {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

/** The insets still to avoid at this place; undefined outside of screens, where `device.insets` hold. */
export const InsetsContext = createContext<Insets | undefined>(undefined);
