/*
 * Defines the shadow and divider styles that are loaded as tokens. Most shadows come as a pair for
 * the upper and the lower edge of a view, built from a single set of numbers.
 */
import { PaletteColors } from './colors.ts';

function pair(shadowColor: string, shadowOpacity: number, shadowRadius: number, distance: number, elevation: number) {
  const withOffset = (height: number) => ({
    shadowColor,
    shadowOpacity,
    shadowRadius,
    shadowOffset: { height, width: 0 },
    elevation,
  });
  // The two differ in direction only: a distance of 1 gives a height of -1 for `top` and 1 for
  // `bottom`.
  return { top: withOffset(-distance), bottom: withOffset(distance) };
}

const { dark10, dark20, grey30, grey40, grey60, grey70 } = PaletteColors;

/**
 * `sh40` is written out because its sides differ in colour, opacity and radius, which `pair` can't
 * express.
 */
export const shadows = {
  sh10: pair(grey40, 0.18, 5, 1, 2),
  sh20: pair(grey30, 0.2, 10, 2, 3),
  sh30: pair(grey30, 0.2, 12, 5, 4),
  sh40: {
    top: { shadowColor: dark20, shadowOpacity: 0.06, shadowRadius: 18.5 },
    bottom: { shadowColor: dark10, shadowOpacity: 0.07, shadowRadius: 8.5, shadowOffset: { height: 5, width: 0 } },
  },
  tabBar: { shadowColor: dark10, shadowOpacity: 0.09, shadowRadius: 2, shadowOffset: { height: 2, width: 0 } },
};

export const Dividers = {
  d10: { borderBottomWidth: 1, borderColor: grey60 },
  d20: { borderBottomWidth: 8, borderColor: grey70 },
};
