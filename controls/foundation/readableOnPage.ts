import { Colors } from './tokens.ts';

/** Darkens a text color until it is readable on white. Doesn't change white, because that is meant for dark pages. */
export const readableOnPage = (color: string): string =>
  Colors.areEqual(color, Colors.white) ? color : Colors.getReadable(Colors.white, color);
