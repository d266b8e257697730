import { getContrast } from '@vop/controls/color';

export interface Colors {
  /** The name's color. */
  ink: string;
  /** The color of the icon and other decoration. */
  accent: string;
  paper: string;
}

/** Returns the first color with enough contrast to the background, or the one with the most contrast. */
export const readable = (ground: string, ...choices: string[]): string =>
  choices.find((color) => getContrast(color, ground) >= 3) ??
  choices.reduce((best, next) => (getContrast(next, ground) > getContrast(best, ground) ? next : best));

export const darkGround = '#16181d';

/** Adapts a logo's colors to another background. */
export const onGround = ({ ink, accent, paper }: Colors, ground: string): Colors => ({
  ink: readable(ground, ink, paper, '#ffffff', darkGround),
  accent: readable(ground, accent, paper, '#ffffff', darkGround),
  paper: ground,
});

/** Derives a color set from a business's color. */
export const colorsAround = (accent: string): Colors =>
  getContrast(accent, '#ffffff') >= 3
    ? { ink: '#1b2236', accent, paper: '#ffffff' }
    : { ink: '#ffffff', accent, paper: '#1b2236' };
