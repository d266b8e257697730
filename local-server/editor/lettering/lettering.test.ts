/*
 * Checks how names become outlines, by counting the looks on offer and by comparing paths. Paths
 * are relative and start at the left edge of the line, so the path of a line begins with the path
 * of its leftmost letter. The tests for reading order and joined letters depend on this.
 */
import { expect, it } from 'vitest';
import { letterName } from './lettering.ts';

async function draw(name: string) {
  const lettering = await letterName(name, 'en');
  if ('missing' in lettering) throw new Error(`No font has ${lettering.missing}`);
  return lettering.looks;
}

/**
 * `modern` is in every result: as the first font, it represents the others if it has none of the
 * name's letters itself.
 */
const pathOf = async (name: string) => (await draw(name)).modern!.blocks[0]!.lines[0]!.path;

// Digits and symbols don't count once a name has letters. A count of 1 means that no logo font has
// any of the relevant characters, so all would look the same.
it.each([
  ['I ♥ Pizza', 6],
  ['Bar ★ Luna', 6],
  ['Café קפה', 6],
  ['Ромашка 24', 4],
  ['Αθηναϊκό Καφενείο', 1],
  ['مقهى القمر 24', 1],
  ['בית קפה', 1],
  ['हिन्दी मिठाई', 1],
  ['ร้านกาแฟ', 1],
  ['さくらベーカリー', 1],
  ['한국 치킨', 1],
  ['北京烤鸭', 1],
  ['Chez 👩‍🍳 ❤️', 6],
  ['K \u0301 \u200F \u2800', 6],
])('only offers fonts that look different for %s', async (name, count) => {
  expect(Object.keys(await draw(name))).toHaveLength(count);
});

it.each([
  ['אב', 'ב'],
  ['Bar אב', 'B'],
  ['אב Bar', 'B'],
  ['אב 24', '2'],
])('arranges mixed scripts in reading order: %s starts on the left with %s', async (name, letter) => {
  expect(await pathOf(name)).toMatch(new RegExp(`^${await pathOf(letter)}`));
});

it.each([
  ['joins Arabic letters', 'بب', 'ب'],
  ['puts a Hindi vowel before its consonant', 'कि', 'क'],
  ['draws joined emoji as one', '👩‍🍳', '👩'],
])('%s', async (_, name, letter) => {
  expect(await pathOf(name)).not.toMatch(new RegExp(`^${await pathOf(letter)}`));
});

it('uses the language to choose between variants of a character', async () => {
  // Both languages use the same code point, but search the Japanese or the Chinese font first.
  const drawn = await Promise.all(['ja', 'zh'].map((language) => letterName('直', language)));
  expect(drawn[0]).not.toEqual(drawn[1]);
});

it('returns the characters that cannot be drawn', async () => {
  expect(await letterName('Bar ქა', 'en')).toEqual({ missing: ['ქ', 'ა'] });
  // An accent without a letter.
  expect(await letterName('ा', 'hi')).toEqual({ missing: ['ा'] });
});
