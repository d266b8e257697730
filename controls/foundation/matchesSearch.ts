/** Letters that many keyboards lack. Unicode normalization strips accents, but not the strokes of these. */
const WITHOUT_STROKE: Readonly<Record<string, string>> = { Ø: 'O', Ł: 'L', Đ: 'D' };

/**
 * Drops accents, vowel marks, apostrophes, spaces and hyphens, but keeps the minus sign of a number. Upper-casing maps
 * the Turkish dotted and dotless i to the same letter.
 */
const fold = (text: string) =>
  text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f\u064b-\u0655\s'"`‘’‚“”„ʻʼ′″׳״・]|\p{Pd}(?!\d)/gu, '')
    .toUpperCase()
    .replace(/[ØŁĐ]/g, (letter) => WITHOUT_STROKE[letter]!);

const hasGap = (text: string) => /[\s\p{Pd}]/u.test(text);
const isInWord = (character = '') => /[\p{L}\p{N}]/u.test(character);

/**
 * Splits a text at the matches of a search term, so that every second part is a match. "hongkong" matches "Hong Kong",
 * but "no" doesn't match "in order": a match that spans words must start at the beginning of a word.
 */
export function splitBySearch(text: string, search: string): string[] {
  const term = fold(search);
  if (!term || !fold(text).includes(term)) return [text];
  // Characters with their accents, and a minus sign with its digit.
  const characters = text.match(/\p{Pd}\d|.\p{M}*/gsu) ?? [];
  const folded = characters.map(fold);
  const characterIndices = folded.flatMap((character, index) => Array<number>(character.length).fill(index));

  const parts: string[] = [];
  let rest = 0;
  const all = folded.join('');
  for (let at = all.indexOf(term); at >= 0; at = all.indexOf(term, at + 1)) {
    const start = characterIndices[at]!;
    const end = characterIndices[at + term.length - 1]! + 1;
    const match = characters.slice(start, end).join('');
    if (start < rest || (hasGap(match) && !hasGap(search) && isInWord(characters[start - 1]))) continue;
    parts.push(characters.slice(rest, start).join(''), match);
    rest = end;
  }
  return [...parts, characters.slice(rest).join('')];
}

export const matchesSearch = (text: string, search: string) =>
  fold(search) === '' || splitBySearch(text, search).length > 1;

/** A term that starts with a space matches nothing. */
export const startsWithSearch = (text: string, search: string) =>
  !/^\s/.test(search) && fold(text).startsWith(fold(search));
