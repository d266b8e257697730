import { createContext } from 'react';

export interface Insets {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

/** The insets that the content still has to avoid. Undefined outside of screens: use `device.insets` there. */
export const InsetsContext = createContext<Insets | undefined>(undefined);
