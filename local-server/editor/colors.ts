import { getContrast } from '@vop/controls/color';

export interface Colors {
  /** The colour of the name. */
  ink: string;
  /** The colour of the icon, or of what else stands out beside the name. */
  accent: string;
  paper: string;
}

/** The first of the colours that can be told from the ground, else the clearest. */
export const readable = (ground: string, ...choices: string[]): string =>
  choices.find((color) => getContrast(color, ground) >= 3) ??
  choices.reduce((best, next) => (getContrast(next, ground) > getContrast(best, ground) ? next : best));

export const darkGround = '#16181d';

/** The same logo on another ground. */
export const onGround = ({ ink, accent, paper }: Colors, ground: string): Colors => ({
  ink: readable(ground, ink, paper, '#ffffff', darkGround),
  accent: readable(ground, accent, paper, '#ffffff', darkGround),
  paper: ground,
});

/** Colours around the one of a business. */
export const colorsAround = (accent: string): Colors =>
  getContrast(accent, '#ffffff') >= 3
    ? { ink: '#1b2236', accent, paper: '#ffffff' }
    : { ink: '#ffffff', accent, paper: '#1b2236' };
