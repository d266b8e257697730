export interface Colors {
  /** The name. */
  ink: string;
  /** The icon, or what stands out beside the name. */
  accent: string;
  paper: string;
}

const linear = (value: number) => (value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4);

/** Relative luminance, as contrast is measured. */
function luminance(color: string) {
  const part = (start: number) => linear(Number.parseInt(color.slice(start, start + 2), 16) / 255);
  return 0.2126 * part(1) + 0.7152 * part(3) + 0.0722 * part(5);
}

/** From 1, the same, to 21, black on white. */
export function contrast(one: string, other: string): number {
  const [dark, light] = [luminance(one), luminance(other)].sort((a, b) => a - b) as [number, number];
  return (light + 0.05) / (dark + 0.05);
}

/** The first of the colours that can be told from the ground, else the clearest. */
export const readable = (ground: string, ...choices: string[]): string =>
  choices.find((color) => contrast(color, ground) >= 3) ??
  choices.reduce((best, next) => (contrast(next, ground) > contrast(best, ground) ? next : best));

export const darkGround = '#16181d';

/** The same logo on another ground. */
export const onGround = ({ ink, accent, paper }: Colors, ground: string): Colors => ({
  ink: readable(ground, ink, paper, '#ffffff', darkGround),
  accent: readable(ground, accent, paper, '#ffffff', darkGround),
  paper: ground,
});

/** Colours around the one of a business. */
export const colorsAround = (accent: string): Colors =>
  contrast(accent, '#ffffff') >= 3
    ? { ink: '#1b2236', accent, paper: '#ffffff' }
    : { ink: '#ffffff', accent, paper: '#1b2236' };
