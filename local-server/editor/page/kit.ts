import { createContext, use } from 'react';
import { type Colors, colorsAround } from '../colors.ts';
import type { Opening } from '../editorPage.ts';
import { type ColorKey, colorSets } from '../options.ts';

export type ColorSetKey = ColorKey | 'business';

/** The available colors, and the business's name. */
export interface Kit {
  /** Starts with the business's own colors, if it has any. */
  colorSets: Partial<Record<ColorSetKey, Colors>>;
  companyName: string;
}

export function createKit({ color }: Partial<Opening>, companyName: string | null): Kit {
  const own = color && /^#[0-9a-f]{6}$/i.test(color) && { business: colorsAround(color) };
  return {
    colorSets: { ...own, ...colorSets },
    companyName: companyName ?? '',
  };
}

export const KitContext = createContext<Kit | undefined>(undefined);
export const useKit = () => use(KitContext)!;
