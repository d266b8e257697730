/** Drops accents, vowel marks and blanks. Upper case makes one letter of the Turkish i with and without a dot. */
const fold = (text: string) =>
  text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f\u064b-\u0655\s]/g, '')
    .toUpperCase();

/** Whether a text holds what people type who look for it, however exactly they copy it. */
export const matchesSearch = (text: string, search: string) => fold(text).includes(fold(search));
