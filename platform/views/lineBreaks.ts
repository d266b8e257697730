const LONE_LETTER =
  /(?<![\p{L}\p{M}\p{N}@._-])([\p{Script=Latin}\p{Script=Cyrillic}])(?: |-(?=\p{L}+(?![\p{L}@_]|\.\p{L})))/gu;

/**
 * Holds a word of one letter to what follows, so that no line ends in "w" or "e-". Addresses stay as they are, for they
 * may be copied. English has no such rule, nor such an e-mail.
 */
export const tieLoneLetters = (text: string, language: string): string =>
  language === 'en'
    ? text
    : text.replace(LONE_LETTER, (tied, letter: string) => letter + (tied.endsWith('-') ? '\u2011' : '\u00a0'));
