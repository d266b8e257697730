/*
 * Checks which spaces and hyphens become non-breaking in each language, and that addresses and
 * English texts stay as they are.
 */
import { expect, test } from 'vitest';
import { tieLoneLetters } from './lineBreaks.ts';

// In the expected texts, "~" stands for a non-breaking space and "=" for a non-breaking hyphen. In
// "à 5 m d’ici", the space after "5" stays normal, because a digit isn't a letter.
test.each([
  ['cs', 'Jde to i v neděli a k večeru s', 'Jde to i~v~neděli a~k~večeru s'],
  ['pl', 'Zapisz logo w telefonie (i w chmurze)', 'Zapisz logo w~telefonie (i~w~chmurze)'],
  ['uk', 'Логотип і файли — у фото', 'Логотип і~файли — у~фото'],
  // The text may continue with a link.
  ['cs', 'Registrací souhlasíte s ', 'Registrací souhlasíte s~'],
  ['de', 'Schick eine E-Mail an e-mail@x-men.de', 'Schick eine E=Mail an e-mail@x-men.de'],
  ['fr', 'L’e-mail est sur e-shop.fr, à 5 m d’ici', 'L’e=mail est sur e-shop.fr, à~5 m~d’ici'],
  ['fr', 'Lequel préférez-vous ? Voir rendez-vous.fr', 'Lequel préférez=vous ? Voir rendez-vous.fr'],
  ['en', 'Choose a logo', 'Choose a logo'],
])('in %s, "%s" keeps one-letter words with the next word', (language, text, tied) => {
  expect(tieLoneLetters(text, language)).toBe(tied.replaceAll('~', '\u00a0').replaceAll('=', '\u2011'));
});
