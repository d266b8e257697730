/*
 * Checks the rules that decide which parts a row has, and the translation of deprecated avatar
 * sizes.
 */
import { expect, test, vi } from 'vitest';
import { getAvatarSize, hasLeft, hasRight, hasThreeRows } from './listItemModel.ts';

const texts = { title: 'Title', subtitle: 'Subtitle' };

// Each entry holds a test name, a predicate, the props and the expected result. The two badgeText
// cases differ only in accessoryLabel, which together with the subtitle moves the badge to the
// middle part.
test.each([
  ['an avatar is a left part', hasLeft, { avatar: {} }, true],
  ['a preset replaces the left part', hasLeft, { avatar: {}, preset: 'expandable' }, false],
  ['a hidden checkmark keeps the right part', hasRight, { showCheckmark: false }, true],
  ['a badge is a right part', hasRight, { ...texts, badgeText: 3 }, true],
  [
    'a badge below the accessory label is not a right part',
    hasRight,
    { ...texts, badgeText: 3, accessoryLabel: 'Now' },
    false,
  ],
  ['a subtitle of two lines makes three rows', hasThreeRows, { ...texts, subtitleLines: 2 }, true],
  ['a title and a subtitle make only two rows', hasThreeRows, texts, false],
] as const)('%s', (_name, predicate, props, expected) => {
  expect(predicate(props)).toBe(expected);
});

test('still accepts the deprecated names of avatar sizes', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Only the lower-case 'large' is a deprecated name. 'XLarge' and 56 must pass through unchanged,
  // which is why exactly one warning is expected below.
  expect(['large', 'XLarge', 56].map((size) => getAvatarSize(size as 'large'))).toEqual(['Small', 'XLarge', 56]);
  expect(warn.mock.calls).toEqual([[expect.stringMatching(/Avatar\.avatarSizes\.SMALL$/)]]);
});
