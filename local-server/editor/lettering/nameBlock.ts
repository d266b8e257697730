import type { Font } from '../fonts.ts';

/** Letters are measured in thousandths of the font size. */
export const unitsPerSize = 1000;

interface Measures {
  width: number;
  height: number;
}

/** A text as a single path, which starts at the left end of the baseline. */
export interface Outline {
  path: string;
  width: number;
  /** Above the baseline. */
  height: number;
  /** Below the baseline. Only for characters that fill a square. */
  depth: number;
}

/** A name split into lines. */
export interface NameBlock extends Measures {
  /** `base` is the distance from the top of the block to the baseline. */
  lines: (Pick<Outline, 'path' | 'width'> & { base: number })[];
}

/** A name in one font. */
export interface Letters {
  /** The name in one, two and three lines, if it has that many words. */
  blocks: NameBlock[];
  /** The first letter only. */
  initial: NameBlock;
}

/** A name in all fonts. */
export interface Lettering {
  readsFromRight: boolean;
  /** Only contains fonts that look different. Those without any of the name's letters all use the same fallbacks. */
  looks: Partial<Record<Font, Letters>>;
  /** Maps every font to the one in `looks` that looks the same. */
  lookOf: Record<Font, Font>;
}

/** A name with characters that no font has. Gaps or boxes don't belong in a logo. */
export interface MissingLetters {
  missing: string[];
}

/** A block scaled to the drawing. Its lines keep their own units. */
export interface SizedBlock extends NameBlock {
  /** The font size. */
  size: number;
  /** The factor for the measurements of the lines. */
  scale: number;
}

/** `sizeOf` gets the block's measurements at font size 1, and returns the largest font size that fits. */
export function sizeBlock({ lines, width, height }: NameBlock, sizeOf: (block: Measures) => number): SizedBlock {
  const size = sizeOf({ width: width / unitsPerSize, height: height / unitsPerSize });
  const scale = size / unitsPerSize;
  return { lines, size, scale, width: width * scale, height: height * scale };
}

/** Picks the number of lines that allows the largest letters. */
export const fitName = ({ blocks }: Letters, sizeOf: (block: Measures) => number): SizedBlock =>
  blocks
    .map((block) => sizeBlock(block, sizeOf))
    // Only adds a line if the letters get much larger.
    .reduce((best, next) => (next.size > best.size * 1.25 ? next : best));
