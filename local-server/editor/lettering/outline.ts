import bidiFactory from 'bidi-js';
import { Buffer, Direction, type SvgPathCommand, shape } from 'harfbuzzjs';
import type { Outline } from './nameBlock.ts';
import type { Typeface } from './typefaces.ts';

const bidi = bidiFactory();
const graphemes = new Intl.Segmenter(undefined, { granularity: 'grapheme' });

/** Splits a text into characters, including their accents. */
export const lettersOf = (text: string) => Array.from(graphemes.segment(text), ({ segment }) => segment);

type TypefaceOf = (letter: string) => Typeface;

/** A part of a line with one font and direction. */
interface Run {
  typeface: Typeface;
  /** The embedding level of the bidirectional algorithm. Odd means right-to-left. */
  level: number;
  /** Arabic letters only connect in a run without other scripts. */
  isArabic: boolean;
  start: number;
  length: number;
}

function runsOf(line: string, typefaceOf: TypefaceOf, fromRight: boolean): Run[] {
  const { levels } = bidi.getEmbeddingLevels(line, fromRight ? 'rtl' : 'ltr');
  const runs: Run[] = [];
  let start = 0;
  for (const letter of lettersOf(line)) {
    const next = {
      typeface: typefaceOf(letter),
      level: levels[start]!,
      isArabic: /\p{Script=Arabic}/u.test(letter),
    };
    const last = runs.at(-1);
    if (last?.typeface === next.typeface && last.level === next.level && last.isArabic === next.isArabic) {
      last.length += letter.length;
    } else {
      runs.push({ ...next, start, length: letter.length });
    }
    start += letter.length;
  }
  return runs;
}

/** Sorts runs from left to right, by rule L2 of the bidirectional algorithm. */
function inVisualOrder(runs: Run[]): Run[] {
  const ordered = [...runs];
  for (let level = Math.max(...runs.map((run) => run.level)); level > 0; level--) {
    for (let start = 0; start < ordered.length; start++) {
      let end = start;
      while (end < ordered.length && ordered[end]!.level >= level) end++;
      ordered.splice(start, end - start, ...ordered.slice(start, end).reverse());
      start = end;
    }
  }
  return ordered;
}

function shapeRun(line: string, { typeface, level, start, length }: Run, language: string) {
  const buffer = new Buffer();
  buffer.addText(line, start, length);
  buffer.setDirection(level % 2 ? Direction.RTL : Direction.LTR);
  buffer.setLanguage(language);
  buffer.guessSegmentProperties();
  shape(typeface.font, buffer);
  return buffer.getGlyphInfosAndPositions();
}

/** A positioned letter. */
interface Shape {
  commands: SvgPathCommand[];
  x: number;
  y: number;
}

/** Joins shapes into one path. Uses relative coordinates, so that equal letters have equal paths and compress well. */
function toPath(shapes: Shape[], shift: number): string {
  let path = '';
  let [start, point] = [
    [0, 0],
    [0, 0],
  ];
  for (const { commands, x, y } of shapes) {
    for (const { type, values } of commands) {
      // The y axis points up in fonts and down in SVG.
      const places = values.map((value, index) => Math.round(index % 2 ? -value - y : value + x + shift));
      path += type.toLowerCase() + places.map((place, index) => place - point[index % 2]!).join(' ');
      point = type === 'Z' ? start : places.slice(-2);
      if (type === 'M') start = point;
    }
  }
  return path;
}

/** Characters that fill a square. For all others, parts below the baseline don't count as height. */
const fillsSquare = /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}\p{So}]/u;

/** Renders a line of a name and measures its visible size, without the space around the letters. */
export function drawLine(line: string, typefaceOf: TypefaceOf, fromRight: boolean, language: string): Outline {
  const shapes: Shape[] = [];
  let [left, right, top, bottom] = [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY, 0, 0];
  let pen = 0;
  for (const run of inVisualOrder(runsOf(line, typefaceOf, fromRight))) {
    const { font } = run.typeface;
    const hasDepth = fillsSquare.test(line.slice(run.start, run.start + run.length));
    for (const { codepoint: glyph, xAdvance = 0, xOffset = 0, yOffset = 0 } of shapeRun(line, run, language)) {
      const ink = font.glyphExtents(glyph);
      const x = pen + xOffset;
      if (ink?.width) {
        left = Math.min(left, x + ink.xBearing);
        right = Math.max(right, x + ink.xBearing + ink.width);
        top = Math.max(top, yOffset + ink.yBearing);
        if (hasDepth) bottom = Math.min(bottom, yOffset + ink.yBearing + ink.height);
        shapes.push({ commands: font.glyphToJson(glyph), x, y: yOffset });
      }
      pen += xAdvance;
    }
  }
  return {
    path: toPath(shapes, -left),
    width: Math.max(0, right - left),
    height: top,
    depth: -bottom,
  };
}
