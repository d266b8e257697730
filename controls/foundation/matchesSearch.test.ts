/*
 * Checks the search functions with tables of a text, a term and the expected result. The rows pin
 * down what folding ignores and where a match may begin.
 */
import { expect, test } from 'vitest';
import { matchesSearch, splitBySearch, startsWithSearch } from './matchesSearch.ts';

// "no" is in the folded INORDER, but that match would span a space and start inside a word. "-05"
// fails because a hyphen before a digit survives folding.
test.each([
  ['İtalya', 'italya', true],
  ['İsrail', 'ısrail', true],
  ['Weißrussland', 'WEISS', true],
  ['Curaçao', 'curacao', true],
  ['ألمانيا', 'المانيا', true],
  ['Berlin', 'berlin ', true],
  ['ComicSans', 'comic sans', true],
  ['Germany +49', '+49', true],
  ["Côte d'Ivoire", 'cote d’ivoire', true],
  ['Côte d’Ivoire', "côte d'ivoire", true],
  ['Guinea-Bissau', 'guinea bissau', true],
  ['Guinea-Bissau', 'guinea-', true],
  ['Hong Kong', 'hongkong', true],
  ['Łotwa', 'lotwa', true],
  ['(GMT+05:00) Karachi', '-05', false],
  ['in order', 'no', false],
  ['Germany', '', true],
  ['Germany', 'france', false],
  ['Germany', '.', false],
])('"%s" is found by "%s": %s', (text, search, isFound) => {
  expect(matchesSearch(text, search)).toBe(isFound);
});

// Matches sit at odd positions. ß folds to two letters that point to one character, so its second
// S is skipped.
test.each([
  ['İtalya, Italia', 'ita', ['', 'İta', 'lya, ', 'Ita', 'lia']],
  ['Cafe\u0301s', 'cafe', ['', 'Cafe\u0301', 's']],
  ['Straße', 's', ['', 'S', 'tra', 'ß', 'e']],
  ['Guinea-Bissau', 'guinea', ['', 'Guinea', '-Bissau']],
  ['Villa in Rome', 'la', ['Vil', 'la', ' in Rome']],
  ['Rome', 'paris', ['Rome']],
])('"%s" is split by "%s"', (text, search, parts) => {
  expect(splitBySearch(text, search)).toEqual(parts);
});

test.each([
  ['Abacus', 'ab', true],
  ['École d’Art', 'ecole dart', true],
  ['Crab', 'ab', false],
  ['Abacus', ' ab', false],
])('"%s" starts with "%s": %s', (text, search, isFound) => {
  expect(startsWithSearch(text, search)).toBe(isFound);
});
