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
const isInWord = (letter = '') => /[\p{L}\p{N}]/u.test(letter);

/**
 * Splits a text at the matches of a search term, so that every second part is a match. "hongkong" matches "Hong Kong",
 * but "no" doesn't match "in order": a match that spans words must start at the beginning of a word.
 */
export function splitBySearch(text: string, search: string): string[] {
  const wanted = fold(search);
  if (!wanted || !fold(text).includes(wanted)) return [text];
  // Characters with their accents, and a minus sign with its digit.
  const letters = text.match(/\p{Pd}\d|.\p{M}*/gsu) ?? [];
  const folded = letters.map(fold);
  const letterAt = folded.flatMap((letter, index) => Array<number>(letter.length).fill(index));

  const parts: string[] = [];
  let rest = 0;
  const all = folded.join('');
  for (let at = all.indexOf(wanted); at >= 0; at = all.indexOf(wanted, at + 1)) {
    const start = letterAt[at]!;
    const end = letterAt[at + wanted.length - 1]! + 1;
    const match = letters.slice(start, end).join('');
    if (start < rest || (hasGap(match) && !hasGap(search) && isInWord(letters[start - 1]))) continue;
    parts.push(letters.slice(rest, start).join(''), match);
    rest = end;
  }
  return [...parts, letters.slice(rest).join('')];
}

/** Whether a text contains the search term. */
export const matchesSearch = (text: string, search: string) =>
  fold(search) === '' || splitBySearch(text, search).length > 1;

/** Whether a text starts with the search term. A term that starts with a space matches nothing. */
export const startsWithSearch = (text: string, search: string) =>
  !/^\s/.test(search) && fold(text).startsWith(fold(search));
