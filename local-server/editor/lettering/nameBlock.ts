import type { Font } from '../fonts.ts';

/** Letters are measured in thousandths of their size. */
export const unitsPerSize = 1000;

interface Measures {
  width: number;
  height: number;
}

/** Letters as one shape that starts at the left, on the base line. */
export interface Outline {
  path: string;
  width: number;
  /** Above the base line. */
  height: number;
  /** Below it, for letters that do not stand on a line. */
  depth: number;
}

/** A name set in lines. */
export interface NameBlock extends Measures {
  /** `base` is the way from the top of the block to the base line. */
  lines: (Pick<Outline, 'path' | 'width'> & { base: number })[];
}

/** One kind of lettering. */
export interface Letters {
  /** The name in one line, in two and in three, as far as it has words. */
  blocks: NameBlock[];
  /** Its first letter alone. */
  initial: NameBlock;
}

/** A name as the fonts draw it. */
export interface Lettering {
  readsFromRight: boolean;
  /** Only what differs: where fonts lack letters others step in, and several can come to look the same. */
  looks: Partial<Record<Font, Letters>>;
  /** For every font the one in `looks` that draws the same. */
  lookOf: Record<Font, Font>;
}

/** A name with letters that no font has. With gaps or boxes in their place it would be no logo. */
export interface MissingLetters {
  missing: string[];
}

/** A block with its measures in the drawing. Those of its lines stay as they were. */
export interface SizedBlock extends NameBlock {
  /** The size of the letters. */
  size: number;
  /** What the measures of the lines are multiplied by. */
  scale: number;
}

/** `sizeOf` tells how large letters may grow, given the measures of a block with letters of the size 1. */
export function sizeBlock({ lines, width, height }: NameBlock, sizeOf: (block: Measures) => number): SizedBlock {
  const size = sizeOf({ width: width / unitsPerSize, height: height / unitsPerSize });
  const scale = size / unitsPerSize;
  return { lines, size, scale, width: width * scale, height: height * scale };
}

/** Chooses the number of lines that lets the letters be large. */
export const setName = ({ blocks }: Letters, sizeOf: (block: Measures) => number): SizedBlock =>
  blocks
    .map((block) => sizeBlock(block, sizeOf))
    // One more line must be worth it.
    .reduce((best, next) => (next.size > best.size * 1.25 ? next : best));
