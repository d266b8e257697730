const LONE_LETTER =
  /(?<![\p{L}\p{M}\p{N}@._-])([\p{Script=Latin}\p{Script=Cyrillic}])(?: |-(?=\p{L}+(?![\p{L}@_]|\.\p{L})))/gu;
/** The hyphen in "préférez-vous". */
const FRENCH_PRONOUN = /(?<=\p{L})-(?=vous(?![\p{L}@_]|[.-]\p{L}))/gu;

/**
 * Keeps one-letter words on the same line as the next word, so that no line ends in "w" or "e-". In French, it also keeps
 * "vous" with its verb. English has no such rule. URLs and email addresses don't change, because the user may copy them.
 */
export function tieLoneLetters(text: string, language: string): string {
  if (language === 'en') return text;
  const tied = text.replace(
    LONE_LETTER,
    (match, letter: string) => letter + (match.endsWith('-') ? '\u2011' : '\u00a0'),
  );
  return language === 'fr' ? tied.replace(FRENCH_PRONOUN, '\u2011') : tied;
}
