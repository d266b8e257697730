import { expect, test } from 'vitest';
import { matchesSearch } from './matchesSearch.ts';

test.each([
  ['İtalya', 'italya', true],
  ['İsrail', 'ısrail', true],
  ['Weißrussland', 'WEISS', true],
  ['Curaçao', 'curacao', true],
  ['ألمانيا', 'المانيا', true],
  ['Berlin', 'berlin ', true],
  ['ComicSans', 'comic sans', true],
  ['Germany +49', '+49', true],
  ['Germany', '', true],
  ['Germany', 'france', false],
  ['Germany', '.', false],
])('"%s" is found by "%s": %s', (text, search, isFound) => {
  expect(matchesSearch(text, search)).toBe(isFound);
});
