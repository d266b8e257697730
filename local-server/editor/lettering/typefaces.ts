import { readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { Blob, Face, Font, Variation } from 'harfbuzzjs';
import { fontFiles } from '../fontFiles.ts';
import type { Font as LogoFont } from '../fonts.ts';
import { unitsPerSize } from './nameBlock.ts';

// Resolved through packages, because the bundled server is in another folder than its source.
const require = createRequire(import.meta.url);

export interface Typeface {
  font: Font;
  /** The code points that the font has. */
  letters: Set<number>;
}

/** A font file with a subset of the characters. */
interface Part {
  path: string;
  /** First and last code point of each range that the file may contain. */
  ranges: [number, number][];
}

/** The weight for variable fonts. It matches the logo fonts. */
const weight = 700;

/** Parses a list such as "U+20,U+4E00-9FFF". */
const parseRanges = (text: string) =>
  text.split(',').map((range): [number, number] => {
    const [from = '', to = from] = range.trim().slice('U+'.length).split('-');
    return [Number.parseInt(from, 16), Number.parseInt(to, 16)];
  });

function readParts(family: string): Part[] {
  const folder = dirname(require.resolve(`@fontsource-variable/${family}/package.json`));
  const ranges: Record<string, string> = JSON.parse(readFileSync(join(folder, 'unicode.json'), 'utf8'));
  return Object.entries(ranges).map(([part, text]) => ({
    path: join(folder, 'files', `${family}-${part.replace(/[[\]]/g, '')}-wght-normal.woff2`),
    ranges: parseRanges(text),
  }));
}

const families = new Map<string, Part[]>();

function partsOf(family: string): Part[] {
  const parts = families.get(family) ?? readParts(family);
  families.set(family, parts);
  return parts;
}

const [japanese, korean, chinese] = ['noto-sans-jp', 'noto-sans-kr', 'noto-sans-sc'] as const;

/** Chinese, Japanese and Korean share many characters that look slightly different in each language. */
function eastAsian(name: string, language: string): string[] {
  if (/[\p{Script=Hiragana}\p{Script=Katakana}]/u.test(name)) return [japanese, chinese, korean];
  if (/\p{Script=Hangul}/u.test(name)) return [korean, chinese, japanese];
  const own = { ja: japanese, ko: korean }[language];
  return own ? [own, chinese, japanese, korean] : [chinese, japanese, korean];
}

const loaded = new Map<string, Promise<Typeface>>();

/** Loaded on demand, because most names don't need a compressed font. */
const decompress = async (file: Uint8Array) => (await import('woff2-encoder/decompress')).default(file);

async function read(path: string): Promise<Typeface> {
  const file = await readFile(path);
  const face = new Face(new Blob(path.endsWith('.woff2') ? await decompress(file) : file));
  const font = new Font(face);
  font.setScale(unitsPerSize, unitsPerSize);
  font.setVariations([new Variation('wght', weight)]);
  return { font, letters: new Set(face.collectUnicodes()) };
}

function load(path: string): Promise<Typeface> {
  const typeface = loaded.get(path) ?? read(path);
  loaded.set(path, typeface);
  return typeface;
}

export const openLogoFont = (font: LogoFont) => load(fontFiles[font]);

/** Invisible characters that a font doesn't need. It does need the joiner, which combines two emojis into one. */
const ignorable = /(?!\u200D)\p{Default_Ignorable_Code_Point}/gu;

const codesOf = (letter: string) => [...letter.replace(ignorable, '')].map((character) => character.codePointAt(0)!);

export const hasLetter = ({ letters }: Typeface, letter: string) => codesOf(letter).every((code) => letters.has(code));

/** Finds a fallback font for characters that a logo font lacks. */
export function findFallback(name: string, language: string) {
  const order = [
    'rubik',
    'noto-sans',
    'noto-sans-thai',
    ...eastAsian(name, language),
    'noto-sans-symbols',
    'noto-emoji',
  ];
  return async (letter: string): Promise<Typeface | undefined> => {
    const codes = codesOf(letter);
    for (const family of order) {
      const parts = partsOf(family).filter(({ ranges }) =>
        codes.every((code) => ranges.some(([from, to]) => code >= from && code <= to)),
      );
      for (const { path } of parts) {
        const typeface = await load(path);
        if (hasLetter(typeface, letter)) return typeface;
      }
    }
    return undefined;
  };
}
