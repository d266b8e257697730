import { registerPicture } from '@vop/platform';
import { icons } from './icons.ts';

interface Country {
  /** ISO 3166 alpha-3. */
  key: string;
  /** ISO 3166 alpha-2. */
  shortKey: string;
}

/** Abkhazia: there is no picture of its flag. */
const WITHOUT_FLAG = 'XA';

/** Fills `Assets.icons.flags`. Call it before listing countries: their codes aren't loaded when the app starts. */
export function registerFlags(countries: readonly Country[]) {
  for (const { key, shortKey } of countries) {
    if (shortKey !== WITHOUT_FLAG) icons.flags[key] ??= registerPicture(`/flags/${shortKey.toLowerCase()}.svg`, 24, 18);
  }
}
