import { createContext, use } from 'react';
import { type Colors, colorsAround } from '../colors.ts';
import { type ColorKey, colorSets } from '../options.ts';

export type ColorSetKey = ColorKey | 'business';

/** The available colors, and facts about the business. */
export interface Kit {
  /** Starts with the business's own colors, if it has any. */
  colorSets: Partial<Record<ColorSetKey, Colors>>;
  companyName: string;
  /** The server has rejected the token of the business, for example because it has expired. */
  businessRefused: boolean;
}

/** How long the editor waits for the business's colors before it opens without them, in milliseconds. */
const timeout = 5000;

/** Never rejects, because the editor also works without a business. */
async function loadBusiness(instance: string | null): Promise<Pick<Kit, 'businessRefused'> & { color?: string }> {
  if (!instance) return { businessRefused: false };
  try {
    const response = await fetch('/sigil/forge/business', {
      headers: { Authorization: instance },
      signal: AbortSignal.timeout(timeout),
    });
    if (!response.ok) return { businessRefused: response.status === 401 || response.status === 403 };
    const { primaryColor } = await response.json();
    return { businessRefused: false, color: primaryColor };
  } catch (error) {
    console.warn("Couldn't load the colors of the business", error);
    return { businessRefused: false };
  }
}

/** `query` is from the page's URL. It can contain the name and the token of a business. */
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
