/** Fonts for logos. `stroke` is the line width for icons that matches the font. */
export const fonts = {
  modern: { family: 'Outfit', stroke: 2.1 },
  warm: { family: 'Fraunces', stroke: 2.1 },
  elegant: { family: 'Cinzel', stroke: 1.4 },
  strong: { family: 'Oswald', stroke: 2.4 },
  friendly: { family: 'Nunito', stroke: 2.4 },
  handwritten: { family: 'Pacifico', stroke: 1.9 },
};

export type Font = keyof typeof fonts;
