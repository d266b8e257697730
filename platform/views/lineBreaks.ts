const LONE_LETTER =
  /(?<![\p{L}\p{M}\p{N}@._-])([\p{Script=Latin}\p{Script=Cyrillic}])(?: |-(?=\p{L}+(?![\p{L}@_]|\.\p{L})))/gu;

/**
 * Keeps one-letter words on the same line as the next word, so that no line ends in "w" or "e-". English has no such
 * rule. URLs and email addresses don't change, because the user may copy them.
 */
export const tieLoneLetters = (text: string, language: string): string =>
  language === 'en'
    ? text
    : text.replace(LONE_LETTER, (tied, letter: string) => letter + (tied.endsWith('-') ? '\u2011' : '\u00a0'));
