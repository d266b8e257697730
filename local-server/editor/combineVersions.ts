import type { SavedLogo } from '../services/state.ts';

/** Combines two versions of a logo, for example from two devices. The last change of each field wins. */
export const combineVersions = (one: SavedLogo = {}, other: SavedLogo = {}): SavedLogo => ({
  ...one,
  ...Object.fromEntries(Object.entries(other).filter(([name, { at }]) => at >= (one[name]?.at ?? 0))),
});
