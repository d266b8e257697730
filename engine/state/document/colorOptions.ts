import { PaletteColors } from '@vop/ui-lib';

/** Colors for businesses that don't have their own. */
export const COLOR_OPTIONS = [
  PaletteColors.cherry30,
  PaletteColors.pumpkin30,
  PaletteColors.grass30,
  PaletteColors.aqua30,
  PaletteColors.ocean30,
  PaletteColors.grape30,
  PaletteColors.rose30,
];
