import { isVisible } from '../design.ts';
import { type Font, fonts } from '../fonts.ts';
import { keysOf } from '../keysOf.ts';
import type { Lettering, Letters, MissingLetters, NameBlock, Outline } from './nameBlock.ts';
import { drawLine, lettersOf } from './outline.ts';
import { findFallback, hasLetter, openLogoFont, type Typeface } from './typefaces.ts';

/** The space between two lines. Letters such as "g" reach into it. */
const lineGap = 420;
const maxLines = 3;

/** Returns all ways to split the words into this many lines. */
function lineSplits(words: string[], count: number): string[][] {
  if (count === 1) return [[words.join('')]];
  return words
    .slice(0, 1 - count)
    .flatMap((_, index) =>
      lineSplits(words.slice(index + 1), count - 1).map((rest) => [words.slice(0, index + 1).join(''), ...rest]),
    );
}

/** Scripts without spaces between words. */
const unspaced = /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Thai}]/u;

/** Splits a name where lines may break. Spaces and punctuation belong to the word before them. */
function wordsOf(name: string, language: string): string[] {
  const segmenter = new Intl.Segmenter(language, { granularity: 'word' });
  const words: string[] = [];
  // Never breaks after a word of one or two characters, such as "&" or "de".
  for (const part of name.split(/(?<=(?<!(?:^|\s)\S{1,2})\s)/)) {
    const segments = unspaced.test(part) ? segmenter.segment(part) : [{ segment: part, isWordLike: true }];
    for (const { segment, isWordLike } of segments) {
      if (isWordLike || words.length === 0) words.push(segment);
      else words.push(words.pop() + segment);
    }
  }
  return words;
}

function stack(lines: Outline[]): NameBlock {
  let bottom = -lineGap;
  const set = lines.map(({ path, width, height, depth }) => {
    const base = bottom + lineGap + height;
    bottom = base + depth;
    return { path, width, base };
  });
  return { lines: set, width: Math.max(...lines.map(({ width }) => width)), height: bottom };
}

function blocksOf(words: string[], draw: (line: string) => Outline): NameBlock[] {
  return Array.from({ length: Math.min(words.length, maxLines) }, (_, index) => {
    const choices = lineSplits(words, index + 1).map((lines) => stack(lines.map((line) => draw(line.trim()))));
    const minWidth = Math.min(...choices.map(({ width }) => width));
    // Among the narrowest, prefers long lines first: "Harbor Street" above "Bakery".
    return choices.findLast(({ width }) => width <= minWidth * 1.1)!;
  });
}

function memoize<Result>(draw: (line: string) => Result) {
  const drawn = new Map<string, Result>();
  return (line: string): Result => {
    const result = drawn.get(line) ?? draw(line);
    drawn.set(line, result);
    return result;
  };
}

function clean(text: string): string {
  // U+2800 and U+3164 look like spaces, but `\s` doesn't include them.
  const name = text
    .normalize('NFC')
    .replace(/[\s\u2800\u3164]+/g, ' ')
    .trim();
  // Without a letter, an accent would appear on a dotted circle.
  const complete = name.replace(/(?<=^| )[\p{M}\p{Cf}]+/gu, '');
  // The heart emoji looks striped in fonts without colors.
  return complete.replaceAll('\u2764', '\u2665');
}

interface LogoFont {
  font: Font;
  typeface: Typeface;
}

const openLogoFonts = (): Promise<LogoFont[]> =>
  Promise.all(keysOf(fonts).map(async (font) => ({ font, typeface: await openLogoFont(font) })));

/** Renders a name in all fonts. `language` is the one in which the user typed it. */
export async function letterName(text: string, language: string): Promise<Lettering | MissingLetters> {
  const name = clean(text);
  // For example, an accent without a letter.
  if (!isVisible(name)) return { missing: [text] };
  const letters = [...new Set(lettersOf(name))];
  const logoFonts = await openLogoFonts();
  const unsupported = letters.filter((letter) => !logoFonts.every(({ typeface }) => hasLetter(typeface, letter)));
  const found = await Promise.all(unsupported.map(findFallback(name, language)));
  const missing = unsupported.filter((_, index) => !found[index]);
  if (missing.length > 0) return { missing };

  const fallbacks = new Map(unsupported.map((letter, index) => [letter, found[index]!]));
  const visible = letters.filter(isVisible);
  const alphabetic = visible.filter((letter) => /\p{L}/u.test(letter));
  // Ignores digits: fonts that only differ in those aren't worth a choice.
  const relevant = alphabetic.length > 0 ? alphabetic : visible;
  const words = wordsOf(name, language);
  const readsFromRight = /^\P{L}*[\p{Script=Hebrew}\p{Script=Arabic}]/u.test(name);

  const drawWith = (typeface: Typeface): Letters => {
    const typefaceOf = (letter: string) => (hasLetter(typeface, letter) ? typeface : fallbacks.get(letter)!);
    const draw = memoize((line) => drawLine(line, typefaceOf, readsFromRight, language));
    return { blocks: blocksOf(words, draw), initial: stack([draw(relevant[0]!)]) };
  };
  const isDistinct = ({ typeface }: LogoFont) => relevant.some((letter) => hasLetter(typeface, letter));
  // All other fonts use the same fallbacks for this name, so the first one represents them all.
  const representative = logoFonts.find((logoFont) => !isDistinct(logoFont))!;
  const lookOf = logoFonts.map((logoFont) => (isDistinct(logoFont) ? logoFont : representative));
  return {
    readsFromRight,
    looks: Object.fromEntries([...new Set(lookOf)].map(({ font, typeface }) => [font, drawWith(typeface)])),
    lookOf: Object.fromEntries(logoFonts.map(({ font }, index) => [font, lookOf[index]!.font])) as Lettering['lookOf'],
  };
}
