import { getContrast } from '@vop/controls/color';

export interface Colors {
  /** The name's color. */
  ink: string;
  /** The color of the icon and other decoration. */
  accent: string;
  paper: string;
}

/** Returns the first color with enough contrast to the background, or the one with the most contrast. */
export const readable = (background: string, ...choices: string[]): string =>
  choices.find((color) => getContrast(color, background) >= 3) ??
  choices.reduce((best, next) => (getContrast(next, background) > getContrast(best, background) ? next : best));

export const darkBackground = '#16181d';

/** Adapts a logo's colors to another background. */
export const withBackground = ({ ink, accent, paper }: Colors, background: string): Colors => ({
  ink: readable(background, ink, paper, '#ffffff', darkBackground),
  accent: readable(background, accent, paper, '#ffffff', darkBackground),
  paper: background,
});

/** Derives a color set from a business's color. */
export const colorsAround = (accent: string): Colors =>
  getContrast(accent, '#ffffff') >= 3
    ? { ink: '#1b2236', accent, paper: '#ffffff' }
    : { ink: '#ffffff', accent, paper: '#1b2236' };
