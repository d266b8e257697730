import { Colors } from './tokens.ts';

/**
 * Darkens a text colour until it is readable on white. Leaves white as it is, since it must be meant for a dark page.
 */
export const readableOnPage = (color: string): string =>
  Colors.areEqual(color, Colors.white) ? color : Colors.getReadable(Colors.white, color);
