import { type Font, fonts } from './fonts.ts';

/** A name set in lines, with its measures in the drawing's units. */
export interface NameBlock {
  lines: string[];
  /** The size of the font. */
  size: number;
  width: number;
  /** From the top of the first capitals to the last base line. */
  height: number;
}

/** Air between the base line and the capitals below it. */
const lineGap = 0.42;
const mostLines = 3;

export const lineHeight = (font: Font) => fonts[font].cap + lineGap;

/** Widths of characters that the fonts' tables lack. */
const scripts: [RegExp, number][] = [
  [/\p{M}/u, 0],
  [/[\p{Script=Hebrew}\p{Script=Arabic}]/u, 53],
  [/[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}\p{Extended_Pictographic}]/u, 100],
  [/./su, 62],
];

function widthOf(text: string, font: Font) {
  let width = 0;
  for (const character of text) {
    // An accent takes no room of its own.
    const [letter = ''] = character.normalize('NFD');
    width += fonts[font].widths[letter.charCodeAt(0) - 32] ?? scripts.find(([script]) => script.test(letter))![1];
  }
  return width / 100;
}

/** All ways to part the words into this many lines. */
function partings(words: string[], count: number): string[][] {
  if (count === 1) return [[words.join(' ')]];
  return words
    .slice(0, 1 - count)
    .flatMap((_, index) =>
      partings(words.slice(index + 1), count - 1).map((rest) => [words.slice(0, index + 1).join(' '), ...rest]),
    );
}

/** The name in one line, in two and in three, as far as it has words, set at the size 1. */
function blocksOf(name: string, font: Font): NameBlock[] {
  // A line never ends with "&" or "de".
  const words = name.trim().split(/(?<!\s\S{1,2})\s+/);
  return Array.from({ length: Math.min(words.length, mostLines) }, (_, index) => {
    const choices = partings(words, index + 1).map((lines) => ({
      lines,
      width: Math.max(...lines.map((line) => widthOf(line, font))),
    }));
    const narrowest = Math.min(...choices.map(({ width }) => width));
    // Of those about as narrow, the one with the long lines first: "Harbor Street" above "Bakery".
    const best = choices.findLast(({ width }) => width <= narrowest * 1.1)!;
    return { ...best, size: 1, height: fonts[font].cap + index * lineHeight(font) };
  });
}

/** Breaks the name so that its letters get large. `sizeOf` tells how large a block of size 1 may grow. */
export const setName = (name: string, font: Font, sizeOf: (block: NameBlock) => number): NameBlock =>
  blocksOf(name, font)
    .map((block) => {
      const size = sizeOf(block);
      return { ...block, size, width: block.width * size, height: block.height * size };
    })
    // One more line must be worth it.
    .reduce((best, next) => (next.size > best.size * 1.25 ? next : best));
