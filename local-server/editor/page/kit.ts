import { createContext, use } from 'react';
import { type Colors, colorsAround } from '../colors.ts';
import { type ColorKey, colorSets } from '../options.ts';

export type ColorSetKey = ColorKey | 'business';

/** What there is to choose from, and what is known of the business. */
export interface Kit {
  /** With the colours of the business first, if there is one. */
  colorSets: Partial<Record<ColorSetKey, Colors>>;
  companyName: string;
  /** The server no longer takes the business that the address names. */
  businessRefused: boolean;
}

/** How long the editor waits for the business's colors before it opens without them, in milliseconds. */
const longestWait = 5000;

/** The editor works on without it, so no failure stops it. */
async function loadBusiness(instance: string | null): Promise<Pick<Kit, 'businessRefused'> & { color?: string }> {
  if (!instance) return { businessRefused: false };
  try {
    const response = await fetch('/sigil/forge/business', {
      headers: { Authorization: instance },
      signal: AbortSignal.timeout(longestWait),
    });
    if (!response.ok) return { businessRefused: response.status === 401 || response.status === 403 };
    const { primaryColor } = await response.json();
    return { businessRefused: false, color: primaryColor };
  } catch (error) {
    console.warn('The colours of the business are missing', error);
    return { businessRefused: false };
  }
}

/** For the business that the query of the page's address names. */
export async function loadKit(query: URLSearchParams): Promise<Kit> {
  const { businessRefused, color } = await loadBusiness(query.get('instance'));
  const own = color && /^#[0-9a-f]{6}$/i.test(color) && { business: colorsAround(color) };
  return {
    colorSets: { ...own, ...colorSets },
    companyName: query.get('companyName') ?? '',
    businessRefused,
  };
}

export const KitContext = createContext<Kit | undefined>(undefined);
export const useKit = () => use(KitContext)!;
