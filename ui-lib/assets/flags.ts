import { registerPicture } from '@vop/platform';
import { icons } from './icons.ts';

interface Country {
  /** ISO 3166 alpha-3. */
  key: string;
  /** ISO 3166 alpha-2. */
  shortKey: string;
}

/** Abkhazia, whose flag the pictures lack. */
const WITHOUT_FLAG = 'XA';

/**
 * Fills `Assets.icons.flags`. Whoever lists countries calls it first: the start of the app neither knows their codes
 * nor has a use for them.
 */
export function registerFlags(countries: readonly Country[]) {
  for (const { key, shortKey } of countries) {
    if (shortKey !== WITHOUT_FLAG) icons.flags[key] ??= registerPicture(`/flags/${shortKey.toLowerCase()}.svg`, 24, 18);
  }
}
